/*
 * Builds level data and live grids for the tests from short text rows. Level turns the text into
 * data, Grid makes that data playable, and Place then puts numbers into cells as a player would.
 */
using Numora.Board;

namespace Numora.Tests.Board;

/// <summary>Small boards written as text: cells of a row apart by spaces, "." for a gap, "[7]" for a tile.</summary>
internal static class BoardFixture
{
    public static PuzzleLevelData Level(params string[] rows)
    {
        var cells = rows.Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        var level = new PuzzleLevelData { Rows = cells.Length, Columns = cells[0].Length, rackElements = [] };
        for (var r = 0; r < cells.Length; r++)
        {
            for (var c = 0; c < cells[r].Length; c++)
            {
                if (cells[r][c] == ".")
                    continue;
                if (cells[r][c].StartsWith('['))
                    level.rackElements.Add(level.GridData.Count);
                level.GridData.Add(new CellMetaData { Row = r, Column = c, Value = cells[r][c].Trim('[', ']') });
            }
        }

        return level;
    }

    /// <summary>A board as the game has it once its pictures exist.</summary>
    public static Grid Grid(PuzzleLevelData level)
    {
        var grid = GridGenerator.GenerateNewGrid(level);
        foreach (var cell in grid.GridCells)
        {
            cell.Grid = grid;
            // Only empty equation cells take tiles; they are numbered row by row, so row 3, column
            // 4 of five columns is 19.
            cell.IsInputCell = cell is { CellType: CellType.Equation, Value: "" };
            cell.TileId = cell.IsInputCell ? (cell.Row * level.Columns) + cell.Column : 0;
        }

        grid.DoAfterCellsInitialized();
        return grid;
    }

    public static void Place(this Cell cell, int number, int tileId = 0)
    {
        cell.DraggableTileId = tileId;
        cell.SetValue($"{number}");
        // SetValue alone stores the number; this call reports it as a player's move from the rack.
        cell.OnCellUpdated(new ActionMetaData(ActionSource.UserInput, ActionType.MoveFromRackToEmptyCell));
    }
}
