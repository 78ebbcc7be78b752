using Tolvane.Core;
using Tolvane.Profiles;
using Tolvane.Timing;

namespace Tolvane.Leaderboards;

/// <summary>
/// Runs one kind of leaderboard: begins one whenever a window is open and it is known how the player plays, ends it on
/// time, and keeps the last rows until their rewards were handed out. A feature gives it a file, settings and
/// <see cref="Restore"/>, and stores the metrics; all else are hooks.
/// </summary>
/// <typeparam name="TUnlockSignal">Opens the feature for good.</typeparam>
/// <typeparam name="TRewardsGrantedSignal">The result of the last leaderboard was taken.</typeparam>
/// <typeparam name="TMetricsSignal">How much the player earns in which time.</typeparam>
/// <typeparam name="TScoreIncrementSignal">The player has earned something.</typeparam>
public abstract partial class BaseLeaderboardManager<TUnlockSignal, TRewardsGrantedSignal, TMetricsSignal, TScoreIncrementSignal>
    : BaseLeaderboardManager
{
    /// <summary>How bots are named.</summary>
    private static readonly RandomGeneratorChangesForBotGeneration Names = new(0.3f, 0.5f, 0.4f, 0.2f);

    private ILeaderboardFileHandler _fileHandler = null!;
    private readonly TimeManager _timeManager = DependencyProvider.Get<TimeManager>();
    private LeaderboardStateMachine? _stateMachine;
    private ILeaderboardAsset? _lbConfig;

    public override List<Type> Dependencies { get; } = [typeof(SignalBus), typeof(TimeManager), typeof(PlayerProfileManager)];

    public override DateTime EndTime => CurrentLeaderboard?.End ?? DateTime.MinValue;

    public override LeaderboardState? CurrentState => _stateMachine?.CurrentState;

    /// <summary>The running one, or the one whose result waits.</summary>
    protected BaseBotLeaderBoard<TScoreIncrementSignal>? CurrentLeaderboard { get; private set; }

    protected SignalBus SignalBus { get; } = DependencyProvider.Get<SignalBus>();

    private BotLeaderboardDataObject Record => _fileHandler.LbData;

    /// <summary>Before <see cref="Initialize"/>.</summary>
    public void SetDependencies(ILeaderboardFileHandler fileHandler, LeaderboardStateMachine stateMachine, ILeaderboardAsset? lbConfig) =>
        (_fileHandler, _stateMachine, _lbConfig) = (fileHandler, stateMachine, lbConfig);

    public override Task Initialize()
    {
        SignalBus.Register<TUnlockSignal>(OnUnlock);
        SignalBus.Register<TRewardsGrantedSignal>(OnRewardsGranted);
        SignalBus.Register<TMetricsSignal>(OnMetrics);
        RestoreCurrent();
        RefreshLeaderboardState();
        return Task.CompletedTask;
    }

    public override void Dispose()
    {
        SignalBus.Unregister<TUnlockSignal>(OnUnlock);
        SignalBus.Unregister<TRewardsGrantedSignal>(OnRewardsGranted);
        SignalBus.Unregister<TMetricsSignal>(OnMetrics);
        DetachTimers();
        GC.SuppressFinalize(this);
    }

    /// <summary>Empty without a leaderboard.</summary>
    public Dictionary<string, long> GetCurrentScores() => CurrentLeaderboard?.GetCurrentScores(LeaderboardConstants.PlayerIdentifier) ?? [];

    /// <summary>A new list, best first; empty without a leaderboard.</summary>
    public List<LeaderboardPanelData> GetCurrentPlayerPanels() =>
        LeaderboardRanking.Rank(GetCurrentScores())
            .Select((one, index) => new LeaderboardPanelData(one, CurrentLeaderboard!.GetRewards(), index + 1))
            .ToList();

    public override void RefreshLeaderboardState()
    {
        if (!IsFeatureEnabled())
            return;
        ReplaceWhatCannotBe();
        EndWhatIsOver();
        BeginWhatIsDue();
        SetupTimers();
    }

    protected virtual void ChildOnUnlockSignalReceived(TUnlockSignal signal)
    {
    }

    protected virtual void OnUnlockedSuccessfully()
    {
    }

    /// <summary>For a kind of leaderboard with work of its own at that moment; the one that is over can still be asked.</summary>
    protected virtual void ChildOnPendingRewardsGranted(TRewardsGrantedSignal signal)
    {
    }

    /// <summary>Has to store the metrics: without them no leaderboard begins.</summary>
    protected virtual void ChildOnSetCurrentMetrics(TMetricsSignal signal)
    {
    }

    protected virtual bool IsFeatureEnabled() => true;

    protected virtual void FireLeaderBoardEnded()
    {
    }

    protected virtual void OnLeaderboardCreated()
    {
    }

    protected abstract BaseBotLeaderBoard<TScoreIncrementSignal> Restore(
        LeaderboardInstanceDataObject lbDataCurrentLb, int lbDataBotLeaderboardId);

    private void RestoreCurrent()
    {
        Record.State = FindState();
        if (Record.CurrentLb is not { } saved)
            return;
        saved.ParentDataObject = Record;
        CurrentLeaderboard = Restore(saved, Record.BotLeaderboardId);
        if (CurrentState == LeaderboardState.Rewards)
            CurrentLeaderboard.Dispose();
    }

    /// <summary>A damaged record may name a state that its leaderboard cannot have, and that none leads out of.</summary>
    private LeaderboardState FindState() => (Record.CurrentLb, Record.State) switch
    {
        (null, not LeaderboardState.Locked) => LeaderboardState.NotStarted,
        (not null, not LeaderboardState.Rewards) => LeaderboardState.InProgress,
        _ => Record.State,
    };

    private void OnUnlock(TUnlockSignal signal)
    {
        ChildOnUnlockSignalReceived(signal);
        if (CurrentState != LeaderboardState.Locked)
            return;
        _stateMachine!.FireEvent(LeaderboardTrigger.Unlocked);
        OnUnlockedSuccessfully();
        RefreshLeaderboardState();
    }

    private void OnMetrics(TMetricsSignal signal)
    {
        ChildOnSetCurrentMetrics(signal);
        RefreshLeaderboardState();
    }

    private void OnRewardsGranted(TRewardsGrantedSignal signal)
    {
        ChildOnPendingRewardsGranted(signal);
        Record.CurrentLb = null;
        CurrentLeaderboard = null;
        _stateMachine!.FireEvent(LeaderboardTrigger.Cleanup);
        Record.PendingRewards = null;
        _fileHandler.SetDirtyBit();
        RefreshLeaderboardState();
    }
}
