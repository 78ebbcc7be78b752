using System.Numerics;
using Engine.Input;
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Sequences.Actions;

namespace Numora.Tutorial;

/// <summary>
/// The only place that answers: what the hand points at. It takes a tap, or lets its tile be dragged by the rules of
/// every board. Enter does the same.
/// </summary>
internal sealed class FtueTouchZone : Component, IPointerDown, IDrag, IPointerUp, IPointerCancel, IFocusable
{
    public const string InputCellClicked = "inputCellClicked";
    public const string RackElementClicked = "rackElementClicked";

    private const float Size = 150;
    private const float Around = 20;

    /// <summary>Canvas units between the middles of tile and cell from which on a tile flies back.</summary>
    private const float Reach = 100;
    private const float HintDelay = 0.2f;

    private readonly CellVoice _voice = new();
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private readonly QuorrelFtueManager _board = DependencyProvider.Get<QuorrelFtueManager>();
    private DraggableTileView? _tile;
    private InputCellView _cell = null!;
    private FtueDragHint _hint = null!;
    private bool _isDragStarted;

    public bool CanFocus => true;

    public bool IsDefault => true;

    private bool IsNear => Vector3.DistanceSquared(_tile!.Node.Rect.Position, _cell.Node.Rect.Position) < Reach * Reach;

    /// <param name="overlay">Carries it.</param>
    /// <param name="target">What it lies on.</param>
    public static FtueTouchZone Make(Node overlay, Node target)
    {
        var node = new Node("TouchZone", overlay);
        node.Rect.Centre(0, 0, Size, Size);
        OnBoard.Keep(node, target);
        node.Add<HitArea>(area => area.HitPadding = Around);
        return node.Add<FtueTouchZone>();
    }

    /// <summary>From now on the tile can be dragged to the cell.</summary>
    public void Initialize(DraggableTileView tile, InputCellView cell, FtueDragHint hint) => (_tile, _cell, _hint) = (tile, cell, hint);

    public void OnPointerDown(PointerEvent e)
    {
        _voice.PlayPicked();
        if (_tile == null)
            return;

        _hint.Hide();
        _tile.OnPointerDown(e);
        _tile.PlayOffsetFeedback();
    }

    public void OnDrag(PointerEvent e)
    {
        if (_tile == null)
            return;

        if (!_isDragStarted)
            Track(GameTrackingConstants.TRACK_DRAG_NUMBER);
        _isDragStarted = true;
        _tile.ExecuteOnPointerDrag();
        if (IsNear)
            _cell.HighlightCell();
        else
            _cell.UnHighlightCell();
    }

    /// <summary>Wherever the pointer went after the press: a new player who touched the right thing has done well.</summary>
    public void OnPointerUp(PointerEvent e)
    {
        if (_tile == null)
            Choose();
        else if (IsNear)
            Place(_tile);
        else
            FlyBack(_tile);
    }

    public void OnPointerCancel(PointerEvent e)
    {
        if (_tile != null && this.Alive())
            FlyBack(_tile);
    }

    public void OnFocusChanged(bool focused)
    {
    }

    public bool OnKey(KeyPress press)
    {
        if (press is not { Key: Key.Enter or Key.Space, IsRepeat: false })
            return false;

        _voice.PlayPicked();
        if (_tile == null)
            Choose();
        else
            Place(_tile);
        return true;
    }

    private static void Track(string action) => DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_FTUE, f: action);

    private void Choose()
    {
        var isCell = _board.CurrentPhase == FtuePhase.Phase1;
        _signalBus.Fire(new TouchZoneClickedSignal());
        Track(isCell ? GameTrackingConstants.TRACK_SELECT_CELL : GameTrackingConstants.TRACK_SELECT_NUMBER);
        GameActionEvents.RaiseGameActionComplete(isCell ? InputCellClicked : RackElementClicked);
    }

    private void Place(DraggableTileView tile)
    {
        _tile = null;
        _cell.SettleFrom(tile);
        tile.LetGo();
        _board.Fill(_cell, tile);
        _voice.PlayPlaced();
        _signalBus.Fire(new FtueTilePlacedSignal());
    }

    private void FlyBack(DraggableTileView tile)
    {
        _isDragStarted = false;
        _cell.UnHighlightCell();
        tile.MoveToPosition(_hint.Home, withAnimation: true);
        tile.LetGo();
        _hint.Play(HintDelay);
    }
}
