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
}
