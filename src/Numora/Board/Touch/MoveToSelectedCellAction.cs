namespace Numora.Board;

/// <summary>A tile of the rack goes into a cell; one that lay there goes to the rack.</summary>
/// <param name="displaced">The tile that an undo brings back, if there was one.</param>
internal sealed class MoveToSelectedCellAction(
    MoveTable table, DraggableTileView tile, InputCellView target, DraggableTileView? displaced, bool withAnimation)
    : BaseGamePlayAction
{
    public override BaseGamePlayAction DoAction()
    {
        Place(tile, ActionSource.UserInput, withAnimation);
        return this;
    }

    /// <remarks>A tile that no longer lies in the cell has been taken out by what came between: then there is nothing to take back.</remarks>
    public override BaseGamePlayAction UndoAction()
    {
        if (target.DraggableTile != tile)
            return this;

        if (displaced is { IsInRack: true })
            Place(displaced, ActionSource.UndoAction, isAnimated: true);
        else
            TakeBack();
        return this;
    }

    private void Place(DraggableTileView incoming, ActionSource source, bool isAnimated)
    {
        if (incoming.DraggableTile is not { } model)
            return;

        if (target.DraggableTile is not { } former)
        {
            table.Rack.OnTileMovedOut(model);
            var placed = new ActionMetaData(source, ActionType.MoveFromRackToEmptyCell);
            table.SendToCell(incoming, target, isAnimated, placed, played: target);
            return;
        }

        var action = new ActionMetaData(source, ActionType.MoveFromRackToFilledCell);
        target.OnDraggableTileRemoved(action);
        former.ToggleFace(true);
        former.OnMovedBackToRack();
        table.Rack.SwapTile(model, former.DraggableTile!);
        table.SendToCell(incoming, target, isAnimated, action, played: target);
    }

    private void TakeBack()
    {
        tile.ToggleFace(true);
        tile.DetachFromCell(new ActionMetaData(ActionSource.UndoAction, ActionType.MoveFromCellToRack));
        tile.ReturnToRack();
        table.SignalBus.Fire(new MovePlayedSignal(null));
    }
}
