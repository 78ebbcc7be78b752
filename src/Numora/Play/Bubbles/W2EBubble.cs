using System.Collections;
using System.Globalization;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Hosting;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Timing;
using Numora.Board;
using Numora.Constants;
using Numora.Economy;
using Numora.Play.Hints;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Tracking;

namespace Numora.Play.Bubbles;

/// <summary>Floats beside an empty cell. A tap bursts it, and a video then fills the cell; that costs nothing.</summary>
internal sealed class W2EBubble : Component
{
    private const float SwellSeconds = 0.08f;
    private const float SwellScale = 1.15f;

    private IHelpedScreen _screen = null!;
    private BoardInPlay _board = null!;
    private InputCellView _cell = null!;
    private BubbleCondition _condition;
    private Action? _timerAction;
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private bool _isGone;

    /// <summary>What is seen of it, without the sparkles.</summary>
    public required CanvasGroup CanvasGroup { get; init; }

    /// <summary>The slow bobbing.</summary>
    public required FeedbackPlayer BubbleFeedbackPlayer { get; init; }

    public required ParticleEmitter ParticleSystem { get; init; }

    /// <summary>Puts the bubble beside a cell: where from the cell, and how large the board's room is.</summary>
    public required Action<W2EBubble, InputCellView, bool> Place { get; init; }

    /// <param name="timerAction">Runs when the bubble is gone.</param>
    public void Initialize(
        IHelpedScreen screen, BoardInPlay board, InputCellView inputCellView, BubbleCondition spawningCondition,
        Action timerAction)
    {
        (_screen, _board, _cell, _condition, _timerAction) = (screen, board, inputCellView, spawningCondition, timerAction);
        StayAtCell();
        // The board hears it first, and has its cells in their new places by then.
        GameHost.Require().Stage.Resized += StayAtCell;
        _cell.ToggleW2EHighlight(true);
        BubbleFeedbackPlayer.Play();
        _signalBus.Fire(new BubbleSignal(true));
        Report(TrackingConstants.TRACK_VIEW, _board.Progress.Watch2EarnBubblesSeen + 1);
    }

    /// <summary>Bound to the press of the bubble.</summary>
    public void OnBubbleClick()
    {
        if (_isGone)
            return;

        Tween.Scale(CanvasGroup.Node.Rect, SwellScale, SwellSeconds);
        DestroyBubble();
        _cell.PulsateCell(false);
        Report(GameTrackingConstants.TRACK_BURST, _board.Progress.Watch2EarnBubblesSeen);
        FillForVideo().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>It is no longer wanted.</summary>
    public void DestroyBubbleAfterTime()
    {
        if (_isGone)
            return;

        Report(GameTrackingConstants.TRACK_DISMISS, _board.Progress.Watch2EarnBubblesSeen);
        DestroyBubble();
    }

    protected override void OnDestroyed()
    {
        if (GameHost.Current is { } host)
            host.Stage.Resized -= StayAtCell;
    }

    private void StayAtCell()
    {
        if (_cell.Alive())
            Place(this, _cell, _cell.Cell.Column < _board.Grid.ColumnCount / 2);
    }

    private async Task FillForVideo()
    {
        if (!await RewardedVideo.Watch(GameTrackingConstants.TRACK_W2E_BUBBLE))
            return;

        // The player may have left the level, or filled the cell, during the film: the help is kept for later.
        var isWanted = _cell.Alive() && _screen.PickHintLogic.GetEmptyOrWrongCellsCount([_cell.Cell]) > 0;
        if (!isWanted || !await _screen.PickHintLogic.UseHint(_cell))
            DependencyProvider.Get<InventoryManager>()
                .AddToInventory(NumoraInventory.PickHintPowerUp, 1, GameTrackingConstants.TRACK_W2E_BUBBLE);
    }

    private void DestroyBubble()
    {
        _isGone = true;
        _cell.ToggleW2EHighlight(false);
        BubbleFeedbackPlayer.Stop();
        ParticleSystem.Play();
        Tween.Alpha(CanvasGroup, 0, SwellSeconds);
        CanvasGroup.BlocksRaycasts = false;
        StartRoutine(Leave());
    }

    private IEnumerator Leave()
    {
        yield return Wait.Seconds(ParticleSystem.Duration);
        _timerAction?.Invoke();
        Node.Destroy();
        _signalBus.Fire(new BubbleSignal(false));
    }

    private void Report(string f, int ordinal) => DialogTrack.Add(
        c: string.Create(CultureInfo.InvariantCulture, $"{(_condition == BubbleCondition.Strategy ? "strategy" : "time")}_condition_{ordinal}"),
        o: GameTrackingConstants.TRACK_W2E_BUBBLE,
        f: f,
        g: _board.GridController.TrackGProgress,
        s: DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins)
            .ToString(CultureInfo.InvariantCulture));
}

/// <summary>The bubble came onto the board, or left it.</summary>
internal readonly record struct BubbleSignal(bool Spawned);
