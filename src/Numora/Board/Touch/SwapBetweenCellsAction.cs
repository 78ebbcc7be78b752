namespace Numora.Board;

/// <summary>A tile goes from one cell to another; one that lies there takes its former place.</summary>
/// <param name="tile">Already out of the source cell when the player carried it, still in a cell when a move is taken back.</param>
/// <param name="source">Where the tile came from.</param>
/// <param name="target">Where it was dropped.</param>
internal sealed class SwapBetweenCellsAction(
    MoveTable table, DraggableTileView tile, InputCellView? source, InputCellView target, bool withAnimation)
    : BaseGamePlayAction
{
    public override BaseGamePlayAction DoAction()
    {
        Move(source, target, ActionSource.UserInput, withAnimation);
        return this;
    }

    public override BaseGamePlayAction UndoAction()
    {
        if (source != null && target.DraggableTile == tile)
            Move(target, source, ActionSource.UndoAction, isAnimated: true);
        return this;
    }

    private void Move(InputCellView? from, InputCellView to, ActionSource actor, bool isAnimated)
    {
        var other = to.DraggableTile;
        var action = new ActionMetaData(
            actor, other == null ? ActionType.MoveFromCellToEmptyCell : ActionType.MoveFromCellToFilledCell);
        if (from?.DraggableTile == tile)
            tile.DetachFromCell(action);
        if (other == null || from == null)
        {
            table.SendToCell(tile, to, isAnimated, action, played: to);
            return;
        }

        to.OnDraggableTileRemoved(action);
        table.SendToCell(tile, to, withAnimation: true, action, played: null);
        table.SendToCell(other, from, withAnimation: true, action, played: to);
    }
}
