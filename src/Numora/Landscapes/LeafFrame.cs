/*
 * Paints the growth along the lower edge of a picture, in two rows that follow the height given by
 * Edge. Paint takes the back row first and lets Scatter call PaintRow for the picture and for the
 * room beside it; PaintRow then picks the plants by the chapter's land. Bushes put their blossoms
 * in _blossoms, which Paint runs after both rows. The numbers come from the scenery's shared row,
 * so adding, dropping or reordering a draw changes what is painted after it.
 */
using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>Tree tops, reeds or bushes in two rows, high in the lower corners and low in the middle.</summary>
internal sealed class LeafFrame(Scenery scenery, SKColor low)
{
    private static readonly SKColor Cattail = new(0x9A, 0x6A, 0x48);
    private static readonly SKColor Pollen = new(0xE0, 0x8A, 0x2E);

    private readonly Brush _brush = scenery.Brush;
    private readonly SeededRandom _random = scenery.Random;
    private readonly List<Action> _blossoms = [];

    public void Paint()
    {
        for (var row = 0; row < 2; row++)
        {
            // Row 0 takes 0.15 of the shade and row 1 takes 0.5, which sets the front row off from
            // the one behind it.
            var colour = low.Mix(scenery.Hour.Shade, 0.15 + 0.35 * row);
            scenery.Scatter(left => PaintRow(row, colour, left));
        }

        // Last, or the next bush would cut them in half.
        _blossoms.ForEach(paint => paint());
    }

    private void PaintRow(int row, SKColor colour, double left)
    {
        switch (scenery.Chapter.Land)
        {
            case Land.Pinewood or Land.Peaks:
                PaintTreeTops(row, colour, left);
                break;
            case Land.Dunes or Land.Coast:
                PaintReeds(row, colour, left);
                break;
            case Land.Lake:
                PaintReeds(row, colour, left);
                PaintCattails(row, colour, left);
                break;
            default:
                PaintBushes(row, colour, left);
                break;
        }
    }

    /// <summary>
    /// Gives the y from which the plants of row 0 are placed. Up to 210 from the middle it is 2500;
    /// from there it rises along a curve to 2200 at 630. Beyond the picture's sides it sinks by up
    /// to 190, so that it is 2390 from about 1659 outwards.
    /// </summary>
    private static double Edge(double x)
    {
        var fromMiddle = Math.Abs(x - Scenery.Middle);
        var outside = Math.Clamp((fromMiddle - 210) / 420, 0, 1);
        // Beside the picture it sinks again, or a wide window would show a wall of leaves.
        var beside = Math.Clamp((fromMiddle - Scenery.Middle) / 700, 0, 1);
        return 2500 - 300 * Math.Pow(outside, 1.5) + 190 * beside;
    }

    private void PaintTreeTops(int row, SKColor colour, double left)
    {
        var trees = new Outline();
        for (var x = left - 30; x < left + Scenery.Width + 60; x += _random.Between(34, 60))
        {
            var y = Edge(x) + 70 * row + _random.Between(0, 40);
            var height = _random.Between(110, 190);
            // Both numbers are drawn before this test, so a tree that is left out uses up as many
            // as a painted one. The level middle at 2500 is past the limit and stays bare.
            if (y <= 2440)
                trees.Move(x, y - height).Line(x + height * 0.34, y + 40).Down(Scenery.Height)
                    .Across(x - height * 0.34).Down(y + 40).Close();
        }
        _brush.Fill(trees, colour, edge: 10);
    }

    private void PaintReeds(int row, SKColor colour, double left)
    {
        var reeds = new Outline();
        for (var x = left - 30; x < left + Scenery.Width + 60; x += _random.Between(9, 20))
        {
            var y = Edge(x) + 60 * row;
            var (height, lean) = (_random.Between(60, 210), _random.Between(-50, 50));
            // Both bends have their control points near the upright through x, so a reed leaves
            // its base, 20 wide, almost straight and leans over towards the tip.
            reeds.Move(x - 9, Scenery.Height).Bend(x - 5, y, x + lean, y - height)
                .Bend(x + 9, y, x + 11, Scenery.Height).Close();
        }
        _brush.Fill(reeds, colour);
    }

    private void PaintCattails(int row, SKColor colour, double left)
    {
        var head = scenery.Lit(Cattail, 0).Mix(colour, 0.35);
        for (var x = left + _random.Between(0, 60); x < left + Scenery.Width; x += _random.Between(60, 150))
        {
            var y = Edge(x) + 60 * row - _random.Between(60, 170);
            // In the level middle, row 0 passes with a draw of 120 or more (2500 - 120 = 2380),
            // while row 1 starts at 2560 and cannot pass.
            if (y > 2380)
                continue;
            _brush.Bar(x - 3, y, 6, 400, 3, colour);
            _brush.Bar(x - 11, y - 10, 22, 78, 11, head);
        }
    }

    private void PaintBushes(int row, SKColor colour, double left)
    {
        // Fade has to come last, because Mix returns an opaque colour.
        var light = colour.Mix(scenery.Hour.Rim, 0.1).Fade(0.55);
        for (var x = left - 30; x < left + Scenery.Width + 60; x += _random.Between(50, 84))
        {
            var y = Edge(x) + 80 * row + 40;
            var radius = _random.Between(52, 92);
            _brush.Bar(x - radius, y, 2 * radius, Scenery.Height - y, 0, colour);
            _brush.Disc(x, y, radius, colour);
            _brush.Disc(x - radius * 0.2, y - radius * 0.3, radius * 0.6, light);
            // The chance is drawn only for bushes above 2460, so moving this limit also shifts the
            // numbers for the bushes that follow.
            if (y < 2460 && _random.Next() < 0.55)
                PaintBlossom(x, y, radius, colour);
        }
    }

    private void PaintBlossom(double x, double y, double radius, SKColor leaf)
    {
        var petal = scenery.Petal(_random.Pick(scenery.Land.Bloom)).Mix(leaf, 0.2);
        var size = _random.Between(9, 15);
        var (middleX, middleY) = (x + _random.Between(-0.5, 0.5) * radius, y - _random.Between(0.2, 0.8) * radius);
        // Colour, size and place are drawn by now and captured; the delayed action draws no
        // numbers, so painting it later leaves the shared row as it is.
        _blossoms.Add(() =>
        {
            // A step of 1.257 is about a fifth of a full turn, which spreads five petals evenly.
            for (var i = 0; i < 5; i++)
                _brush.Disc(
                    middleX + Math.Cos(i * 1.257) * size * 0.8, middleY + Math.Sin(i * 1.257) * size * 0.8, size * 0.66, petal);
            _brush.Disc(middleX, middleY, size * 0.45, petal.Mix(Pollen, 0.6));
        });
    }
}
