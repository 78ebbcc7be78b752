/*
 * Plants groups of trees along a ridge, in the kinds that suit the chapter's land. The constructor
 * turns the land into a list of painting methods; PaintGroves places the trees, sorts them by
 * height and has a random kind paint each one. The painters take the foot of the tree as (x, y)
 * and build upwards from it, with their highlights on the left. Leaf colour and kind are drawn
 * while painting, so the sorting order also decides who gets which numbers.
 */
using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>Groups of the trees that grow in a land.</summary>
internal sealed class Trees
{
    private static readonly SKColor Trunk = new(0x7A, 0x5B, 0x4C);
    private static readonly SKColor PalmTrunk = new(0xA9, 0x74, 0x4F);

    private readonly Scenery _scenery;
    private readonly Brush _brush;
    /// <summary>
    /// The same object that Scatter switches to other numbers for the room beside the picture, so
    /// keeping a reference here is enough.
    /// </summary>
    private readonly SeededRandom _random;
    private readonly SKColor _rim;
    private readonly IReadOnlyList<Plant> _kinds;

    public Trees(Scenery scenery)
    {
        _scenery = scenery;
        _brush = scenery.Brush;
        _random = scenery.Random;
        _rim = scenery.Hour.Rim;
        _kinds = KindsOf(scenery.Chapter.Land);
    }

    /// <summary>Paints a tree of a height standing at (x, y).</summary>
    private delegate void Plant(double x, double y, double height, double depth);

    /// <summary>Paints <paramref name="groups"/> groups of trees along a ridge, the small ones behind.</summary>
    public void PaintGroves(Ridge ridge, double depth, double size, int groups, int treesEach) =>
        _scenery.Scatter(left => PaintGroves(ridge, depth, size, groups, treesEach, left));

    private void PaintGroves(Ridge ridge, double depth, double size, int groups, int treesEach, double left)
    {
        var trees = new List<(double X, double Height)>();
        for (var group = 0; group < groups; group++)
        {
            // Each group has its own slot: with 3 groups a slot is 639 wide, and the first middle
            // falls between about 96 and 543. The trees then spread by up to 0.34 of size times
            // treesEach to either side.
            var middle = left + Scenery.Width * (group + _random.Between(0.15, 0.85)) / groups;
            for (var i = 0; i < treesEach; i++)
                trees.Add((middle + _random.Between(-1, 1) * size * treesEach * 0.34, _random.Between(0.62, 1.1) * size));
        }
        // Places and heights are complete before painting starts, as smaller trees must go first
        // to stand behind. The sort keeps equal heights in order, so the picture stays repeatable.
        foreach (var (x, height) in trees.OrderBy(tree => tree.Height))
            _random.Pick(_kinds)(x, ridge(x) + size * 0.05, height, depth);
    }

    /// <summary>
    /// A kind listed twice is picked twice as often: in a meadow two trees in three are round.
    /// Lands not named here get pines.
    /// </summary>
    private IReadOnlyList<Plant> KindsOf(Land land) => land switch
    {
        Land.Meadow => [PaintRound, PaintRound, PaintPoplar],
        Land.Lake => [PaintRound, PaintPine, PaintPoplar],
        Land.Blossom => [PaintRound],
        Land.Coast => [PaintRound, PaintBush],
        Land.Dunes => [PaintPalm],
        _ => [PaintPine],
    };

    /// <summary>
    /// Draws a number, so the painters call it once per tree and use that colour for all the
    /// foliage.
    /// </summary>
    private SKColor Leaf(double depth) => _scenery.Lit(_random.Pick(_scenery.Land.Leaf), depth);

    private void PaintPine(double x, double y, double height, double depth)
    {
        var colour = Leaf(depth);
        // The trunk goes 0.04 of the height below the foot, so it does not seem to float on a
        // slope.
        _brush.Bar(x - height * 0.025, y - height * 0.16, height * 0.05, height * 0.2, 2, _scenery.Lit(Trunk, depth));
        // From the bottom up, so each tier overlaps the one beneath. For a height of 200 they
        // reach 52, about 41 and 28 to either side.
        PaintTier(0.08, 0.5, 1);
        PaintTier(0.34, 0.74, 0.78);
        PaintTier(0.6, 1, 0.54);

        void PaintTier(double from, double to, double share)
        {
            var (top, foot, half) = (y - height * to, y - height * from, height * 0.26 * share);
            var tier = Outline.From(x, top).Line(x + half, foot)
                .Bend(x, foot + height * 0.05, x - half, foot).Close();
            _brush.Fill(tier, colour, edge: height * 0.03);
            var light = Outline.From(x, top).Line(x - half, foot)
                .Bend(x - half * 0.5, foot + height * 0.03, x - half * 0.2, foot + height * 0.02).Close();
            _brush.Fill(light, _rim.Fade(0.16));
        }
    }

    private void PaintRound(double x, double y, double height, double depth)
    {
        var colour = Leaf(depth);
        var radius = height * 0.3;
        var trunk = Outline.From(x - height * 0.035, y + 4).Line(x - height * 0.02, y - height * 0.5)
            .Across(x + height * 0.02).Line(x + height * 0.035, y + 4).Close();
        _brush.Fill(trunk, _scenery.Lit(Trunk, depth));
        // Three discs form the crown, the highest ending exactly at the given height (0.7 + 0.3).
        // The two lighter ones must follow, or the crown would cover them.
        _brush.Disc(x - radius * 0.62, y - height * 0.5, radius * 0.78, colour);
        _brush.Disc(x + radius * 0.62, y - height * 0.48, radius * 0.74, colour);
        _brush.Disc(x, y - height * 0.7, radius, colour);
        _brush.Disc(x - radius * 0.28, y - height * 0.76, radius * 0.62, colour.Mix(_rim, 0.22));
        _brush.Disc(x - radius * 0.78, y - height * 0.55, radius * 0.4, colour.Mix(_rim, 0.16));
    }

    private void PaintPoplar(double x, double y, double height, double depth)
    {
        var colour = Leaf(depth);
        _brush.Bar(x - height * 0.02, y - height * 0.2, height * 0.04, height * 0.22, 2, _scenery.Lit(Trunk, depth));
        _brush.Oval(x, y - height * 0.55, height * 0.13, height * 0.45, colour);
        _brush.Oval(x - height * 0.035, y - height * 0.6, height * 0.06, height * 0.33, colour.Mix(_rim, 0.2));
    }

    private void PaintPalm(double x, double y, double height, double depth)
    {
        var colour = Leaf(depth);
        var lean = _random.Between(-0.16, 0.16) * height;
        var (topX, topY) = (x + lean, y - height * 0.78);
        // The bend's control point has just a fifth of the lean, so the trunk rises nearly upright
        // and curves further up.
        var trunk = Outline.From(x, y + 4).Bend(x + lean * 0.2, y - height * 0.4, topX, topY);
        _brush.Line(trunk, _scenery.Lit(PalmTrunk, depth), height * 0.055, round: true);
        // Angles in radians, from left to right; as y grows downwards, negative ones point up.
        foreach (var angle in (double[])[-2.9, -2.3, -1.75, -1.2, -0.65, -0.1])
            PaintFrond(angle);

        void PaintFrond(double angle)
        {
            var length = height * 0.36;
            var tipX = topX + Math.Cos(angle) * length;
            // The added 0.34 of the length lets the tips droop. For a height of 100 the frond at
            // -2.9 ends about 7 below the crown, the one at -1.75 about 7 above it.
            var tipY = topY + Math.Sin(angle) * length * 0.55 + length * 0.34;
            var (bendX, bendY) = (topX + Math.Cos(angle) * length * 0.6, topY + Math.Sin(angle) * length * 0.9);
            var frond = Outline.From(topX, topY).Bend(bendX, bendY - 6, tipX, tipY)
                .Bend(bendX, bendY + height * 0.09, topX, topY).Close();
            // True for the first three angles, the fronds on the left.
            _brush.Fill(frond, angle < -1.6 ? colour.Mix(_rim, 0.2) : colour);
        }
    }

    private void PaintBush(double x, double y, double height, double depth)
    {
        var colour = Leaf(depth);
        _brush.Disc(x - height * 0.4, y - height * 0.18, height * 0.34, colour);
        _brush.Disc(x + height * 0.4, y - height * 0.16, height * 0.3, colour);
        // The middle disc ends at 0.76 of the height, so a bush stays lower than a round tree
        // given the same height.
        _brush.Disc(x, y - height * 0.34, height * 0.42, colour);
        _brush.Disc(x - height * 0.12, y - height * 0.42, height * 0.24, colour.Mix(_rim, 0.2));
    }
}
