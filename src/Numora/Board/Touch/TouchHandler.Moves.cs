using Numora.Constants;
using Tolvane.Common;

namespace Numora.Board;

/// <summary>What a release means, hints, and taking moves back.</summary>
internal sealed partial class TouchHandler
{
    private const int None = GamePlayActionData.None;

    /// <summary>Takes a wrong tile out of its cell. What a hint takes out cannot be put back by an undo.</summary>
    public void MoveToRack(DraggableTileView tile, ActionSource actionSource)
    {
        FinishMoves();
        if (tile.InputCellView is not { } cell)
            return;

        if (actionSource is not (ActionSource.NormalHintPowerup or ActionSource.PickHintPowerup))
            Remember(BaseGamePlayActionEnum.MoveFromCellToRackAction, cell, null, tile);
        tile.DetachFromCell(ActionMetaData.GetActionMetaData(actionSource, ActionType.MoveFromCellToRack));
        new MoveFromCellToRackAction(_table, tile, cell).DoAction();
    }

    /// <summary>Flies a hint's tile into the cell, which it fills for good. No earlier move can be taken back.</summary>
    public void PerformHintPowerUpCellAction(DraggableTileView tile, InputCellView cell, ActionSource actionSource)
    {
        // A tile that was still on its way when the hint was chosen may have come into the cell, or be the one that is meant.
        FinishMoves();
        if (cell.DraggableTile is { } former)
            MoveToRack(former, actionSource);
        MoveToRack(tile, actionSource);
        if (cell == _selectedCell)
            ForgetSelectedCell();
        new HintPowerUpToCellAction(_table, tile, cell, actionSource).DoAction();
        cell.Cell.powerupUsedValue = tile.NumberText;
        ResetActionStack();
    }

    /// <summary>Takes the last move back, unless the player holds a tile or the board is solved.</summary>
    public void DoUndo()
    {
        if (_selectedDraggableTile != null || _isClosed)
            return;

        FinishMoves();
        if (_undoStack.Pop() is not { } record)
        {
            Dudodu.Log($"Undo action stack is empty. Should not reach here UndoButton - {_undoButton?.Interactable}");
            Dudodu.LogException(new InvalidOperationException("Undo action stack is empty."));
            return;
        }

        ForgetSelectedCell();
        ToAction(record)?.UndoAction();
        RefreshUndoButton();
    }

    public void PushToActionStack(GamePlayActionData record)
    {
        _undoStack.Push(record);
        RefreshUndoButton();
    }

    public void ResetActionStack()
    {
        _undoStack.Reset();
        RefreshUndoButton();
    }

    public void RefreshUndoButton()
    {
        if (_undoButton is { } button)
            button.Interactable = !_undoStack.IsEmpty;
    }

    private void Release(DraggableTileView tile)
    {
        if (tile.IsInRack)
            ReleaseFromRack(tile);
        else if (!tile.IsDragging)
            OnCellSelected(tile.InputCellView);
        else if (_collidingCell is { } target)
            MoveToCell(tile, target);
        else
            TakeOffBoard(tile);
    }

    private void ReleaseFromRack(DraggableTileView tile)
    {
        var target = tile.IsDragging ? _collidingCell : _selectedCell;
        if (target == null)
        {
            new MoveFromCellToRackAction(_table, tile, null).DoAction();
            Report(tile.IsDragging ? GameTrackingConstants.TRACK_RELEASE : GameTrackingConstants.TRACK_RETRIEVE, tile.NumberText);
            return;
        }

        PushToActionStack(new GamePlayActionData(
            BaseGamePlayActionEnum.MoveToSelectedCellAction,
            _selectedCell?.TileId ?? None, target.TileId, tile.TileId, target.DraggableTile?.TileId ?? None));
        if (!tile.IsDragging)
            Report(GameTrackingConstants.TRACK_SELECT_PLACE, tile.NumberText);
        new MoveToSelectedCellAction(_table, tile, target, null, withAnimation: !tile.IsDragging).DoAction();
        ForgetSelectedCell();
    }

    /// <summary>Back onto its own cell is no move.</summary>
    private void MoveToCell(DraggableTileView tile, InputCellView target)
    {
        _undoStack.Pop();
        if (target != tile.InputCellView)
            Remember(BaseGamePlayActionEnum.SwapBetweenCellsAction, tile.InputCellView, target, tile);
        new SwapBetweenCellsAction(_table, tile, tile.InputCellView, target, withAnimation: false).DoAction();
        ForgetSelectedCell();
    }

    /// <summary>Needs no entry in the undo stack: that was made when the tile left its cell.</summary>
    private void TakeOffBoard(DraggableTileView tile)
    {
        new MoveFromCellToRackAction(_table, tile, tile.InputCellView).DoAction();
        Report(GameTrackingConstants.TRACK_RETRIEVE, tile.NumberText);
    }

    private void Remember(BaseGamePlayActionEnum kind, InputCellView? source, InputCellView? target, DraggableTileView tile) =>
        PushToActionStack(new GamePlayActionData(kind, source?.TileId ?? None, target?.TileId ?? None, tile.TileId, None));

    /// <summary>None where the record names no tile or cell of this board.</summary>
    private BaseGamePlayAction? ToAction(GamePlayActionData record)
    {
        var source = _tileRegistry.GetInputCellView(record.SourceCellTileId);
        var target = _tileRegistry.GetInputCellView(record.TargetCellTileId);
        var displaced = _tileRegistry.GetDraggableTileView(record.TargetDraggableTileId);
        if (_tileRegistry.GetDraggableTileView(record.SourceDraggableTileId) is not { } tile)
            return null;

        return record.GameplayActionEnum switch
        {
            BaseGamePlayActionEnum.MoveFromCellToRackAction => new MoveFromCellToRackAction(_table, tile, source),
            BaseGamePlayActionEnum.MoveToSelectedCellAction when target != null =>
                new MoveToSelectedCellAction(_table, tile, target, displaced, withAnimation: true),
            BaseGamePlayActionEnum.SwapBetweenCellsAction when source != null && target != null =>
                new SwapBetweenCellsAction(_table, tile, source, target, withAnimation: true),
            _ => null,
        };
    }
}
