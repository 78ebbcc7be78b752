using Engine.Running;
using SkiaSharp;

namespace Engine.Typography;

/// <summary>The game's own typeface in its three weights, and the system's fonts for letters that it lacks.</summary>
/// <param name="folder">Where the typeface's files are.</param>
/// <param name="pictures">Where the pictures are that texts can contain.</param>
public sealed class Fonts(string folder, string pictures)
{
    private readonly Dictionary<FontWeight, FontFace> _own = [];
    private readonly Dictionary<int, FontFace?> _borrowed = [];
    private readonly SystemFonts _system = new();

    internal InlinePictures Pictures { get; } = new(pictures);

    internal FontFace Face(FontWeight weight)
    {
        if (!_own.TryGetValue(weight, out var face))
            _own[weight] = face = new FontFace(Open(weight));
        return face;
    }

    /// <summary>A face that has the letter; the game's own one, with its empty box, where none has it.</summary>
    internal FontFace FaceFor(int codepoint, FontWeight weight)
    {
        var own = Face(weight);
        if (own.Has(codepoint))
            return own;
        if (!_borrowed.TryGetValue(codepoint, out var face))
            _borrowed[codepoint] = face = _system.Find(codepoint);
        return face ?? own;
    }

    private SKTypeface Open(FontWeight weight)
    {
        var path = Path.Combine(folder, $"NumoraRound-{weight}.ttf");
        var typeface = File.Exists(path) ? SKTypeface.FromFile(path) : null;
        if (typeface == null)
            Part<IErrorSink>.Current?.Log($"The font '{path}' is missing; a font of the system takes its place.");
        return typeface ?? _system.Any();
    }
}
