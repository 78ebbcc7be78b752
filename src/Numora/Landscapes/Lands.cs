/*
 * Composes a whole land from the painters of mountains, hills, trees, water, landmarks and
 * foreground. Paint settles the balloon, if there is one, and PaintLand picks the method for the
 * chapter's land. The methods work from far to near, with smaller depths for nearer ground, so a
 * layer covers the foot of the one behind. The painters share one canvas and one source of random
 * numbers, so the order of calls decides both what is hidden and what a seed looks like.
 */
namespace Numora.Landscapes;

/// <summary>The seven lands: which layers stand where, from the far chain to the ground at your feet.</summary>
internal sealed class Lands(Scenery scenery)
{
    /// <summary>In a tall window the chapter's words stand in the sky: a balloon flies below them.</summary>
    private const double BelowWords = 270;

    private readonly SeededRandom _random = scenery.Random;
    private readonly LandColours _colours = scenery.Land;
    private readonly Landmark _landmark = scenery.Chapter.Landmark;
    private readonly Hills _hills = new(scenery);
    private readonly Mountains _mountains = new(scenery);
    private readonly Trees _trees = new(scenery);
    private readonly Water _water = new(scenery);
    private readonly Landmarks _landmarks = new(scenery);
    private readonly Foreground _foreground = new(scenery);

    public void Paint()
    {
        if (_landmark != Landmark.Balloon)
        {
            PaintLand();
            return;
        }

        // The place is drawn before the land is painted, so it does not depend on how many random
        // numbers the land's layers use.
        var x = Scenery.Middle + scenery.AwayFromSun * scenery.FromMiddle(_random.Between(150, 260));
        // This gives 820 to 930 in a wide window and 1090 to 1200 in a tall one.
        var y = _random.Between(820, 930) + (scenery.IsWide ? 0 : BelowWords);
        PaintLand();
        // It flies before the mountains.
        _landmarks.Paint(Landmark.Balloon, x, y, 130, 0);
    }

    private void PaintLand()
    {
        switch (scenery.Chapter.Land)
        {
            case Land.Meadow or Land.Blossom:
                PaintMeadow();
                break;
            case Land.Pinewood:
                PaintPinewood();
                break;
            case Land.Lake:
                PaintLake();
                break;
            case Land.Coast:
                new Coast(scenery).Paint();
                break;
            case Land.Dunes:
                PaintDunes();
                break;
            // Takes Peaks, and would take any value added to Land without a case of its own.
            default:
                PaintPeaks();
                break;
        }
    }

    private void PaintMeadow()
    {
        // The ridges are drawn before the first layer, so their shapes do not depend on how many
        // random numbers mountains, mist and trees use.
        var far = _random.Wave(1270, 64, 900);
        var middle = _random.Wave(1390, 70, 820);
        var close = _random.Wave(1560, 74, 1000);
        var feet = _random.Wave(1830, 60, 1300);
        _mountains.PaintChain(1290, 250, 0.8, snow: false, pitch: 420);
        scenery.Mist(1250, 240, 0.7);
        _hills.Paint(far, 1200, _colours.Ground, 0.62);
        _trees.PaintGroves(far, 0.56, 74, groups: 5, treesEach: 5);
        _hills.Paint(middle, 1330, _colours.Ground, 0.4);
        _trees.PaintGroves(middle, 0.36, 112, groups: 4, treesEach: 4);
        // A depth of 0.22 against the hill's 0.4 lights the landmark as if it were nearer than the
        // ground it stands on.
        _landmarks.PaintOn(middle, _landmark, 0.22, 130);
        _hills.Paint(close, 1500, _colours.Ground, 0.2, mist: 0.3);
        _trees.PaintGroves(close, 0.16, 190, groups: 3, treesEach: 3);
        _foreground.Paint(feet, 1830);
    }

    private void PaintPinewood()
    {
        var far = _random.Wave(1230, 80, 760);
        var middle = _random.Wave(1350, 74, 700);
        var close = _random.Wave(1530, 66, 900);
        var feet = _random.Wave(1850, 56, 1300);
        _mountains.PaintChain(1240, 380, 0.76, snow: true, pitch: 430);
        scenery.Mist(1230, 260, 0.75);
        _hills.Paint(far, 1150, _colours.Deep, 0.62);
        _trees.PaintGroves(far, 0.56, 110, groups: 9, treesEach: 6);
        scenery.Mist(1350, 180, 0.55);
        _hills.Paint(middle, 1280, _colours.Deep, 0.42);
        _trees.PaintGroves(middle, 0.36, 170, groups: 7, treesEach: 5);
        scenery.Mist(1500, 200, 0.5);
        _hills.Paint(close, 1460, _colours.Ground, 0.24, mist: 0.3);
        _trees.PaintGroves(close, 0.18, 270, groups: 4, treesEach: 4);
        // Here the landmark stands on the close hill and comes after its trees, so it covers them
        // where they meet.
        _landmarks.PaintOn(close, _landmark, 0.1, 150);
        _foreground.Paint(feet, 1850);
    }

    private void PaintLake()
    {
        var far = _random.Wave(1190, 60, 760);
        var shore = _random.Wave(1262, 34, 620);
        var feet = _random.Wave(1900, 60, 1200);
        var afloat = _landmark == Landmark.Boat;
        _mountains.PaintChain(1240, 330, 0.74, snow: true, pitch: 400);
        _hills.Paint(far, 1130, _colours.Ground, 0.58, height: 260);
        _trees.PaintGroves(far, 0.52, 80, groups: 7, treesEach: 5);
        _hills.Paint(shore, 1230, _colours.Ground, 0.38, height: 200, contours: 1);
        _trees.PaintGroves(shore, 0.34, 104, groups: 4, treesEach: 4);
        // A boat goes on the water instead, so the shore gets None; PaintOn still uses up its
        // random numbers.
        _landmarks.PaintOn(shore, afloat ? Landmark.None : _landmark, 0.22, 110);
        // Water comes after the shore and before the boat, so it covers the foot of the one and
        // carries the other.
        _water.Paint(1312, 2100, 0.12);
        scenery.Mist(1316, 80, 0.5);
        if (afloat)
            _landmarks.Paint(
                Landmark.Boat, Scenery.Middle + scenery.AwayFromSun * _random.Between(140, 260), 1500, 150, 0.04);
        _foreground.Paint(feet, 1900);
    }

    private void PaintDunes()
    {
        var dunes = new Dunes(scenery);
        _mountains.PaintMesas(1230, 0.66);
        scenery.Mist(1230, 200, 0.6);
        dunes.Paint(1260, 44, 620, 0.5);
        // The trees and the landmark stand on the ridge that comes back.
        var middle = dunes.Paint(1400, 56, 760, 0.32);
        _trees.PaintGroves(middle, 0.24, 150, groups: 2, treesEach: 3);
        _landmarks.PaintOn(middle, _landmark, 0.14, 130);
        dunes.Paint(1580, 66, 980, 0.16, mist: 0.25);
        // The front ridge is drawn last here, after Dunes.Paint has drawn its own ridges, so a
        // change in the random numbers used above reshapes it.
        _foreground.Paint(_random.Wave(1860, 70, 1300), 1860, drifts: 5, path: false);
    }

    private void PaintPeaks()
    {
        var middle = _random.Wave(1390, 56, 700);
        var close = _random.Wave(1560, 60, 900);
        var feet = _random.Wave(1870, 54, 1300);
        _mountains.PaintChain(1250, 480, 0.72, snow: true, pitch: 460);
        scenery.Mist(1230, 200, 0.5);
        // A second chain, nearer at a depth of 0.46 and set 80 lower, stands before the first with
        // mist between them.
        _mountains.PaintChain(1330, 400, 0.46, snow: true, pitch: 420);
        scenery.Mist(1370, 220, 0.65);
        _hills.Paint(middle, 1330, _colours.Deep, 0.4, height: 300);
        _trees.PaintGroves(middle, 0.34, 140, groups: 8, treesEach: 5);
        scenery.Mist(1510, 170, 0.45);
        _hills.Paint(close, 1500, _colours.Ground, 0.2, mist: 0.3);
        _trees.PaintGroves(close, 0.15, 220, groups: 4, treesEach: 3);
        _landmarks.PaintOn(close, _landmark, 0.08, 140);
        _foreground.Paint(feet, 1870);
    }
}
