using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Guides;

/// <summary>An empty screen in front of the present one, for what a guide shows. The strip at the edge makes way for it.</summary>
internal sealed class GuideScreen : ZumScreen
{
    private const float FadeSeconds = 0.25f;

    public static ITemplate Template { get; } = ScreenTemplate.Of<GuideScreen>((_, _, _) => { });

    public override void Initialize(ZumScreenData? data)
    {
        Container!.CoversBanner = true;
        Container.DoOnBannerToggled(new OnBannerToggled(false));
        ShowStrip(false);
    }

    public override void DoBeforeClose() => ShowStrip(true);

    /// <summary>It is away while only the target can be tapped.</summary>
    public static void ShowStrip(bool isShown)
    {
        if (DependencyProvider.Get<ScreenManager>().BannerStrip is not { } strip)
            return;

        var group = strip.Get<CanvasGroup>() ?? strip.Add<CanvasGroup>(group => group.ShowsDisabled = false);
        group.Interactable = isShown;
        Tween.StopAll(group);
        Tween.Alpha(group, isShown ? 1 : 0, FadeSeconds);
    }
}
