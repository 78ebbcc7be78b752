using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>Paints a chapter's landscape, 1917 x 2556. Narrower windows show its middle; for wider ones it goes on at the sides.</summary>
internal static class LandscapePainter
{
    /// <param name="canvas">Its origin is the upper left corner of the picture with its sides.</param>
    /// <param name="side">Room to paint on the left and on the right of the picture; below 0, that much of it is left out.</param>
    /// <param name="isWide">For a wide window, where the name of the game stands elsewhere.</param>
    public static void Paint(SKCanvas canvas, Chapter chapter, Palette palette, int side = 0, bool isWide = false)
    {
        canvas.Translate(side, 0);
        using var brush = new Brush(canvas);
        var scenery = new Scenery(chapter, palette, brush, Math.Max(0, side), isWide);
        new Sky(scenery).Paint();
        new Lands(scenery).Paint();
    }
}
