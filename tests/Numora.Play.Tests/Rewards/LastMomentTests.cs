/*
 * Checks that a level finished just before the game ends is not lost. One test restarts while the
 * last tile is still on its way to the cell, the other kills the game a second after the solution.
 * Both then look at the state that the new start builds from the saves.
 */
using Engine.Scene;
using Numora.Board;
using Numora.Economy;
using Playtest;
using Tolvane.Core;
using Tolvane.Inventory;

namespace Numora.Tests.Rewards;

public sealed class LastMomentTests() : PlayedGame("last-moment")
{
    [Fact]
    public void A_level_whose_last_tile_still_flew_when_the_game_ended_is_solved_at_the_next_start()
    {
        Do("size 118 256", "skip-tutorial", "level relax 2");
        Session.Game.Advance(2);
        Do("place 2");
        // The empty cell is selected first, and the tile tapped next flies to it. No time is
        // advanced before the restart, so the tile cannot have landed.
        Session.Game.Tap(Find<InputCellView>(cell => cell.Cell.Value == ""));
        Session.Game.Tap(Find<DraggableTileView>(tile => tile.IsInRack));

        Session.Restart();
        Do("level relax 2");
        Session.Game.Advance(2);

        Assert.Equal(2, DependencyProvider.TryGetInstance<PlayerProgressManager>()!.RelaxLevelIndex);
        Assert.True(Session.EndsWell());
    }

    [Fact]
    public void A_level_solved_a_second_before_the_game_was_killed_stays_solved_and_paid()
    {
        Do("size 118 256", "skip-tutorial", "level relax 2");
        Session.Game.Advance(2);
        Do("place 3");
        Session.Game.Advance(1);
        // Read a second after the last tile, so the level's own pay is already included and just
        // the chapter's 10 may be added later.
        var coins = Coins;

        Session.Kill();
        Do("expect \"Relax Level 3\"");

        // The level was the last of its chapter, whose reward the new start gives.
        Assert.Equal(coins + 10, Coins);
        Assert.True(Session.EndsWell());
    }

    private static int Coins => DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);

    /// <summary>
    /// First throws when nothing matches, so a missing cell or tile fails the test here.
    /// </summary>
    private Node Find<T>(Func<T, bool> isMeant)
        where T : Component => Session.Game.Host.Stage.Root.GetAllInChildren<T>().First(isMeant).Node;
}
