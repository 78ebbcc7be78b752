using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Shows the subtree only where a picture is opaque, or inverted, only where it is not.</summary>
public sealed class SpriteMask : Mask
{
    private readonly SKPaint _cut = new();

    public Sprite? Sprite { get; set => Set(ref field, value); }

    public bool Inverted { get; set => Set(ref field, value); }

    /// <summary>The pointer goes by the picture's rectangle.</summary>
    public override bool Contains(Vector2 worldPoint) => Node.Rect.Contains(worldPoint) != Inverted;

    internal override void Begin(SKCanvas canvas, SKRect bounds, float pixelScale)
    {
        if (!Inverted)
            canvas.ClipRect(bounds);
        canvas.SaveLayer();
    }

    internal override void End(SKCanvas canvas, SKRect bounds, float pixelScale)
    {
        _cut.BlendMode = Inverted ? SKBlendMode.DstOut : SKBlendMode.DstIn;
        canvas.SaveLayer(_cut);
        Sprite?.Draw(canvas, bounds, SKColors.White, pixelScale);
        canvas.Restore();
        canvas.Restore();
    }

    internal override SKRect? Reach(SKRect bounds) => Inverted ? null : bounds;

    protected override void OnDestroyed() => _cut.Dispose();
}
