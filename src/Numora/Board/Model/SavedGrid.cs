using System.Globalization;

namespace Numora.Board;

/// <summary>Looks over a board from a save file before it is played on.</summary>
internal static class SavedGrid
{
    /// <summary>
    /// True when the grid is a possible state of the level: its size and given cells are the level's, and every
    /// tile in it is one of the rack's and lies there once. Anything else is to be built afresh.
    /// </summary>
    /// <remarks>A hint whose tile was still flying when the board was saved is completed.</remarks>
    public static bool TryRestore(Grid? grid, PuzzleLevelData? level)
    {
        if (grid is null || level?.rackElements is null || grid.RowCount != level.Rows || grid.ColumnCount != level.Columns)
            return false;

        var tiles = RackNumbers(level);
        FinishHints(grid, tiles);
        return HasCellsOf(grid, level) && HasTilesOf(grid, tiles);
    }

    /// <summary>The numbers of the tiles; a tile's id is its position.</summary>
    private static List<int> RackNumbers(PuzzleLevelData level) =>
        level.rackElements!
            .Where(i => i >= 0 && i < level.GridData.Count && Equation.IsDigit(level.GridData[i].Value, out _))
            .Select(i => int.Parse(level.GridData[i].Value!, CultureInfo.InvariantCulture))
            .ToList();

    /// <summary>The cell was locked when the tile took off, and would have got its number on landing.</summary>
    private static void FinishHints(Grid grid, List<int> tiles)
    {
        var cells = grid.GridCells.Cast<Cell>().ToList();
        foreach (var cell in cells.Where(c => !string.IsNullOrEmpty(c.powerupUsedValue) && c.DraggableTileId == Cell.NoTile))
        {
            var tile = Enumerable.Range(0, tiles.Count).FirstOrDefault(
                id => IsNumber(cell.powerupUsedValue, tiles[id]) && !cells.Exists(c => c.DraggableTileId == id), Cell.NoTile);
            cell.Value = tile == Cell.NoTile ? "" : cell.powerupUsedValue;
            cell.powerupUsedValue = cell.Value;
            cell.DraggableTileId = tile;
        }
    }

    private static bool HasCellsOf(Grid grid, PuzzleLevelData level)
    {
        var fresh = GridGenerator.GenerateNewGrid(level);
        return fresh.GridCells.Cast<Cell>().Zip(grid.GridCells.Cast<Cell>()).All(pair => IsSameCell(pair.First, pair.Second));
    }

    private static bool IsSameCell(Cell fresh, Cell saved)
    {
        var isInput = fresh is { CellType: CellType.Equation, Value: "" };
        return saved.Row == fresh.Row && saved.Column == fresh.Column && saved.CellType == fresh.CellType
            && (isInput ? saved.IsInputCell || string.IsNullOrEmpty(saved.Value) : !saved.IsInputCell && saved.Value == fresh.Value);
    }

    private static bool HasTilesOf(Grid grid, List<int> tiles)
    {
        var filled = grid.GridCells.Cast<Cell>().Where(cell => cell.DraggableTileId != Cell.NoTile).ToList();
        return filled.TrueForAll(cell => cell.IsInputCell && cell.DraggableTileId >= 0 && cell.DraggableTileId < tiles.Count
                && IsNumber(cell.Value, tiles[cell.DraggableTileId]))
            && filled.DistinctBy(cell => cell.DraggableTileId).Count() == filled.Count
            && grid.GetAllInputCells().TrueForAll(cell => cell.DraggableTileId != Cell.NoTile || string.IsNullOrEmpty(cell.Value));
    }

    private static bool IsNumber(string? text, int number) => Equation.IsDigit(text, out var parsed) && parsed == number;
}
