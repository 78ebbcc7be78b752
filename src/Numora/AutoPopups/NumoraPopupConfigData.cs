/*
 * Builds the table that says, for several places in the game, which popups may open unasked and
 * under what limits. GetPopupsConfig makes the table on the first request and hands out the same
 * one afterwards. Entry turns a requirement method, limits and an optional close action into one
 * row; requirements are stored as delegates and are not run while the table is built. Some home
 * screen rows close with StartHomePass, which asks PopupManager for that location again, so that
 * popups can follow one another.
 */
using Numora.CrossPromotion;
using Numora.Daily;
using Numora.Duels.Popups;
using Numora.Home;
using Numora.Jigsaw.Popups;
using Numora.Leaderboard;
using Numora.Popups;
using Numora.Quests;
using Numora.Race.Popups;
using Numora.Store;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Popups;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.AutoPopups;

/// <summary>
/// The popups that open by themselves, the most urgent first at each location. Remote rules name the requirements by
/// their methods.
/// </summary>
internal sealed partial class NumoraPopupConfigData : CommonPopupConfigData
{
    private const int Hour = 3600;

    /// <summary>
    /// Kept for the life of this object. The view limits taken from remote config while it is built
    /// stay in it as plain numbers.
    /// </summary>
    private Dictionary<PopupLocation, List<PopupEntry>>? _table;

    /// <summary>
    /// Asked of the manager at each call and not kept, so the two getters below return what is
    /// configured at that moment.
    /// </summary>
    private static AutoPopupRuntimeBehaviour Behaviour =>
        DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<AutoPopupRuntimeBehaviour>();

    public override Dictionary<PopupLocation, List<PopupEntry>> GetPopupsConfig() => _table ??= MakeTable();

    public int GetRateUsTotalLifeTimeViews() => Behaviour.RateUsLifeTimeViews;

    public int GetNoAdsTotalLifeTimeViews() => Behaviour.NoAdsLifeTimeViews;

    /// <summary>
    /// The close action of the first home screen row. The second row shows the same popup without
    /// one, so closing it there starts no further pass.
    /// </summary>
    public void OnLeaderboardOverPopupClosedPreDlr() => StartHomePass();

    /// <summary>What closes over the home screen makes room for the next, unless the player leaves with it.</summary>
    private static void StartHomePass()
    {
        // A popup may also close because the player goes elsewhere. The check for an open
        // HomeScreen on top keeps the next popup from appearing over another screen. Close actions
        // are synchronous, so the task is started and not awaited.
        if (ScreenManager.GetTopScreen() is HomeScreen { IsClosing: false })
            DependencyProvider.Get<PopupManager>()
                .ShowAutoPopup(NumoraPopupLocation.HomeScreenOpened).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>Who has started the race looks at its lanes now.</summary>
    private static void OnDesertRacePopupClosed()
    {
        // With no OpenRace the chain ends here, and nothing else opens from this close.
        if (OpenRace != null)
            StartHomePass();
    }

    /// <summary>
    /// A limit left out is NoLimit. Cooldowns are in seconds: Hour / 2 is 1800, 48 * Hour is
    /// 172800. A cooldown of zero or less gives no cooldown data at all, not one of zero seconds.
    /// </summary>
    private static PopupEntry Entry<T>(
        Func<bool> requirements, string startSource, long lifetime = PopupConfigData.NoLimit, int daily = PopupConfigData.NoLimit,
        int session = PopupConfigData.NoLimit, long cooldown = 0, int installDays = PopupConfigData.NoLimit, Action? onClose = null, ZumScreenData? data = null)
        where T : ZumScreen
    {
        // Start source and close action are written into the data object, over whatever a given
        // one carries. Two rows must therefore not share an object: both would end up with the
        // values of the later row.
        data ??= new ZumScreenData();
        (data.StartSource, data.OnCloseCallback) = (startSource, onClose);
        return new PopupEntry(typeof(T), new PopupConfigData
        {
            Requirements = requirements,
            MaxLifetimeViews = lifetime,
            MaxDailyViews = daily,
            MaxSessionViews = session,
            CooldownData = cooldown > 0 ? new PopupConfigCooldownData(PopupConfigCooldownType.CooldownInSeconds, cooldown) : null,
            LimitInstallDays = installDays,
            ZumScreenData = data,
        });
    }

    private Dictionary<PopupLocation, List<PopupEntry>> MakeTable()
    {
        const string auto = TrackingConstants.TRACK_AUTO, view = TrackingConstants.TRACK_AUTO_VIEW, triggered = "auto_triggered";
        // A row's position in its list is part of its meaning, so add new ones with care. One
        // popup type may stand in several rows with limits of their own: DesertRacePopup may show
        // three times a day on the home screen, at least 1800 seconds apart, but once in a
        // lifetime at LevelCompleteScreenSeen. The two limits from GetNoAdsTotalLifeTimeViews and
        // GetRateUsTotalLifeTimeViews are read here, while the table is built.
        return new Dictionary<PopupLocation, List<PopupEntry>>
        {
            [NumoraPopupLocation.HomeScreenOpened] =
            [
                Entry<LeaderboardOverPopup>(LeaderboardOverPopupPreDlrRequirements, "", onClose: OnLeaderboardOverPopupClosedPreDlr),
                Entry<LeaderboardOverPopup>(LeaderboardOverPopupPostDlrRequirements, ""),
                Entry<DesertRacePopup>(DesertRacePopupRequirementsFromHomeScreen, view, daily: 3, cooldown: Hour / 2, onClose: OnDesertRacePopupClosed),
                Entry<JigsawEventCompletedPopup>(JigsawEventCompletedPopupRequirements, view, daily: 1, onClose: StartHomePass),
                Entry<JigsawStartPopup>(JigsawEventStartPopupRequirements, view),
                Entry<BattleModeNewSeasonPopup>(BattleModeStartPopupRequirements, auto, lifetime: 1),
                Entry<BattleModeContinuePopup>(BattleModeContinuePopupRequirements, auto, cooldown: 72 * Hour),
                Entry<BattleModeSeasonEndPopup>(BattleModeSeasonEndPopupRequirements, auto, daily: 1),
                Entry<SpecialIapPopup>(SpecialIapPopupRequirements, auto, cooldown: 48 * Hour),
                Entry<PremiumIapPopup>(PremiumIapPopupRequirements, auto, cooldown: 48 * Hour),
                Entry<LadderDailyRewardsPopup>(
                    DlrPopupRequirements, view, daily: 1, onClose: StartHomePass, data: new DlrPopupData(DlrJewelNotifRequirements) { AutoPopup = true }),
                Entry<AdwallPopup>(AdwallPopupRequirements, auto, lifetime: 5, cooldown: 48 * Hour, installDays: 7),
            ],
            [NumoraPopupLocation.OnInterstitialShown] =
                [Entry<NoAdsPopup>(NoAdsPopupRequirements, triggered, lifetime: GetNoAdsTotalLifeTimeViews(), cooldown: 24 * Hour)],
            [NumoraPopupLocation.OnLevelCompleted] =
                [Entry<RateUsPopup>(RateUsPopupRequirements, triggered, lifetime: GetRateUsTotalLifeTimeViews(), cooldown: 24 * Hour)],
            [NumoraPopupLocation.BattleModeScreenOpened] =
            [
                Entry<BattleModeInfoPopup>(BattleModeInfoPopupRequirements, auto, lifetime: 1),
                Entry<BattleModeSeasonEndPopup>(BattleModeSeasonEndPopupRequirements, auto, session: 1),
            ],
            [NumoraPopupLocation.LevelCompleteScreenSeen] =
                [Entry<DesertRacePopup>(DesertRacePopupRequirementsFromLevelCompleteScreen, view, lifetime: 1)],
            [NumoraPopupLocation.DesertRaceRewardScreenClosed] =
                [Entry<DesertRacePopup>(DesertRacePopupRequirementsOnRewardScreenClosed, view)],
            [NumoraPopupLocation.JigsawEventStarted] = [Entry<JigsawInfoPopup>(JigsawInfoPopupRequirements, auto, lifetime: 1)],
            [NumoraPopupLocation.LevelCompletePostCoinGrant] =
                [Entry<VureRivuroTreasureLadderPopup>(VureRivuroPopupRequirements, auto, daily: 2, cooldown: 240)],
        };
    }
}
