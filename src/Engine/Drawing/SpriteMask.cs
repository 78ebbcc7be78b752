using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Shows the subtree only where a picture is opaque, or inverted, only where it is not.</summary>
public sealed class SpriteMask : Mask
{
    private readonly SKPaint _cut = new();
    private Sprite? _sprite;
    private bool _inverted;

    public Sprite? Sprite
    {
        get => _sprite;
        set => Set(ref _sprite, value);
    }

    public bool Inverted
    {
        get => _inverted;
        set => Set(ref _inverted, value);
    }

    /// <summary>The pointer goes by the picture's rectangle.</summary>
    public override bool Contains(Vector2 worldPoint) => Node.Rect.Contains(worldPoint) != _inverted;

    internal override void Begin(SKCanvas canvas, SKRect bounds, float pixelScale)
    {
        if (!_inverted)
            canvas.ClipRect(bounds);
        canvas.SaveLayer();
    }

    internal override void End(SKCanvas canvas, SKRect bounds, float pixelScale)
    {
        _cut.BlendMode = _inverted ? SKBlendMode.DstOut : SKBlendMode.DstIn;
        canvas.SaveLayer(_cut);
        _sprite?.Draw(canvas, bounds, SKColors.White, pixelScale);
        canvas.Restore();
        canvas.Restore();
    }

    internal override SKRect? Reach(SKRect bounds) => _inverted ? null : bounds;

    protected override void OnDestroyed() => _cut.Dispose();
}
