using Numora.Board;

namespace Numora.Play.Hints;

/// <summary>The hint that chooses the cell itself: one that brings an equation closest to its end.</summary>
internal sealed class HintLogic(
    PuzzleLevelData levelData, Grid grid, RackController rackController, TouchHandler touchHandler)
    : BaseHintLogic(levelData, grid, rackController, touchHandler)
{
    /// <summary>Answers whether a number is on its way.</summary>
    public Task<bool> UseHint()
    {
        // As the player sees the board, before wrong tiles leave it.
        ComputeCellsListsWithPriority(Grid.GetAllInputCells(), out var first, out var second, out var rest);
        return RunBlocked(
            async all =>
            {
                foreach (var cells in new[] { first, second, rest })
                {
                    if (cells.Count > 0 && await ApplyHintLogicV3(cells, all))
                        return true;
                }

                return await ApplyHintLogicV3([], all);
            },
            () => $"Hint not applied. Something went wrong. p0-{first.Count} p1-{second.Count} p2-{rest.Count} all-{Grid.GetAllInputCells().Count}");
    }

    /// <summary>
    /// Cells with an equation that lacks exactly two numbers, then exactly three, then all others; in the order of the
    /// board. What a hint has filled is left out.
    /// </summary>
    public void ComputeCellsListsWithPriority(
        List<Cell> allInputCells, out List<Cell> p0Cells, out List<Cell> p1Cells, out List<Cell> p2Cells)
    {
        var open = allInputCells.Where(cell => cell.powerupUsedValue.Length == 0).ToLookup(CountMissing);
        p0Cells = [.. open[2]];
        p1Cells = [.. open[3]];
        p2Cells = allInputCells.Where(cell => cell.powerupUsedValue.Length == 0 && CountMissing(cell) is not (2 or 3)).ToList();
    }

    /// <summary>The empty cell that the hint would fill first.</summary>
    public Cell? GetHintPrioritizedCell()
    {
        ComputeCellsListsWithPriority(Grid.GetAllInputCells(), out var first, out var second, out var rest);
        return first.Concat(second).Concat(rest).FirstOrDefault(cell => string.IsNullOrEmpty(cell.Value));
    }

    public async Task<bool> ApplyHintLogicV3(List<Cell> cells, List<Cell> allInputCells)
    {
        await CleanUp(allInputCells, ActionSource.NormalHintPowerup);
        return cells.Exists(cell => TryFill(cell, ActionSource.NormalHintPowerup));
    }

    /// <summary>Of the cell's equations the one that lacks less; a direction without an equation does not count.</summary>
    private int CountMissing(Cell cell)
    {
        var across = GetEmptyOrWrongCellsCount(Grid.GetHorizontalEquationCells(cell));
        var down = GetEmptyOrWrongCellsCount(Grid.GetVerticalEquationCells(cell));
        return across == 0 ? down : down == 0 ? across : Math.Min(across, down);
    }
}
