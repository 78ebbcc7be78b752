/*
 * Checks the arithmetic that fits cells, tray and tiles into the room for a board, without a
 * scene. One test pins the exact sizes for chosen levels; the other runs through all combinations
 * in a range and tests only the rules that each layout must keep. Both use the same Room, with
 * BoardNeeds giving rows, columns, tiles and font.
 */
using System.Numerics;
using Numora.Board;

namespace Numora.Tests.Board.Play;

public sealed class BoardLayoutTests
{
    /// <summary>
    /// Least margin between the cells or tiles and the edge of the area that holds them.
    /// </summary>
    private const float Free = 30;

    /// <summary>A window of 460 x 1000 shows 0.39 pixels for a unit; the smallest number there is 0.49 of its cell.</summary>
    private const float SmallestCell = 64;

    private static readonly BoardRoom Room = new(BoardTemplate.Width, BoardTemplate.Bottom - BoardTemplate.Top, 1097);

    [Theory]
    [InlineData(9, 9, 12, false, 120, 120, 7, 345)]
    [InlineData(11, 11, 18, false, 95, 120, 7, 490)]
    [InlineData(9, 9, 14, false, 116.1, 120, 7, 345)]
    [InlineData(11, 11, 18, true, 99.5, 113.4, 6, 460.1)]
    [InlineData(11, 9, 16, true, 111.9, 112.1, 8, 324.2)]
    [InlineData(9, 7, 9, true, 130.9, 138.6, 5, 377.2)]
    [InlineData(5, 5, 3, true, 145, 166.8, 3, 246.8)]
    public void Levels_lie_as_designed(
        int rows, int columns, int tiles, bool isLarge, float cell, float tile, int perRow, float tray)
    {
        // Sizes are compared to one decimal, so the expected values must be written that way too.
        var layout = BoardLayout.For(Room, new BoardNeeds(rows, columns, tiles, isLarge));

        Assert.Equal(
            (cell, tile, perRow, tray),
            (Round(layout.CellSize), Round(layout.TileSize), layout.TilesPerRow, Round(layout.TrayHeight)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nothing_overlaps_and_nothing_is_cut(bool isLarge)
    {
        // 9 x 7 x 22 boards, 1386 for each font, so a rule that fails only at one size is found as
        // well.
        for (var rows = 5; rows <= 13; rows++)
            for (var columns = 5; columns <= 11; columns++)
                for (var tiles = 1; tiles <= 22; tiles++)
                    Check(new BoardNeeds(rows, columns, tiles, isLarge));
    }

    private static void Check(BoardNeeds level)
    {
        var layout = BoardLayout.For(Room, level);
        // The outer corner of the first cell, as distances from the centre: its own centre plus
        // half a cell.
        var corner = Vector2.Abs(layout.Cell(0, 0)) + new Vector2(layout.CellSize / 2);
        var tray = new Vector2(layout.TrayWidth, layout.TrayHeight) / 2;
        var slots = Enumerable.Range(0, level.Tiles).Select(layout.Slot).ToList();

        Assert.True(corner.X <= Room.Width / 2 - Free + 0.1f && corner.Y <= layout.CellsHeight / 2 - Free + 0.1f, $"{level}: cells");
        Assert.True(layout.CellSize >= SmallestCell, $"{level}: {layout.CellSize}");
        Assert.True(layout.TileSize >= layout.CellSize * 0.7f, $"{level}: tiles of {layout.TileSize}");
        // Only the large font limits tiles from above: with cells of 145 they may reach 166.75.
        Assert.True(!level.LargeFont || layout.TileSize <= layout.CellSize * 1.15f + 0.1f, $"{level}: tiles of {layout.TileSize}, cells of {layout.CellSize}");
        // At least 20 units stay between the cells and the rack; the 0.1 here and elsewhere allows
        // for rounding.
        Assert.True(layout.CellsHeight + 20 + layout.RackHeight <= Room.Height + 0.1f, $"{level}: heights");
        Assert.True(layout.TrayHeight <= layout.RackHeight + 0.1f && layout.TrayWidth <= Room.Width, $"{level}: tray {layout.TrayWidth}");
        Assert.All(slots, slot => Assert.True(
            Math.Abs(slot.X) + layout.TileSize / 2 <= tray.X - Free + 0.1f && Math.Abs(slot.Y) + layout.TileSize / 2 <= tray.Y - Free + 0.1f, $"{level}: slot"));
        // Slots are compared with the next one in order; centres more than a tile and 19 units
        // apart leave a visible gap.
        Assert.True(slots.Zip(slots.Skip(1)).All(pair => Vector2.Distance(pair.First, pair.Second) > layout.TileSize + 19), $"{level}: gaps");
    }

    private static float Round(float length) => MathF.Round(length * 10) / 10;
}
