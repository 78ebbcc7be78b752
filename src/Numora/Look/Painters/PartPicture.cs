using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>Paints a part with all that it casts around it; light with fewer pixels than it fills.</summary>
internal static class PartPicture
{
    /// <summary>Paints from the canvas's origin into a box that is larger than the part by its reach on every side.</summary>
    public static void Paint(SKCanvas canvas, Part part, SKSize size)
    {
        if (part.Detail < 1)
        {
            PaintCoarsely(canvas, part, size);
            return;
        }

        var reach = part.Reach(size);
        part.Paint(canvas, SKRect.Create(reach, reach, size.Width, size.Height));
    }

    private static void PaintCoarsely(SKCanvas canvas, Part part, SKSize size)
    {
        var scale = canvas.TotalMatrix.ScaleX * part.Detail;
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)MathF.Ceiling(size.Width * scale), (int)MathF.Ceiling(size.Height * scale), SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Scale(scale);
        part.Paint(surface.Canvas, SKRect.Create(size));
        using var image = surface.Snapshot();
        canvas.DrawImage(image, SKRect.Create(image.Width / scale, image.Height / scale), new SKSamplingOptions(SKFilterMode.Linear));
    }
}
