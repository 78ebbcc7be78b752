/*
 * Covers the life of a grid outside its view: counting valid equations, announcing a finished
 * level, and coming back from JSON. Boards come from BoardFixture, and cells are filled through
 * Place, which needs the bound signal bus. The saving tests serialize a grid or level, partly
 * damage the text, and ask SavedGrid or SavedLevel whether it may still be played.
 */
using Newtonsoft.Json;
using Numora.Board;
using Tests.Shared;
using Tolvane.Core;

namespace Numora.Tests.Board;

public sealed class GridTests : GameTest
{
    private readonly SignalBus _bus = DependencyProvider.BindInstance(new SignalBus());

    [Fact]
    public void Equations_that_share_a_number_are_counted_once_each()
    {
        var grid = BoardFixture.Grid(BoardFixture.Level("2 + 3 = 5 - [1] = 4"));

        // The second equation turns correct with 5 - 1 = 4, wrong with 2 and correct again. A
        // count that only grew would now be too high; the shared 5 in column 4 must have exactly
        // two.
        grid.GridCells[0, 6].Place(1);
        grid.GridCells[0, 6].Place(2);
        grid.GridCells[0, 6].Place(1);

        Assert.Equal(2, grid.GridCells.Cast<Cell>().SelectMany(cell => cell.ValidEquations).Distinct().Count());
        Assert.Equal(2, grid.GridCells[0, 4].ValidEquationsCount);
    }

    [Fact]
    public void The_last_tile_completes_the_level_one_frame_later()
    {
        // Both equations run through the 4 in row 0, column 2, so the second tile completes the
        // column 4 + 2 = 6.
        var level = BoardFixture.Level(
            "3 + [4] = 7",
            ". . + . .",
            ". . 2 . .",
            ". . = . .",
            ". . [6] . .");
        level.LevelIndex = 41;
        level.LevelType = LevelType.DailyChallenge;
        var grid = BoardFixture.Grid(level);
        var completions = new List<LevelCompleteSignal>();
        using var verifier = new LevelVerifier(level, grid.GetAllInputCells(), completions.Add);

        // One of two tiles is not enough, however long the verifier waits.
        grid.GridCells[0, 2].Place(4);
        Advance(0.1);
        Assert.Empty(completions);

        grid.GridCells[4, 2].Place(6, 1);
        // Nothing may be reported within the call that places the tile; the report comes only as
        // frames go by.
        Assert.Empty(completions);
        Game.Step();
        Game.Step();

        var completion = Assert.Single(completions);
        Assert.Equal((41, LevelType.DailyChallenge, 2), (completion.LevelIndex, completion.LevelType, completion.InputCount));
        Assert.Equal(["3+4=7", "4+2=6"], completion.Equations.Select(e => string.Concat(e.Cells.Select(cell => cell.Value))));
    }

    [Fact]
    public void A_board_comes_back_from_its_file()
    {
        var level = BoardFixture.Level("3 + [4] = [7]");
        var grid = BoardFixture.Grid(level);
        // The tiles are swapped on purpose: 3 + 7 = 4 is wrong, but a wrong board is still a sound
        // one and must be restored.
        grid.GridCells[0, 2].Place(7, 1);
        grid.GridCells[0, 4].Place(4, 0);

        var restored = Reload(grid);

        Assert.True(SavedGrid.TryRestore(restored, level));
        // States are not restored with the values; they stay Invalid until the cells are
        // initialized and the equations are checked anew.
        Assert.Equal(EquationState.Invalid, restored!.GridCells[0, 4].CellState);
        restored.DoAfterCellsInitialized();
        Assert.Equal(EquationState.Incorrect, restored.GridCells[0, 4].CellState);
    }

    [Fact]
    public void A_hint_cut_off_in_flight_lands_on_return()
    {
        // Two tiles show the same number. Tile 0 already lies in the last cell, so the hint left
        // pending in powerupUsedValue must take tile 1.
        var level = BoardFixture.Level("3 + [4] = [4]");
        var grid = BoardFixture.Grid(level);
        grid.GridCells[0, 4].Place(4, 0);
        grid.GridCells[0, 2].powerupUsedValue = "4";

        var restored = Reload(grid);

        Assert.True(SavedGrid.TryRestore(restored, level));
        Assert.Equal(("4", 1), (restored!.GridCells[0, 2].Value, restored.GridCells[0, 2].DraggableTileId));
    }

    /// <summary>
    /// In turn: a tile the rack of two doesn't have, a tile used twice, a given number changed, an
    /// extra empty row, a row that is no number, and a null among the cells.
    /// </summary>
    [Theory]
    [InlineData("\"draggableTileId\":0", "\"draggableTileId\":9")]
    [InlineData("\"draggableTileId\":0", "\"draggableTileId\":1")]
    [InlineData("\"value\":\"3\"", "\"value\":\"8\"")]
    [InlineData("[[", "[[],[")]
    [InlineData("\"row\":0", "\"row\":\"x\"")]
    [InlineData("{\"row\":0,\"col\":0,", "null,{\"row\":0,\"col\":0,")]
    public void A_damaged_board_is_not_played_on(string sound, string damaged)
    {
        var level = BoardFixture.Level("3 + [4] = [7]");
        var grid = BoardFixture.Grid(level);
        grid.GridCells[0, 2].Place(4, 0);
        grid.GridCells[0, 4].Place(7, 1);
        var text = JsonConvert.SerializeObject(grid);
        // If the text no longer held this piece, Replace would do nothing and the case would test
        // an undamaged board.
        Assert.Contains(sound, text);

        var restored = JsonConvert.DeserializeObject<Grid>(text.Replace(sound, damaged));

        Assert.False(SavedGrid.TryRestore(restored, level));
    }

    /// <summary>
    /// The first case is the undamaged level. The others break the sum, an operator, the tile list,
    /// the number of rows, the place of a cell (two would share column 3) or the name of the
    /// difficulty.
    /// </summary>
    [Theory]
    [InlineData("", "", true)]
    [InlineData("\"val\":\"7\"", "\"val\":\"8\"", false)]
    [InlineData("\"val\":\"+\"", "\"val\":\"x\"", false)]
    [InlineData("\"re\":[2]", "\"re\":[9]", false)]
    [InlineData("\"re\":[2]", "\"re\":[]", false)]
    [InlineData("\"rows\":1", "\"rows\":0", false)]
    [InlineData("\"rows\":1", "\"rows\":2000000000", false)]
    [InlineData("\"c\":4", "\"c\":3", false)]
    [InlineData("\"ld\":\"Easy\"", "\"ld\":\"?\"", false)]
    public void A_damaged_copy_of_a_level_is_not_played(string sound, string damaged, bool isPlayed)
    {
        var text = JsonConvert.SerializeObject(BoardFixture.Level("3 + [4] = 7"));
        Assert.Contains(sound, text);

        // Replace throws on an empty search text, so the undamaged case goes round it. A copy that
        // can't be read may come back as null, which counts as not played.
        var copy = JsonConvert.DeserializeObject<PuzzleLevelData>(sound.Length > 0 ? text.Replace(sound, damaged) : text);

        Assert.Equal(isPlayed, copy != null && SavedLevel.CanBeSolved(copy));
    }

    public override void Dispose()
    {
        DependencyProvider.UnBindAllInstances();
        base.Dispose();
    }

    private static Grid? Reload(Grid grid) => JsonConvert.DeserializeObject<Grid>(JsonConvert.SerializeObject(grid));
}
