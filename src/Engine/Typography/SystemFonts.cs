/*
 * Finds a face that can show a codepoint in three stages: the drawing library's own matching, then
 * the faces already opened, then font files read one by one until one has the letter. Every face
 * opened on the way joins one shared list, so later searches meet it before further files are
 * read. The queue of files is filled once, by the first search that gets that far; when it runs
 * dry, the answer is null.
 */
using SkiaSharp;

namespace Engine.Typography;

/// <summary>
/// Finds installed fonts by letter. Where the drawing library knows none itself (Linux, without its optional
/// libraries), the usual font folders are looked through, the widest plain faces first.
/// </summary>
internal sealed class SystemFonts
{
    /// <summary>
    /// The first entry a file name contains gives its rank: NotoSansCJK-Regular.ttc ranks 0,
    /// although NotoSans at 3 fits too. The full stop keeps DejaVuSans-Oblique.ttf out of entry 4;
    /// it ranks 5 through Sans.
    /// </summary>
    private static readonly string[] Preferred = ["NotoSansCJK", "NotoSans-Bold", "DejaVuSans-Bold.", "NotoSans", "DejaVuSans.", "Sans"];

    private readonly List<FontFace> _open = [];
    private Queue<string>? _unread;

    public FontFace? Find(int codepoint)
    {
        if (SKFontManager.Default.MatchCharacter(codepoint) is { } match)
            return Keep(match);

        return _open.Find(face => face.Has(codepoint)) ?? ReadOn(codepoint);
    }

    public SKTypeface Any() => Find('A')?.Typeface ?? SKTypeface.Default;

    private FontFace Keep(SKTypeface typeface)
    {
        // One face stands for its whole family: a match in a family already open gets the face
        // opened first.
        var known = _open.Find(face => face.Typeface.FamilyName == typeface.FamilyName);
        if (known != null)
            return known;

        var opened = new FontFace(typeface);
        _open.Add(opened);
        return opened;
    }

    private FontFace? ReadOn(int codepoint)
    {
        _unread ??= new Queue<string>(FontFiles());
        while (_unread.TryDequeue(out var path))
        {
            if (SKTypeface.FromFile(path) is not { } typeface)
                continue;

            var face = new FontFace(typeface);
            _open.Add(face);
            if (face.Has(codepoint))
                return face;
        }

        return null;
    }

    private static IEnumerable<string> FontFiles()
    {
        if (!OperatingSystem.IsLinux())
            return [];

        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders =
            ["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(home, ".fonts"), Path.Combine(home, ".local/share/fonts")];
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        return folders.Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*.?t?", options))
            .Where(path => Path.GetExtension(path).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc")
            .OrderBy(Rank).ThenBy(path => path, StringComparer.Ordinal);
    }

    private static int Rank(string path)
    {
        // Names without a preferred part rank 6, behind all others.
        var rank = Array.FindIndex(Preferred, part => Path.GetFileName(path).Contains(part, StringComparison.Ordinal));
        return rank < 0 ? Preferred.Length : rank;
    }
}
