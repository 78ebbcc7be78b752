/*
 * Runs one "tap here" step of the first steps. It reads the phase from the shared board manager,
 * lays a touch zone and a tapping hand over the target, and waits for the zone's signal. It then
 * moves the phase on, so that the next instance in the sequence points at the tile instead of the
 * cell.
 */
using System.Collections;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Sequences.Actions;

namespace Numora.Tutorial.Steps;

/// <summary>Points at the first empty cell, or in the next phase at the tile for it, until the player taps there.</summary>
internal sealed class QuorrelHandActionCellSelect : GameAction
{
    private SignalBus _signalBus = null!;
    private QuorrelFtueManager _board = null!;
    private QuorrelHandAnim? _hand;
    /// <summary>
    /// Also tells whether there is anything to clean up: null before the start and after the
    /// cleanup.
    /// </summary>
    private FtueTouchZone? _zone;
    private bool _isTapped;

    protected override IEnumerator GameActionLogicEnumerator()
    {
        _signalBus = DependencyProvider.Get<SignalBus>();
        _board = DependencyProvider.Get<QuorrelFtueManager>();
        _signalBus.Register<TouchZoneClickedSignal>(OnTouchZoneClicked);
        var isCell = _board.CurrentPhase == FtuePhase.Phase1;
        _board.SetInstructionsText(isCell ? 0 : 1);
        DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_HAND_ANIM, f: GameTrackingConstants.TRACK_SELECT_CELL);
        var target = isCell ? _board.GetInputCellView(0).Node : _board.GetDraggableTile(0).DraggableTileView.Node;
        _zone = FtueTouchZone.Make(_board.Overlay, target);
        _hand = FtueHandLayout.Tapping(_board.Overlay, target.Rect.Position);
        OnBoard.Keep(_hand.Node, target, FtueHandLayout.Offset);
        yield return null;
        _hand.PlayAnim();
        RunActionChunks();
        yield return Wait.Until(() => _isTapped);
        _board.GetInputCellView(0).HighlightCell();
        // Must be set before completion, because the next instance reads it as it starts.
        _board.CurrentPhase = FtuePhase.Phase2;
        OnGameActionTerminated();
        OnGameActionCompleted();
    }

    /// <summary>Runs again when the sequence is killed later.</summary>
    protected override void OnGameActionTerminated()
    {
        // Without this check a second call would destroy the hand and the zone twice.
        if (_zone == null)
            return;

        _signalBus.Unregister<TouchZoneClickedSignal>(OnTouchZoneClicked);
        _hand.DestroyNode();
        _zone.DestroyNode();
        _zone = null;
    }

    private void OnTouchZoneClicked(TouchZoneClickedSignal signal) => _isTapped = true;
}
