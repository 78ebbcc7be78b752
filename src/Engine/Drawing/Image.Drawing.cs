using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Image
{
    private static readonly SKPaint Plain = new() { IsAntialias = true };

    protected internal override void Draw(in DrawContext context)
    {
        var colour = Colour.WithAlpha((byte)MathF.Round(context.Alpha * 255));
        if (_sprite == null)
        {
            Plain.Color = colour;
            context.Canvas.DrawRect(context.Bounds, Plain);
            return;
        }

        _sprite.Draw(context.Canvas, PreserveAspect ? Fit(context.Bounds) : context.Bounds, colour, context.PixelScale);
    }

    private SKRect Fit(SKRect room)
    {
        var size = _sprite!.Size;
        return size.X <= 0 || size.Y <= 0 ? room : room.AspectFit(new SKSize(size.X, size.Y));
    }
}
