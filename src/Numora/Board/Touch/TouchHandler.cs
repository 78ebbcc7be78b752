using System.Numerics;
using Engine.Scene;
using Engine.Widgets;
using Numora.Constants;
using Tolvane.Core;
using Tolvane.Tracking;

namespace Numora.Board;

/// <summary>
/// Turns what the player does with tiles and cells into moves. One tile is held at a time; on release its place, not the
/// pointer's, decides where it goes.
/// </summary>
internal sealed partial class TouchHandler : IDisposable
{
    /// <summary>Canvas units between the middles of tile and cell within which a tile falls into the cell.</summary>
    private const float CollidingCellThreshold = 100;

    private readonly CellVoice _voice = new();
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private readonly TileRegistry _tileRegistry = DependencyProvider.Get<TileRegistry>();
    private readonly IBoardScreen _screen;
    private readonly GridController _gridController;
    private readonly MoveTable _table;
    private readonly UndoStack _undoStack;
    private Button? _undoButton;
    private InputCellView? _selectedCell;
    private InputCellView? _collidingCell;
    private DraggableTileView? _selectedDraggableTile;
    private bool _isClosed;

    public TouchHandler(IBoardScreen screen, GridController gridController, RackController rackController, LevelProgressData progress)
    {
        (_screen, _gridController) = (screen, gridController);
        _table = new MoveTable(rackController);
        _undoStack = new UndoStack(progress);
        rackController.Touch = this;
        if (DependencyProvider.TryGetInstance<LevelProgressManager>() is { } boards)
            boards.BeforeSaving = _table.LandTiles;
    }

    /// <summary>The board is gone: saving has nothing to wait for, unless another board has taken its place.</summary>
    public void Dispose()
    {
        if (DependencyProvider.TryGetInstance<LevelProgressManager>() is { } boards && boards.BeforeSaving == _table.LandTiles)
            boards.BeforeSaving = null;
    }

    public void SetUndoButton(Button button)
    {
        _undoButton = button;
        button.Node.GetOrAdd<UndoShortcut>();
        RefreshUndoButton();
    }

    /// <summary>What is still on its way arrives now.</summary>
    public void FinishMoves() => _table.FinishMoves();

    /// <summary>The board is solved: no hand changes it any more, not even one that holds a tile already.</summary>
    public void Close() => _isClosed = true;

    /// <param name="cellView">The selected cell again, or none, deselects.</param>
    public void OnCellSelected(InputCellView? cellView)
    {
        var former = _selectedCell;
        ForgetSelectedCell();
        if (cellView == null || cellView == former)
            return;

        _selectedCell = cellView;
        cellView.HighlightCell();
        Report(GameTrackingConstants.TRACK_SELECT_CELL, cellView.Cell.Value);
    }

    public bool IsCellSelected(InputCellView cellView) => _selectedCell == cellView;

    public void OnPointerDown(DraggableTile tile)
    {
        if (_selectedDraggableTile != null || _isClosed)
            return;

        var view = tile.DraggableTileView;
        if (view.IsArriving)
            FinishMoves();
        _selectedDraggableTile = view;
        _signalBus.Fire(new TouchInteractionSignal(TouchInteractionEnum.BlockTouch));
        _voice.PlayPicked();
        _gridController.ToggleInputs(false);
        if (!view.IsInRack)
            return;

        view.PlayOffsetFeedback();
        Report(GameTrackingConstants.TRACK_PICK, view.NumberText);
    }

    public void OnPointerDrag(DraggableTileView tile)
    {
        if (tile != _selectedDraggableTile || _isClosed)
            return;

        // Until the drop says more, the tile has left the board: so the game may end at any moment.
        if (tile is { IsDragging: false, IsInRack: false })
            Remember(BaseGamePlayActionEnum.MoveFromCellToRackAction, tile.InputCellView, null, tile);
        tile.ExecuteOnPointerDrag();
        ForgetSelectedCell();
        SetCollidingCell(FindCellUnder(tile));
    }

    public void OnPointerUp(DraggableTileView tile)
    {
        if (_isClosed)
        {
            OnPointerCancel(tile);
            return;
        }

        if (tile != _selectedDraggableTile)
            return;

        _signalBus.Fire(new TouchInteractionSignal(TouchInteractionEnum.EnableTouch));
        FinishMoves();
        _collidingCell?.UnHighlightCell();
        // The move begins where the tile is held, so the hand opens after it.
        Release(tile);
        EndHold(tile);
    }

    /// <summary>The press was taken away before anything was decided: the tile goes back to where it was.</summary>
    public void OnPointerCancel(DraggableTileView tile)
    {
        if (tile != _selectedDraggableTile)
            return;

        _signalBus.Fire(new TouchInteractionSignal(TouchInteractionEnum.EnableTouch));
        // The board has closed under the hand: its record, which may serve the next board by now, stays as it was left.
        if (!tile.Alive())
            return;

        FinishMoves();
        SetCollidingCell(null);
        if (tile.IsInRack)
            new MoveFromCellToRackAction(_table, tile, null).DoAction();
        else if (tile is { IsDragging: true, InputCellView: { } cell })
            MoveToCell(tile, cell);
        EndHold(tile);
    }

    private void EndHold(DraggableTileView tile)
    {
        tile.LetGo();
        _selectedDraggableTile = null;
        _collidingCell = null;
        _gridController.ToggleInputs(true);
        RefreshUndoButton();
    }

    /// <summary>The nearest open cell in reach, filled or not; the first of equally near ones.</summary>
    private InputCellView? FindCellUnder(DraggableTileView tile)
    {
        var place = tile.Node.Rect.Position;
        return _gridController.InputCellViews
            .Where(cell => !cell.IsPowerUpUsedCell && Distance(cell) < CollidingCellThreshold * CollidingCellThreshold)
            .MinBy(Distance);

        float Distance(InputCellView cell) => Vector3.DistanceSquared(cell.Node.Rect.Position, place);
    }

    private void SetCollidingCell(InputCellView? cell)
    {
        if (_collidingCell != cell)
            _collidingCell?.UnHighlightCell();
        _collidingCell = cell;
        cell?.HighlightCell();
    }

    private void ForgetSelectedCell()
    {
        _selectedCell?.UnHighlightCell();
        _selectedCell = null;
    }

    private void Report(string action, string? subject) => Track.AddTracking(
        k: PlayTracking.Game,
        p: _screen.TrackP,
        c: action,
        o: subject ?? "",
        g: _gridController.TrackGProgress,
        s: GameTrackingConstants.TRACK_SELF);
}
