using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>The rolling middle ground.</summary>
internal sealed class Hills(Scenery scenery)
{
    private readonly Brush _brush = scenery.Brush;
    private readonly SKColor _rim = scenery.Hour.Rim;

    /// <summary>Paints a hill with a lit rim and broken contour lines; it fades into the haze from
    /// <paramref name="top"/> over <paramref name="height"/>.</summary>
    public void Paint(
        Ridge ridge, double top, SKColor colour, double depth, double height = 620, double mist = 0.5, int contours = 3)
    {
        var near = scenery.Lit(colour, depth);
        var far = near.Mix(scenery.Hour.Fog, mist);
        _brush.Fill(ridge.Ground(scenery), Blend.Of(
            (0, near.Mix(_rim, 0.1)), (Math.Min(1, height / (Scenery.Height - top)), far), (1, far)));
        _brush.Line(ridge.Trace(scenery, 2), _rim.Fade(0.4), 4);
        for (var i = 1; i <= contours; i++)
            PaintContour(ridge, i);
    }

    private void PaintContour(Ridge ridge, int i)
    {
        Ridge contour = x => ridge(x) + i * 46 * (1 + 0.18 * i) + 10 * Math.Sin(x / 210 + i);
        float dash = scenery.Random.Whole(220, 420), gap = scenery.Random.Whole(60, 160);
        _brush.Line(contour.Trace(scenery), _rim.Fade(i < 3 ? 0.2 : 0.1), 3, round: true, dash, gap);
    }
}
