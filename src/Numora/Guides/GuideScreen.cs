using Engine.Scene;
using Tolvane.Contracts;
using Tolvane.Screens;

namespace Numora.Guides;

/// <summary>An empty screen in front of the present one, for what a guide shows. It also covers the strip of the house.</summary>
internal sealed class GuideScreen : ZumScreen
{
    public static ITemplate Template { get; } = ScreenTemplate.Of<GuideScreen>((_, _, _) => { });

    public override void Initialize(ZumScreenData? data)
    {
        Container!.CoversBanner = true;
        Container.DoOnBannerToggled(new OnBannerToggled(false));
    }
}
