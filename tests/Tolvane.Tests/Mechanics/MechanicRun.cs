/*
 * Sets up a game with the asset settings of a derived test class, along with user data, an
 * inventory and a clock. A test calls Start to get its mechanic, and calls it again to see what
 * outlasts a restart. Pass moves the game's time and the time manager's time together.
 */
using System.Numerics;
using Engine.Drawing;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Players;
using Tolvane.Timing;

namespace Tolvane.Tests.Mechanics;

/// <summary>A game on Thursday, 5 March 2026, in which a mechanic of the library can be tried with settings of its own.</summary>
public abstract class MechanicRun : IDisposable
{
    internal const int Hour = 3600;
    internal const int Day = 24 * Hour;
    internal static readonly InventoryItemEnum Gems = new(701, "MechanicGems");
    internal static readonly InventoryItemEnum Shells = new(702, "MechanicShells");

    private readonly AssetRun _run;
    private readonly Ticking _time;
    private readonly UserDataHandler _user;
    private IManager? _mechanic;

    private protected MechanicRun(params object[] settings)
    {
        _run = new AssetRun(null, settings);
        _time = DependencyProvider.BindInstance<TimeManager>(_run.Game.Host.Stage.AddScene("Time").Node.Add(new Ticking())) as Ticking ?? throw new InvalidOperationException();
        // User data starts first because the inventory is handed it as a dependency.
        _user = _run.Start(new UserDataHandler());
        Inventory = _run.Start(new InventoryManager(), new GameCallbacksHandler(new SilentGame()), _user);
    }

    internal InventoryManager Inventory { get; }

    internal GameRun Game => _run.Game;

    internal SignalBus Bus => _run.Bus;

    public void Dispose()
    {
        _run.Dispose();
        GC.SuppressFinalize(this);
    }

    internal static InventoryGrantItemWithIcon Gift(int amount) => new(amount, Gems.Value, Sprite.Painted("gem", Vector2.One, (_, _) => { }));

    /// <summary>Starts it, or starts it anew on what it has saved.</summary>
    private protected T Start<T>()
        where T : class, IManager, new()
    {
        if (_mechanic != null)
        {
            // Saving must be over before the old mechanic is disposed and a new one initialized,
            // or the new one would read an older state.
            _run.Game.Wait(_run.Files.SaveAllFileData());
            _mechanic.Dispose();
        }

        var mechanic = new T().With();
        _run.Game.Wait(mechanic.Initialize());
        mechanic.SetSoftDependencies(new() { [typeof(TimeManager)] = _time });
        _mechanic = mechanic;
        return mechanic;
    }

    /// <summary>Time passes while the game runs.</summary>
    internal void Pass(long seconds)
    {
        // One second runs before the jump and one after it, so the mechanic has frames on both
        // sides. Those two are taken off the jump: 46800 seconds are 1 + 46798 + 1. A value below
        // 2 would turn the clock back.
        Game.Advance(1, frame: 1);
        Game.Time.Advance(seconds - 2);
        _time.IncrementTimeViaCheats(seconds - 2);
        Game.Advance(1, frame: 1);
    }
}
