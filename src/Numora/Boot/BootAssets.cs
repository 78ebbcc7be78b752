/*
 * Gathers the configuration that the boot scene hands to its provider. Make first registers
 * pictures and the jigsaw calendar with the content system, then lists the assets, the screen
 * catalogue among them.
 */
using Engine.Content;
using Numora.BonusPuzzle;
using Numora.CrossPromotion;
using Numora.Daily;
using Numora.Economy;
using Numora.Guides;
using Numora.Jigsaw.Pictures;
using Numora.Leaderboard;
using Numora.Store;
using Tolvane.Profiles;

namespace Numora.Boot;

/// <summary>The configuration that managers take from the boot, one asset of each type. A missing one switches its feature off.</summary>
internal static class BootAssets
{
    /// <summary>
    /// BootScene.Open calls this, also when the boot scene is reloaded, so the registrations run
    /// again with each reload.
    /// </summary>
    public static IReadOnlyList<object> Make(IContentSystem content)
    {
        ItemPictures.Register(content);
        JigsawCalendar.Register(content);
        return
        [
            ScreenCatalogue.Register(content),
            FooterTabs.Asset,
            QivRefillingW2EManager.MakeConfig(),
            WeeklyLeagues.Asset,
            BonusPuzzleLeaderboardAsset.Asset,
            RefillingTickets.Config,
            NoAdsPackages.Asset,
            new PlayerProfileSettingsAsset { DownloadCountryFlags = true, SeedRealNamesInBots = true },
            QuestAssets.Asset,
            DailyRewardAssets.Asset,
            OtherGames.Asset,
            GuideSequences.Asset,
            .. ServiceAssets.All,
        ];
    }
}
