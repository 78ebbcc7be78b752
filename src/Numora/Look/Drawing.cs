using System.Text.RegularExpressions;
using Engine.Drawing;
using Engine.Hosting;
using SkiaSharp;

namespace Numora.Look;

/// <summary>
/// A drawing of the art folder, with the sprites that were made of it: a glyph is taken apart only in the colours in
/// which it is shown. What cannot be read is reported and shows nothing.
/// </summary>
internal sealed partial class Drawing
{
    private const string GlyphInk = "#352C50";

    private readonly Dictionary<SKColor, Sprite> _inked = [];
    private readonly string _name;
    private readonly string? _source;
    private readonly Lazy<Sprite> _plain;

    public Drawing(string path)
    {
        _name = Path.GetFileNameWithoutExtension(path);
        _source = Read(path);
        _plain = new Lazy<Sprite>(() => Parse(null));
        IsGlyph = _source != null && Colours().Matches(_source).All(colour => colour.Value == GlyphInk);
    }

    /// <summary>It has no colours of its own.</summary>
    public bool IsGlyph { get; }

    public Sprite Plain => _plain.Value;

    public Sprite In(SKColor ink)
    {
        if (!IsGlyph)
            return Plain;

        if (!_inked.TryGetValue(ink, out var sprite))
            _inked[ink] = sprite = Parse(ink);
        return sprite;
    }

    private string? Read(string path)
    {
        try
        {
            return File.ReadAllText(path);
        }
        catch (IOException exception)
        {
            GameHost.Report(exception, this);
            return null;
        }
    }

    private Sprite Parse(SKColor? ink)
    {
        try
        {
            if (_source != null)
                return SvgSprite.Parse(_source, _name, ink);
        }
        catch (InvalidDataException exception)
        {
            GameHost.Report(exception, this);
        }

        return Sprite.Painted(_name, new(128, 128), (_, _) => { });
    }

    [GeneratedRegex("#[0-9A-Fa-f]{3,8}")]
    private static partial Regex Colours();
}
