/*
 * Sizes cells and rack for a room with TrayBeside, where neither takes height from the other.
 * BoardLayout.For calls BesideRack first, which settles tiles per row through MostBeside; the
 * constructor then gets the cell size from BesideCell.
 */
namespace Numora.Board;

/// <summary>The tray beside the cells: both are as large as their own room allows.</summary>
internal sealed partial record BoardLayout
{
    private const float BesideMaxCell = 132;
    private const float BesideMaxCellSmallBoard = 150;
    private const int SmallBoard = 7;
    private const float BesideCellMargin = 16;

    private const float BesideGap = 25;
    private const float BesideGapLarge = 20;
    private const float BesideMaxTile = 140;
    private const float BesideMaxTileLarge = 145;
    private const float BesideSides = 35;
    private const float BesideSlotsHeight = 585;
    private const float RackForFive = 700;
    private const int SingleRow = 5;
    private const int FewTiles = 12;
    private const int FewTilesLarge = 16;

    /// <summary>
    /// A 9 by 9 board in a room of 1100 by 1272 gets min(1084 / 9, 1272 / 9), about 120, below the
    /// cap of 132. A 7 by 7 board would fit 154 and is held at 150.
    /// </summary>
    private static float BesideCell(BoardRoom room, BoardNeeds level)
    {
        var isSmall = level.Rows <= SmallBoard && level.Columns <= SmallBoard;
        var fitting = Math.Min((room.Width - BesideCellMargin) / level.Columns, room.Height / level.Rows);
        return Math.Min(fitting, isSmall || level.LargeFont ? BesideMaxCellSmallBoard : BesideMaxCell);
    }

    /// <summary>Rows are evened out, so that no tile lies alone in the last one.</summary>
    private static RackGrid BesideRack(BoardRoom room, BoardNeeds level)
    {
        // For 13 tiles, a tray of 760 and the normal font: at most 5 per row, so 3 rows of 5, 5
        // and 3. The tile is min(725 / 5, 585 / 3) - 25 = 120, the height 3 * 145 - 25 + 80 = 490.
        var rows = DivideUp(level.Tiles, MostBeside(room, level));
        var perRow = DivideUp(level.Tiles, rows);
        var gap = level.LargeFont ? BesideGapLarge : BesideGap;
        var tile = Math.Min((room.RackWidth - BesideSides) / perRow, BesideSlotsHeight / rows) - gap;
        tile = Math.Min(tile, level.LargeFont ? BesideMaxTileLarge : BesideMaxTile);
        return new RackGrid(tile, gap, perRow, rows * (tile + gap) - gap + AboveSlots + BelowSlots);
    }

    private static int MostBeside(BoardRoom room, BoardNeeds level)
    {
        if (room.RackWidth < RackForFive)
            return 4;
        var isAloneBelow = level.Tiles > FewTiles && level.Tiles % 4 == 1;
        // With a large font, 13 tiles take five per row, since four would leave 4, 4, 4, 1; 14 to
        // 16 take four, 17 five again.
        return level.Tiles <= SingleRow || isAloneBelow || level.Tiles > (level.LargeFont ? FewTilesLarge : FewTiles) ? 5 : 4;
    }
}
