using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Numora.Look;
using SkiaSharp;

namespace Numora.Guides;

/// <summary>Darkens the whole window but for a soft light on the parent's middle.</summary>
internal sealed class TargetLight : Graphic
{
    /// <summary>Of the light around the target, until it begins to fade.</summary>
    private const float Margin = 86;

    private static readonly float[] Stops = [0.62f, 0.78f, 1];
    private static readonly byte[] Darkness = [0, 107, 184];

    private readonly SKPaint _paint = new() { IsDither = true };
    private Vector2 _reach;

    public TargetLight() => (RaycastTarget, CoversSides) = (false, true);

    /// <summary>Wherever the target is, the layer reaches beyond every edge.</summary>
    protected override void OnLateUpdate()
    {
        Node.Rect.SizeDelta = 2 * GameHost.Require().Stage.Size;
        var reach = (Node.Parent!.Rect.Size / 2 + new Vector2(Margin)) / Stops[0];
        if (reach == _reach)
            return;

        _reach = reach;
        _paint.Shader?.Dispose();
        _paint.Shader = SKShader.CreateRadialGradient(
            default, 1, [.. Darkness.Select(Theme.Style.Colour.PlumDeep.WithAlpha)], Stops, SKShaderTileMode.Clamp, SKMatrix.CreateScale(reach.X, reach.Y));
        Redraw();
    }

    protected override void Draw(in DrawContext context)
    {
        _paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * context.Alpha));
        context.Canvas.DrawRect(context.Bounds, _paint);
    }

    protected override void OnDestroyed()
    {
        _paint.Shader?.Dispose();
        _paint.Dispose();
    }
}
