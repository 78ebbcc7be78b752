using System.Globalization;
using Numora.Board;
using Numora.Constants;
using Numora.Popups;
using Numora.Race.Popups;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Popups;
using Tolvane.Races;
using Tolvane.Screens;

namespace Numora.Race;

/// <summary>The desert race: each relax or expert level is a step, and the first three at the finish win a chest.</summary>
internal sealed class DesertRaceController : RiverRaceController
{
    private const int ShortestRace = 2;

    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    /// <summary>Null while there are no races.</summary>
    public DesertRaceLeaderboardManager? DesertRaceLeaderboardManager => HasFailed ? null : RaceLeaderboardManager as DesertRaceLeaderboardManager;

    /// <summary>Races can be run now.</summary>
    public bool IsDesertRaceActive => IsFeatureUnlocked() && IsEventTimerActive;

    /// <summary>There is a race to start, to watch or to end.</summary>
    public bool IsOnOffer => DesertRaceLeaderboardManager != null
        && (IsDesertRaceActive || RaceCurrentState is RaceStateEnum.InProgress or RaceStateEnum.Rewards);

    /// <summary>Bots at the finish.</summary>
    public int FinishedBots => Bots?.Finished ?? 0;

    private static DesertRaceRuntimes Runtimes => DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<DesertRaceRuntimes>();

    private static PlayerProgressManager Player => DependencyProvider.Get<PlayerProgressManager>();

    private DesertRaceBotLogic? Bots => BotLogic as DesertRaceBotLogic;

    public override async Task Initialize()
    {
        await base.Initialize();
        if (DesertRaceLeaderboardManager is not { } runners)
            return;

        if (RaceCurrentState is RaceStateEnum.InProgress or RaceStateEnum.Rewards)
        {
            runners.Complete();
            CreateBotLogic();
            if (IsFeatureUnlocked())
                TrackStats();
        }

        _signalBus.Register<LevelCompleteSignal>(OnLevelCompleted);
        _signalBus.Register<DesertRaceScoreUpdatedSignal>(OnScoreShown);
        _signalBus.Register<GrantedRiverRaceRewardsSignal>(OnRewardsGranted);
    }

    public override void Dispose()
    {
        _signalBus.Unregister<LevelCompleteSignal>(OnLevelCompleted);
        _signalBus.Unregister<DesertRaceScoreUpdatedSignal>(OnScoreShown);
        _signalBus.Unregister<GrantedRiverRaceRewardsSignal>(OnRewardsGranted);
        base.Dispose();
    }

    /// <summary>May change the state of the race: one that is locked again is lost.</summary>
    public override bool IsFeatureUnlocked()
    {
        var isUnlocked = Runtimes.EventStatus != 0 && Player.TotalLevelsCompleted >= Runtimes.UnlocksAt;
        if (isUnlocked)
            UnlockFeature();
        else if (RaceCurrentState != RaceStateEnum.Locked)
            UpdateRaceState(RaceStateEnum.Locked);
        return isUnlocked;
    }

    /// <summary>Levels to the finish of a race that starts now: a little more than the player's usual day.</summary>
    public int GetChallengeTarget()
    {
        var usual = Math.Max(
            Math.Min(Player.GetAvgLevelsClearedPerDay(), Runtimes.DesertRaceMaxEngagementThreshold), Runtimes.DesertRaceMinEngagementThreshold);
        return Math.Max(ShortestRace, (int)(Runtimes.TargetMultiplier * usual));
    }

    /// <summary>Everybody is put to the start before the race runs, so that it cannot be won with the scores of the last one.</summary>
    /// <returns>False where no race can start now.</returns>
    public bool TryStartRace(int target)
    {
        if (!IsDesertRaceActive || RaceCurrentState != RaceStateEnum.NotStarted || DesertRaceLeaderboardManager == null)
            return false;

        SetTarget(target);
        DesertRaceLeaderboardManager.BeginAnew();
        CreateBotLogic();
        StartRace();
        Save();
        return true;
    }

    /// <summary>Only a race that was won has something to claim.</summary>
    public override void ClaimRewards()
    {
        if (RaceCurrentState != RaceStateEnum.Rewards || DesertRaceLeaderboardManager?.HasWon != true)
            return;

        base.ClaimRewards();
        Save();
    }

    /// <summary>The player has seen that the race is lost.</summary>
    public void LeaveLostRace()
    {
        UpdateRaceState(RaceStateEnum.NotStarted);
        OfferNextRace();
    }

    /// <param name="botNum">From 1.</param>
    public float GetBotScore(int botNum) => Bots?.GetBotScore(botNum) ?? 0;

    /// <summary>Seconds after the start at which a bot completes the level after its present score.</summary>
    public float GetBotNextUpdateTime(int botNum, int score) => BotLogic!.GetBotsNextUpdateTime(botNum - 1, score);

    /// <summary>Seconds after the start at which a bot came to its present score.</summary>
    public float GetBotArrivalTime(int botNum) => (int)GetBotScore(botNum) is var score and > 0 ? GetBotNextUpdateTime(botNum, score - 1) : 0;

    public void UpdateTimesForBots() => Bots?.UpdateTimesForBots();

    /// <summary>Rank, score and target.</summary>
    public string GetTrackG() => DesertRaceLeaderboardManager is { } runners
        ? string.Create(CultureInfo.InvariantCulture, $"{runners.GetPlayerRank()}_{runners.GetPlayerScore()}_{Target}")
        : "";

    protected override void ConstructLeaderboardManager()
    {
        RaceLeaderboardManager = new DesertRaceLeaderboardManager(this, DependencyProvider.Get<DesertRaceManager>());
        base.ConstructLeaderboardManager();
    }

    protected override void CreateBotLogic()
    {
        BotLogic = new DesertRaceBotLogic();
        BotLogic.Initialize(this);
    }

    private static void OfferNextRace() => DependencyProvider.Get<PopupManager>()
        .ShowAutoPopup(NumoraPopupLocation.DesertRaceRewardScreenClosed).FireAndForgetSafeAsync(Dudodu.Instance);

    /// <summary>A race that has begun, and a chest that was taken, stay so, even if the game ends the next moment.</summary>
    private static void Save() =>
        DependencyProvider.Get<CommonDataHandler>().SaveAllFileData().FireAndForgetSafeAsync(Dudodu.Instance);

    private void OnLevelCompleted(LevelCompleteSignal signal)
    {
        if (signal.LevelType != LevelType.NormalGame || RaceCurrentState != RaceStateEnum.InProgress)
            return;

        // What fails here must not cost those who hear of the level after it.
        Guard.Run(() => RaceLeaderboardManager!.UpdatePlayerProgress(1));
        Guard.Run(TrackStats);
    }

    private void OnScoreShown(DesertRaceScoreUpdatedSignal signal)
    {
        DesertRaceLeaderboardManager!.UpdateDataList(signal.PlayerNumber, signal.PlayerScore);
        if (signal.ShouldScoreUiUpdate)
            _signalBus.Fire(default(DesertRaceChangeScoreUISignal));
        DesertRaceLeaderboardManager.CheckGameOver();
    }

    private void OnRewardsGranted(GrantedRiverRaceRewardsSignal signal)
    {
        var box = (RewardBoxType)(DesertRaceLeaderboardManager!.GetPlayerRank() - 1);
        ShowRewards(new DesertRaceRewardGrantPopupData(box, signal.RewardsGranted)).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task ShowRewards(DesertRaceRewardGrantPopupData rewards)
    {
        var opened = await ScreenManager.OpenPopupAsync<DesertRaceRewardGrantPopup>(rewards);
        if (opened?.ScreenCloseCompletionSource is { } closed)
            await closed.Task;
        if (IsDesertRaceActive)
            OfferNextRace();
    }

    private void TrackStats() => DialogTrack.Add(
        GameTrackingConstants.TRACK_BACKEND,
        GameTrackingConstants.TRACK_DESERT_RACE,
        GameTrackingConstants.TRACK_STATS,
        GetTrackG(),
        DesertRaceLeaderboardManager!.GameOver ? Tolvane.Tracking.TrackingConstants.TRACK_COMPLETE : GameTrackingConstants.TRACK_ACTIVE);
}
