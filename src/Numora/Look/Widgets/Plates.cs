using Engine.Layout;
using Engine.Scene;
using Numora.Look.Painters;
using SkiaSharp;
using Tolvane.Localisation;

namespace Numora.Look.Widgets;

/// <summary>Short words and counts on a plate that is as wide as they need.</summary>
internal static class Plates
{
    private const float ChipHeight = 76;

    /// <summary>A word on a landscape.</summary>
    public static VelkoText Chip(Node parent, string text, float x, float y, float size = 40, float height = ChipHeight) =>
        Make(parent, Parts.Chip, text, Lettering.Label(size, Theme.Style.Colour.Porcelain), x, y, height, padding: 36);

    /// <summary>"Tap to continue": the last thing that fades in.</summary>
    public static VelkoText TapLine(Node parent, string text, float y) =>
        Make(parent, Parts.TapLine, text, Lettering.Label(46, Theme.Style.Colour.Porcelain), 0, y, 88, padding: 48);

    /// <summary>A count on a corner, at least round.</summary>
    public static VelkoText Badge(Node parent, SKColor colour, float x, float y, float size = 34)
    {
        var height = size * 1.65f;
        return Make(parent, Parts.Badge(colour), "", Lettering.Count(size), x, y, height, padding: size * 0.45f, minWidth: height).Raw();
    }

    /// <summary>A badge without a number: there is something to do here.</summary>
    public static Node Dot(Node parent, float x, float y) =>
        Surfaces.Part(parent, Parts.Badge(Theme.Style.Colour.CoralDeep), x, y, 44, 44).Node;

    public static VelkoText Make(
        Node parent, Part plate, string text, Lettering lettering, float x, float y, float height, float padding,
        float minWidth = 0, float maxWidth = float.PositiveInfinity)
    {
        var node = Surfaces.Part(parent, plate, x, y, Math.Max(minWidth, height), height).Node;
        var label = Texts.Centred(node, text, lettering, 0, 0, 0);
        label.Node.Rect.Fill(left: padding, right: padding);
        node.Add(new HugText { Label = label, Padding = padding, MinWidth = minWidth, MaxWidth = maxWidth });
        return label;
    }

    /// <summary>A chip of several things in a row, each keeping its size.</summary>
    public static Node Row(Node parent, Part plate, float x, float y, float height = ChipHeight, float padding = 32, float spacing = 16)
    {
        var node = Surfaces.Part(parent, plate, x, y, height, height).Node;
        Line(node, padding, spacing);
        node.Add<SizeFitter>(fitter => fitter.FitHeight = false);
        return node;
    }

    /// <summary>A clock with the time that is left, in any language.</summary>
    public static VelkoText Time(Node parent, float x, float y, float height = ChipHeight, Part? plate = null)
    {
        var chip = Row(parent, plate ?? Parts.Chip, x, y, height, padding: height * 0.36f);
        var clock = height * 0.62f;
        Keep(Surfaces.Art(chip, "clock", 0, height / 2, clock).Node, clock);
        return Texts.Centred(chip, "", Lettering.Count(height * 0.54f), 0, height / 2, 0).Raw();
    }

    /// <summary>The same, growing to the right with its text.</summary>
    /// <param name="left">Of the chip's edge, from the parent's middle.</param>
    public static VelkoText TimeFromLeft(Node parent, float left, float y, float height = ChipHeight)
    {
        var text = Time(parent, left, y, height);
        var chip = text.Node.Parent!.Rect;
        chip.Pivot = new(0, 0.5f);
        chip.AnchoredPosition = new(left, -y);
        return text;
    }

    /// <summary>Lays the node's children in a centred row; texts take the room they want.</summary>
    public static HorizontalGroup Line(Node node, float padding, float spacing) => node.Add<HorizontalGroup>(group =>
    {
        group.Padding = new Margins(padding, 0);
        group.Spacing = spacing;
        group.ControlWidth = true;
        group.ChildAlignment = Alignment.MiddleCentre;
    });

    /// <summary>Gives a thing in a row its fixed width.</summary>
    public static void Keep(Node node, float width) => node.Add<LayoutElement>(element =>
        element.MinWidth = element.PreferredWidth = width);
}
