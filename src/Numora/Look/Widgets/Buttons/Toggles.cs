/*
 * Stacks an off look, an on look and a knob on one node, and answers the button with both looks.
 * The knob follows the On node alone: KnobSlide sits there and moves it right when that node is
 * enabled and left when it is disabled.
 */
using Engine.Scene;
using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;
using Tolvane.UI.Buttons;

namespace Numora.Look.Widgets;

/// <summary>An on/off switch whose knob slides when the state changes.</summary>
internal static class Toggles
{
    private const float Width = 148;
    private const float Height = 84;
    private const float KnobRadius = 34;

    public static Toggle Make(Node parent, float x, float y)
    {
        var node = new Node("Toggle", parent);
        node.Rect.Top(x, y, Width, Height);
        var off = Surfaces.Part(node, Parts.Switch(false), 0, Height / 2, Width, Height, catches: true).Node;
        var on = Surfaces.Part(node, Parts.Switch(true), 0, Height / 2, Width, Height, catches: true).Node;
        var knob = Surfaces.Part(node, Knob, 0, Height / 2, 2 * KnobRadius, 2 * KnobRadius).Node;
        // (148 - 84) / 2 = 32 puts the knob's middle 42 from the track's end, half the height, so
        // a radius of 34 leaves 8 all round.
        on.Add(new KnobSlide { Knob = knob, Reach = (Width - Height) / 2 });
        return new Toggle(node.Add<VelkoButton>(), on, off);
    }

    private static FlatPart Knob => new(new Tone(SKColors.White, Theme.Style.Colour.Cream))
    {
        Shadow = Parts.Cast(new Shadow(4, 2.5f, 0.35f)),
    };
}

/// <summary>A toggle's button and the two looks, of which one is active.</summary>
internal sealed record Toggle(VelkoButton Button, Node On, Node Off);
