using System.Text.Json;
using Engine.Windowing;
using SDL;

namespace Engine.Tests.Windowing;

public sealed class WindowPlacementTests
{
    private const float Shape = 1.6f;

    private static readonly SDL_Rect Screen = new() { x = 0, y = 30, w = 1920, h = 1050 };

    /// <summary>The file of a former game, and the size with which the window opens now.</summary>
    [Theory]
    [InlineData("null", 1427, 892)]
    [InlineData("""{ "X": 700, "Y": 60, "Width": 436, "Height": 945, "Maximised": true }""", 436, 945)]
    [InlineData("""{ "X": 700, "Y": 60, "Width": 600, "Height": 945, "Maximised": false }""", 600, 945)]
    [InlineData("""{ "X": 4000, "Y": 60, "Width": 600, "Height": 945, "Maximised": false }""", 1427, 892)]
    public void The_window_comes_back_as_the_player_left_it(string file, int width, int height)
    {
        var place = WindowPlacement.Choose(JsonSerializer.Deserialize<WindowPlacement>(file), [Screen], Shape);

        Assert.Equal((width, height), (place.Width, place.Height));
        Assert.Equal(place, WindowPlacement.Choose(place, [Screen], Shape));
    }

    [Fact]
    public void On_a_narrow_screen_the_first_window_keeps_its_shape()
    {
        var place = WindowPlacement.Choose(null, [new SDL_Rect { w = 1000, h = 1600 }], Shape);
        Assert.Equal((850, 531), (place.Width, place.Height));
    }
}
