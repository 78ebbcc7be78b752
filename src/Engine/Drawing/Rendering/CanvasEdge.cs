using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>Keeps what waits beside the canvas out of the strips of a wider window.</summary>
internal sealed class CanvasEdge : Mask
{
    public override bool Contains(Vector2 worldPoint) => true;

    internal override void Begin(SKCanvas canvas, SKRect bounds, float pixelScale) => canvas.ClipRect(bounds);
}
