/*
 * Blocks touch, takes the tile out of the rack and starts its flight; Land, called on arrival,
 * seats it in the cell and lets touch through again.
 */
using System.Numerics;
using Engine.Hosting;

namespace Numora.Board;

/// <summary>A hint's tile flies by way of the middle of the screen into its cell, to stay.</summary>
internal sealed class HintPowerUpToCellAction(MoveTable table, DraggableTileView tile, InputCellView target, ActionSource source)
    : BaseGamePlayAction
{
    public override BaseGamePlayAction DoAction()
    {
        table.SignalBus.Fire(new TouchInteractionSignal(TouchInteractionEnum.BlockTouch));
        if (tile.DraggableTile is { } model)
            table.Rack.OnTileMovedOut(model);
        var middle = GameHost.Require().Stage.Size / 2;
        table.FlyHintToCell(tile, target, new Vector3(middle, 0), Land);
        return this;
    }

    /// <summary>
    /// Does nothing: ToAction never builds this action from an undo record.
    /// </summary>
    public override BaseGamePlayAction UndoAction() => this;

    private void Land()
    {
        // With a played cell, Arrive would fire MovePlayedSignal itself, before the glow and while
        // touch is still blocked.
        table.Arrive(tile, target, new ActionMetaData(source, ActionType.MoveFromRackToEmptyCell), played: null);
        target.PlayHintGlow();
        table.SignalBus.Fire(new TouchInteractionSignal(TouchInteractionEnum.EnableTouch));
        table.SignalBus.Fire(new MovePlayedSignal(target));
    }
}
