/*
 * Checks that a level finished at the last moment is not lost, by playing through Verbs and ending
 * the Session abruptly. One test restarts it while the last tile is still in flight, the other
 * kills it a second after the level is solved. Both then look at what the next start makes of the
 * saved progress.
 */
using Engine.Scene;
using Numora.Board;
using Numora.Economy;
using Playtest;
using Tolvane.Core;
using Tolvane.Inventory;

namespace Numora.Tests.Rewards;

public sealed class LastMomentTests : IDisposable
{
    private readonly Session _session = new(Path.Combine(AppContext.BaseDirectory, "last-moment"));

    [Fact]
    public void A_level_whose_last_tile_still_flew_when_the_game_ended_is_solved_at_the_next_start()
    {
        Verbs.Run("size 118 256", _session);
        Verbs.Run("skip-tutorial", _session);
        Verbs.Run("level relax 2", _session);
        _session.Game.Advance(2);
        Verbs.Run("place 2", _session);
        _session.Game.Tap(Find<InputCellView>(cell => cell.Cell.Value == ""));
        // No Advance follows this tap, so the restart comes before the tile has landed.
        _session.Game.Tap(Find<DraggableTileView>(tile => tile.IsInRack));

        _session.Restart();
        Verbs.Run("level relax 2", _session);
        _session.Game.Advance(2);

        // The index counts from 0, so 2 means that level 3 is next and level 2 counts as solved.
        Assert.Equal(2, DependencyProvider.TryGetInstance<PlayerProgressManager>()!.RelaxLevelIndex);
        Assert.True(_session.EndsWell());
    }

    [Fact]
    public void A_level_solved_a_second_before_the_game_was_killed_stays_solved_and_paid()
    {
        Verbs.Run("size 118 256", _session);
        Verbs.Run("skip-tutorial", _session);
        Verbs.Run("level relax 2", _session);
        _session.Game.Advance(2);
        Verbs.Run("place 3", _session);
        _session.Game.Advance(1);
        // Read after the level has paid, so that the difference of 10 below is only what the new
        // start adds.
        var coins = Coins;

        _session.Kill();
        Verbs.Run("expect \"Relax Level 3\"", _session);

        // The level was the last of its chapter, whose reward the new start gives.
        Assert.Equal(coins + 10, Coins);
        Assert.True(_session.EndsWell());
    }

    public void Dispose() => _session.Dispose();

    /// <summary>
    /// Looked up on each read, so that after a kill the count comes from the manager registered by
    /// then.
    /// </summary>
    private static int Coins => DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);

    private Node Find<T>(Func<T, bool> isMeant)
        where T : Component => _session.Game.Host.Stage.Root.GetAllInChildren<T>().First(isMeant).Node;
}
