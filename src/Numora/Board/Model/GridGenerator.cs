namespace Numora.Board;

internal static class GridGenerator
{
    /// <summary>A new board as its level begins: every rack number still missing from its cell.</summary>
    public static Grid GenerateNewGrid(PuzzleLevelData levelData)
    {
        var cells = new Cell[levelData.Rows, levelData.Columns];
        for (var r = 0; r < levelData.Rows; r++)
        {
            for (var c = 0; c < levelData.Columns; c++)
                cells[r, c] = new Cell(r, c);
        }

        var inRack = (levelData.rackElements ?? []).ToHashSet();
        for (var position = 0; position < levelData.GridData.Count; position++)
        {
            var listed = levelData.GridData[position];
            cells[listed.Row, listed.Column].SetValue(inRack.Contains(position) ? "" : listed.Value);
        }

        return new Grid(cells);
    }

    /// <summary>As it begins, but with what hints have filled in a former state of the same level.</summary>
    public static Grid GenerateWithHints(PuzzleLevelData levelData, Grid? former)
    {
        var grid = GenerateNewGrid(levelData);
        foreach (var hint in former?.GridCells.Cast<Cell>().Where(cell => cell.powerupUsedValue.Length > 0) ?? [])
        {
            var cell = grid.GridCells[hint.Row, hint.Column];
            (cell.IsInputCell, cell.powerupUsedValue) = (true, hint.powerupUsedValue);
        }

        return grid;
    }
}
