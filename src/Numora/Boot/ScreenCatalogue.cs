/*
 * Ties the game's screens and popups to their layouts and hands them to the content system and the
 * screen manager. All holds the templates; one layout may supply several, such as Relax and Expert
 * for a completed level. ImportantPopups names popups by type, and those need their template in
 * All as well. Register brings it together: it stores a few shared templates under fixed keys,
 * registers all of the list, and returns the asset with the resulting entries, the important
 * popups and the home screen. A new screen therefore needs its template in All, and its type in
 * ImportantPopups only if it must open without a screen beneath it.
 */
using Engine.Content;
using Engine.Scene;
using Numora.BonusPuzzle.Popups;
using Numora.BonusPuzzle.Run;
using Numora.BonusPuzzle.Standings;
using Numora.Breaks;
using Numora.CrossPromotion;
using Numora.Daily;
using Numora.Daily.Calendar;
using Numora.Daily.Levels;
using Numora.DeveloperTools;
using Numora.Duels;
using Numora.Duels.Match;
using Numora.Duels.Popups;
using Numora.Duels.Results;
using Numora.Duels.Tickets;
using Numora.Footer;
using Numora.Grants;
using Numora.Grants.Boxes;
using Numora.Home;
using Numora.Jigsaw.Popups;
using Numora.Jigsaw.Screens;
using Numora.Leaderboard;
using Numora.LevelComplete;
using Numora.Play.Screens;
using Numora.Play.Series;
using Numora.Popups;
using Numora.Privacy;
using Numora.Profile;
using Numora.Quests;
using Numora.Race.Popups;
using Numora.Rewards.Days;
using Numora.Rewards.Levels;
using Numora.Screens;
using Numora.Settings;
using Numora.Store;
using Numora.Store.Multiplier;
using Numora.Trophies;
using Numora.Tutorial;
using Numora.Tutorial.Ending;
using Tolvane.Consent;
using Tolvane.House;
using Tolvane.Screens;
using Tolvane.Sessions;

namespace Numora.Boot;

/// <summary>Every screen and popup of the game with its layout. One that is missing here cannot be opened.</summary>
internal static class ScreenCatalogue
{
    /// <summary>By class name.</summary>
    public static IEnumerable<ITemplate> All =>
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
        RestartPopup.Template,
        SkipLayout.Template,
        MultiplierLayout.Template,
        FilmLayout.Template,
        BreakLayout.Template,
        PrivacyLayout.Template,
        QuestionLayout.Template,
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
        DailyRewardsLayout.Template,
        DailyQuestPopupLayout.Template,
        DailyQuestStreakLayout.Template,
        DailyQuestInfoLayout.Template,
        LadderLayout.Template,
        VureRivuroInfoLayout.Template,
        DiscountLayout.Template,
        BadgeTiersLayout.Template,
        DuelHomeLayout.Template,
        MatchmakingLayout.Template,
        DuelBoardLayout.Template,
        OutroLayout.Template,
        ResultLayout.Template,
        DuelPopupLayouts.Exit,
        DuelPopupLayouts.Continue,
        DuelPopupLayouts.NewSeason,
        DuelPopupLayouts.SeasonEnd,
        DuelPopupLayouts.Info,
        TicketLayouts.More,
        TicketLayouts.Granted,
        LeagueTiersLayout.Template,
        LeaguesLeaderboardLayout.Template,
        LeaderboardInfoPopup.Template,
        GameOverLeaderBoardLayout.Template,
        LeaderboardOverLayout.Template,
        DesertRaceLayouts.Start,
        DesertRaceLayouts.Standings,
        DesertRaceLayouts.AfterLevel,
        DesertRaceLayouts.Info,
        DesertRaceLayouts.Reward,
        JigsawScreenLayout.Template,
        JigsawGameplayLayout.Template,
        JigsawInfoLayout.Template,
        JigsawPopupLayouts.Start,
        JigsawPopupLayouts.PuzzleCompleted,
        JigsawPopupLayouts.EventCompleted,
        JigsawPopupLayouts.PowerUpInfo,
        JigsawPopupLayouts.Collection,
        BoardLayout.Template,
        BonusPuzzleInfoLayout.Template,
        RunPopupLayouts.Intro,
        RunPopupLayouts.Quit,
        RunPopupLayouts.GameOver,
        StandingsLayouts.Leaderboard,
        StandingsLayouts.AfterRun,
        StoreLayout.Template,
        NoAdsLayout.Template,
        PackLayout.Special,
        PackLayout.Premium,
        OrderSheetLayout.Template,
        AdwallLayout.Template,
        CheatsLayout.Template,
        CheatsLayout.ChangeTime,
        CheatsLayout.SaveLoad,
        CheatsLayout.Trophies,
        RuntimeCheatsLayout.Template,
    ];

    /// <summary>Opened when there may be no screen yet, and above everything.</summary>
    private static List<Type> ImportantPopups =>
    [
        typeof(NoInternetPopup),
        typeof(OrderSheet),
        typeof(FilmPopup),
        typeof(BreakPopup),
        typeof(PrivacyPopup),
        typeof(QuestionSheet),
    ];

    /// <summary>
    /// The content system has to exist before this is called, as each template is put into it here.
    /// The result is only a description: no screen is opened. All is built anew each time it is
    /// read, and with it templates such as the one of BreakLayout, so it is read just once here.
    /// </summary>
    public static ScreenManagerAsset Register(IContentSystem content)
    {
        // The footer, the toaster, the haptic demo and the two reward layouts are stored under
        // keys of their own. They are not in All and so get no entry in the map below. Whoever
        // loads one has to use the same constant, so change a key only in the place where it is
        // defined.
        content.Register(ScreenManagerConstants.GameFooter, FooterLayout.Template);
        content.Register(ScreenManagerConstants.GenericToaster, ToasterLayout.Template);
        content.Register(HapticDemoScene.Key, HapticDemoScene.Template);
        // Rewards for levels and for days have separate keys, so that each kind can have its own
        // layout.
        content.Register(RewardTemplates.Level, RewardGrantLayout.Template);
        content.Register(RewardTemplates.Day, DcRewardGrantLayout.Template);
        // Building the map does the work as well: the spread runs through the whole selection at
        // once, so every template in All has been registered by the time the asset is returned.
        // The entries keep the order of the list.
        return new ScreenManagerAsset
        {
            MapAssetReferences = [.. All.Select(template => ScreenManagerAssetEntry.Register(content, template))],
            ImportantPopups = ImportantPopups,
            HomeScreen = typeof(HomeScreen),
        };
    }
}
