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
using Tolvane.Players;
using Tolvane.Quests;

namespace Numora.AutoPopups;

/// <summary>What each popup needs. Where a feature is missing, its popups stay away.</summary>
internal sealed partial class NumoraPopupConfigData
{
    private const int DaysWithoutDuel = 3;
    private const int LevelsOnFirstDay = 10;

    private static LeaguesLeaderboardGameManager? Leagues => DependencyProvider.TryGetInstance<LeaguesLeaderboardGameManager>();

    private static QivJigsawController? Jigsaw => DependencyProvider.TryGetInstance<QivJigsawController>();

    private static BattleModeFeature? Duels => DependencyProvider.TryGetInstance<BattleModeFeature>();

    private static IapPopupsManager? Offers => DependencyProvider.TryGetInstance<IapPopupsManager>();

    private static DateTime Today => CommonUtil.GetCurrentTimeDateTime().Date;

    /// <summary>The runners of a race that can be started now.</summary>
    private static DesertRaceLeaderboardManager? OpenRace =>
        DependencyProvider.TryGetInstance<DesertRaceController>() is { IsDesertRaceActive: true, RaceCurrentState: RaceStateEnum.NotStarted } race
            ? race.DesertRaceLeaderboardManager
            : null;

    public bool LeaderboardOverPopupPreDlrRequirements() =>
        LeaderboardOverPopupPostDlrRequirements() && Leagues!.WillPlayerReceiveReward();

    public bool LeaderboardOverPopupPostDlrRequirements() => Leagues?.CanShowLeaderboardCompletePopup() == true;

    public bool DesertRacePopupRequirementsFromHomeScreen() => OpenRace?.IsDesertRaceStartPopupCoolDownOver() == true;

    public bool DesertRacePopupRequirementsFromLevelCompleteScreen() => OpenRace?.GetDesertRaceStartPopupLastSeenTime() == 0;

    public bool DesertRacePopupRequirementsOnRewardScreenClosed() => OpenRace != null;

    public bool JigsawEventCompletedPopupRequirements()
    {
        if (Jigsaw is not { } jigsaw || !jigsaw.IsFeatureUnlocked() || !jigsaw.CanShowEventEndPopup())
            return false;

        if (jigsaw.LoadedPictureCount == 0)
            jigsaw.LoadPuzzleCompletedSprites().FireAndForgetSafeAsync(Dudodu.Instance);
        return true;
    }

    public bool JigsawEventStartPopupRequirements() =>
        Jigsaw is { IsEventTimerActive: true, IsCurrentEventOnDevice: true, IsEventStartedByPlayer: false } jigsaw
        && jigsaw.IsFeatureUnlocked()
        && !jigsaw.GetStartPopupSeenForEvent(jigsaw.CurrentEventIndex);

    public bool JigsawInfoPopupRequirements() => true;

    public bool BattleModeStartPopupRequirements() =>
        BattleModeInfoPopupRequirements() && !Duels!.GetBattleModeFtueSeenStatus() && Duels.GetAllSeasonsData().Count == 0;

    public bool BattleModeContinuePopupRequirements() =>
        BattleModeInfoPopupRequirements()
        && Duels!.GetBattleModeSeasonalData(Today.Year, Today.Month) is { TotalGamesPlayed: > 0 }
        && Duels.GetCurrentLeague() != BattleModeLeague.EternalMaster
        && CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(Duels.GetLastBattleModeStartTimeStamp(), CommonUtil.GetCurrentTimestamp()) > DaysWithoutDuel;

    public bool BattleModeSeasonEndPopupRequirements() =>
        BattleModeInfoPopupRequirements()
        && SeasonEnd.IsToBeTold(
            Today,
            CommonUtil.ConvertTimestampToDateTime(Duels!.GetLastBattleModeSeasonEndPopupSeenTimeStamp()),
            Duels.GetBattleModeSeasonalData);

    public bool BattleModeInfoPopupRequirements() => Duels?.IsBattleModeUnlocked() == true;

    public bool SpecialIapPopupRequirements() =>
        DependencyProvider.TryGetInstance<UserDataHandler>()?.GetDaysSinceInstall() != 0 && Offers?.IsSpecialOfferPurchased() == false;

    public bool PremiumIapPopupRequirements() =>
        Offers is { } offers
        && offers.IsSpecialOfferPurchased()
        && !offers.HasPurchasedAllProducts()
        && CommonUtil.GetCurrentTimestamp() - offers.GetLastSeenTimeStamp() > 48 * Hour;

    /// <summary>On the day of the installation only after some levels.</summary>
    public bool DlrPopupRequirements() =>
        DependencyProvider.TryGetInstance<LadderDailyRewardsManager>()?.CanShowDailyLoginReward() == true
        && DependencyProvider.TryGetInstance<PlayerProgressManager>() is { } player
        && DependencyProvider.TryGetInstance<UserDataHandler>() is { } user
        && (user.GetDaysSinceInstall() > 0 || player.TotalLevelsCompleted > LevelsOnFirstDay);

    public bool DlrJewelNotifRequirements() =>
        DependencyProvider.TryGetInstance<LadderDailyRewardsManager>() is { } rewards
        && (!rewards.IsTodaysLadderComplete() || rewards.CanShowDailyLoginReward());

    public bool AdwallPopupRequirements() => DependencyProvider.TryGetInstance<AdwallManager>()?.IsAdwallActive() == true;

    public bool NoAdsPopupRequirements() => DependencyProvider.TryGetInstance<AdsManager>()?.IsAdsFreeUser() == false;

    public bool RateUsPopupRequirements() => DependencyProvider.TryGetInstance<PlayerProgressManager>()?.GetRatingGivenStatus() == false;

    public bool VureRivuroPopupRequirements() =>
        DependencyProvider.TryGetInstance<VureRivuroFeatureController>()?.IsFeatureUnlocked() == true
        && VureRivuroDailyQuestMechanic.Current is { UnclaimedQuestsCount: not 0 };
}
