/*
 * Paints a coast from back to front: water, mist, a distant cliff on the sun's side, a nearer one
 * on the other, landmarks, beach and foreground. PaintCliff and CliffTop describe the same slope,
 * so a change to one needs the other, or the landmark no longer stands on the grass. Random
 * numbers come from the scenery's shared source, so the order of the calls shapes the picture too.
 */
using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>Open sea between two cliffs, a boat and a beach.</summary>
internal sealed class Coast(Scenery scenery)
{
    private static readonly SKColor Beach = new(0xF4, 0xDD, 0xB0);

    private readonly Brush _brush = scenery.Brush;
    private readonly SeededRandom _random = scenery.Random;

    /// <summary>In a tall window low enough for a lighthouse to stand below the chapter's words.</summary>
    private double CliffHeight => scenery.IsWide ? 1196 : 1380;

    public void Paint()
    {
        new Water(scenery).Paint(1180, 2000, 0.1);
        scenery.Mist(1182, 90, 0.6);
        var side = scenery.AwayFromSun;
        PaintCliff(-side, 1110, 330, 0.55, 90);
        PaintCliff(side, CliffHeight, 190, 0.26, 130);
        PaintLandmarks(side);
        var feet = _random.Wave(1860, 54, 1250);
        new Hills(scenery).Paint(_random.Wave(1800, 40, 1250), 1760, Beach, 0.05, mist: 0.1, contours: 0);
        new Foreground(scenery).Paint(feet, 1860);
    }

    private void PaintLandmarks(int side)
    {
        var landmarks = new Landmarks(scenery);
        // Landmarks.Paint throws on None, the boat is painted afloat below and the balloon by
        // Lands, so in these cases a lighthouse takes the cliff.
        var onCliff = scenery.Chapter.Landmark is Landmark.None or Landmark.Boat or Landmark.Balloon
            ? Landmark.Lighthouse
            : scenery.Chapter.Landmark;
        var x = scenery.FromMiddle(290);
        // This cliff's edge is 190 from the middle, so x - 190 is the distance inland. With a
        // CliffHeight of 1196 the top is 1192 at 90 inland and 1062 at 1200.
        landmarks.Paint(onCliff, Scenery.Middle + side * x, CliffTop(CliffHeight, 130, x - 190), 150, 0.14);
        landmarks.Paint(Landmark.Boat, Scenery.Middle - side * _random.Between(90, 210), 1440, 120, 0.05);
    }

    /// <summary>The height of a cliff's grass, <paramref name="inland"/> from its edge.</summary>
    private static double CliffTop(double y, double rise, double inland) => y - rise * (inland - 90) / 1110 - 4;

    private void PaintCliff(int side, double y, double fromMiddle, double depth, double rise)
    {
        var edge = Scenery.Middle + side * fromMiddle;
        var rock = scenery.Lit(scenery.Land.Rock, depth);
        var wall = Outline.From(X(0), y + 150).Bend(X(30), y + 20, X(90), y)
            .Line(X(1200), y - rise).Across(X(1200 + scenery.Side)).Down(y + 260).Across(X(-20)).Close();
        _brush.Fill(wall, Blend.Of(rock, rock.Mix(scenery.Hour.Fog, 0.3)));
        var grass = Outline.From(X(24), y + 44).Bend(X(50), y - 4, X(96), y - 8)
            .Line(X(1200), y - rise - 10).Across(X(1200 + scenery.Side))
            .Down(y - rise + 60).Across(X(1200)).Line(X(240), y + 40)
            .Bend(X(160), y + 70, X(110), y + 46).Bend(X(70), y + 80, X(24), y + 44).Close();
        _brush.Fill(grass, scenery.Lit(scenery.Land.Ground, depth));
        for (var i = 0; i < 5; i++)
            _brush.Bar(X(60 + i * 62) - 3, y + 76 + i * 4, 6, _random.Between(40, 120), 3, scenery.Hour.Rim.Fade(0.25));

        // The sign of side mirrors the distance inland, so one set of numbers draws both cliffs.
        double X(double inland) => edge + side * inland;
    }
}
