using Tolvane.Core;
using Tolvane.Leaderboards;

namespace Numora.BonusPuzzle;

/// <summary>
/// The leaderboard of a day. One whose reward waits stays until that is claimed; otherwise the next begins at once.
/// </summary>
internal sealed class BonusPuzzleLeaderboardManager : BaseLeaderboardManager<
    BonusPuzzleLifetimeUnlockSignal, BonusPuzzlePendingRewardsGrantedSignal, BonusPuzzleUpdateMetricsSignal, BonusPuzzleLeaderboardIncrementPlayerScoreSignal>
{
    private readonly BotLeaderboardDataObject _record;
    private BonusPuzzleHandler _bonusPuzzleHandler = null!;

    public static BonusPuzzleUpdateMetricsSignal Metrics { get; } = new(Score: 6, Duration: 1);

    public BonusPuzzleLeaderboardManager(ILeaderboardFileHandler file, LeaderboardStateMachine stateMachine, ILeaderboardAsset? settings)
    {
        _record = file.LbData;
        SetDependencies(file, stateMachine, settings);
    }

    public bool IsRunning => CurrentState == LeaderboardState.InProgress;

    public override async Task Initialize()
    {
        _bonusPuzzleHandler = DependencyProvider.Get<BonusPuzzleHandler>();
        await base.Initialize();
        SignalBus?.Register<BonusPuzzleClaimClickedSignal>(OnClaimClicked);
    }

    public override void Dispose()
    {
        SignalBus?.Unregister<BonusPuzzleClaimClickedSignal>(OnClaimClicked);
        base.Dispose();
    }

    protected override void ChildOnSetCurrentMetrics(BonusPuzzleUpdateMetricsSignal signal)
    {
        (_record.LastKnowDailyEngagementDuration, _record.ScoreForDuration) = (signal.Duration, signal.Score);
        _record.DirtyBit = true;
    }

    protected override void OnLeaderboardCreated() => _bonusPuzzleHandler.CountWaitingScore();

    protected override void FireLeaderBoardEnded()
    {
        SignalBus?.Fire(Metrics);
        _bonusPuzzleHandler.UpdatePendingRewards(_record.PendingRewards);
        if (!_bonusPuzzleHandler.IsRewardGrantPending())
            SignalBus?.Fire(default(BonusPuzzlePendingRewardsGrantedSignal));
        SignalBus?.Fire(default(BonusPuzzleLeaderboardEnded));
    }

    protected override BaseBotLeaderBoard<BonusPuzzleLeaderboardIncrementPlayerScoreSignal> Restore(
        LeaderboardInstanceDataObject lbDataCurrentLb, int lbDataBotLeaderboardId) =>
        new BonusPuzzleBotLeaderboard(lbDataCurrentLb, lbDataBotLeaderboardId);

    private void OnClaimClicked(BonusPuzzleClaimClickedSignal signal) => SignalBus?.Fire(default(BonusPuzzlePendingRewardsGrantedSignal));
}

internal sealed class BonusPuzzleBotLeaderboard(LeaderboardInstanceDataObject fileDataObject, int leaderboardId)
    : BaseBotLeaderBoard<BonusPuzzleLeaderboardIncrementPlayerScoreSignal>(fileDataObject, leaderboardId)
{
    protected override void OnIncrement(BonusPuzzleLeaderboardIncrementPlayerScoreSignal signal)
    {
        base.OnIncrement(signal);
        Data.PlayerCurrentScore += signal.Increment;
        Data.SetDirty();
    }
}
