/*
 * Paints an image's sprite or, without one, a plain rectangle. Draw saves the canvas, narrows it
 * to the filled share, paints in one of several ways and restores it. As the fill is a clip and
 * not part of the painting, it works alike for a sprite and a plain colour.
 */
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Image
{
    private static readonly SKPaint Plain = new() { IsAntialias = true };

    protected internal override void Draw(in DrawContext context)
    {
        if (Type == ImageType.Filled && FillAmount <= 0)
            return;

        var depth = context.Canvas.Save();
        if (Type == ImageType.Filled && FillAmount < 1)
            ClipToFill(context.Canvas, context.Bounds);

        // Replaces the colour's own alpha, so the opacity must already be in context.Alpha: 0.5
        // becomes 128.
        var colour = Colour.WithAlpha((byte)MathF.Round(context.Alpha * 255));
        if (Sprite == null)
            DrawPlain(context, colour);
        else if (Type == ImageType.Sliced)
            Sprite.DrawSliced(context.Canvas, context.Bounds, Border, colour, context.PixelScale);
        else if (Type == ImageType.Tiled)
            Sprite.DrawTiled(context.Canvas, context.Bounds, colour, context.PixelScale);
        else if (context.Bounds != context.Core)
            Sprite.DrawMirrored(context.Canvas, context.Core, context.Bounds, colour, context.PixelScale);
        else
            Sprite.Draw(context.Canvas, PreserveAspect ? Fit(context.Bounds) : context.Bounds, colour, context.PixelScale);
        context.Canvas.RestoreToCount(depth);
    }

    private static void DrawPlain(in DrawContext context, SKColor colour)
    {
        Plain.Color = colour;
        context.Canvas.DrawRect(context.Bounds, Plain);
    }

    /// <summary>
    /// A 100 x 50 sprite in a room of 200 x 200 gets 200 x 100 in the middle. Without a usable size
    /// there is no ratio to keep, and the whole room is filled.
    /// </summary>
    private SKRect Fit(SKRect room)
    {
        var size = Sprite!.Size;
        return size.X <= 0 || size.Y <= 0 ? room : room.AspectFit(new SKSize(size.X, size.Y));
    }

    private void ClipToFill(SKCanvas canvas, SKRect area)
    {
        switch (FillMethod)
        {
            case FillMethod.Horizontal:
                canvas.ClipRect(area with { Right = area.Left + area.Width * FillAmount }, antialias: true);
                break;
            case FillMethod.Vertical:
                // Canvas y runs down, so the lower edge stays and the top moves: from 0 to 100, a
                // quarter leaves 75 to 100.
                canvas.ClipRect(area with { Top = area.Bottom - area.Height * FillAmount }, antialias: true);
                break;
            default:
                ClipToSector(canvas, area);
                break;
        }
    }

    private void ClipToSector(SKCanvas canvas, SKRect area)
    {
        // The full diagonal is twice the way from the middle to a corner, so the arc stays outside
        // the area and just the straight sides cut.
        var radius = MathF.Sqrt(area.Width * area.Width + area.Height * area.Height);
        var circle = SKRect.Create(area.MidX - radius, area.MidY - radius, 2 * radius, 2 * radius);
        using var sector = new SKPathBuilder();
        sector.MoveTo(area.MidX, area.MidY);
        // Starts at the top and runs clockwise: 0.25 sweeps 90 degrees, the upper right quarter.
        sector.ArcTo(circle, -90, 360 * FillAmount, false);
        sector.Close();
        using var path = sector.Detach();
        canvas.ClipPath(path, antialias: true);
    }
}
