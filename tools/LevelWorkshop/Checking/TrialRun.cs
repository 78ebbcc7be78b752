using Numora.Board;

namespace LevelWorkshop.Checking;

/// <summary>Plays a level's solution on the game's own board.</summary>
internal static class TrialRun
{
    /// <summary>The level is complete with the last tile, not before, and pays for each equation once.</summary>
    public static bool Completes(PuzzleLevelData level, int equations)
    {
        var grid = GridGenerator.GenerateNewGrid(level);
        var inputs = level.rackElements!.Select(i => (Cell: grid.GridCells[level.GridData[i].Row, level.GridData[i].Column], level.GridData[i].Value)).ToList();
        inputs.ForEach(input => input.Cell.IsInputCell = true);
        grid.DoAfterCellsInitialized();

        using var verifier = new LevelVerifier(level, grid.GetAllInputCells(), _ => { });
        foreach (var (cell, value) in inputs)
        {
            if (verifier.IsLevelComplete())
                return false;

            cell.SetValue(value);
            grid.OnCellUpdated(cell, new ActionMetaData(ActionSource.UserInput, ActionType.MoveFromRackToEmptyCell));
        }

        return verifier.IsLevelComplete() && verifier.GetValidEquations().Count == equations;
    }
}
