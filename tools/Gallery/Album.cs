using SkiaSharp;

namespace Gallery;

/// <summary>The pictures that were looked at and found right.</summary>
internal sealed class Album(string folder)
{
    /// <summary>The one in the source tree.</summary>
    public static Album Expected { get; } = new(Path.Combine(FindSource(), "tools", "Gallery", "pictures"));

    public string Folder => folder;

    public void Put(string name, SKImage picture)
    {
        Directory.CreateDirectory(folder);
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(PathOf(name));
        png.SaveTo(file);
    }

    /// <summary>Null, or what is wrong; then the new picture lies beside the old one as NAME.new.png.</summary>
    public string? Compare(string name, SKImage picture)
    {
        File.Delete(PathOf(name + ".new"));
        using var expected = File.Exists(PathOf(name)) ? SKImage.FromEncodedData(PathOf(name)) : null;
        var difference = expected == null ? "there is no picture to compare with" : Comparison.Difference(expected, picture);
        if (difference != null)
            Put(name + ".new", picture);
        return difference;
    }

    private string PathOf(string name) => Path.Combine(folder, name + ".png");

    private static string FindSource()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder!.FullName, "Numora.slnx")))
            folder = folder.Parent;
        return folder.FullName;
    }
}
