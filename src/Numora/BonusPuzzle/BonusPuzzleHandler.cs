using Numora.Board;
using Numora.BonusPuzzle.Equations;
using Numora.BonusPuzzle.Saving;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Leaderboards;

namespace Numora.BonusPuzzle;

/// <summary>
/// The quiz against the clock: when a run is there, and what it leaves behind. After a run the next one has to be earned
/// by levels.
/// </summary>
internal sealed partial class BonusPuzzleHandler : BaseManager
{
    private readonly BonusPuzzleFileHandler _file = new();
    private readonly DifficultyBrackets _brackets;
    private readonly PlayerProgressManager _player = DependencyProvider.Get<PlayerProgressManager>();
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private BonusPuzzleRuntime _runtimes = new();
    private BonusPuzzleLeaderboardManager? _leaderboard;

    public BonusPuzzleHandler() => _brackets = new DifficultyBrackets(_file);

    /// <summary>Runs since the leaderboard began; during one, its number.</summary>
    public int DailyPlayCount => Data.DailyPlayCount;

    public int EquationCount
    {
        get => Data.EquationCount;
        set => _file.Change(data => data.EquationCount = value);
    }

    private BonusPuzzleDataObject Data => _file.DataModifier;

    private int LevelsDone => _player.TotalModeLevelsCompleted;

    public override async Task Initialize()
    {
        await _file.AsyncLoadDataAndRegisterHandler();
        _runtimes = DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<BonusPuzzleRuntime>();
        var settings = DependencyProvider.Get<AssetProvider>().LoadConfigAssetAsync<BonusPuzzleLeaderboardAsset>();
        _leaderboard = DependencyProvider.BindInstance(
            new BonusPuzzleLeaderboardManager(_file, new LeaderboardStateMachine(Data.LeaderboardData), settings));
        _signalBus.Register<BonusPuzzleLeaderboardEnded>(OnLeaderboardEnded);
        await _leaderboard.Initialize();
        _signalBus.Register<LevelCompleteSignal>(TryUnlockingBonusPuzzle);
        HoldNextRun();
        TryUnlocking();
    }

    public override void Dispose()
    {
        _signalBus.Unregister<LevelCompleteSignal>(TryUnlockingBonusPuzzle);
        _signalBus.Unregister<BonusPuzzleLeaderboardEnded>(OnLeaderboardEnded);
        _leaderboard?.Dispose();
        _file.Dispose();
    }

    public bool IsBonusPuzzleLocked() => HasFailed || _leaderboard == null || LevelsDone < _runtimes.LevelsRequiredToUnlock;

    /// <summary>A run is there.</summary>
    public bool ShouldResurfaceBonusPuzzle() => LevelsDone >= Data.NextBonusPuzzleSurfacingIndex;

    /// <summary>Levels from the last run to the next.</summary>
    public int GetActiveResurfaceFreq() => Data.ActiveResurfaceFreq > 0 ? Data.ActiveResurfaceFreq : _runtimes.BonusPuzzleResurfaceFreq;

    public int GetLevelCountToResurfaceBonusPuzzle() => Math.Max(0, Data.NextBonusPuzzleSurfacingIndex - LevelsDone);

    /// <summary>Of the levels that lead to the next run.</summary>
    public int GetLevelCompletedCount() => Math.Max(0, GetActiveResurfaceFreq() - GetLevelCountToResurfaceBonusPuzzle());

    public void IncrementDailyPlayCount() => _file.Change(data => data.DailyPlayCount++);

    public DifficultyMode GetNextDifficulty(int equationCount) => _brackets.Next(equationCount);

    public void RecordDifficulty(DifficultyMode difficulty) => _brackets.Record(difficulty);

    /// <summary>A run has started: the levels to the next one count from here, also for who ends the game to begin anew.</summary>
    public void UpdateLastSurfacedLevel()
    {
        _file.Change(data =>
        {
            data.NextBonusPuzzleSurfacingIndex = LevelsDone + _runtimes.BonusPuzzleResurfaceFreq;
            data.ActiveResurfaceFreq = _runtimes.BonusPuzzleResurfaceFreq;
            data.HasFiredBpUnlockTracking = false;
        });
        Save();
    }

    /// <summary>The run in telemetry.</summary>
    public string GetTrackP() => $"bp_{DailyPlayCount}";

    private static void Save() => DependencyProvider.Get<CommonDataHandler>().SaveAllFileData().FireAndForgetSafeAsync(Dudodu.Instance);

    /// <summary>The next run is never farther away than after the last one: a damaged number must not take it from the player.</summary>
    private void HoldNextRun()
    {
        if (GetLevelCountToResurfaceBonusPuzzle() > GetActiveResurfaceFreq())
            _file.Change(data => data.NextBonusPuzzleSurfacingIndex = LevelsDone + GetActiveResurfaceFreq());
    }

    /// <summary>The level itself counts only after all others have heard of it.</summary>
    private void TryUnlockingBonusPuzzle(LevelCompleteSignal signal) => ThreadDispatcher.RunOnMainThread(TryUnlocking);

    private void TryUnlocking()
    {
        if (IsBonusPuzzleLocked())
            return;

        if (_leaderboard!.CurrentState == LeaderboardState.Locked)
        {
            BonusPuzzleTrack.Dialog("", "", BonusPuzzleTrack.Unlock, BonusPuzzleTrack.View);
            _signalBus.Fire(default(BonusPuzzleLifetimeUnlockSignal));
            _signalBus.Fire(BonusPuzzleLeaderboardManager.Metrics);
        }

        if (!ShouldResurfaceBonusPuzzle() || Data.HasFiredBpUnlockTracking)
            return;

        BonusPuzzleTrack.Dialog($"bp_{DailyPlayCount + 1}", "", BonusPuzzleTrack.RunIsThere, BonusPuzzleTrack.View);
        _file.Change(data => data.HasFiredBpUnlockTracking = true);
    }

    private void OnLeaderboardEnded(BonusPuzzleLeaderboardEnded signal) => _file.Change(data =>
    {
        (data.EquationCount, data.DailyPlayCount) = (0, 0);
        DifficultyBrackets.Begin(data, 1);
    });
}
