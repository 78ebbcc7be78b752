using Engine.Scene;
using Engine.Timing;
using Numora.Board;
using Tolvane.Common;
using Tolvane.Core;

namespace Numora.Play.Hints;

/// <summary>
/// Knows the solution of the level that is played, and brings a number to its cell. What a hint places stays there for
/// good. It never pays and never asks whether a hint is due.
/// </summary>
internal abstract class BaseHintLogic(
    PuzzleLevelData levelData, Grid grid, RackController rackController, TouchHandler touchHandler)
{
    /// <summary>Seconds between two wrong tiles that shake their heads.</summary>
    private const float BetweenWrongTiles = 0.08f;

    /// <summary>Seconds until the last of them is back in the rack.</summary>
    private const float UntilTilesAreBack = 0.9f;

    protected Solution Solution { get; } = new(levelData);

    protected Grid Grid => grid;

    private static SignalBus SignalBus => DependencyProvider.Get<SignalBus>();

    /// <summary>
    /// The numbers that the cell still lacks, its own first. Two numbers that may change places count as a pair: what lies
    /// in either cell is no longer missing.
    /// </summary>
    public List<string> GetListOfPossibleSolutions(Cell cell)
    {
        var own = Solution[cell];
        if (own == null)
            return [];
        if (Solution.FindPartner(cell) is not { } place)
            return [own];

        var partner = grid.GridCells[place.Row, place.Column];
        var missing = new List<string> { own, Solution[partner]! };
        missing.Remove(cell.Value ?? "");
        missing.Remove(partner.Value ?? "");
        return missing.Distinct().ToList();
    }

    /// <summary>Cells whose number belongs elsewhere; what a hint has placed is right.</summary>
    public List<Cell> GetWronglyPlacedCells(IEnumerable<Cell> inputCells) => inputCells
        .Where(cell => cell is { powerupUsedValue: "", Value: { Length: > 0 } value }
            && GetListOfPossibleSolutions(cell) is { Count: > 0 } solutions && !solutions.Contains(value))
        .ToList();

    public int GetEmptyOrWrongCellsCount(IEnumerable<Cell> equationCells) =>
        equationCells.Count(cell => cell.IsInputCell && (string.IsNullOrEmpty(cell.Value) || cell.Value != Solution[cell]));

    /// <summary>The wrong tiles that the board does not show as wrong.</summary>
    public int WronglyPlacedCellsWithCorrectOrInvalidStateCount() => grid.GetAllInputCells().Count(cell =>
        !string.IsNullOrEmpty(cell.Value) && cell.powerupUsedValue.Length == 0
        && cell.CellState != EquationState.Incorrect && cell.Value != Solution[cell]);

    /// <summary>
    /// Keeps the player from the board while a hint works. A number on its way frees the touches when it lands; every
    /// other end frees them here.
    /// </summary>
    protected async Task<bool> RunBlocked(Func<List<Cell>, Task<bool>> place, Func<string> describeFailure)
    {
        var isPlaced = false;
        SignalBus.Fire(new TouchInteractionSignal(TouchInteractionEnum.BlockTouch));
        try
        {
            isPlaced = await place(grid.GetAllInputCells());
            if (!isPlaced)
                Dudodu.LogException(new InvalidOperationException(describeFailure()));
            return isPlaced;
        }
        finally
        {
            if (!isPlaced)
                SignalBus.Fire(new TouchInteractionSignal(TouchInteractionEnum.EnableTouch));
        }
    }

    /// <summary>Sends wrong tiles back, one after the other.</summary>
    protected async Task CleanUp(List<Cell> allInputCells, ActionSource source)
    {
        var wrong = GetWronglyPlacedCells(allInputCells);
        foreach (var view in wrong.Select(cell => cell.CellView).OfType<InputCellView>())
        {
            view.PlayHintPowerUpWrongCellAnim(() => SendBack(view, source));
            await Delay.Seconds(BetweenWrongTiles);
        }

        if (wrong.Count > 0)
            await Delay.Seconds(UntilTilesAreBack);
    }

    /// <summary>Flies a number that the cell lacks in from the rack, where it lies there.</summary>
    protected bool TryFill(Cell cell, ActionSource source)
    {
        if (cell.CellView is not InputCellView view || !view.Alive() || !Solution.Contains(cell))
            return false;

        var tile = GetListOfPossibleSolutions(cell)
            .Where(number => number != cell.Value)
            .Select(rackController.GetTileInRack)
            .FirstOrDefault(found => found?.DraggableTileView.Alive() == true);
        if (tile != null)
            touchHandler.PerformHintPowerUpCellAction(tile.DraggableTileView, view, source);
        return tile != null;
    }

    private void SendBack(InputCellView view, ActionSource source)
    {
        if (view.DraggableTile is { } tile)
            touchHandler.MoveToRack(tile, source);
    }
}
