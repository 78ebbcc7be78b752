using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// A picture that can be drawn at any size: from an SVG file, decoded bytes, or a painter in code. What it costs to
/// draw is paid once for each size in which it is shown; the result is kept.
/// </summary>
public abstract class Sprite
{
    private readonly KeptPictures _kept;

    protected Sprite() => _kept = new KeptPictures(Paint);

    /// <summary>Natural size in canvas units (pixels of a decoded picture).</summary>
    public abstract Vector2 Size { get; }

    /// <summary>File name without extension, or the painter's name.</summary>
    public string Name { get; init; } = "";

    /// <summary>Reads an SVG drawing or a PNG, JPEG or WebP picture. May run on any thread.</summary>
    public static Sprite Load(string path)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        return Path.GetExtension(path).Equals(".svg", StringComparison.OrdinalIgnoreCase)
            ? SvgSprite.Parse(File.ReadAllText(path), name)
            : FromBytes(File.ReadAllBytes(path), name);
    }

    /// <summary>Decodes a downloaded picture. May run on any thread.</summary>
    public static Sprite FromBytes(byte[] bytes, string name = "") => BitmapSprite.Decode(bytes, name);

    /// <summary>Drawn by code into a box of that size, once for each size in which it is shown.</summary>
    public static Sprite Painted(string name, Vector2 size, Action<SKCanvas, Vector2> painter) =>
        new PaintedSprite(size, painter) { Name = name };

    /// <summary>A glyph in another colour; other pictures stay as they are.</summary>
    public virtual Sprite WithInk(SKColor colour) => this;

    /// <summary>Draws into the rectangle, tinted by <paramref name="colour"/> (white leaves it as it is).</summary>
    public void Draw(SKCanvas canvas, SKRect target, SKColor colour, float pixelScale) =>
        _kept.Draw(canvas, target, colour, pixelScale);

    /// <summary>Makes the picture of a size before it is drawn. Runs on any thread; who draws it meanwhile waits.</summary>
    public void Prepare(Vector2 size, float pixelScale) => _kept.Prepare(size, pixelScale);

    /// <summary>Corners of the given sizes stay, edges and middle stretch.</summary>
    internal void DrawSliced(SKCanvas canvas, SKRect target, SKRect border, SKColor colour, float pixelScale) =>
        _kept.DrawSliced(canvas, Size, target, border, colour, pixelScale);

    /// <summary>Repeats the picture in its natural size, from the upper left corner.</summary>
    internal void DrawTiled(SKCanvas canvas, SKRect target, SKColor colour, float pixelScale) =>
        _kept.DrawRepeated(canvas, SKRect.Create(target.Left, target.Top, Size.X, Size.Y), target, SKShaderTileMode.Repeat, colour, pixelScale);

    /// <summary>Fills the area beside the picture with its mirror image.</summary>
    internal void DrawMirrored(SKCanvas canvas, SKRect picture, SKRect area, SKColor colour, float pixelScale) =>
        _kept.DrawRepeated(canvas, picture, area, SKShaderTileMode.Mirror, colour, pixelScale);

    /// <summary>Draws the picture from the canvas's origin into a box of the given size.</summary>
    protected abstract void Paint(SKCanvas canvas, Vector2 size);
}
