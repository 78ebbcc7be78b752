/*
 * Paints the distant heights, either as a chain of peaks or as mesas. Both entry points work out
 * their colours once, then let Scatter fill the picture and the room beside it from left to right,
 * so a later shape covers part of its left neighbour where they overlap. Each peak is passed as a
 * Peak to PaintFaces and, if wanted, to PaintSnow. Sizes and gaps come from the shared random row,
 * so the order of the draws is part of the picture.
 */
using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>The far chain: peaks with a lit and a shaded side, or flat-topped mesas.</summary>
internal sealed class Mountains(Scenery scenery)
{
    private readonly Brush _brush = scenery.Brush;
    private readonly SeededRandom _random = scenery.Random;
    private readonly HourLight _hour = scenery.Hour;

    public void PaintChain(double y, double height, double depth, bool snow, double pitch)
    {
        var lit = scenery.Lit(scenery.Land.Rock, depth);
        // The shaded side is taken at a slightly smaller depth than the lit one, so it gets less
        // fog and keeps its contrast.
        var dark = lit.Mix(scenery.Lit(scenery.Land.Deep, depth * 0.9), 0.5);
        var white = Tint.White.Mix(_hour.Fog, 0.25 + depth * 0.35).Mix(Tint.White.Under(_hour.Light), 0.25);
        scenery.Scatter(left =>
        {
            var right = left + Scenery.Width + 200;
            for (var x = left - 100 + _random.Between(0, 120); x < right; x += pitch * _random.Between(0.62, 1.05))
            {
                var tall = height * _random.Between(0.55, 1);
                var peak = new Peak(x, y, tall, tall * _random.Between(0.85, 1.15));
                PaintFaces(peak, lit, dark, x + peak.HalfWidth * _random.Between(0.08, 0.2));
                // Snow draws one more number per peak, so the flag also changes the shapes of the
                // peaks that follow.
                if (snow)
                    PaintSnow(peak, white, dark);
            }
        });
    }

    public void PaintMesas(double y, double depth)
    {
        var colour = scenery.Lit(scenery.Land.Rock, _hour.Moon ? depth * 0.72 : depth);
        var strata = _hour.Rim.Fade(_hour.Moon ? 0.1 : 0.25);
        scenery.Scatter(left =>
        {
            for (var x = left + _random.Between(-60, 100); x < left + Scenery.Width; x += _random.Between(380, 620))
                PaintMesa(x, y, colour, strata);
        });
    }

    private void PaintMesa(double x, double y, SKColor colour, SKColor strata)
    {
        // The width is measured from the middle to one side, so the foot is twice as wide.
        var (width, height) = (_random.Between(130, 240), _random.Between(130, 280));
        var mesa = Outline.From(x - width, y + 60)
            .Line(x - width * 0.62, y - height * 0.55).Line(x - width * 0.58, y - height)
            .Across(x + width * 0.55).Line(x + width * 0.62, y - height * 0.5).Line(x + width, y + 60).Close();
        _brush.Fill(mesa, Blend.Of(colour, colour.Mix(_hour.Fog, 0.7)), edge: colour);
        // The bands lie at 0.75 and 0.52 of the height; for a height of 200 that is 150 and 104
        // above y. Reaching 0.56 of the width to either side, they stay within the sloping walls.
        foreach (var share in (double[])[0.25, 0.48])
            _brush.Bar(x - width * 0.56, y - height * (1 - share), width * 1.12, 8, 4, strata);
    }

    private void PaintFaces(Peak peak, SKColor lit, SKColor dark, double fold)
    {
        // Here y is the foot and width the half width. The outline goes on to 90 below the foot,
        // blending towards the fog.
        var (x, y, height, width) = peak;
        var whole = Outline.From(x - width, y + 90)
            .Line(x - width * 0.42, y - height * 0.5).Line(x, peak.Top)
            .Line(x + width * 0.5, y - height * 0.44).Line(x + width, y + 90).Close();
        _brush.Fill(whole, Blend.Of(lit, lit.Mix(_hour.Fog, 0.75)));
        // Repeats the right-hand points of the whole peak, so both must change together. The way
        // back up zigzags around the fold, which makes the edge between light and shade look
        // broken.
        var shaded = Outline.From(x, peak.Top)
            .Line(x + width * 0.5, y - height * 0.44).Line(x + width, y + 90)
            .Line(fold + width * 0.18, y + 90).Line(fold - width * 0.06, y - height * 0.3)
            .Line(fold + width * 0.05, y - height * 0.62).Close();
        _brush.Fill(shaded, Blend.Of(dark, dark.Mix(_hour.Fog, 0.8)));
    }

    private void PaintSnow(Peak peak, SKColor white, SKColor dark)
    {
        var (x, top) = (peak.X, peak.Top);
        var depth = peak.Height * _random.Between(0.26, 0.36);
        // With the half width equal to the height, 0.84 puts the cap's left corner on the slope:
        // for 200 and a depth of 60, both are 50.4 from the middle.
        var half = depth * 0.84;
        var cap = Outline.From(x, top)
            .Line(x - half, top + depth).Line(x - half * 0.5, top + depth * 0.8)
            .Line(x - half * 0.18, top + depth * 1.18).Line(x + half * 0.2, top + depth * 0.78)
            .Line(x + half * 0.55, top + depth * 1.1).Line(x + half, top + depth * 0.98).Close();
        _brush.Fill(cap, white, edge: 4);
        // Shares its right-hand corners with the cap above; move them in both.
        var shaded = Outline.From(x, top)
            .Line(x + half * 0.16, top + depth * 0.8).Line(x + half * 0.55, top + depth * 1.1)
            .Line(x + half, top + depth * 0.98).Close();
        _brush.Fill(shaded, white.Mix(dark, 0.35));
    }

    private readonly record struct Peak(double X, double Foot, double Height, double HalfWidth)
    {
        public double Top => Foot - Height;
    }
}
