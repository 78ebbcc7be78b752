using Engine.Scene;
using Numora.Board;
using Playtest;
using Tolvane.Core;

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
        _session.Game.Tap(Find<DraggableTileView>(tile => tile.IsInRack));

        _session.Restart();
        Verbs.Run("level relax 2", _session);
        _session.Game.Advance(2);

        Assert.Equal(2, DependencyProvider.TryGetInstance<PlayerProgressManager>()!.RelaxLevelIndex);
        Assert.True(_session.EndsWell());
    }

    public void Dispose() => _session.Dispose();

    private Node Find<T>(Func<T, bool> isMeant)
        where T : Component => _session.Game.Host.Stage.Root.GetAllInChildren<T>().First(isMeant).Node;
}
