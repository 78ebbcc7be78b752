/*
 * Draws a bright line on a circle and a glow that fades outwards from it. Both follow Radius,
 * which CircleReveal sets anew while it grows, and the two paints are kept from one drawing to the
 * next until the node is destroyed.
 */
using Engine.Drawing;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.LevelComplete;

/// <summary>The shining edge of a circle around the middle of its node.</summary>
internal sealed class CircleEdge : Graphic
{
    private const float LineWidth = 12;
    private const float GlowWidth = 100;

    private static readonly SKColor Line = new(0xFF, 0xF8, 0xE4);
    private static readonly SKColor Glow = new(0xFF, 0xF3, 0xD0, 217);

    private readonly SKPaint _line = Shapes.Line(Line, LineWidth);
    private readonly SKPaint _glow = Shapes.Line(SKColors.White, GlowWidth);

    public float Radius { get; set => Set(ref field, value); }

    public override float Overhang => Radius + GlowWidth;

    protected override void Draw(in DrawContext context)
    {
        var middle = new SKPoint(context.Bounds.MidX, context.Bounds.MidY);
        var reach = Radius + GlowWidth;
        // The stroke's middle lies half its width outside the line, so the glow covers Radius to
        // Radius + 100. With a radius of 100 the reach is 200 and the stops are 0.5, 0.725 and 1.
        using var shader = SKShader.CreateRadialGradient(
            middle, reach, [Glow, Glow.WithAlpha(60), Glow.WithAlpha(0)],
            [Radius / reach, (Radius + GlowWidth * 0.45f) / reach, 1], SKShaderTileMode.Clamp);
        _glow.Shader = shader;
        context.Canvas.DrawCircle(middle, Radius + GlowWidth / 2, _glow);
        context.Canvas.DrawCircle(middle, Radius, _line);
        // The shader is disposed when the method ends, but the paint lives on and must not keep
        // it.
        _glow.Shader = null;
    }

    protected override void OnDestroyed()
    {
        _line.Dispose();
        _glow.Dispose();
    }
}
