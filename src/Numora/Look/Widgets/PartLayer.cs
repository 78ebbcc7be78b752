/*
 * Fetches the picture of a part from the theme for the size being drawn, and draws it tinted. A
 * new part or another size makes the next Draw fetch again.
 */
using Engine.Drawing;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>One part of a graphic; holds its kept picture as long as part and size stay.</summary>
internal sealed class PartLayer
{
    private Sprite? _picture;
    private SKSize _size;
    private float _reach;

    public Part? Part
    {
        get;
        set
        {
            field = value;
            _picture = null;
        }
    }

    /// <summary>
    /// Worked out for the size given, so it can be asked before anything has been drawn.
    /// </summary>
    public float Reach(SKSize size) => Part?.Reach(size) ?? 0;

    public void Draw(in DrawContext context, SKRect bounds, SKColor tint)
    {
        if (Part == null || tint.Alpha == 0 || bounds.Width <= 0 || bounds.Height <= 0)
            return;

        if (_picture == null || _size != bounds.Size)
            Take(bounds.Size);
        // The picture includes what reaches beyond the part: with a reach of 10, bounds of 100 by
        // 40 are drawn as 120 by 60.
        _picture!.Draw(context.Canvas, SKRect.Inflate(bounds, _reach, _reach), tint, context.PixelScale);
    }

    private void Take(SKSize size)
    {
        _size = size;
        _reach = Part!.Reach(size);
        _picture = Theme.Current.Pictures.Find(Part, size);
    }
}
