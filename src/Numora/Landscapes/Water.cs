/*
 * Paints a stretch of water in three steps, each over the last: a gradient band, then ripples,
 * then the bars of sunlight. Both loops work with a nearness that grows from the top edge
 * downwards and makes the bars wider and thicker, which gives the surface its depth. The random
 * draws come from one seeded generator in a fixed order, so an added or moved draw changes what is
 * painted after it.
 */
namespace Numora.Landscapes;

/// <summary>Lake or sea, with ripples and the light of the sun on it.</summary>
internal sealed class Water(Scenery scenery)
{
    private readonly Brush _brush = scenery.Brush;
    private readonly SeededRandom _random = scenery.Random;

    public void Paint(double top, double bottom, double depth)
    {
        var hour = scenery.Hour;
        var colour = scenery.Lit(scenery.Land.Water, depth);
        _brush.Band(top, bottom - top, Blend.Of(
            (0, hour.Sky[3].Mix(colour, 0.35)),
            (0.4, hour.Sky[2].Mix(colour, 0.62)),
            (1, colour.Mix(scenery.Land.Deep.Under(hour.Light), 0.18))));
        scenery.Scatter(left => PaintRipples(left, top, bottom - top));
        PaintSunlight(top, bottom - top);
    }

    private void PaintRipples(double left, double top, double height)
    {
        for (var i = 0; i < 42; i++)
        {
            var near = _random.Next();
            var width = _random.Between(40, 170) * (0.35 + near);
            var x = left + _random.Between(0, Scenery.Width);
            var colour = scenery.Hour.Rim.Fade(_random.Between(0.12, 0.4));
            // Squaring near crowds the ripples towards the top edge: 0.5 lands only a quarter of
            // the way down.
            _brush.Bar(x, top + 8 + height * near * near, width, 3 + 4 * near, 3, colour);
        }
    }

    private void PaintSunlight(double top, double height)
    {
        const int bars = 17;
        for (var i = 0; i < bars; i++)
        {
            var near = (double)i / bars;
            var width = scenery.Hour.DiscRadius * (1.5 + 2.6 * near) * _random.Between(0.35, 1);
            // Half the width is taken off to centre the bar on the sun. The sway grows from 18
            // either way at the top to about 52 at the last bar, where near is 16/17.
            var x = scenery.SunX - width / 2 + _random.Between(-18, 18) * (1 + 2 * near);
            _brush.Bar(x, top + 6 + height * near, width, 5 + 6 * near, 6, scenery.Hour.Disc.Fade(0.85 - 0.6 * near));
        }
    }
}
