using Engine.Timing;
using Numora.Board;
using Numora.Play.Ads;
using Numora.Play.Hints;
using Tolvane.Assets;
using Tolvane.Audio;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Tracking;

namespace Numora.Play.Screens;

/// <summary>From the screen's first frame to a board that can be played. The screen may close meanwhile.</summary>
internal abstract partial class BaseGameplayScreen
{
    /// <summary>The level to play, and whether it begins anew.</summary>
    protected virtual (PuzzleLevelData Level, bool IsNew) GetLevelDataToUse(LevelCatalogue catalogue) =>
        (catalogue.Load(LevelIndex % catalogue.Count), true);

    /// <summary>The level is known; its board follows.</summary>
    protected abstract void InitializeGameplaySpecificTask(PuzzleLevelData level, bool isNewLvl);

    /// <summary>The board stands.</summary>
    protected abstract void OnLevelLoadCompleted(BoardInPlay board);

    protected static void PlaySound(string name, float volume = -1) =>
        DependencyProvider.TryGetInstance<AudioController>()?.PlaySound(name, volume);

    private async Task Open()
    {
        _interstitials = new InterstitialPacing(ReadPace(), () => TrackP);
        SignalBus.Register<TouchInteractionSignal>(OnTouchInteractionChanged);
        SignalBus.Register<CellStateChangedSignal>(OnCellStateChanged);
        var catalogue = await LoadCatalogue();
        // The board is a frame's work of its own.
        await Delay.Frame();
        if (_isClosed)
            return;

        var (level, isNew) = GetLevelDataToUse(catalogue);
        Begin(level, isNew);
        OnLevelLoadCompleted(Board!);
        TrackGame(TrackingConstants.TRACK_VIEW);
        await FinishSolvedBoard();
    }

    /// <summary>The game may have ended between the last tile and what it is worth: that follows now.</summary>
    private async Task FinishSolvedBoard()
    {
        if (!IsSolved)
            return;

        await Delay.Until(() => IsIntroCompleted || _isClosed);
        if (!_isClosed && IsSolved)
            await Board!.Verifier.Announce();
    }

    private void StopListening()
    {
        _lifeCycle.OnApplicationPause -= OnApplicationPaused;
        SignalBus.Unregister<TouchInteractionSignal>(OnTouchInteractionChanged);
        SignalBus.Unregister<CellStateChangedSignal>(OnCellStateChanged);
    }

    private static InterstitialRuntimes ReadPace() =>
        DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<InterstitialRuntimes>();

    private async Task<LevelCatalogue> LoadCatalogue() =>
        await DependencyProvider.Get<AssetProvider>().LoadAssetAsync<LevelCatalogue>(CatalogueName, useCache: true)
        ?? throw new InvalidDataException($"The levels of {CatalogueName} cannot be loaded.");

    private void Begin(PuzzleLevelData level, bool isNew)
    {
        InitializeGameplaySpecificTask(level, isNew);
        if (isNew)
            LevelProgress.BeginCounting();

        Board = new BoardInPlay(this, GamePlayReferencesProvider, level, LevelProgress);
        if (UndoButton != null)
            Board.TouchHandler.SetUndoButton(UndoButton);
        HintLogic = new HintLogic(level, Board.Grid, Board.RackController, Board.TouchHandler);
        PickHintLogic = new PickHintLogic(level, Board.Grid, Board.RackController, Board.TouchHandler);
        HintPowerUp.Initialize(Board, this);
        PickHintPowerUp.Initialize(Board, this);
        AnimateAndShowRackElements(Board.RackController).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task AnimateAndShowRackElements(RackController rack)
    {
        rack.AnimateAndShowRackElements();
        await Delay.Seconds(rack.GetTotalAnimationDuration());
        RackAnimationsComplete.TrySetResult();
        // The player looks at the board. When it is solved, all is paid and saved at once.
        await DependencyProvider.Get<CommonDataHandler>().PrepareSaving();
    }
}
