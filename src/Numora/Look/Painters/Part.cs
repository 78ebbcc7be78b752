using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>
/// A piece of the interface that never moves in itself: a button's face, a card, a cell. Parts are values. Two equal
/// parts of one size look the same, so that their picture is painted once and kept.
/// </summary>
internal abstract record Part
{
    /// <summary>How far shadow, glow or ring reach beyond the bounds of that size, in canvas units.</summary>
    public virtual float Reach(SKSize size) => 0;

    /// <summary>Share of the pixels in each direction that light and blur can do with.</summary>
    public virtual float Detail => 1;

    /// <summary>Paints at a size in canvas units. Slow things are welcome here: it runs once for each size.</summary>
    public abstract void Paint(SKCanvas canvas, SKRect bounds);
}
