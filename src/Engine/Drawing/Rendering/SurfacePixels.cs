using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>The drawing library copies a surface in memory each time before it draws it; a whole window costs a frame.</summary>
internal static class SurfacePixels
{
    /// <summary>Draws from the surface's own pixels. They have to stay until the canvas is flushed.</summary>
    public static void DrawOn(this SKSurface surface, SKCanvas canvas, SKPaint paint)
    {
        using var pixels = surface.PeekPixels();
        if (pixels == null)
        {
            surface.Draw(canvas, 0, 0, paint);
            return;
        }

        using var image = SKImage.FromPixels(pixels);
        canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, paint);
    }
}
