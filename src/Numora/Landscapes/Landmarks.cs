/*
 * Paints cottages, lighthouses, windmills, boats, balloons, stones and tents from simple shapes.
 * PaintOn picks a place on a ridge and calls Paint, which other painters also call directly with a
 * place of their own; Paint sends each kind to its method. There, x is the middle and y the foot,
 * or the waterline of a boat and the centre of a balloon, and s scales nearly all measures. Later
 * shapes cover earlier ones, so the order of the drawing calls matters.
 */
using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>The one thing in each picture that draws the eye. It keeps half of its own colour in any light.</summary>
internal sealed class Landmarks(Scenery scenery)
{
    private static readonly SKColor Lamp = new(0xFF, 0xD9, 0x77);
    private static readonly SKColor BrightLamp = new(0xFF, 0xE0, 0x8A);
    private static readonly SKColor Beam = new(0xFF, 0xE9, 0xA8);

    private readonly Brush _brush = scenery.Brush;
    private readonly SKColor _rim = scenery.Hour.Rim;

    /// <summary>Sets a landmark on a ridge, beside the middle. Balloons fly and boats float: they are placed elsewhere.</summary>
    public void PaintOn(Ridge ridge, Landmark landmark, double depth, double size)
    {
        // Side and distance are drawn before the landmark is tested, so None and Balloon use up
        // the same random numbers here as a cottage does.
        var side = scenery.Random.Side();
        var x = Scenery.Middle + side * scenery.FromMiddle(scenery.Random.Between(120, 300));
        // Sinking the foot 6 below the ridge closes the gap where the ground slopes away.
        if (landmark is not (Landmark.None or Landmark.Balloon))
            Paint(landmark, x, ridge(x) + 6, size, depth);
    }

    /// <summary>Paints a landmark standing at (<paramref name="x"/>, <paramref name="y"/>).</summary>
    public void Paint(Landmark landmark, double x, double y, double size, double depth)
    {
        switch (landmark)
        {
            case Landmark.Cottage:
                PaintCottage(x, y, size, depth);
                break;
            case Landmark.Lighthouse:
                PaintLighthouse(x, y, size, depth);
                break;
            case Landmark.Windmill:
                PaintWindmill(x, y, size, depth);
                break;
            case Landmark.Boat:
                PaintBoat(x, y, size, depth);
                break;
            case Landmark.Balloon:
                PaintBalloon(x, y, size);
                break;
            case Landmark.Stones:
                PaintStones(x, y, size, depth);
                break;
            case Landmark.Tent:
                PaintTent(x, y, size, depth);
                break;
            default:
                // None ends up here too, so callers must filter it out, as PaintOn and Coast do.
                throw new ArgumentOutOfRangeException(nameof(landmark), landmark, null);
        }
    }

    /// <summary>
    /// Takes a colour as 0xRRGGBB, makes it opaque and lights it for its depth, then mixes the
    /// unlit colour back in: a share of 0.5, or 0.3 in moonlit hours.
    /// </summary>
    private SKColor Own(uint rgb, double depth)
    {
        var colour = new SKColor(rgb | 0xFF000000);
        return scenery.Lit(colour, depth).Mix(colour, scenery.Hour.Moon ? 0.3 : 0.5);
    }

    private void PaintCottage(double x, double y, double s, double depth)
    {
        var window = scenery.LampsLit ? Lamp : Own(0x8BB7CF, depth);
        _brush.Bar(x + s * 0.2, y - s * 0.98, s * 0.12, s * 0.3, 3, Own(0xC9A58A, depth));
        // The chimney comes before the roof, which hides its foot; its top stands 0.1 s above the
        // roof's, 13 for a size of 130. The walls reach 0.04 s below y, into the ground.
        _brush.Bar(x - s * 0.42, y - s * 0.5, s * 0.84, s * 0.54, 4, Own(0xFFF3DC, depth));
        var roof = Outline.From(x - s * 0.54, y - s * 0.46).Line(x - s * 0.3, y - s * 0.88)
            .Across(x + s * 0.3).Line(x + s * 0.54, y - s * 0.46).Close();
        _brush.Fill(roof, Own(0xD9694F, depth), edge: 6);
        _brush.Bar(x - s * 0.28, y - s * 0.36, s * 0.18, s * 0.2, 4, window);
        _brush.Bar(x + s * 0.1, y - s * 0.36, s * 0.18, s * 0.4, 6, Own(0x9A6A50, depth));
        for (var i = 0; i < 3; i++)
            _brush.Disc(
                x + s * (0.26 + i * 0.1), y - s * (1.14 + i * 0.24), s * (0.07 + i * 0.035),
                scenery.Hour.Cloud.Fade(0.6 - i * 0.17));
    }

    private void PaintLighthouse(double x, double y, double s, double depth)
    {
        var red = Own(0xDB6552, depth);
        if (scenery.Hour.Moon)
        {
            // The beam runs 700 to the left, transparent at its far end and half opaque at the
            // lamp. It comes before the lamp's housing, which covers its narrow end.
            var beam = Outline.From(x, y - s * 1.72).Line(x - 700, y - s * 2.25).Down(y - s * 1.35).Close();
            _brush.Fill(beam, Blend.Of(Beam.Fade(0), Beam.Fade(0.5)), sideways: true);
        }
        _brush.Fill(Section(0, 1.5, 6), Own(0xFFF6E6, depth));
        _brush.Fill(Section(0.25, 0.6), red);
        _brush.Fill(Section(0.95, 1.3), red);
        _brush.Bar(x - s * 0.23, y - s * 1.57, s * 0.46, s * 0.09, 4, Own(0x5A5378, depth));
        _brush.Bar(x - s * 0.12, y - s * 1.83, s * 0.24, s * 0.27, 4, scenery.LampsLit ? BrightLamp : Own(0xBFE3EF, depth));
        var roof = Outline.From(x - s * 0.18, y - s * 1.82).Line(x, y - s * 2.06).Line(x + s * 0.18, y - s * 1.82).Close();
        _brush.Fill(roof, red, edge: 5);

        // The tower narrows towards the top, and its stripes with it.
        Outline Section(double from, double to, double lower = 0) => Outline
            .From(x - HalfWidth(from), y - s * from + lower).Line(x - HalfWidth(to), y - s * to)
            .Across(x + HalfWidth(to)).Line(x + HalfWidth(from), y - s * from + lower).Close();
        // The half width goes from 0.26 s at the foot to 0.16 s at a height of 1.5: 39 and 24 for
        // a size of 150. The stripes use the same slope, so their edges meet the tower's.
        double HalfWidth(double height) => s * (0.26 - 0.1 * height / 1.5);
    }

    private void PaintWindmill(double x, double y, double s, double depth)
    {
        var red = Own(0xB9624F, depth);
        var sail = Own(0xFFF9EC, depth).Fade(0.93);
        var turn = scenery.Random.Between(0.2, 0.7);
        var tower = Outline.From(x - s * 0.3, y + 6).Line(x - s * 0.18, y - s * 1.05)
            .Across(x + s * 0.18).Line(x + s * 0.3, y + 6).Close();
        _brush.Fill(tower, Own(0xFFF1DA, depth));
        _brush.Fill(Outline.From(x - s * 0.23, y - s * 1.02).Bend(x, y - s * 1.5, x + s * 0.23, y - s * 1.02).Close(), red);
        _brush.Bar(x - s * 0.07, y - s * 0.3, s * 0.14, s * 0.34, 6, Own(0x8E5C48, depth));
        // Turned puts the origin at the hub, so each arm is drawn pointing up and lands a quarter
        // turn on from the last. The hub is 1.08 s high and an arm 0.95 s long, which keeps the
        // tips above the foot.
        for (var i = 0; i < 4; i++)
            _brush.Turned(x, y - s * 1.08, turn + i * Math.PI / 2, () =>
            {
                _brush.Bar(-3, -s * 0.95, 6, s * 0.95, 0, red);
                _brush.Bar(3, -s * 0.93, s * 0.17, s * 0.68, 4, sail);
            });
        _brush.Disc(x, y - s * 1.08, s * 0.06, red);
    }

    private void PaintBoat(double x, double y, double s, double depth)
    {
        var white = Own(0xFFF8E8, depth);
        // The gleam on the water comes first, so that the hull covers part of it.
        _brush.Oval(x, y + s * 0.16, s * 0.62, s * 0.05, _rim.Fade(0.4));
        var mainSail = Outline.From(x - s * 0.03, y - s * 1.25)
            .Bend(x + s * 0.5, y - s * 0.7, x + s * 0.56, y - s * 0.12).Across(x - s * 0.03).Close();
        _brush.Fill(mainSail, white);
        var foreSail = Outline.From(x - s * 0.1, y - s * 1.05)
            .Bend(x - s * 0.4, y - s * 0.6, x - s * 0.46, y - s * 0.12).Across(x - s * 0.1).Close();
        _brush.Fill(foreSail, white.Mix(Own(0xF2A03D, depth), 0.55));
        var hull = Outline.From(x - s * 0.62, y - s * 0.05).Across(x + s * 0.68)
            .Bend(x + s * 0.5, y + s * 0.17, x + s * 0.3, y + s * 0.17).Across(x - s * 0.3)
            .Bend(x - s * 0.52, y + s * 0.17, x - s * 0.62, y - s * 0.05).Close();
        _brush.Fill(hull, Own(0xC95F4C, depth));
    }

    /// <summary>
    /// Takes no depth: its colours are lit for a fixed 0.12 or 0.1. The basket ends 0.93 s below
    /// the centre, 121 for a size of 130.
    /// </summary>
    private void PaintBalloon(double x, double y, double s)
    {
        var red = Own(0xE9715C, 0.12);
        // Three shapes of equal height and shrinking width, one over the other, make the upright
        // stripes; the skirt then covers their lower ends.
        _brush.Disc(x, y, s * 0.5, red);
        _brush.Oval(x, y, s * 0.32, s * 0.5, Own(0xFFF1D6, 0.12));
        _brush.Oval(x, y, s * 0.13, s * 0.5, Own(0xF2A844, 0.12));
        var skirt = Outline.From(x - s * 0.44, y + s * 0.24)
            .Bend(x - s * 0.2, y + s * 0.6, x - s * 0.1, y + s * 0.7).Across(x + s * 0.1)
            .Bend(x + s * 0.2, y + s * 0.6, x + s * 0.44, y + s * 0.24)
            .Bend(x, y + s * 0.5, x - s * 0.44, y + s * 0.24).Close();
        _brush.Fill(skirt, red);
        _brush.Bar(x - s * 0.1, y + s * 0.78, s * 0.2, s * 0.15, 5, Own(0x9A6A50, 0.1));
        var ropes = Outline.From(x - s * 0.08, y + s * 0.7).Down(y + s * 0.8)
            .Move(x + s * 0.08, y + s * 0.7).Down(y + s * 0.8);
        _brush.Line(ropes, Own(0x6A4A40, 0.1), 3);
    }

    private void PaintStones(double x, double y, double s, double depth)
    {
        var stone = Own(0xB9B3C4, depth);
        var light = stone.Mix(_rim, 0.25);
        foreach (var (across, height) in ((double, double)[])[(-0.7, 0.8), (0, 1.1), (0.66, 0.7)])
        {
            _brush.Bar(x + across * s - s * 0.16, y - s * height, s * 0.32, s * height + 10, s * 0.13, stone);
            _brush.Bar(x + across * s - s * 0.16, y - s * height, s * 0.13, s * height + 6, s * 0.06, light);
        }
        // The slab spans -0.95 s to 0.2 s, so it lies across the left and middle stones and leaves
        // the right one, which starts at 0.5 s, free.
        _brush.Bar(x - s * 0.95, y - s * 1.02, s * 1.15, s * 0.24, s * 0.1, light);
    }

    private void PaintTent(double x, double y, double s, double depth)
    {
        var cloth = Outline.From(x, y - s * 0.9).Line(x + s * 0.75, y + 4).Across(x - s * 0.75).Close();
        _brush.Fill(cloth, Own(0xF0A04B, depth), edge: 8);
        var door = Outline.From(x, y - s * 0.86).Line(x + s * 0.28, y + 4).Across(x - s * 0.28).Close();
        // The door glows in moonlit hours, whereas the cottage's window goes by LampsLit.
        _brush.Fill(door, scenery.Hour.Moon ? BrightLamp : Own(0xD97F3A, depth));
    }
}
