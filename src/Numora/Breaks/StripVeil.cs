using Engine.Drawing;
using Engine.Hosting;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Breaks;

/// <summary>
/// Darkens the strip with the scene above it, so that it is never the brightest thing in a dark picture. It can still be
/// pressed; the tab on its edge goes behind it.
/// </summary>
internal sealed class StripVeil : Component
{
    private const float BesideTabs = 0.4f;

    /// <summary>Its words can still be read.</summary>
    private const float Deepest = 0.6f;
    private const float FadeSeconds = 0.2f;

    /// <summary>From here on nothing is seen of the tab.</summary>
    private const float WithoutTab = 0.2f;

    private float _opacity;

    public required Image Veil { get; init; }

    public required Rect2D Tab { get; init; }

    public static void Make(Node parent, Rect2D tab)
    {
        var veil = Node.Filling("Veil", parent).Add<Image>(image =>
            (image.Colour, image.CoversSides, image.RaycastTarget) = (Shade(0), true, false));
        parent.Add(new StripVeil { Veil = veil, Tab = tab });
    }

    protected override void OnLateUpdate()
    {
        var wanted = Math.Min(Deepest, DarkLayer.Darkness / Theme.Style.Scene.Dim * (ScreenManager.HasTabs ? BesideTabs : Deepest));
        if (wanted == _opacity)
            return;

        // A screen may take its dark with it from one frame to the next.
        var step = GameHost.Require().Clock.UnscaledDelta / FadeSeconds;
        _opacity = Math.Clamp(wanted, _opacity - step, _opacity + step);
        Veil.Colour = Shade(_opacity);
        Tab.AnchoredPosition = new(0, -Tab.Height * Math.Min(1, _opacity / WithoutTab));
    }

    private static SkiaSharp.SKColor Shade(float opacity) => Theme.Style.Colour.PlumDeep.WithAlpha((byte)(255 * opacity));
}
