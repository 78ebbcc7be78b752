using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>Paints a part with all that it casts around it, as fast as its shape allows.</summary>
internal static class PartPicture
{
    /// <summary>Pixels of the middle that are painted; the rest of it is copied.</summary>
    private const int Middle = 64;

    /// <summary>Paints from the canvas's origin into a box that is larger than the part by its reach on every side.</summary>
    public static void Paint(SKCanvas canvas, Part part, SKSize size)
    {
        if (part.Detail < 1)
        {
            PaintCoarsely(canvas, part, size);
            return;
        }

        var reach = part.Reach(size);
        var scale = canvas.TotalMatrix.ScaleX;
        var end = (int)MathF.Ceiling((reach + (part.EndWidth ?? 0)) * scale) + 1;
        var width = (int)MathF.Round((size.Width + 2 * reach) * scale);
        if (part.EndWidth == null || width < 2 * (2 * end + Middle))
            part.Paint(canvas, SKRect.Create(reach, reach, size.Width, size.Height));
        else
            PaintEnds(canvas, part, size, reach, end, width);
    }

    private static void PaintCoarsely(SKCanvas canvas, Part part, SKSize size)
    {
        var scale = canvas.TotalMatrix.ScaleX * part.Detail;
        using var surface = NewSurface((int)MathF.Ceiling(size.Width * scale), (int)MathF.Ceiling(size.Height * scale));
        surface.Canvas.Scale(scale);
        part.Paint(surface.Canvas, SKRect.Create(size));
        using var image = surface.Snapshot();
        canvas.DrawImage(image, SKRect.Create(image.Width / scale, image.Height / scale), new SKSamplingOptions(SKFilterMode.Linear));
    }

    private static void PaintEnds(SKCanvas canvas, Part part, SKSize size, float reach, int end, int width)
    {
        var matrix = canvas.TotalMatrix;
        var height = (int)MathF.Round((size.Height + 2 * reach) * matrix.ScaleY);
        var narrow = 2 * end + Middle;
        using var surface = NewSurface(narrow, height);
        surface.Canvas.Scale(matrix.ScaleX, matrix.ScaleY);
        part.Paint(surface.Canvas, SKRect.Create(reach, reach, narrow / matrix.ScaleX - 2 * reach, size.Height));
        using var image = surface.Snapshot();

        canvas.Save();
        canvas.ResetMatrix();
        Copy(canvas, image, 0, end, 0);
        for (var x = end; x < width - end; x += Middle)
            Copy(canvas, image, end, Math.Min(Middle, width - end - x), x);
        Copy(canvas, image, narrow - end, end, width - end);
        canvas.Restore();
    }

    private static void Copy(SKCanvas canvas, SKImage image, int from, int width, int to) => canvas.DrawImage(
        image, SKRect.Create(from, 0, width, image.Height), SKRect.Create(to, 0, width, image.Height), SKSamplingOptions.Default);

    private static SKSurface NewSurface(int width, int height) =>
        SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
}
