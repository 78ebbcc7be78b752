using System.Numerics;
using Engine.Running;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Limits where the node and its subtree are drawn and hit. Graphics with <see cref="Graphic.Maskable"/> off leave it.
/// </summary>
public abstract class Mask : Component
{
    /// <summary>In a window that is wider than the canvas, backgrounds below the mask go on beside the canvas.</summary>
    public bool CoversSides { get; init; }

    /// <summary>Whether something below the mask shows at this place of the stage.</summary>
    public abstract bool Contains(Vector2 worldPoint);

    /// <summary>Grows with every change of the mask's shape that its rectangle does not tell.</summary>
    internal int Version { get; private set; }

    /// <summary>Applies the mask to the canvas, whose space is that of <see cref="DrawContext"/>.</summary>
    internal abstract void Begin(SKCanvas canvas, SKRect bounds, float pixelScale);

    /// <summary>Called before the canvas is restored.</summary>
    internal virtual void End(SKCanvas canvas, SKRect bounds, float pixelScale)
    {
    }

    /// <summary>What can show at most, in the same space; an inverted mask limits nothing.</summary>
    internal virtual SKRect? Reach(SKRect bounds) => bounds;

    /// <summary>Stores a value and draws anew where it differs.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (!Change(ref field, value))
            return;

        Version++;
        Part<Stage>.Current?.RequestDraw();
    }
}
