using Engine.Drawing;
using Engine.Scene;
using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.UI.Widgets;

namespace Numora.Look.Widgets;

/// <summary>The ring that tells how far the chapter is, with dew water standing as high as the progress.</summary>
internal static class Rings
{
    private const float Size = 2 * DialPart.DesignRadius;
    private const float FillWidth = 32;
    private const float FillSize = 2 * DialPart.TrackRadius + FillWidth;

    /// <summary>A small dial that fills; what it counts stands on its face.</summary>
    /// <param name="face">Porcelain when not given.</param>
    /// <param name="colours">Gold when not given.</param>
    public static CircularSlider Countdown(Node parent, float x, float y, float radius, SKColor? face = null, Tone? colours = null)
    {
        var dial = Surfaces.Part(parent, Parts.Dial, x, y, Size, Size).Node;
        dial.Name = "Dial";
        dial.Rect.Scale = radius / DialPart.DesignRadius;
        Surfaces.On(Centred("Face", dial, 2 * DialPart.BasinRadius), new FlatPart(face ?? Theme.Style.Colour.Porcelain));
        return Fill(dial, colours ?? Theme.Style.Progress.Gold).Slider;
    }

    public static Ring Chapter(Node parent, float x, float y)
    {
        var dial = Surfaces.Part(parent, Parts.Dial, x, y, Size, Size).Node;
        dial.Name = "Ring";
        var basin = Centred("Basin", dial, 2 * DialPart.BasinRadius);
        basin.Add<RectMask>(mask => mask.Radius = DialPart.BasinRadius);
        var (slider, fill) = Fill(dial, Theme.Style.Progress.Fill);
        basin.Add(new WaterView { Fill = fill, Water = Theme.Style.Progress.Water, RaycastTarget = false });
        var drop = Surfaces.Art(dial, "chapter-token", 0, Size / 2 - 71, 164);
        var count = Texts.Centred(dial, "", Lettering.Scene(76) with { EvenFigures = true }, 0, Size / 2 + 84, 380).Raw();
        slider.SetValue(0);
        return new Ring(dial, slider, count, drop);
    }

    private static (CircularSlider Slider, Image Fill) Fill(Node dial, Tone colours)
    {
        var fill = Circle(dial, colours);
        fill.Type = ImageType.Filled;
        fill.FillMethod = FillMethod.Radial360;
        var (start, _) = Cap(dial, colours);
        var end = Centred("End", dial, FillSize);
        var (_, upright) = Cap(end, colours);
        var slider = dial.Add(new CircularSlider
        {
            FillImage = fill,
            StartEdge = start,
            EndContainer = end,
            EndContainerEdge = upright,
            AnimationDuration = Theme.Style.Motion.RingFill,
        });
        return (slider, fill);
    }

    /// <summary>
    /// A round end at the top of the ring: a hole through which the ring's own colours show. The ring behind the hole
    /// hangs on a node that can be turned back upright while the hole goes round.
    /// </summary>
    private static (Node Hole, Node Upright) Cap(Node ring, Tone colours)
    {
        var hole = Centred("Cap", ring, FillWidth, DialPart.TrackRadius);
        hole.Add<RectMask>(mask => mask.Radius = FillWidth / 2);
        var upright = Centred("Upright", hole, FillSize, -DialPart.TrackRadius);
        Circle(upright, colours);
        return (hole, upright);
    }

    private static Image Circle(Node parent, Tone colours) => Centred("Fill", parent, FillSize).Add<Image>(image =>
    {
        image.Sprite = Theme.Current.Pictures.Find(
            new RingFillPart(colours, FillWidth), new SKSize(FillSize, FillSize));
        image.RaycastTarget = false;
    });

    private static Node Centred(string name, Node parent, float size, float up = 0)
    {
        var node = new Node(name, parent);
        node.Rect.Centre(0, up, size, size);
        return node;
    }
}

/// <param name="Slider">Fills the ring; the water follows.</param>
/// <param name="Count">"64/100".</param>
internal sealed record Ring(Node Node, CircularSlider Slider, VelkoText Count, Image Drop);
