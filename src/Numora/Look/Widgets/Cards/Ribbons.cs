/*
 * Builds a result heading as a raised plate in ribbon shape, coloured by the button kind, with its
 * text centred on it.
 */
using Engine.Scene;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Tolvane.Localisation;

namespace Numora.Look.Widgets;

/// <summary>Headings of results.</summary>
internal static class Ribbons
{
    private const float Height = 150;
    private const float Foot = 12;

    public static VelkoText Make(Node parent, string text, ButtonKind kind, float y, float width = 900, float x = 0)
    {
        var colours = Theme.Style.Button[kind];
        var plate = new RaisedPart(colours.Face, colours.Foot, Foot, 44)
        {
            Light = new Light(colours.Light, 5, 5),
            Shadow = Parts.Cast(Theme.Style.Shadow.Button),
        };
        var node = Surfaces.Part(parent, new RibbonPart(plate), x, y, width, Height).Node;
        node.Name = "Ribbon";
        // The text centres on the face alone, (150 - 12) / 2 = 69, since the lowest 12 belong to
        // the foot.
        return Texts.Centred(node, text, Lettering.Display(78, colours.Text), 0, (Height - Foot) / 2, width - 100);
    }
}
