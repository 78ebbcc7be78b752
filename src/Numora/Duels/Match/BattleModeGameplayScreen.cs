using Numora.Board;
using Numora.Constants;
using Numora.Duels.Popups;
using Numora.Play.Screens;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Duels.Match;

/// <summary>Player and opponent solve the same board at the same time. It always begins afresh, and is never gone back to.</summary>
internal sealed partial class BattleModeGameplayScreen : BaseGameplayScreen
{
    private const int LongestSeconds = 6000;

    private BattleModeGameplayScreenData _data = null!;
    private CountDownTimer? _stopwatch;
    private long _seconds;

    public BattleModeUIManager UiManager { get; set; } = null!;

    public BattleModeGameEndUiManager BattleModeGameEndUiManager { get; set; } = null!;

    /// <summary>Duels are fair: nothing can be had there for a film, and nobody is sent away.</summary>
    public override KindOfPlay Kind { get; } = new(LevelType.BattleMode);

    public override string TrackP => Feature.GetTrackPForDuels();

    public override bool IsAtStake => !IsLevelCompleted;

    protected override bool ShowItPostShow => false;

    protected override bool StartsAfresh => true;

    protected override LevelProgressData LevelProgress => DependencyProvider.Get<LevelProgressManager>().LevelDataObject.BattleModeLevelProgress;

    protected override string CatalogueName => GameConstants.BATTLEMODE_CATALOGUE;

    protected override bool IsBoardOpen => base.IsBoardOpen && _stopwatch != null;

    private static BattleModeFeature Feature => DependencyProvider.Get<BattleModeFeature>();

    public override void Initialize(ZumScreenData? data)
    {
        _data = (BattleModeGameplayScreenData)data!;
        LevelIndex = _data.LevelIndex;
        DependencyProvider.Get<GameCacheHandler>().SetBattleModeGameScreen(LevelIndex);
        LevelProgress.UpdateActionStack([]);
        base.Initialize(data);
        // Nobody is led to the store while the time runs.
        GamePlayTopHud.ToggleCurrencyButtonClick(false);
        // Before those of the display, which only announces the end.
        SignalBus.Register<BattleModeOpponentLossSignal>(OnBattleModeOpponentLoss);
        SignalBus.Register<BattleModeOpponentWonSignal>(OnBattleModeOpponentWon);
    }

    public override void DoBeforeClose()
    {
        SignalBus.Unregister<BattleModeOpponentLossSignal>(OnBattleModeOpponentLoss);
        SignalBus.Unregister<BattleModeOpponentWonSignal>(OnBattleModeOpponentWon);
        StopTime();
        _data.BattleModeOppManager.Dispose();
        UiManager.Dispose();
        base.DoBeforeClose();
    }

    /// <summary>All tiles go back to the rack. Time and lives go on, and what a hint has placed stays.</summary>
    public override void ResetLvlBtn()
    {
        TrackGame(GameTrackingConstants.TRACK_RESET);
        Board!.TouchHandler.FinishMoves();
        foreach (var cell in Board.GridController.InputCellViews)
        {
            if (cell is { IsPowerUpUsedCell: false, DraggableTile: { } tile })
                Board.TouchHandler.MoveToRack(tile, ActionSource.UserInput);
        }
    }

    public override void OnBackButtonClick() => ScreenManager.OpenPopup<BattleModeExitPopup>(new BattleModeExitPopupData(TrackGProgress));

    /// <summary>The time begins with the duel.</summary>
    protected override void SetGameStartTimeStampOnInitialize()
    {
    }

    protected override void InitializeGameplaySpecificTask(PuzzleLevelData level, bool isNewLvl) =>
        TrackGame(TrackingConstants.TRACK_START, f: _data.HostScreen, g: GameTrackingConstants.TRACK_DIRECT);

    protected override void OnLevelLoadCompleted(BoardInPlay board)
    {
        // Keys must not reach what lies below the countdown.
        TouchAvoider.SetActive(true);
        UiManager.Initialize(board.RackController.TotalTilesInRack, _data.BattleModeOppManager, UpdateLevelStartTime);
    }

    private void UpdateLevelStartTime()
    {
        TouchAvoider.SetActive(false);
        _stopwatch = new CountDownTimer(LongestSeconds, useUnscaledTime: true, ShowTime, null);
        DependencyProvider.Get<TimeManager>().AttachTimedEvent(_stopwatch);
        _data.BattleModeOppManager.StartMatch();
        StartBoardTime();
    }

    private void ShowTime(long secondsLeft)
    {
        _seconds = LongestSeconds - secondsLeft;
        UiManager.UpdateTimerText(_seconds);
    }

    private void StopTime()
    {
        DependencyProvider.TryGetInstance<TimeManager>()?.DetachTimedEvent(_stopwatch);
        _stopwatch = null;
    }
}
