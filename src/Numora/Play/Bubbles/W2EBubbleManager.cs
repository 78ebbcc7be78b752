/*
 * Paces the bubbles of a level with a countdown. When it ends, CheckAndSpawnW2EBubble asks for a
 * condition and then for a cell, and either creates a bubble or starts the next countdown. The
 * bubble is handed CheckAndStartW2EBubbleTimer as its callback, so waiting resumes once it has
 * gone. How many were seen is kept in the board's progress, not here, and DoBeforeClose ends the
 * cycle for good.
 */
using Numora.Board;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;
using Tolvane.Timing;

namespace Numora.Play.Bubbles;

/// <summary>
/// Decides when a bubble appears over the board, and where. Two things bring one: a while without a correct tile, or, for
/// the first in a relax level, a good share of what can be deduced.
/// </summary>
internal sealed class W2EBubbleManager(BoardInPlay board, IBubbleScreen screen)
{
    private readonly PlayerProgressManager _playerProgressManager = DependencyProvider.Get<PlayerProgressManager>();
    private readonly AdsManager _adsManager = DependencyProvider.Get<AdsManager>();
    private readonly TimeManager _timeManager = DependencyProvider.Get<TimeManager>();
    private readonly VelkoSequenceRunner _velkoSequenceRunner = DependencyProvider.Get<VelkoSequenceRunner>();
    private readonly W2eBubbleRuntimes _w2EBubbleRuntimes = DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<W2eBubbleRuntimes>();

    private CountDownTimer? _countDownTimer;
    /// <summary>
    /// When the latest countdown began; a second start at the same timestamp is ignored.
    /// </summary>
    private long _timerStartTimeStamp;
    private bool _isClosed;

    private bool IsUnlocked => _w2EBubbleRuntimes.Variant == 1
        && _playerProgressManager.TotalLevelsCompleted >= _w2EBubbleRuntimes.UnlocksAt;

    /// <summary>
    /// Spawn raises the count, so a BubbleCount of 2 lets a bubble through at 0 and at 1 and stops
    /// at 2.
    /// </summary>
    private bool HasBubblesLeft => board.Progress.Watch2EarnBubblesSeen < _w2EBubbleRuntimes.BubbleCount;

    private bool IsLevelAllowed => _w2EBubbleRuntimes.IsLevelAllowed(screen.GetLevelMode, board.Level.LevelDifficulty);

    /// <summary>Nothing else asks for the player's attention, a bubble neither, and there is a cell to fill.</summary>
    private bool IsBoardFree => screen.LiveBubble == null
        && board.GridController.InputCells.Exists(IsOpen)
        && !board.GridController.InputCellViews.Any(cell => cell.IsPulsating())
        && !ScreenManager.IsAnyPopupOpen()
        && !_velkoSequenceRunner.IsAnyVelkoSequenceRunning();

    private bool IsStrategyOneMet => screen.GetLevelMode != LevelMode.Expert
        && _w2EBubbleRuntimes.StrategyOneStatus == 1
        && board.Progress.Watch2EarnBubblesSeen <= 0
        && ShareOfStrategyOne >= _w2EBubbleRuntimes.StrategyOnePercentage;

    /// <summary>
    /// Whole per cent, rounded down: 5 of 8 cells give 62, which misses a threshold of 63. A board
    /// with no such cells counts as 0 and avoids a division by zero.
    /// </summary>
    private int ShareOfStrategyOne => board.GridController.StrategyOneCellsCount is var count and > 0
        ? 100 * board.GridController.GetStrategyOneFilledCells().Count / count
        : 0;

    /// <summary>
    /// Measured from the last correct tile, not from the countdown, so a countdown that ends soon
    /// after a correct tile brings no bubble by itself.
    /// </summary>
    private bool IsTimeMet =>
        !SavedTime.IsRunning(board.Progress.LastCorrectPlacementTimeStamp, _w2EBubbleRuntimes.BubbleWaitTime);

    /// <summary>Waits anew for a time without a correct tile.</summary>
    public void CheckAndStartW2EBubbleTimer()
    {
        var now = CommonUtil.GetCurrentTimestamp();
        if (_isClosed || !IsUnlocked || !HasBubblesLeft || now == _timerStartTimeStamp)
            return;

        // The old countdown is detached first, so that two never run side by side and each ask for
        // a bubble.
        StopTimer();
        _countDownTimer = new CountDownTimer(_w2EBubbleRuntimes.BubbleWaitTime, useUnscaledTime: false, null, CheckAndSpawnW2EBubble);
        _timeManager.AttachTimedEvent(_countDownTimer);
        _timerStartTimeStamp = now;
    }

    public void CheckAndSpawnW2EBubble()
    {
        // The cell is looked for only once a condition holds. Lacking either, the bubble is put
        // off by another full wait.
        if (FindCondition() is { } condition && FindCell() is { CellView: InputCellView cell })
            Spawn(cell, condition);
        else
            CheckAndStartW2EBubbleTimer();
    }

    /// <summary>A bubble that still bursts while the screen leaves starts no further wait.</summary>
    public void DoBeforeClose()
    {
        _isClosed = true;
        StopTimer();
    }

    /// <summary>
    /// A cell with a wrong number is not open; only one without any text, from the player or from a
    /// hint, is.
    /// </summary>
    private static bool IsOpen(Cell cell) => string.IsNullOrEmpty(cell.Value) && string.IsNullOrEmpty(cell.powerupUsedValue);

    /// <summary>What brings a bubble now; nothing most of the time.</summary>
    private BubbleCondition? FindCondition()
    {
        if (!IsUnlocked || !_adsManager.CanShowRvAd(false) || !IsLevelAllowed || !HasBubblesLeft || !IsBoardFree)
            return null;

        // Strategy is asked first, so a bubble for which both conditions hold is reported as
        // strategy.
        return IsStrategyOneMet ? BubbleCondition.Strategy : IsTimeMet ? BubbleCondition.Time : null;
    }

    /// <summary>
    /// The hint's own choice comes first; where it has none, the first open input cell in list
    /// order is taken.
    /// </summary>
    private Cell? FindCell() => screen.HintLogic.GetHintPrioritizedCell() ?? board.GridController.InputCells.Find(IsOpen);

    private void Spawn(InputCellView cell, BubbleCondition condition)
    {
        var references = screen.GamePlayReferencesProvider;
        var bubble = (W2EBubble)references.W2EBubble!.Create(references.CellsContainer);
        bubble.Initialize(screen, board, cell, condition, CheckAndStartW2EBubbleTimer);
        screen.SetCurrentBubble(cell.Cell, bubble);
        // Must follow Initialize, which reports the view as the count plus one. Burst and
        // dismissal later report the count as it stands, so the first bubble is number 1 in all
        // three reports.
        board.Progress.SetWatchToEarnBubblesSeen(board.Progress.Watch2EarnBubblesSeen + 1);
    }

    private void StopTimer()
    {
        _timeManager.DetachTimedEvent(_countDownTimer);
        _countDownTimer = null;
    }
}

/// <summary>
/// Travels with the bubble into its reports, where it becomes the prefix: the second bubble,
/// brought by time, reads time_condition_2.
/// </summary>
internal enum BubbleCondition
{
    Time = 0,
    Strategy = 1,
}
