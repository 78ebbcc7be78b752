namespace Numora.Board;

/// <summary>A tile goes back to its slot, from a cell that has already let it go, or from the player's hand.</summary>
/// <param name="cell">Where it lay; none when it never left the rack.</param>
internal sealed class MoveFromCellToRackAction(MoveTable table, DraggableTileView tile, InputCellView? cell) : BaseGamePlayAction
{
    private readonly CellVoice _voice = new();

    public override BaseGamePlayAction DoAction()
    {
        tile.ToggleFace(true);
        tile.ReturnToRack();
        _voice.PlayPlaced();
        table.SignalBus.Fire(new MovePlayedSignal(null));
        return this;
    }

    public override BaseGamePlayAction UndoAction()
    {
        if (cell is not { DraggableTile: null, IsPowerUpUsedCell: false } || tile is not { IsInRack: true, DraggableTile: { } model })
            return this;

        table.Rack.OnTileMovedOut(model);
        var action = new ActionMetaData(ActionSource.UndoAction, ActionType.MoveFromRackToEmptyCell);
        table.SendToCell(tile, cell, withAnimation: true, action, played: cell);
        return this;
    }
}
