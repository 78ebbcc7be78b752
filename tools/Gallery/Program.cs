using System.Numerics;
using Gallery;

const string Usage = """
    Shows every widget, transition and effect on a page of its own.

      dotnet run --project tools/Gallery                          in a window; left and right turn the pages, F5 reads the style sheet anew
      dotnet run --project tools/Gallery -- --shoot DIR [NAME]    writes the pictures at full size
      dotnet run --project tools/Gallery -- --accept [NAME]       takes the pictures as they are now for right; look at them first
    """;

var scenes = AllScenes.List.Where(scene => args.Length < (args.FirstOrDefault() == "--shoot" ? 3 : 2) || scene.Name == args[^1]);
switch (args.FirstOrDefault())
{
    case null:
        return GalleryWindow.Open([.. scenes]) ? 0 : 1;
    case "--shoot" when args.Length > 1:
        Shoot(new Album(args[1]), new Vector2(1179, 2556));
        return 0;
    case "--accept":
        Shoot(Album.Expected, null);
        return 0;
    default:
        Console.WriteLine(Usage);
        return 2;
}

void Shoot(Album album, Vector2? size)
{
    foreach (var scene in scenes)
        foreach (var (name, picture) in Studio.Take(scene, size))
            using (picture)
                album.Put(name, picture);
}
