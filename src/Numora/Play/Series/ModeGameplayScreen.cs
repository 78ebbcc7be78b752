/*
 * Runs a level of the relax or expert series from opening to leaving. Initialize takes mode and
 * index from the screen data and hands over to the base class; the overrides supply the saved or
 * fresh level, report its start and, with the board ready, set up header, jigsaw and bubbles. From
 * then on cell signals decide when a bubble bursts or may appear. The back button may lead to an
 * offer to skip, and a restart opens the same index in a new screen.
 */
using Numora.Board;
using Numora.Constants;
using Numora.Economy;
using Numora.Look.Widgets;
using Numora.Play.Bubbles;
using Numora.Play.Powerups;
using Numora.Play.Screens;
using Numora.Play.Words;
using Numora.Screens;
using Tolvane.Ads;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Play.Series;

/// <summary>Plays the two series, relax and expert. A board that was left goes on where it was.</summary>
internal sealed partial class ModeGameplayScreen : BaseGameplayScreen, IBubbleScreen
{
    /// <summary>
    /// Set first in Initialize. GetLevelMode reads it, and through that LevelProgress,
    /// CatalogueName and LoopStart, so none of them can be used earlier.
    /// </summary>
    private ModeGameplayScreenData _gameplayScreenData = null!;
    private W2EBubbleManager? _w2EBubbleManager;
    /// <summary>
    /// Cell and bubble are kept together so that a cell's change can be matched to its bubble. The
    /// pair stays set after the bubble has burst, which is why readers go through LiveBubble.
    /// </summary>
    private (Cell Cell, W2EBubble Bubble)? _currentBubble;

    public Backdrop Landscape { get; set; } = null!;

    public GameplayUIManager UiManager { get; set; } = null!;

    public PuzzleIntroToasterView IntroToaster { get; set; } = null!;

    public PuzzleOutroTextView OutroTextView { get; set; } = null!;

    public static KindOfPlay Series { get; } =
        new(LevelType.NormalGame) { IsSeries = true, IsReported = true, HasOffers = true, Multipliers = [3, 2, 1.5f] };

    public override KindOfPlay Kind => Series;

    public LevelMode GetLevelMode => _gameplayScreenData.LevelMode;

    /// <summary>
    /// Looked up by mode at each read, so the two series keep their progress apart.
    /// </summary>
    protected override LevelProgressData LevelProgress =>
        DependencyProvider.Get<LevelProgressManager>().LevelDataObject.Of(GetLevelMode);

    protected override string CatalogueName =>
        GetLevelMode == LevelMode.Relax ? GameConstants.RELAX_CATALOGUE : GameConstants.EXPERT_CATALOGUE;

    private int LoopStart =>
        GetLevelMode == LevelMode.Relax ? GameConstants.RELAX_LOOPING_START_LEVEL : GameConstants.EXPERT_LOOPING_START_LEVEL;

    /// <summary>The bubble on the board that has not burst.</summary>
    public W2EBubble? LiveBubble => _currentBubble is { Bubble: { IsDestroyed: false } bubble } ? bubble : null;

    public override void Initialize(ZumScreenData? data)
    {
        // Needs a ModeGameplayScreenData: another type fails at the cast, and null at the line
        // after it.
        _gameplayScreenData = (ModeGameplayScreenData)data!;
        LevelIndex = _gameplayScreenData.LevelIndex;
        DependencyProvider.Get<GameCacheHandler>().SetGameScreen(GetLevelMode, LevelIndex);
        // A board that goes on begins a new wait for a bubble; one that begins anew forgets the time.
        LevelProgress.SetLastCorrectPlacementTimeStamp(CommonUtil.GetCurrentTimestamp());
        // Mode and index are in place by now, as the overrides that load the level depend on them.
        base.Initialize(data);
        Player.SetLastLevelMode(GetLevelMode);
        SignalBus.Register<CellStateChangedSignal>(OnCellStateChanged);
        SignalBus.Register<PickHintPowerUpClickedSignal>(OnPickHintPowerUpClicked);
    }

    /// <summary>
    /// Takes back both registrations made in Initialize; otherwise the bus would go on calling a
    /// closed screen. The jigsaw and bubble managers may be null, since they are made only once a
    /// board has loaded.
    /// </summary>
    public override void DoBeforeClose()
    {
        base.DoBeforeClose();
        UiManager.Dispose();
        _jigsaw?.Dispose();
        _w2EBubbleManager?.DoBeforeClose();
        SignalBus.Unregister<CellStateChangedSignal>(OnCellStateChanged);
        SignalBus.Unregister<PickHintPowerUpClickedSignal>(OnPickHintPowerUpClicked);
    }

    public override void OnBackButtonClick()
    {
        TrackGame(TrackingConstants.TRACK_BACK, g: TrackGProgress);
        // Home opens here only when no offer was made. Otherwise the popup decides where the
        // player goes.
        if (!TryOfferSkip())
            HomeDoor.Open();
    }

    public override void CheatsBtn() => OpenCheats(new CheatsPopupData(Board!, this, GetLevelMode));

    public override void OnPickHintEnded() => _w2EBubbleManager?.CheckAndStartW2EBubbleTimer();

    /// <summary>The bubble comes before the pulse of the helpers.</summary>
    public void SetCurrentBubble(Cell cell, W2EBubble bubble)
    {
        _currentBubble = (cell, bubble);
        HintPowerUp.ForceStopPrompt();
        PickHintPowerUp.ForceStopPrompt();
    }

    public void DestroyBubble() => LiveBubble?.DestroyBubbleAfterTime();

    protected override (PuzzleLevelData Level, bool IsNew) GetLevelDataToUse(LevelCatalogue catalogue)
    {
        var saved = LevelProgress.PuzzleLevelData;
        // The saved board is used only if it belongs to this index and can still be solved. For
        // index 7, a save of level 6 is replaced by a fresh level from the catalogue. With no
        // save, the first test is already true, so CanBeSolved is not asked about null.
        var isNew = saved?.LevelIndex != LevelIndex || !SavedLevel.CanBeSolved(saved!);
        var level = isNew ? catalogue.Load(catalogue.EntryFor(LevelIndex, LoopStart)) : saved!;
        // A level that comes again carries the player's own number.
        level.LevelIndex = LevelIndex;
        return (level, isNew);
    }

    protected override void InitializeGameplaySpecificTask(PuzzleLevelData level, bool isNewLvl)
    {
        level.LevelMode = GetLevelMode;
        // Going on with a saved board is not reported as another start.
        if (isNewLvl)
            TrackGame(
                TrackingConstants.TRACK_START,
                o: level.LevelDifficulty.ToString(),
                f: _gameplayScreenData.HostScreen,
                g: GameTrackingConstants.TRACK_DIRECT,
                s: $"{Player.TotalModeLevelsCompleted}_{Player.RelaxLevelIndex}_{Player.ExpertLevelIndex}");
        // Not awaited, because the intro loads an asset and waits for the rack, and the level must
        // not be held up by that.
        ShowIntro(level, isNewLvl).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    protected override void OnLevelLoadCompleted(BoardInPlay board)
    {
        UiManager.Initialize();
        UiManager.PopulateUi(board.Level, LevelIndex);
        UiManager.InitializeLeaderBoardCount(LevelProgress);
        OpenJigsaw(board);
        // Until this is set, OnCellStateChanged passes over the missing manager and no bubble can
        // appear.
        _w2EBubbleManager = new W2EBubbleManager(board, this);
        _w2EBubbleManager.CheckAndStartW2EBubbleTimer();
    }

    protected override void RestartLevel() => ScreenManager.OpenScreen<ModeGameplayScreen>(
        new ModeGameplayScreenData(LevelIndex, GetLevelMode, isRestart: true) { HostScreen = ScreenManager.GetCurrentScreen() });

    /// <summary>Who leaves after several mistakes may rather want the next level.</summary>
    private bool TryOfferSkip()
    {
        // Checked before the mistakes, so a missing video is reported even when the player made
        // too few of them for an offer.
        if (!DependencyProvider.Get<AdsManager>().CanShowRvAd(false))
        {
            CommonTrack.SendRvTracking(GameTrackingConstants.TRACK_LEVEL_COMPLETE, TrackingConstants.TRACK_UNAVAILABLE);
            return false;
        }

        var offers = DependencyProvider.Get<W2EManager>();
        // The mistakes must exceed the minimum: if that is 3, the fourth one allows the offer.
        // ShouldShowW2E is asked last, only when there is a board and enough mistakes.
        if (Board is not { } board || LevelProgress.TotalMistakesMade <= offers.GetMinWrongPlacedTilesCount() || !offers.ShouldShowW2E())
            return false;

        ScreenManager.OpenPopup<GameplaySkipPopup>(new GameplaySkipPopupData(
            board.Level, board.GridController.AllEquations.Count, board.GridController.InputCells.Count));
        return true;
    }

    private void OnCellStateChanged(CellStateChangedSignal signal)
    {
        // States set while the board is being filled are not moves of the player and must not
        // touch bubbles or the time stamp.
        if (signal.FromInitialized)
            return;

        var state = signal.Cell.CellState;
        // On the bubble's own cell any state but Incorrect bursts it. As this branch comes first,
        // a correct tile there neither renews the time stamp nor asks for another bubble. Once the
        // bubble has burst, the cell counts like the others.
        if (LiveBubble is { } bubble && _currentBubble?.Cell == signal.Cell)
        {
            if (state != EquationState.Incorrect)
                bubble.DestroyBubbleAfterTime();
        }
        else if (state == EquationState.Correct)
        {
            LevelProgress.SetLastCorrectPlacementTimeStamp(CommonUtil.GetCurrentTimestamp());
            _w2EBubbleManager?.CheckAndSpawnW2EBubble();
        }
    }

    /// <summary>
    /// The bubble goes when picking a hint begins; OnPickHintEnded sees to the timer again
    /// afterwards.
    /// </summary>
    private void OnPickHintPowerUpClicked(PickHintPowerUpClickedSignal signal) => DestroyBubble();
}
