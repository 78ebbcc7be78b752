using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Breaks;

/// <summary>
/// Darkens the line of a wide window with the scene above it, so that it is never the brightest thing in a dark picture. It
/// can still be pressed.
/// </summary>
internal sealed class StripVeil : Component
{
    private const float BesideTabs = 0.4f;
    private const float WithoutTabs = 0.6f;
    private const float FadeSeconds = 0.2f;

    private float _opacity;

    public required Image Veil { get; init; }

    public static void Make(Node parent)
    {
        var veil = Cards.Dim(parent, 0);
        veil.RaycastTarget = false;
        parent.Add(new StripVeil { Veil = veil });
    }

    protected override void OnLateUpdate()
    {
        var top = GameHost.Require().Stage.IsWide ? ScreenManager.GetTopScreenOrPopup() : null;
        // Important popups lie over the line themselves.
        if (top is { IsImportantPopup: true })
            return;

        var opacity = top == null ? 0 : OpacityUnder(top);
        if (opacity == _opacity)
            return;

        var from = _opacity;
        _opacity = opacity;
        Tween.StopAll(Veil.Node);
        Tween.Run(Veil, FadeSeconds, share => Veil.Colour = Shade(float.Lerp(from, opacity, share)));
    }

    private static SkiaSharp.SKColor Shade(float opacity) => Theme.Style.Colour.PlumDeep.WithAlpha((byte)(255 * opacity));

    private static float OpacityUnder(ZumScreen top)
    {
        if (top == ScreenManager.GetTopScreen())
            return top is IDarkScene { IsDark: true } ? WithoutTabs : 0;

        if (top.IsClosing || top.BgToReParent?.Find(Cards.DimName)?.Get<Image>() is not { Colour.Alpha: > 0 })
            return 0;

        var hasTabs = DependencyProvider.Get<ScreenManager>().Footer?.IsFooterScreen(ScreenManager.GetTopScreenType()!) == true;
        return hasTabs ? BesideTabs : WithoutTabs;
    }
}
