/*
 * Chooses by the shape of the arguments between opening a window, writing pictures to a folder and
 * replacing the expected ones. Both picture modes go through Shoot and differ only in album and
 * size. The exit code is 0 on success, 1 when the window returns false and 2 when no case fits.
 */
using System.Globalization;
using System.Numerics;
using Gallery;
using Gallery.Scenes;

const string Usage = """
    Shows every widget, transition and effect on a page of its own.

      dotnet run --project tools/Gallery                          in a window; left and right turn the pages, F5 reads the style sheet anew
      dotnet run --project tools/Gallery -- relax-147             a level to play: relax, expert, dc or battlemode; "-large" for the large font
      dotnet run --project tools/Gallery -- --shoot DIR [NAME [WIDTHxHEIGHT]]    writes the pictures, at full size if not said otherwise
      dotnet run --project tools/Gallery -- --accept [NAME]       takes the pictures as they are now for right; look at them first
    """;

switch (args)
{
    case []:
        return GalleryWindow.Open(AllScenes.List) ? 0 : 1;
    // Only names in the form of a level match; a lone "--accept" falls through to its own case.
    case [var level] when BoardScenes.Find(level) is { } board:
        return GalleryWindow.Open([board]) ? 0 : 1;
    case ["--shoot", var folder, .. var choice]:
        var size = ReadSize(choice.ElementAtOrDefault(1));
        // A given size holds for all scenes; otherwise each has its own canvas.
        Shoot(choice.FirstOrDefault(), new Album(folder), scene => size ?? scene.Canvas);
        return 0;
    case ["--accept", .. var choice]:
        Shoot(choice.FirstOrDefault(), Album.Expected, _ => null);
        return 0;
    default:
        Console.WriteLine(Usage);
        return 2;
}

// "800x600" gives (800, 600). A missing size, or one without exactly one "x", gives null; parts
// that are not whole numbers throw.
static Vector2? ReadSize(string? size) => size?.Split('x') is [var width, var height]
    ? new Vector2(int.Parse(width, CultureInfo.InvariantCulture), int.Parse(height, CultureInfo.InvariantCulture))
    : null;

static void Shoot(string? name, Album album, Func<GalleryScene, Vector2?> findSize)
{
    // A name that fits no scene gives an empty sequence, so nothing is written.
    foreach (var scene in name == null ? AllScenes.List : AllScenes.Named(name))
        foreach (var (picture, image) in Studio.Take(scene, findSize(scene)))
            using (image)
                album.Put(picture, image);
}
