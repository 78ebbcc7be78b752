using System.Numerics;
using SkiaSharp;
using Svg.Skia;

namespace Engine.Drawing;

/// <summary>A drawing from an SVG file.</summary>
public sealed class SvgSprite : Sprite
{
    /// <summary>The one colour of glyphs; <see cref="WithInk"/> replaces it.</summary>
    private const string Ink = "#352C50";

    private readonly string _source;
    private readonly SKSvg _drawing;
    private readonly SKRect _frame;
    private readonly Dictionary<SKColor, SvgSprite> _inked = [];

    private SvgSprite(string source, SKSvg drawing)
    {
        _source = source;
        _drawing = drawing;
        _frame = drawing.Picture!.CullRect;
        Size = new Vector2(_frame.Width, _frame.Height);
    }

    public override Vector2 Size { get; }

    /// <summary>Fails with <see cref="InvalidDataException"/> where the text is no drawing.</summary>
    public static SvgSprite Parse(string source, string name)
    {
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

        var hex = $"#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}";
        return _inked[colour] = Parse(_source.Replace(Ink, hex, StringComparison.OrdinalIgnoreCase), Name);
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

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale(size.X / Size.X, size.Y / Size.Y);
        canvas.Translate(-_frame.Left, -_frame.Top);
        canvas.DrawPicture(_drawing.Picture);
    }
}
