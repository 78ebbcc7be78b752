/*
 * Paints the nearest ground over the layers already on the canvas. The constructor mixes the rim,
 * ground and low colours once; Paint then works from back to front: ground, rim, contour lines,
 * path, flowers, fireflies and last the frame of leaves. The ridge passed in is the horizon that
 * path and flowers hang from. The steps draw from the scenery's shared random numbers, so
 * reordering them changes the picture for the same seed.
 */
using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>The ground at your feet: a winding path, drifts of flowers and, after dusk, fireflies.</summary>
internal sealed class Foreground
{
    private static readonly SKColor Sand = new(0xFF, 0xF0, 0xD2);
    private static readonly SKColor Pollen = new(0xE0, 0x8A, 0x2E);
    private static readonly SKColor FireflyGlow = new(0xFF, 0xE9, 0x8F);
    private static readonly SKColor Firefly = new(0xFF, 0xF9, 0xD8);

    private readonly Scenery _scenery;
    private readonly Brush _brush;
    private readonly SeededRandom _random;
    private readonly SKColor _rim, _ground, _low;

    public Foreground(Scenery scenery)
    {
        _scenery = scenery;
        _brush = scenery.Brush;
        _random = scenery.Random;
        _rim = scenery.Hour.Rim;
        _ground = scenery.Lit(scenery.Land.Ground, 0.03);
        _low = scenery.Lit(scenery.Land.Deep, 0).Mix(scenery.Hour.Shade, 0.42);
    }

    public void Paint(Ridge ridge, double top, int drifts = 12, bool path = true)
    {
        _brush.Fill(ridge.Ground(_scenery), Blend.Of((0, _ground.Mix(_rim, 0.14)), (0.3, _ground), (1, _low)));
        _brush.Line(ridge.Trace(_scenery, 2), _rim.Fade(0.5), 5);
        for (var i = 1; i <= 5; i++)
            PaintContour(ridge, top, i);
        if (path)
            PaintPath(ridge);
        _scenery.Scatter(left => PaintFlowers(ridge, drifts, left));
        // Moonlit hours only, and not among the peaks. Fireflies come after the flowers so that
        // they glow over them.
        if (_scenery.Hour.Moon && _scenery.Chapter.Land != Land.Peaks)
            _scenery.Scatter(PaintFireflies);
        new LeafFrame(_scenery, _low).Paint();
    }

    /// <summary>
    /// Where the ridge equals top, line i lies about 78i + 10.6i² below it, give or take a ripple
    /// of 12: 89 for the first, 656 for the fifth. A bump of 50 in the ridge shrinks to 27.5 in the
    /// fifth.
    /// </summary>
    private void PaintContour(Ridge ridge, double top, int i)
    {
        // Each line is flatter than the one above, so that the ground seems to come towards the eye.
        Ridge contour = x => ridge(x) * (1 - i * 0.09) + (top + i * 118) * i * 0.09 + i * 78 + 12 * Math.Sin(x / 260 + i * 2);
        float dash = _random.Whole(260, 480), gap = _random.Whole(90, 240);
        _brush.Line(contour.Trace(_scenery), _rim.Fade(0.26 - i * 0.035), 4, round: true, dash, gap);
    }

    /// <summary>
    /// The path starts 28 wide on the ridge, 60 to 190 to side s of the middle, and is 480 wide
    /// just below the picture's lower edge. The outline runs down the left side and back up the
    /// right; s mirrors the bends.
    /// </summary>
    private void PaintPath(Ridge ridge)
    {
        const double cx = Scenery.Middle;
        var s = _random.Side();
        var x = cx + s * _random.Between(60, 190);
        var y = ridge(x);
        // The light's factors are lifted towards 1, 0.5 to 0.65 for example, so the hour tints the
        // sand less than its full light would.
        var sand = _ground.Mix(Sand.Under([.. _scenery.Hour.Light.Select(part => 0.3 + 0.7 * part)]), 0.62);
        var path = Outline.From(x - 13, y)
            .Curve(x - s * 150 - 40, y + 130, cx + s * 250 - 70, y + 250, cx - s * 30 - 120, y + 430)
            .Onward(cx - s * 190 - 190, 2440, cx - s * 60 - 250, Scenery.Height + 10)
            .Across(cx - s * 60 + 230)
            .Curve(cx - s * 130 + 120, 2440, cx - s * 110 + 90, y + 590, cx - s * 10 + 90, y + 440)
            .Onward(x - s * 130 + 50, y + 140, x + 15, y)
            .Close();
        _brush.Fill(path, Blend.Of((0, sand.Mix(_rim, 0.2)), (0.5, sand.Mix(_low, 0.12)), (1, sand.Mix(_low, 0.5))));
    }

    private void PaintFlowers(Ridge ridge, int drifts, double left)
    {
        var flowers = new List<(double X, double Near, SKColor Colour)>();
        for (var drift = 0; drift < drifts; drift++)
            AddDrift(flowers, left);
        // Far flowers go first, so that near ones, which are larger, cover them.
        foreach (var (x, near, colour) in flowers.OrderBy(flower => flower.Near))
            PaintFlower(x, ridge(x), near, colour);
    }

    private void AddDrift(List<(double X, double Near, SKColor Colour)> flowers, double left)
    {
        var bloom = _scenery.Land.Bloom;
        var (middle, distance) = (left + _random.Between(0, Scenery.Width), _random.Between(0.12, 0.9));
        var main = _random.Pick(bloom);
        var count = _random.Whole(4, 9);
        for (var i = 0; i < count; i++)
        {
            var near = Math.Clamp(distance + _random.Between(-0.06, 0.06), 0.04, 1);
            var x = middle + _random.Between(-1, 1) * (60 + 110 * near);
            flowers.Add((x, near, _random.Next() < 0.8 ? main : _random.Pick(bloom)));
        }
    }

    private void PaintFlower(double x, double horizon, double near, SKColor colour)
    {
        // A near of 0 is 26 below the ridge and a near of 1 is 26 below the lower edge.
        var y = horizon + 26 + (Scenery.Height - horizon) * near;
        var size = 7 + 17 * near;
        var petal = _scenery.Petal(colour).Mix(_low, 0.1);
        var (headX, headY) = (x + _random.Between(-0.5, 0.5) * size, y - size * 2);
        _brush.Line(
            Outline.From(x, y).Bend(x, y - size, headX, headY), _low.Mix(_ground, 0.3), size * 0.2, round: true);
        // Size passes 11 at a near of about 0.24; below that a single disc stands for the petals.
        // Five petals 1.257 radians apart close the circle, and adding size turns flowers of
        // different sizes differently.
        if (size > 11)
            for (var i = 0; i < 5; i++)
                _brush.Disc(
                    headX + Math.Cos(i * 1.257 + size) * size * 0.36,
                    headY + Math.Sin(i * 1.257 + size) * size * 0.34, size * 0.32, petal);
        else
            _brush.Disc(headX, headY, size * 0.5, petal);
        _brush.Disc(headX, headY, size * 0.2, petal.Mix(Pollen, 0.65));
    }

    private void PaintFireflies(double left)
    {
        for (var i = 0; i < 26; i++)
        {
            var (x, y, size) = (left + _random.Between(0, Scenery.Width), _random.Between(1420, 2380), _random.Between(3, 6.5));
            _brush.Disc(x, y, size * 4.5, FireflyGlow.Fade(0.16));
            _brush.Disc(x, y, size * 2.2, FireflyGlow.Fade(0.3));
            _brush.Disc(x, y, size, Firefly);
        }
    }
}
