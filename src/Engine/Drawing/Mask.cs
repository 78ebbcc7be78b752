using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Limits where the node and its subtree are drawn and hit. Graphics with <see cref="Graphic.Maskable"/> off leave it.
/// </summary>
public abstract class Mask : DrawnComponent
{
    /// <summary>In a window that is wider than the canvas, backgrounds below the mask go on beside the canvas.</summary>
    public bool CoversSides { get; init; }

    /// <summary>Whether something below the mask shows at this place of the stage.</summary>
    public abstract bool Contains(Vector2 worldPoint);

    /// <summary>Applies the mask to the canvas, whose space is that of <see cref="DrawContext"/>.</summary>
    internal abstract void Begin(SKCanvas canvas, SKRect bounds, float pixelScale);

    /// <summary>Called before the canvas is restored.</summary>
    internal virtual void End(SKCanvas canvas, SKRect bounds, float pixelScale)
    {
    }

    /// <summary>What can show at most, in the same space; an inverted mask limits nothing.</summary>
    internal virtual SKRect? Reach(SKRect bounds) => bounds;
}
