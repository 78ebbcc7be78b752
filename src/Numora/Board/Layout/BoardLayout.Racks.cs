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
    private const float LargeGrowth = 1.4f;
    private const int FewestPerRow = 6;
    private const int MostPerRow = 11;

    /// <summary>A row of tiles counts as wide as the board from this difference on.</summary>
    private const float SameWidth = 100;

    /// <summary>The tiles follow the cells, whose room follows the tiles: the second look settles both.</summary>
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

    private static RackGrid LargeRack(BoardRoom room, BoardNeeds level)
    {
        var cell = Math.Min(
            Math.Min((room.Width - CellMargin) / level.Columns, (room.Height * room.GridShare - CellMargin) / level.Rows),
            MaxCellLarge);
        var (slot, perRow) = FindRows(room, level, cell);
        var tile = slot - LargeGap;
        if (tile > LargeGrowth * cell)
        {
            tile = LargeGrowth * cell - LargeGap;
            perRow = LargePerRow(room, tile);
        }

        if (tile < cell)
        {
            tile = cell;
            perRow = LargePerRow(room, tile);
        }

        return new RackGrid(tile, LargeGap, perRow, (tile + LargeGap) * DivideUp(level.Tiles, perRow) + LargeMargin);
    }

    /// <summary>The first row length whose tiles are about as large as the cells and whose row is about as wide as the board.</summary>
    private static (float Slot, int PerRow) FindRows(BoardRoom room, BoardNeeds level, float cell)
    {
        var left = room.Height - (cell * level.Rows + CellMargin) - Between - LargeMargin;
        var width = cell * level.Columns;
        for (var length = FewestPerRow; ; length++)
        {
            var rows = DivideUp(level.Tiles, length);
            var perRow = Math.Min(level.Tiles, length);
            var slot = Math.Min(left / rows, width / perRow);
            var tile = slot - LargeGap;
            var fits = tile > cell && tile <= LargeGrowth * cell && slot * rows <= left;
            if (length >= MostPerRow || (fits && width + CellMargin - slot * perRow < SameWidth))
                return (slot, perRow);
        }
    }

    private static int LargePerRow(BoardRoom room, float tile) =>
        Math.Min(MostPerRow, PerRow(room.RackWidth - LargeMargin, tile, LargeGap));

    private static int PerRow(float width, float tile, float gap) => Math.Max(1, (int)((width + gap) / (tile + gap)));

    private static int DivideUp(int count, int by) => (count + by - 1) / by;
}
