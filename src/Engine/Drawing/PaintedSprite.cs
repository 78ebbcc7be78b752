/*
 * Turns a painting function and a fixed size into a sprite, handing each Paint call on.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

internal sealed class PaintedSprite(Vector2 size, Action<SKCanvas, Vector2> painter) : Sprite
{
    public override Vector2 Size => size;

    protected override void Paint(SKCanvas canvas, Vector2 box) => painter(canvas, box);
}
