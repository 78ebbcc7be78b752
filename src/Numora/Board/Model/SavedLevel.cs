namespace Numora.Board;

/// <summary>Looks over the copy of a level in a save file: the board must fit it, and it must have an end.</summary>
internal static class SavedLevel
{
    private const int MostCellsInARow = 50;

    /// <summary>With every tile in its place, all equations hold.</summary>
    public static bool CanBeSolved(PuzzleLevelData level) =>
        HasIntactCells(level) && HasIntactRack(level) && HoldsWhenFull(level);

    private static bool HasIntactCells(PuzzleLevelData level) =>
        level is { Rows: > 0 and <= MostCellsInARow, Columns: > 0 and <= MostCellsInARow }
        && level.GridData.TrueForAll(cell => cell is not null
            && cell.Row >= 0 && cell.Row < level.Rows && cell.Column >= 0 && cell.Column < level.Columns
            && (cell.Value == "=" || Equation.IsOperator(cell.Value) || Equation.IsDigit(cell.Value, out _)))
        && level.GridData.DistinctBy(cell => (cell.Row, cell.Column)).Count() == level.GridData.Count;

    private static bool HasIntactRack(PuzzleLevelData level) =>
        level.rackElements is { Count: > 0 } rack
        && rack.Distinct().Count() == rack.Count
        && rack.TrueForAll(i => i >= 0 && i < level.GridData.Count && Equation.IsDigit(level.GridData[i].Value, out _));

    private static bool HoldsWhenFull(PuzzleLevelData level)
    {
        var grid = GridGenerator.GenerateNewGrid(new PuzzleLevelData { Rows = level.Rows, Columns = level.Columns, GridData = level.GridData });
        var cells = grid.GridCells.Cast<Cell>().Where(cell => cell.CellType == CellType.Equation).ToList();
        return cells.TrueForAll(cell =>
            Holds(cell, grid.GetHorizontalEquationCells(cell)) && Holds(cell, grid.GetVerticalEquationCells(cell)));
    }

    /// <summary>Asked for every cell of a run, answered by the one that ends an equation.</summary>
    private static bool Holds(Cell last, List<Cell> run)
    {
        var end = run.IndexOf(last);
        if (end < 1 || run[end - 1].Value != "=")
            return true;

        var equation = new Equation();
        var begin = run.FindLastIndex(end - 2 < 0 ? 0 : end - 2, cell => cell.Value == "=") + 1;
        run[begin..(end + 1)].ForEach(equation.AddCell);
        equation.ValidateEquation();
        return equation.EquationState == EquationState.Correct;
    }
}
