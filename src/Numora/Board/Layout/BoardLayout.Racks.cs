namespace Numora.Board;

internal sealed partial record BoardLayout
{
    private const float StandardGap = 25;
    private const float StandardSide = 20;
    private const float StandardBelow = 100;
    private const float StandardTile = 120;

    /// <summary>Tiles beside cells: at most this much larger.</summary>
    private const float StandardGrowth = 1.25f;

    private const float LargeGap = 20;
    private const float LargeMargin = 60;
    private const float LargeGrowth = 1.15f;
    private const int MostPerRow = 11;
    private const int MostRows = 4;

    /// <summary>Reckoned twice: the tiles are as large as the cells, and the cells have the room that the tiles leave.</summary>
    private static RackGrid StandardRack(BoardRoom room, BoardNeeds level)
    {
        var first = StandardRack(room, level, room.Height);
        return StandardRack(room, level, room.Height - Between - first.Height);
    }

    private static RackGrid StandardRack(BoardRoom room, BoardNeeds level, float cellsHeight)
    {
        var cell = Math.Min(room.Width / level.Columns, cellsHeight / level.Rows);
        var tile = Math.Min(StandardGrowth * cell, StandardTile);
        var perRow = PerRow(room.RackWidth - 2 * StandardSide, tile, StandardGap);
        var fullRows = level.Tiles / perRow;
        return new RackGrid(tile, StandardGap, perRow, fullRows * (tile + StandardGap) + tile + StandardBelow);
    }

    /// <summary>Equal rows, as many as leave both tiles and cells largest; the fewer the better.</summary>
    private static RackGrid LargeRack(BoardRoom room, BoardNeeds level)
    {
        var fewest = DivideUp(level.Tiles, MostPerRow);
        return Enumerable.Range(fewest, MostRows)
            .Select(rows => LargeRows(room, level, rows))
            .MaxBy(choice => MathF.Round(Math.Min(choice.Cell, choice.Rack.Tile))).Rack;
    }

    /// <summary>Tiles are as large as the cells where the tray is wide enough, and a little larger where there is room.</summary>
    private static (float Cell, RackGrid Rack) LargeRows(BoardRoom room, BoardNeeds level, int rows)
    {
        var perRow = DivideUp(level.Tiles, rows);
        var widest = (room.RackWidth - LargeMargin + LargeGap) / perRow - LargeGap;
        var height = room.Height - Between - CellMargin - LargeMargin - rows * LargeGap;
        var cell = Math.Min(
            Math.Min((room.Width - CellMargin) / level.Columns, (room.Height * room.GridShare - CellMargin) / level.Rows),
            Math.Min(MaxCellLarge, Math.Max(height / (level.Rows + rows), (height - rows * widest) / level.Rows)));
        var tile = Math.Min(Math.Min(LargeGrowth * cell, widest), (height - level.Rows * cell) / rows);
        return (cell, new RackGrid(tile, LargeGap, perRow, (tile + LargeGap) * rows + LargeMargin));
    }

    private static int PerRow(float width, float tile, float gap) => Math.Max(1, (int)((width + gap) / (tile + gap)));

    private static int DivideUp(int count, int by) => (count + by - 1) / by;
}
