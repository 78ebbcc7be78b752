/*
 * Lays random tiles on shipped levels and then takes hints until the board is complete, whatever
 * lay there before. Solve opens a level, lets PlaceAnything spoil it and asks HintLogic for one
 * hint after another. Finish steps the game until a hint's task is done, because that work runs
 * over frames.
 */
using Gallery.Boards;
using Numora.Board;
using Numora.Play.Hints;
using Numora.Tests.Board;
using Numora.Tests.Board.Play;
using Tests.Shared;

namespace Numora.Tests.Play;

/// <summary>Whatever lies on the board of a shipped level, hints lead to its end, and none is given in vain.</summary>
public sealed class HintPropertyTests : BoardRun
{
    private const double LongFrame = 0.1;
    private const int MostTiles = 26;

    [Theory]
    [InlineData("relax", 1000)]
    [InlineData("expert", 200)]
    [InlineData("dc", 200)]
    public void Hints_solve_any_board(string catalogue, int levels)
    {
        // With a count of 8, 1000 levels give a step of 125 and the entries 124, 249 and so on up
        // to 999. The entry also seeds the random moves, so a failing board can be repeated.
        var step = levels / LongCheck.Count(8, levels);
        for (var entry = step - 1; entry < levels; entry += step)
            Solve(LevelFiles.Shipped(catalogue, entry), new Random(entry), $"{catalogue} {entry}");
    }

    [Fact]
    public void A_hint_that_cannot_be_placed_frees_the_board()
    {
        Open(LevelFiles.Shipped("relax", 0));
        var touches = new List<TouchInteractionEnum>();
        Signals.Register<TouchInteractionSignal>(signal => touches.Add(signal.TouchInteraction));
        var elsewhere = BoardFixture.Level("[98] + [99] = 197");
        var hints = new HintLogic(elsewhere, Record.Grid!, Play.Rack, Play.Touch);
        Assert.False(Finish(hints.UseHint()));
        Assert.Equal([TouchInteractionEnum.BlockTouch, TouchInteractionEnum.EnableTouch], touches);
    }

    private void Solve(PuzzleLevelData level, Random random, string name)
    {
        Open(level);
        var grid = Record.Grid!;
        PlaceAnything(random);
        var hints = new HintLogic(level, grid, Play.Rack, Play.Touch);
        var given = 0;
        while (!Play.Verifier.IsLevelComplete())
        {
            Assert.True(given++ <= MostTiles && Finish(hints.UseHint()), $"{name}: hint {given} was not placed");
            for (var i = 0; i < 10; i++)
                Game.Step(LongFrame);
        }

        // Equal counts mean that no hint went to a cell which an earlier one had filled.
        Assert.Equal(given, grid.GetAllInputCells().Count(cell => cell.powerupUsedValue.Length > 0));
    }

    private void PlaceAnything(Random random)
    {
        // Next excludes its bound, so at least one tile stays in the rack.
        var open = Play.Grid.InputCellViews.OrderBy(_ => random.Next()).Take(random.Next(Play.Rack.TotalTilesInRack)).ToList();
        foreach (var cell in open)
        {
            // The rack reads as id:value pairs: "3:17" for the third input cell becomes the move
            // "17>c". It is read anew for each cell, since laid tiles leave it.
            var tiles = Play.Rack.ToString().Split(',');
            Do($"{tiles[random.Next(tiles.Length)].Split(':')[1]}>{(char)('a' + Play.Grid.InputCells.IndexOf(cell.Cell))}");
        }
    }

    private bool Finish(Task<bool> hint)
    {
        while (!hint.IsCompleted)
            Game.Step(LongFrame);
        return hint.GetAwaiter().GetResult();
    }
}
