/*
 * Holds the conditions under which popups may appear, as parameterless methods that answer yes or
 * no from the present state of the game's services. The services are fetched from
 * DependencyProvider at each call, so an answer holds just for the moment of asking. Several
 * conditions build on a shared one: those for duels begin with BattleModeInfoPopupRequirements,
 * those for the race with OpenRace. Changing a shared condition therefore changes its whole group.
 */
using Numora.Board;
using Numora.Duels;
using Numora.Economy;
using Numora.Jigsaw;
using Numora.Leaderboard;
using Numora.Quests;
using Numora.Race;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.CrossPromotion;
using Tolvane.DailyRewards;
using Tolvane.Network;
using Tolvane.Players;
using Tolvane.Races;
using Tolvane.Timing;

namespace Numora.AutoPopups;

/// <summary>What each popup needs. Where a feature is missing, its popups stay away.</summary>
internal sealed partial class NumoraPopupConfigData
{
    /// <summary>
    /// Compared with "greater than": after 3 days the popup still stays away, after 4 it may come.
    /// </summary>
    private const int DaysWithoutDuel = 3;
    /// <summary>
    /// On the first day 10 completed levels are not enough, 11 are. From the next day on the count
    /// no longer matters.
    /// </summary>
    private const int LevelsOnFirstDay = 10;

    private static LeaguesLeaderboardGameManager Leagues => DependencyProvider.Get<LeaguesLeaderboardGameManager>();

    private static QivJigsawController Jigsaw => DependencyProvider.Get<QivJigsawController>();

    private static BattleModeFeature Duels => DependencyProvider.Get<BattleModeFeature>();

    private static IapPopupsManager Offers => DependencyProvider.Get<IapPopupsManager>();

    private static LadderDailyRewardsManager DailyRewards => DependencyProvider.Get<LadderDailyRewardsManager>();

    /// <summary>The runners of a race that can be started now.</summary>
    private static DesertRaceLeaderboardManager? OpenRace =>
        DependencyProvider.Get<DesertRaceController>() is { IsDesertRaceActive: true, RaceCurrentState: RaceStateEnum.NotStarted } race
            ? race.DesertRaceLeaderboardManager
            : null;

    /// <summary>
    /// Narrower than the condition after the daily reward: it also needs a prize for the player, so
    /// whenever this one holds, the other does too.
    /// </summary>
    public bool LeaderboardOverPopupPreDlrRequirements() =>
        LeaderboardOverPopupPostDlrRequirements() && Leagues.WillPlayerReceiveReward();

    public bool LeaderboardOverPopupPostDlrRequirements() => Leagues.CanShowLeaderboardCompletePopup();

    /// <summary>
    /// The comparison with true turns the null of a missing open race into false.
    /// </summary>
    public bool DesertRacePopupRequirementsFromHomeScreen() => OpenRace?.IsDesertRaceStartPopupCoolDownOver() == true;

    /// <summary>
    /// Needs a last seen time of exactly 0, so any other stored time keeps the popup away here,
    /// while the home screen goes by the cooldown. Without an open race, null is not equal to 0 and
    /// the answer is false.
    /// </summary>
    public bool DesertRacePopupRequirementsFromLevelCompleteScreen() => OpenRace?.GetDesertRaceStartPopupLastSeenTime() == 0;

    /// <summary>
    /// Looks at neither the cooldown nor the last seen time; a race that can be started is enough.
    /// </summary>
    public bool DesertRacePopupRequirementsOnRewardScreenClosed() => OpenRace != null;

    public bool JigsawEventCompletedPopupRequirements() => Jigsaw.IsFeatureUnlocked() && Jigsaw.CanShowEventEndPopup();

    /// <summary>
    /// The pattern also fails on null, and it binds the controller once so that the later checks
    /// ask the same object.
    /// </summary>
    public bool JigsawEventStartPopupRequirements() =>
        Jigsaw is { IsEventTimerActive: true, IsCurrentEventOnDevice: true, IsEventStartedByPlayer: false } jigsaw
        && jigsaw.IsFeatureUnlocked()
        && !jigsaw.GetStartPopupSeenForEvent(jigsaw.CurrentEventIndex);

    public bool JigsawInfoPopupRequirements() => true;

    /// <summary>
    /// For players who are new to duels: the introduction is unseen and no season has left data.
    /// </summary>
    public bool BattleModeStartPopupRequirements() =>
        BattleModeInfoPopupRequirements() && !Duels.GetBattleModeFtueSeenStatus() && Duels.GetAllSeasonsData().Count == 0;

    /// <summary>
    /// Reminds players who have paused. It needs at least one game in the current season, and a
    /// missing season fails the pattern. Players in the EternalMaster league are left alone.
    /// </summary>
    public bool BattleModeContinuePopupRequirements() =>
        BattleModeInfoPopupRequirements()
        && Duels.Progress.CurrentSeason is { TotalGamesPlayed: > 0 }
        && Duels.GetCurrentLeague() != BattleModeLeague.EternalMaster
        && CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(Duels.GetLastBattleModeStartTimeStamp(), CommonUtil.GetCurrentTimestamp()) > DaysWithoutDuel;

    /// <summary>
    /// False when there is no last season, when it was not played, or once its end has been told.
    /// </summary>
    public bool BattleModeSeasonEndPopupRequirements() =>
        BattleModeInfoPopupRequirements() && Duels.Progress.LastSeason is { IsPlayed: true, IsEndTold: false };

    public bool BattleModeInfoPopupRequirements() => Duels.IsBattleModeUnlocked();

    /// <summary>
    /// Not on the day of installation. Since this needs the special offer unbought and the premium
    /// popup needs it bought, the two do not hold together.
    /// </summary>
    public bool SpecialIapPopupRequirements() =>
        DependencyProvider.Get<UserDataHandler>().GetDaysSinceInstall() != 0 && !Offers.IsSpecialOfferPurchased() && Offers.IsForSale();

    /// <summary>
    /// Follows once the special offer is bought, as long as some product is left to buy, and stays
    /// away while the 48 hours since it was last seen are running.
    /// </summary>
    public bool PremiumIapPopupRequirements() =>
        Offers.IsSpecialOfferPurchased()
        && !Offers.HasPurchasedAllProducts()
        && Offers.IsForSale()
        && !SavedTime.IsRunning(Offers.GetLastSeenTimeStamp(), 48 * Hour);

    /// <summary>On the day of the installation only after some levels.</summary>
    public bool DlrPopupRequirements() =>
        DailyRewards.CanShowDailyLoginReward()
        && (DependencyProvider.Get<UserDataHandler>().GetDaysSinceInstall() > 0
            || DependencyProvider.Get<PlayerProgressManager>().TotalLevelsCompleted > LevelsOnFirstDay);

    /// <summary>
    /// False only when today's ladder is complete and no login reward is waiting.
    /// </summary>
    public bool DlrJewelNotifRequirements() => !DailyRewards.IsTodaysLadderComplete() || DailyRewards.CanShowDailyLoginReward();

    public bool AdwallPopupRequirements() => DependencyProvider.Get<AdwallManager>().IsAdwallActive();

    public bool NoAdsPopupRequirements() => !DependencyProvider.Get<AdsManager>().IsAdsFreeUser();

    /// <summary>Without a page to rate the game on, the question would lead nowhere.</summary>
    public bool RateUsPopupRequirements() =>
        ServiceSettings.Current.StorePage.Length > 0 && !DependencyProvider.Get<PlayerProgressManager>().GetRatingGivenStatus();

    /// <summary>
    /// A missing Current fails the pattern, so without a quest mechanic the popup stays away.
    /// </summary>
    public bool VureRivuroPopupRequirements() =>
        DependencyProvider.Get<VureRivuroFeatureController>().IsFeatureUnlocked()
        && VureRivuroDailyQuestMechanic.Current is { UnclaimedQuestsCount: not 0 };
}
