/*
 * Plays four shipped levels from start to end on a real board in a headless game. Each level is
 * read from its catalogue and opened with empty progress, and BoardPlayer then drags the tiles.
 * Both the states of the cells and the count of the rack decide whether the level is solved.
 */
using System.Numerics;
using Engine.Hosting.Headless;
using Gallery.Boards;
using Newtonsoft.Json;
using Numora.Board;
using Numora.Constants;
using Playtest;
using Tests.Shared;
using Tolvane.Core;

namespace Numora.Tests.Board;

/// <summary>Shipped levels, solved by dragging every tile into its cell.</summary>
public sealed class BoardPlayTests() : GameTest(new HeadlessOptions { Size = new Vector2(118, 256) })
{
    [Theory]
    [InlineData(GameConstants.RELAX_CATALOGUE, 0)]
    [InlineData(GameConstants.RELAX_CATALOGUE, 500)]
    [InlineData(GameConstants.EXPERT_CATALOGUE, 60)]
    [InlineData(GameConstants.BATTLEMODE_CATALOGUE, 10)]
    public void A_level_can_be_solved_by_hand(string catalogue, int entry)
    {
        var file = File.ReadAllText(Path.Combine(Game.Host.ContentFolder, "levels", catalogue + ".json"));
        var level = JsonConvert.DeserializeObject<LevelCatalogue>(file)!.Load(entry);
        // The signal bus and tile registry are bound before the board is built, and Dispose
        // unbinds them so that no later test inherits them.
        DependencyProvider.BindInstance(new SignalBus());
        DependencyProvider.BindInstance(new TileRegistry());
        using var board = new PlayableBoard(Scene, level, new LevelProgressData());
        Advance(1.5);
        new BoardPlayer(Game).Solve();

        Assert.All(board.Grid.InputCells, cell => Assert.Equal(EquationState.Correct, cell.CellState));
        Assert.Equal(0, board.Rack.GetCurrentRackElementsCount());
    }

    public override void Dispose()
    {
        base.Dispose();
        DependencyProvider.UnBindAllInstances();
    }
}
