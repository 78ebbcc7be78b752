using System.Numerics;
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg.Skia;

namespace Engine.Drawing;

public sealed partial class SvgSprite : Sprite
{
    /// <summary>The one colour of glyphs; <see cref="WithInk"/> replaces it.</summary>
    private const string Ink = "#352C50";

    private readonly string _source;
    private readonly SKSvg _drawing;
    private readonly SKRect _frame;
    private readonly Dictionary<SKColor, SvgSprite> _inked = [];
    private readonly Dictionary<IReadOnlyDictionary<SKColor, SKColor>, SvgSprite> _recoloured = [];

    private SvgSprite(string source, SKSvg drawing)
    {
        _source = source;
        _drawing = drawing;
        _frame = drawing.Picture!.CullRect;
        Size = new Vector2(_frame.Width, _frame.Height);
    }

    public override Vector2 Size { get; }

    /// <summary>Fails with <see cref="InvalidDataException"/> where the text is no drawing.</summary>
    /// <param name="source">The drawing as text.</param>
    /// <param name="name">Names it in messages.</param>
    /// <param name="ink">Takes the place of the colour of glyphs.</param>
    public static SvgSprite Parse(string source, string name, SKColor? ink = null)
    {
        if (ink is { } colour)
            source = source.Replace(Ink, Code(colour), StringComparison.OrdinalIgnoreCase);
        var drawing = new SKSvg();
        if (!TryRead(drawing, source))
            throw new InvalidDataException($"'{name}' is no SVG drawing.");

        return new SvgSprite(source, drawing) { Name = name };
    }

    /// <summary>The same glyph in another colour.</summary>
    public override Sprite WithInk(SKColor colour)
    {
        if (_inked.TryGetValue(colour, out var sprite))
            return sprite;

        return _inked[colour] = Parse(_source, Name, colour);
    }

    /// <summary>The same drawing with some of its colours replaced, all at once; kept for each set of them.</summary>
    /// <param name="colours">The new colour of each that is replaced; opaque ones only.</param>
    public SvgSprite WithColours(IReadOnlyDictionary<SKColor, SKColor> colours)
    {
        if (_recoloured.TryGetValue(colours, out var sprite))
            return sprite;

        var source = ColourCodes().Replace(_source, code => colours.TryGetValue(SKColor.Parse(code.Value), out var other) ? Code(other) : code.Value);
        return _recoloured[colours] = Parse(source, Name);
    }

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale(size.X / Size.X, size.Y / Size.Y);
        canvas.Translate(-_frame.Left, -_frame.Top);
        canvas.DrawPicture(_drawing.Picture);
    }

    /// <summary>The reader throws whatever a broken file makes it stumble over.</summary>
    private static bool TryRead(SKSvg drawing, string source)
    {
        try
        {
            return drawing.FromSvg(source) is { CullRect.IsEmpty: false };
        }
        catch (Exception)
        {
            return false;
        }
    }

    private static string Code(SKColor colour) => $"#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}";

    [GeneratedRegex("#[0-9A-Fa-f]{6}\\b")]
    private static partial Regex ColourCodes();
}
