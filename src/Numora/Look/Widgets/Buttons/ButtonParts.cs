using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>All pictures of one raised button, from which its states and the ways between them are put together.</summary>
internal sealed class ButtonParts
{
    private const float PressedTint = 0.18f;

    public ButtonParts(PartColours colours, ButtonFace button)
    {
        var (radius, foot, light) = (button.Radius, button.Foot, button.Light);
        var shadows = Theme.Style.Shadow;
        var line = new Light(colours.Light, light, button.LightAllRound ? light * 0.75f : light, button.LightAllRound);
        var disabled = Theme.Style.Button.Disabled;
        Foot = colours.Foot;
        Rest = new RaisedPart(colours.Face, colours.Foot, foot, radius)
        {
            Light = line,
            Shadow = Parts.Cast(button.IsSmall ? shadows.Small : shadows.Button),
        };
        Off = new RaisedPart(disabled.Face, disabled.Foot, foot, radius) { Light = line with { Colour = disabled.Light.WithAlpha(120) } };
        Face = Rest with { Shadow = null, FootHeight = 0 };
        Pressed = Face with { Face = colours.Face.Mix(colours.Foot, PressedTint) };
        Edge = Empty(radius) with { Border = new Border(colours.Light, light) };
        RestShadow = Empty(radius) with { Shadow = Rest.Shadow };
        PressedShadow = Empty(radius) with { Shadow = Parts.Cast(shadows.Pressed) };
        Glow = Empty(radius) with { Shadow = Parts.Cast(shadows.Hover), Glow = new Glow(colours.Light, 14, 0.7f) };
    }

    public SKColor Foot { get; }

    /// <summary>The whole button at rest, in one picture.</summary>
    public RaisedPart Rest { get; }

    /// <summary>The whole button switched off.</summary>
    public RaisedPart Off { get; }

    public RaisedPart Face { get; }

    public RaisedPart Pressed { get; }

    /// <summary>The line all round a face under the pointer.</summary>
    public RaisedPart Edge { get; }

    public RaisedPart RestShadow { get; }

    public RaisedPart PressedShadow { get; }

    public RaisedPart Glow { get; }

    private static RaisedPart Empty(float radius) => new(SKColors.Transparent, SKColors.Transparent, 0, radius);
}
