/*
 * Checks the measures BoardLayout.For gives when the tray stands beside the cells. Both theories
 * first call RoomIn, which resizes the game and turns the stage's frame into a BoardRoom, and then
 * ask for layouts of different needs in that room. One compares cell sizes with fixed numbers, the
 * other tries rising tile counts and looks at where the slots lie.
 */
using System.Numerics;
using Numora.Board;
using Tests.Shared;

namespace Numora.Tests.Board.Play;

/// <summary>In a wide window the tray lies beside the cells.</summary>
public sealed class WideBoardLayoutTests : GameTest
{
    private const float Free = 17;
    private const float HighestTray = 670;

    [Theory]
    [InlineData(2560, 132, 115, 115)]
    [InlineData(2304, 129, 115, 106)]
    [InlineData(1920, 109, 109, 89)]
    [InlineData(1728, 104, 90, 85)]
    public void Cells_are_as_large_as_designed(int canvas, int of9x9, int of11Rows, int of11x11)
    {
        var room = RoomIn(canvas);
        // The cast drops the fraction, so a cell of 115.9 would still pass as 115.
        int Cell(int rows, int columns) => (int)BoardLayout.For(room, new BoardNeeds(rows, columns, 12, false)).CellSize;
        Assert.Equal((of9x9, of11Rows, of11x11), (Cell(9, 9), Cell(11, 9), Cell(11, 11)));
    }

    [Theory]
    [InlineData(1728)]
    [InlineData(1900)]
    [InlineData(2160)]
    [InlineData(3440)]
    public void All_tiles_lie_in_the_tray(int canvas)
    {
        var room = RoomIn(canvas);
        for (var tiles = 1; tiles <= 20; tiles++)
            foreach (var isLarge in new[] { false, true })
            {
                var layout = BoardLayout.For(room, new BoardNeeds(11, 11, tiles, isLarge));
                var slots = Enumerable.Range(0, tiles).Select(layout.Slot).ToList();
                // The farthest a slot's middle may lie from the tray's middle: in a tray 400 wide
                // with tiles of 100 that is 200 - 17 - 50 = 133.
                var tray = new Vector2(layout.TrayWidth, layout.TrayHeight) / 2 - new Vector2(Free + layout.TileSize / 2);
                Assert.All(slots, slot => Assert.True(Math.Abs(slot.X) <= tray.X && Math.Abs(slot.Y) <= tray.Y, $"{tiles}, {isLarge}: {slot}"));
                // Compares neighbours in slot order; a single tile has no neighbour and passes.
                Assert.True(slots.Zip(slots.Skip(1)).All(pair => Vector2.Distance(pair.First, pair.Second) > layout.TileSize + 19), $"{tiles}, {isLarge}: gaps");
                Assert.True(layout.TrayHeight <= HighestTray && layout.TileSize >= 90, $"{tiles}, {isLarge}: {layout.TrayHeight}, {layout.TileSize}");
            }
    }

    private BoardRoom RoomIn(int canvas)
    {
        Game.Host.Stage.WideReference = NumoraGame.WideCanvas;
        Game.Resize(canvas, 1440);
        // Must follow the resize, since the room is measured from the frame.
        var (width, height, _, _) = WideLevel.CellsRoom(Game.Host.Stage.Frame);
        return new BoardRoom(width, height, WideLevel.Column, TrayBeside: true);
    }
}
