using Numora.Board;

namespace Numora.Play.Hints;

/// <summary>The hint for a cell that the player has chosen.</summary>
internal sealed class PickHintLogic(
    PuzzleLevelData levelData, Grid grid, RackController rackController, TouchHandler touchHandler)
    : BaseHintLogic(levelData, grid, rackController, touchHandler)
{
    /// <summary>Answers whether a number is on its way.</summary>
    public Task<bool> UseHint(InputCellView emptyCell) =>
        RunBlocked(all => ApplyHintLogicV4(emptyCell, all), () => "Hint not applied. Something went wrong.");

    public async Task<bool> ApplyHintLogicV4(InputCellView emptyInputCell, List<Cell> allInputCells)
    {
        await CleanUp(allInputCells, ActionSource.PickHintPowerup);
        return TryFill(emptyInputCell.Cell, ActionSource.PickHintPowerup);
    }
}
