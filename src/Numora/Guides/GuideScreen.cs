using Engine.Scene;
using Tolvane.Contracts;
using Tolvane.Screens;

namespace Numora.Guides;

/// <summary>An empty screen in front of the present one, for what a guide shows. It needs no room for the strip at the edge.</summary>
internal sealed class GuideScreen : ZumScreen
{
    public static ITemplate Template { get; } = ScreenTemplate.Of<GuideScreen>((_, _, _) => { });

    public override void Initialize(ZumScreenData? data)
    {
        Container!.CoversBanner = true;
        Container.DoOnBannerToggled(new OnBannerToggled(false));
    }
}
