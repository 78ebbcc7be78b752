using System.Numerics;
using Gallery;

namespace Numora.Tests;

/// <summary>
/// Holds widgets, transitions and effects to the pictures that were looked at. After a wanted change look at the new
/// pictures beside the old ones, then run <c>dotnet run --project tools/Gallery -- --accept</c>.
/// </summary>
public sealed class GalleryTests
{
    public static TheoryData<string> Names => [.. AllScenes.List.Select(scene => scene.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_scene_looks_as_accepted(string name)
    {
        var wrong = new List<string>();
        foreach (var (picture, image) in Studio.Take(AllScenes.List.Single(scene => scene.Name == name)))
            using (image)
                if (Album.Expected.Compare(picture, image) is { } difference)
                    wrong.Add($"{picture}: {difference}");

        Assert.Empty(wrong);
    }

    /// <summary>Whatever size a player gives the window: a picture, and no failure.</summary>
    [Theory]
    [InlineData(200, 200)]
    [InlineData(3840, 2160)]
    [InlineData(1, 1)]
    public void Every_scene_can_be_shown_in_any_window(int width, int height)
    {
        foreach (var scene in AllScenes.List.Where(scene => scene.Play == null))
            foreach (var (_, image) in Studio.Take(scene with { Moments = [0.1] }, new Vector2(width, height)))
                using (image)
                    Assert.Equal((width, height), (image.Width, image.Height));
    }
}
