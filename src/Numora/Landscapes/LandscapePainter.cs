using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>Paints a chapter's landscape, 1917 x 2556: wide enough for the widest window; narrower ones show its middle.</summary>
internal static class LandscapePainter
{
    public static void Paint(SKCanvas canvas, Chapter chapter, Palette palette)
    {
        using var brush = new Brush(canvas);
        var scenery = new Scenery(chapter, palette, brush);
        new Sky(scenery).Paint();
        new Lands(scenery).Paint();
    }
}
