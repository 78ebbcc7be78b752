using Engine.Content;
using Engine.Scene;
using Numora.Daily;
using Numora.Daily.Calendar;
using Numora.Daily.Levels;
using Numora.DeveloperTools;
using Numora.Duels;
using Numora.Footer;
using Numora.Grants;
using Numora.Grants.Boxes;
using Numora.Home;
using Numora.Jigsaw.Popups;
using Numora.Jigsaw.Screens;
using Numora.Leaderboard;
using Numora.LevelComplete;
using Numora.Look;
using Numora.Play.Screens;
using Numora.Play.Series;
using Numora.Popups;
using Numora.Profile;
using Numora.Quests;
using Numora.Rewards.Days;
using Numora.Rewards.Levels;
using Numora.Screens;
using Numora.Settings;
using Numora.Store;
using Numora.Store.Multiplier;
using Numora.Trophies;
using Numora.Tutorial;
using Numora.Tutorial.Ending;
using Tolvane.House;
using Tolvane.Screens;
using Tolvane.Sessions;

namespace Numora.Boot;

/// <summary>Every screen and popup of the game with its layout. One that is missing here cannot be opened.</summary>
internal static class ScreenCatalogue
{
    public static IEnumerable<ITemplate> All => Screens.Concat(ScreensToCome);

    /// <summary>By class name.</summary>
    private static IEnumerable<ITemplate> Screens =>
    [
        NoInternetLayout.Template,
        SeriesLayout.Template,
        CalendarLayout.Template,
        CollectionLayout.Template,
        DailyLevelLayout.Template,
        LevelCompleteLayout.Relax,
        LevelCompleteLayout.Expert,
        ChapterIntroLayout.Template,
        GrantLayout.Template,
        MysteryBoxLayout.Template,
        SkipLayout.Template,
        MultiplierLayout.Template,
        DailyInfoLayout.Template,
        DcGameOverLayout.Template,
        ProfileLayout.Template,
        HomeLayout.Template,
        FtueGameplayLayout.Template,
        FtueLevelCompleteLayout.Template,
        FtueLevelCompleteLayout.BackToHome,
        FtueKitLayout.Template,
        SettingsLayout.Template,
        StoreUpdateLayout.Template,
        RateUsLayout.Template,
        ExitLayout.Template,
        DailyQuestPopupLayout.Template,
        DailyQuestStreakLayout.Template,
        DailyQuestInfoLayout.Template,
        BadgeTiersLayout.Template,
        LeagueTiersLayout.Template,
        JigsawScreenLayout.Template,
        JigsawGameplayLayout.Template,
        JigsawInfoLayout.Template,
        JigsawPopupLayouts.Start,
        JigsawPopupLayouts.PuzzleCompleted,
        JigsawPopupLayouts.EventCompleted,
        JigsawPopupLayouts.PowerUpInfo,
        JigsawPopupLayouts.Collection,
        StoreLayout.Template,
        NoAdsLayout.Template,
        PackLayout.Special,
        PackLayout.Premium,
        OrderSheetLayout.Template,
        CheatsLayout.Template,
        CheatsLayout.ChangeTime,
        CheatsLayout.SaveLoad,
        RuntimeCheatsLayout.Template,
    ];

    /// <summary>Within the player's reach already, though what they lead to is still to be built.</summary>
    private static IEnumerable<ITemplate> ScreensToCome =>
    [
        ComingLayout.Tab<BattleModeScreen>("Duels", "tab-duels", Places.Duels),
        ComingLayout.Popup<LadderDailyRewardsPopup>("Daily rewards", "daily-reward"),
        ComingLayout.Popup<LeaguesLeaderboardPopup>("Leaderboard", "leaderboard"),
    ];

    /// <summary>Opened when there may be no screen yet, and above everything.</summary>
    private static List<Type> ImportantPopups =>
    [
        typeof(NoInternetPopup),
        typeof(OrderSheet),
    ];

    public static ScreenManagerAsset Register(IContentSystem content)
    {
        content.Register(ScreenManagerConstants.GameFooter, FooterLayout.Template);
        content.Register(ScreenManagerConstants.GenericToaster, ToasterLayout.Template);
        content.Register(HapticDemoScene.Key, HapticDemoScene.Template);
        content.Register(RewardTemplates.Level, RewardGrantLayout.Template);
        content.Register(RewardTemplates.Day, DcRewardGrantLayout.Template);
        return new ScreenManagerAsset
        {
            MapAssetReferences = [.. All.Select(template => ScreenManagerAssetEntry.Register(content, template))],
            ImportantPopups = ImportantPopups,
            HomeScreen = typeof(HomeScreen),
            Ground = GroundLayout.Template,
        };
    }
}
