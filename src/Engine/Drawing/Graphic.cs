using Engine.Drawing.Rendering;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Something visible on a node. Draws into the node's rectangle in a local space whose origin is the pivot and whose
/// y runs <b>down</b>, so that pictures and texts stand upright.
/// </summary>
public abstract class Graphic : DrawnComponent
{
    /// <summary>Multiplied with what is drawn.</summary>
    public SKColor Colour { get; set => Set(ref field, value); } = SKColors.White;

    /// <summary>Opacity 0 to 1; the alpha part of <see cref="Colour"/>.</summary>
    public float Alpha
    {
        get => Colour.Alpha / 255f;
        set => Colour = Colour.WithAlpha((byte)MathF.Round(Math.Clamp(value, 0, 1) * 255));
    }

    /// <summary>Whether the pointer hits this graphic. A transparent one still catches.</summary>
    public bool RaycastTarget { get; set; } = true;

    /// <summary>False while the graphic may leave the masks above it.</summary>
    public bool Maskable { get; set => Set(ref field, value); } = true;

    /// <summary>
    /// In a window that is wider than the canvas, the graphic also fills the strips beside it where it reaches the edge:
    /// backgrounds, dim layers, bars.
    /// </summary>
    public bool CoversSides { get; set; }

    /// <summary>Grows the area that the pointer hits, on every side, in canvas units.</summary>
    public float HitPadding { get; set; }

    /// <summary>How far the drawing reaches beyond the rectangle: shadows, glows, outlines.</summary>
    public virtual float Overhang => 0;

    /// <summary>Nothing shows through the rectangle while the graphic is opaque: what lies below is not drawn.</summary>
    protected internal virtual bool HidesWhatLiesBelow => false;

    internal ShownGraphic Shown;

    protected internal abstract void Draw(in DrawContext context);
}

/// <summary>What a graphic draws with.</summary>
/// <param name="Canvas">Its origin is the node's pivot, y runs down, one unit is a canvas unit.</param>
/// <param name="Bounds">The node's rectangle in that space.</param>
/// <param name="Alpha">The product of all canvas groups above and the graphic's own colour alpha.</param>
/// <param name="PixelScale">Pixels for one unit at this place, for pictures that are kept at the size in which they are shown.</param>
public readonly record struct DrawContext(SKCanvas Canvas, SKRect Bounds, float Alpha, float PixelScale)
{
    /// <summary>The node's rectangle without the strips that <see cref="Graphic.CoversSides"/> adds to the bounds.</summary>
    public SKRect Core { get; init; } = Bounds;
}
