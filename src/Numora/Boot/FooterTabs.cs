/*
 * Configures the footer: its height, and for each tab the feature type that stands behind it with
 * its two icons. The order of the list is the order of the tabs.
 */
using Numora.Daily;
using Numora.Duels;
using Numora.Footer;
using Numora.Home;
using Numora.Look;
using Numora.Store;
using SkiaSharp;
using Tolvane.Footer;

namespace Numora.Boot;

/// <summary>The four tabs, from left to right. The first one is the screen the game begins with.</summary>
internal static class FooterTabs
{
    private static readonly SKColor QuietGlyph = new(0x7F, 0x75, 0x98);

    public static FooterConfigAsset Asset => new()
    {
        FooterHeight = FooterLayout.Height,
        Screens =
        [
            Tab<HomeFeature>("tab-home"),
            Tab<DailyChallengeFeature>("tab-daily"),
            Tab<BattleModeFeature>("tab-duels"),
            Tab<StoreFeature>("tab-store"),
        ],
    };

    /// <summary>
    /// Both icons come from one name: "tab-home" when selected, and "tab-home-off" in the quiet
    /// colour when not. Each tab therefore needs both pictures.
    /// </summary>
    private static FooterScreenConfig Tab<TFeature>(string art)
        where TFeature : IFooterFeature =>
        new(typeof(TFeature)) { Icon = Theme.Art(art), UnselectedIcon = Theme.Art($"{art}-off", QuietGlyph) };
}
