using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Image
{
    private static readonly SKPaint Plain = new() { IsAntialias = true };

    protected internal override void Draw(in DrawContext context)
    {
        if (_type == ImageType.Filled && _fillAmount <= 0)
            return;

        var depth = context.Canvas.Save();
        if (_type == ImageType.Filled && _fillAmount < 1)
            ClipToFill(context.Canvas, context.Bounds);

        var colour = Colour.WithAlpha((byte)MathF.Round(context.Alpha * 255));
        if (_sprite == null)
            DrawPlain(context, colour);
        else if (_type == ImageType.Sliced)
            _sprite.DrawSliced(context.Canvas, context.Bounds, _border, colour, context.PixelScale);
        else if (_type == ImageType.Tiled)
            _sprite.DrawTiled(context.Canvas, context.Bounds, colour, context.PixelScale);
        else if (context.Bounds != context.Core)
            _sprite.DrawMirrored(context.Canvas, context.Core, context.Bounds, colour, context.PixelScale);
        else
            _sprite.Draw(context.Canvas, _preserveAspect ? Fit(context.Bounds) : context.Bounds, colour, context.PixelScale);
        context.Canvas.RestoreToCount(depth);
    }

    private static void DrawPlain(in DrawContext context, SKColor colour)
    {
        Plain.Color = colour;
        context.Canvas.DrawRect(context.Bounds, Plain);
    }

    private SKRect Fit(SKRect room)
    {
        var size = _sprite!.Size;
        return size.X <= 0 || size.Y <= 0 ? room : room.AspectFit(new SKSize(size.X, size.Y));
    }

    private void ClipToFill(SKCanvas canvas, SKRect area)
    {
        switch (_fillMethod)
        {
            case FillMethod.Horizontal:
                canvas.ClipRect(area with { Right = area.Left + area.Width * _fillAmount }, antialias: true);
                break;
            case FillMethod.Vertical:
                canvas.ClipRect(area with { Top = area.Bottom - area.Height * _fillAmount }, antialias: true);
                break;
            default:
                ClipToSector(canvas, area);
                break;
        }
    }

    private void ClipToSector(SKCanvas canvas, SKRect area)
    {
        var radius = MathF.Sqrt(area.Width * area.Width + area.Height * area.Height);
        var circle = SKRect.Create(area.MidX - radius, area.MidY - radius, 2 * radius, 2 * radius);
        using var sector = new SKPathBuilder();
        sector.MoveTo(area.MidX, area.MidY);
        sector.ArcTo(circle, -90, 360 * _fillAmount, false);
        sector.Close();
        using var path = sector.Detach();
        canvas.ClipPath(path, antialias: true);
    }
}
