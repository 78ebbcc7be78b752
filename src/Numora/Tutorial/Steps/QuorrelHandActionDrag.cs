using System.Collections;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Sequences.Actions;

namespace Numora.Tutorial.Steps;

/// <summary>Shows how the second tile is dragged into its cell, until the player has done it.</summary>
internal sealed class QuorrelHandActionDrag : GameAction
{
    private const float HintDelay = 0.2f;

    /// <summary>Seconds to enjoy the finished board.</summary>
    private const float Joy = 1;

    private SignalBus _signalBus = null!;
    private FtueDragHint? _hint;
    private FtueTouchZone? _zone;

    protected override IEnumerator GameActionLogicEnumerator()
    {
        _signalBus = DependencyProvider.Get<SignalBus>();
        var board = DependencyProvider.Get<QuorrelFtueManager>();
        var (tile, cell) = (board.GetDraggableTile(1).DraggableTileView, board.GetInputCellView(1));
        _signalBus.Register<FtueTilePlacedSignal>(OnTilePlaced);
        board.SetInstructionsText(2);
        _zone = FtueTouchZone.Make(board.Overlay, tile.Node);
        _hint = FtueDragHint.Make(board.Overlay, tile, cell);
        _zone.Initialize(tile, cell, _hint);
        DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_HAND_ANIM, f: GameTrackingConstants.TRACK_DRAG);
        yield return null;
        // Enter may have placed the tile already.
        if (_zone != null)
            _hint.Play(HintDelay);
        RunActionChunks();
        yield return Wait.Until(() => _zone == null);
        yield return Wait.Seconds(Joy);
        OnGameActionCompleted();
    }

    /// <summary>Runs again when the sequence is killed later.</summary>
    protected override void OnGameActionTerminated()
    {
        if (_zone == null)
            return;

        _signalBus.Unregister<FtueTilePlacedSignal>(OnTilePlaced);
        _hint.DestroyNode();
        _zone.DestroyNode();
        _zone = null;
    }

    private void OnTilePlaced(FtueTilePlacedSignal signal) => OnGameActionTerminated();
}
