using SkiaSharp;

namespace Engine.Typography;

/// <summary>The game's own typeface in its three weights, read from the content folder.</summary>
public sealed class Fonts(string folder)
{
    private readonly Dictionary<FontWeight, SKTypeface> _faces = [];

    internal SKTypeface Face(FontWeight weight)
    {
        if (!_faces.TryGetValue(weight, out var face))
            _faces[weight] = face = SKTypeface.FromFile(Path.Combine(folder, $"NumoraRound-{weight}.ttf")) ?? SKTypeface.Default;
        return face;
    }
}
