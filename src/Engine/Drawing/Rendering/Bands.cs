using Engine.Timing;
using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>
/// Without a graphics card, a frame that changes most of the window takes one core several frames' time. So what is to be
/// drawn is written down first, and all cores draw it, each in bands of its own.
/// </summary>
internal sealed class Bands
{
    private const int Height = 160;

    /// <summary>Pixels of the smallest area that is worth sharing out: a smaller one is drawn faster by this thread alone.</summary>
    private const int Fewest = 250_000;

    private readonly SKPictureRecorder _recorder = new();

    /// <param name="surface">In memory or on a graphics card, which needs no help.</param>
    /// <param name="area">Nothing is drawn beside it.</param>
    /// <param name="draw">Draws on one canvas, on this thread.</param>
    public void Draw(SKSurface surface, SKRectI area, Action<SKCanvas> draw)
    {
        using var pixels = area.Width * area.Height < Fewest ? null : surface.PeekPixels();
        if (pixels == null)
        {
            var depth = surface.Canvas.Save();
            surface.Canvas.ClipRect(area);
            draw(surface.Canvas);
            surface.Canvas.RestoreToCount(depth);
            return;
        }

        var canvas = _recorder.BeginRecording(SKRect.Create(pixels.Width, pixels.Height));
        canvas.ClipRect(area);
        draw(canvas);
        using var drawing = _recorder.EndRecording();
        Workers.Share(Split(area), band => Draw(pixels, band, drawing));
    }

    private static IEnumerable<SKRectI> Split(SKRectI area)
    {
        for (var top = area.Top; top < area.Bottom; top += Height)
            yield return new SKRectI(area.Left, top, area.Right, Math.Min(top + Height, area.Bottom));
    }

    private static void Draw(SKPixmap pixels, SKRectI band, SKPicture drawing)
    {
        using var surface = SKSurface.Create(pixels);
        surface.Canvas.ClipRect(band);
        surface.Canvas.DrawPicture(drawing);
    }
}
