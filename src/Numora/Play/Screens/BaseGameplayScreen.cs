using Engine.Scene;
using Engine.Timing;
using Engine.Widgets;
using Numora.Board;
using Numora.Constants;
using Numora.Play.Ads;
using Numora.Play.Hints;
using Numora.Play.Powerups;
using Numora.Screens;
using Numora.Screens.TopBars;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.Screens;
using Tolvane.Telemetry;
using Tolvane.Tracking;

namespace Numora.Play.Screens;

/// <summary>
/// Hosts one level: builds its board, serves what stands around it, and starts what follows when it is solved. Each kind
/// of play says which level it is and what it is worth.
/// </summary>
internal abstract partial class BaseGameplayScreen : ZumScreen, IHelpedScreen, ITrackedScreen
{
    private readonly BoardClock _boardClock = new();
    private readonly OrrinLifeCycleHandler _lifeCycle = DependencyProvider.Get<OrrinLifeCycleHandler>();
    private InterstitialPacing? _interstitials;
    private bool _isClosed;
    private bool _isPlayOver;
    private PurposeGuard _purpose = null!;

    public GamePlayTopHud GamePlayTopHud { get; set; } = null!;

    public GamePlayReferencesProvider GamePlayReferencesProvider { get; set; } = null!;

    /// <summary>None where moves cannot be taken back.</summary>
    public Button? UndoButton { get; set; }

    public HintPowerup HintPowerUp { get; set; } = null!;

    public PickHintPowerup PickHintPowerUp { get; set; } = null!;

    /// <summary>While it is active, it covers the whole screen and swallows every touch.</summary>
    public Node TouchAvoider { get; set; } = null!;

    /// <summary>What makes way when the level is solved.</summary>
    public SolvedView SolvedView { get; set; } = null!;

    public int LevelIndex { get; protected set; }

    /// <summary>Solved, or ended in another way.</summary>
    public bool IsLevelCompleted { get; private set; }

    public HintLogic HintLogic { get; private set; } = null!;

    public PickHintLogic PickHintLogic { get; private set; } = null!;

    public override bool HasTimeForBreak => IsLevelCompleted && DependencyProvider.Get<LevelProgressManager>().HasSolvedBoard;

    public string TrackGProgress => GridController?.TrackGProgress ?? "";

    /// <summary>Tiles that are in the rack now.</summary>
    public int CurrentElements => Board?.RackController.GetCurrentRackElementsCount() ?? 0;

    /// <summary>Tiles with which the rack began.</summary>
    public int TotalElements => Board?.RackController.TotalTilesInRack ?? 0;

    public virtual string TrackP => DialogTrack.World;

    /// <summary>The board and its level, once they are there.</summary>
    public BoardInPlay? Board { get; private set; }

    public abstract KindOfPlay Kind { get; }

    /// <summary>An ad may stand before the level.</summary>
    protected virtual bool ShowItPostShow => true;

    /// <summary>True where a level never goes on from where it was left.</summary>
    protected virtual bool StartsAfresh => false;

    protected abstract LevelProgressData LevelProgress { get; }

    protected abstract string CatalogueName { get; }

    /// <summary>The board lies open: the tiles stand in the rack.</summary>
    protected virtual bool IsBoardOpen => RackAnimationsComplete.Task.IsCompleted;

    protected SignalBus SignalBus { get; private set; } = null!;

    protected PlayerProgressManager Player { get; private set; } = null!;

    /// <summary>Ends when the tiles stand in the rack.</summary>
    protected TaskCompletionSource RackAnimationsComplete { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

    private GridController? GridController => Board?.GridController;

    private bool IsSolved => Board?.Verifier.IsLevelComplete() == true;

    private BaseGameplayScreenData? Data => ScreenData as BaseGameplayScreenData;

    public override void Initialize(ZumScreenData? data)
    {
        SignalBus = DependencyProvider.Get<SignalBus>();
        Player = DependencyProvider.Get<PlayerProgressManager>();
        SetGameStartTimeStampOnInitialize();
        TouchAvoider.SetActive(false);
        _purpose = Node.Add(new PurposeGuard { IsOpen = () => IsBoardOpen });
        _lifeCycle.OnApplicationPause += OnApplicationPaused;
        Open().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public override void PostShow() => Welcome().FireAndForgetSafeAsync(Dudodu.Instance);

    public override void DoBeforeClose()
    {
        _isClosed = true;
        _boardClock.Bank();
        StopListening();
        Board?.Dispose();
    }

    protected override void OnDestroyed() => Board?.TouchHandler.Dispose();

    /// <inheritdoc cref="InterstitialPacing.TryShow"/>
    public Task<int> TryShowInterstitialAds(bool isLevelStart, int room = InterstitialPacing.WithOffer) =>
        _interstitials?.TryShow(isLevelStart, room) ?? Task.FromResult(0);

    /// <summary>Whole seconds since the screen opened, or since they were last counted.</summary>
    public int GetTimeSpentOnGb() => _boardClock.Seconds;

    bool IBoardScreen.ShouldLoadPreviousLevelData() => StartsAfresh;

    public TrackData GetTopBarRow(string action) => new(
        TrackingConstants.TRACK_GAME, TrackP, action, "", "", action == TrackingConstants.TRACK_BACK ? TrackGProgress : "", "");

    /// <summary>A cell was chosen for the pick hint, or the choice given up.</summary>
    public virtual void OnPickHintEnded()
    {
    }

    /// <summary>For a kind of play in which the time begins later, with <see cref="StartBoardTime"/>.</summary>
    protected virtual void SetGameStartTimeStampOnInitialize() => StartBoardTime();

    /// <summary>The time in front of the board counts from now.</summary>
    protected void StartBoardTime() => _boardClock.Start(LevelProgress);

    /// <summary>A solved board can be announced twice, or after the level has ended in another way; it counts once.</summary>
    public void OnLevelComplete(LevelCompleteSignal signal)
    {
        if (IsLevelCompleted)
            return;

        EndLevel();
        Func<Task>? leadOn = null;
        DependencyProvider.Get<LevelProgressManager>().EndLevel(signal, Kind, () =>
        {
            Guard.Run(() => Player.SetShouldShowITOnLevelStart(true));
            Guard.Run(InAppEventsManager.SendGrowthEvents);
            leadOn = Pay(signal);
        });
        ClearStage();
        if (leadOn == null)
            HomeDoor.Open();
        else
            leadOn().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    /// <summary>
    /// Gives what the solved level is worth, all of it at once: the player may leave at any moment. Answers what shows it and
    /// leads on.
    /// </summary>
    protected abstract Func<Task> Pay(LevelCompleteSignal signal);

    /// <summary>The last cells may still be enjoying their equation.</summary>
    protected Task WaitForCellAnimations() =>
        Delay.Until(() => !Board!.GridController.InputCellViews.Any(cell => cell.IsScaleAnimationPlaying));

    protected void TrackGame(string c, string o = "", string f = "", string g = "", string s = "") =>
        Track.AddTracking(k: TrackingConstants.TRACK_GAME, p: TrackP, c: c, o: o, f: f, g: g, s: s);

    protected void TrackDialog(string c = "", string o = "", string f = "") =>
        Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, p: TrackP, c: c, o: o, f: f);

    /// <summary>
    /// Ends a level that is not solved, such as one that somebody else has solved first. Answers whether it ended now: the
    /// first end counts, and a solved board has ended with its last tile. What follows is up to the kind of play.
    /// </summary>
    protected bool TryEndUnsolved()
    {
        if (Board == null || _isPlayOver || IsSolved)
            return false;

        // A hint on its way may still fill the last cell.
        Board.Verifier.Dispose();
        EndLevel();
        return true;
    }

    /// <summary>Makes room for what follows a solved board.</summary>
    protected virtual void ClearStage() => SolvedView.Show();

    /// <summary>The game may end in the background.</summary>
    private void OnApplicationPaused(bool isPaused)
    {
        if (isPaused)
            _boardClock.Bank();
    }

    private async Task Welcome()
    {
        DependencyProvider.Get<AdsManager>().ShowBannerAd();
        if (ShowItPostShow && Data is { IsRestart: false })
            await TryShowInterstitialAds(isLevelStart: true);
        PlaySound(AudioConstants.LevelOpenAudioClipName);
    }

    private void EndLevel()
    {
        IsLevelCompleted = true;
        Guard.Run(() => HintPowerUp.EndUse());
        Guard.Run(() => PickHintPowerUp.EndUse());
        EndPlay();
        _boardClock.Bank();
    }

    /// <summary>A pointer that is let go after the last tile must not open the board again.</summary>
    private void OnTouchInteractionChanged(TouchInteractionSignal signal)
    {
        if (!_isPlayOver)
            TouchAvoider.SetActive(signal.TouchInteraction == TouchInteractionEnum.BlockTouch);
    }

    private void OnCellStateChanged(CellStateChangedSignal signal)
    {
        if (signal.Cell.CellState == EquationState.Incorrect && signal.ActionMetaData.ActionSource == ActionSource.UserInput)
            LevelProgress.SetTotalMistakesMade(LevelProgress.TotalMistakesMade + 1);
        // The level ends a frame later. Until then nothing may change the solved board.
        if (IsSolved)
            EndPlay();
    }

    private void EndPlay()
    {
        _isPlayOver = true;
        TouchAvoider.SetActive(true);
        Board?.TouchHandler.Close();
    }
}
