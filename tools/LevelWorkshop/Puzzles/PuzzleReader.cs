/*
 * Turns the cells of a game level into a Puzzle. Read lists the number cells, whose order in
 * GridData becomes the index used by places, values, tile flags and lines. Runs lets the game's
 * own grid find the equations, and ReadLines splits each into number indexes and operators.
 */
using System.Globalization;
using Numora.Board;

namespace LevelWorkshop.Puzzles;

/// <summary>Reads a level that keeps the shape rules back into numbers and equations.</summary>
internal static class PuzzleReader
{
    public static Puzzle Read(PuzzleLevelData level)
    {
        var numbers = level.GridData.Where(cell => Equation.IsDigit(cell.Value, out _)).ToList();
        var places = numbers.Select(cell => new Place(cell.Row, cell.Column)).ToArray();
        // Rack elements count all cells, signs included, while the puzzle counts only numbers;
        // going through the cells themselves bridges the two.
        var rack = level.rackElements!.Select(i => level.GridData[i]).ToHashSet();
        return new Puzzle
        {
            Rows = level.Rows,
            Columns = level.Columns,
            Places = places,
            Values = numbers.Select(cell => int.Parse(cell.Value!, CultureInfo.InvariantCulture)).ToArray(),
            Lines = ReadLines(level, places),
            Open = numbers.Select(rack.Contains).ToArray(),
        };
    }

    /// <summary>Every maximal stretch of two or more listed cells, with all numbers in place.</summary>
    public static IEnumerable<(List<Cell> Cells, bool Across)> Runs(PuzzleLevelData level)
    {
        // The grid is built from the size and the cells alone, without the rack.
        var grid = GridGenerator.GenerateNewGrid(new PuzzleLevelData { Rows = level.Rows, Columns = level.Columns, GridData = level.GridData });
        foreach (var cell in grid.GridCells.Cast<Cell>().Where(cell => cell.CellType == CellType.Equation))
        {
            var across = grid.GetHorizontalEquationCells(cell);
            // Each cell of a run leads to the same run, so it is returned only from its first cell
            // and comes out once.
            if (across.Count > 0 && across[0] == cell)
                yield return (across, true);
            var down = grid.GetVerticalEquationCells(cell);
            if (down.Count > 0 && down[0] == cell)
                yield return (down, false);
        }
    }

    /// <summary>
    /// Relies on numbers and signs alternating, with "=" as the last sign. In 2 + 3 = 5 the odd
    /// positions hold "+" and "=", and SkipLast leaves "+".
    /// </summary>
    private static Line[] ReadLines(PuzzleLevelData level, Place[] places) =>
        Runs(level).Select(run => new Line(
            run.Cells.Where((_, i) => i % 2 == 0).Select(cell => Array.IndexOf(places, new Place(cell.Row, cell.Column))).ToArray(),
            run.Cells.Where((_, i) => i % 2 == 1).SkipLast(1).Select(cell => cell.Value!).ToArray(),
            run.Across)).ToArray();
}
