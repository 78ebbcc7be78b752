/*
 * Checks WindowPlacement.Choose, which turns a remembered place, or null, into the one where the
 * window opens, given the screens and a shape for the first time. Each result of a remembered
 * place goes through Choose again and must come back unchanged, or the window would creep from one
 * start to the next.
 */
using System.Text.Json;
using Engine.Windowing;
using SDL;

namespace Engine.Tests.Windowing;

public sealed class WindowPlacementTests
{
    private const float Shape = 1.6f;

    /// <summary>
    /// The room starts at y = 30, so a place reckoned from 0 would fall outside it.
    /// </summary>
    private static readonly SDL_Rect Screen = new() { x = 0, y = 30, w = 1920, h = 1050 };

    /// <summary>The file of a former game, and the size with which the window opens now.</summary>
    [Theory]
    [InlineData("null", 1427, 892)]
    [InlineData("""{ "X": 700, "Y": 60, "Width": 436, "Height": 945, "Maximised": true }""", 436, 945)]
    [InlineData("""{ "X": 700, "Y": 60, "Width": 600, "Height": 945, "Maximised": false }""", 600, 945)]
    [InlineData("""{ "X": 4000, "Y": 60, "Width": 600, "Height": 945, "Maximised": false }""", 600, 945)]
    public void The_window_comes_back_as_the_player_left_it(string file, int width, int height)
    {
        // The text "null" gives a null placement, as on a first start: 892 is about 85 hundredths
        // of the height 1050, and 892 * 1.6 = 1427.
        var place = WindowPlacement.Choose(JsonSerializer.Deserialize<WindowPlacement>(file), [Screen], Shape);

        Assert.Equal((width, height), (place.Width, place.Height));
        Assert.Equal(place, WindowPlacement.Choose(place, [Screen], Shape));
    }

    /// <summary>Left on larger screens, on the edge between two, or on one that is gone.</summary>
    [Theory]
    [InlineData(451, 162, 2938, 1836, 0)]
    [InlineData(2500, 900, 700, 1600, 0)]
    [InlineData(-300, 500, 1200, 700, 0)]
    [InlineData(-900, 500, 1200, 700, 1)]
    [InlineData(5000, -4000, 1200, 700, 0)]
    [InlineData(-2000000000, 5, 2000000000, 2000000000, 1)]
    public void The_whole_window_is_seen_on_the_screen_where_most_of_it_stood(int x, int y, int width, int height, int screen)
    {
        // The second screen lies left of the first. A window 1200 wide at x = -300 has 900 on the
        // first; at -900 it has 900 on the second. One that touches neither goes to the first. The
        // last row ends at x = 0, and its area is far beyond 32 bits.
        SDL_Rect[] screens = [Screen, new() { x = -1280, y = 0, w = 1280, h = 1024 }];
        var place = WindowPlacement.Choose(new WindowPlacement(x, y, width, height, Maximised: false), screens, Shape);

        var room = screens[screen];
        Assert.InRange(place.X, room.x, room.x + room.w - place.Width);
        Assert.InRange(place.Y, room.y, room.y + room.h - place.Height);
        Assert.Equal((double)width / height, (double)place.Width / place.Height, 0.01);
        Assert.Equal(place, WindowPlacement.Choose(place, screens, Shape));
    }

    [Fact]
    public void On_a_narrow_screen_the_first_window_keeps_its_shape()
    {
        var place = WindowPlacement.Choose(null, [new SDL_Rect { w = 1000, h = 1600 }], Shape);
        // Here the width is the limit: 85 hundredths of 1000 are 850, and 850 / 1.6 gives 531.
        Assert.Equal((850, 531), (place.Width, place.Height));
    }
}
