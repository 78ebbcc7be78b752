/*
 * Runs the refilling manager on top of a real inventory against hand-written save files and a
 * clock that the test moves. Start writes both files, starts the inventory and then the refilling
 * manager, and each test fires BootDependenciesBoundSignal itself before it checks any count. What
 * is done between Start and that signal counts as happening during boot.
 */
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Economy.RefillingItems;
using Tolvane.Inventory;
using Tolvane.Items;

namespace Tolvane.Tests.Economy;

/// <summary>Up to five tickets, one every half hour.</summary>
public sealed class RefillingInventoryManagerTests : IDisposable
{
    private const int Period = 30 * 60;
    private static readonly InventoryItemEnum Tickets = new(7, "TestTickets");

    /// <summary>
    /// At most 5 tickets, with 30 given in minutes, so it has to agree with Period, which is in
    /// seconds.
    /// </summary>
    private readonly AssetRun _run = new(settings: new RefillingInventoryConfig(
        new Dictionary<SerializableInventoryItemEnum, RefillingInventorySingleConfig> { [new(Tickets)] = new(5, 30) }));

    private InventoryManager _inventory = null!;

    private static long Now => CommonUtil.GetCurrentTimestamp();

    /// <param name="count">Tickets when the game ended.</param>
    /// <param name="away">Seconds since the wait began.</param>
    /// <param name="preBoot">Given or taken while the game starts.</param>
    /// <param name="expected">Tickets on return.</param>
    /// <param name="wait">Seconds until the next one; 0 when nobody waits.</param>
    [Theory]
    [InlineData(1, 95 * 60, 0, 4, 25 * 60)]
    [InlineData(1, 600 * 60, 0, 5, 0)]
    [InlineData(5, 600 * 60, 0, 5, 0)]
    [InlineData(2, -1000, 0, 2, Period)]
    [InlineData(3, Period, -1, 2, 0)]
    public void Tickets_come_back_while_the_game_is_closed(int count, int away, int preBoot, int expected, int wait)
    {
        // With 1 ticket and 95 minutes away, three whole periods give 4, and the 5 minutes left
        // over leave 25 to wait. A start that lies in the future (-1000) gives nothing and begins
        // a full period.
        var refilling = Start(count, away);
        if (preBoot < 0)
            _inventory.TryRemoveFromInventory(Tickets, -preBoot, "test");
        BootDependencyEvents.BootDependenciesBoundSignal!();
        Assert.Equal((expected, wait), (refilling.GetInventoryCount(Tickets), refilling.GetRemainingTime(Tickets)));
        if (preBoot == 0)
            return;

        // The ticket taken during boot leaves 2 with no wait shown, yet the period that had
        // already passed still pays out within these three seconds, which makes 3.
        _run.Game.Advance(3, frame: 1);
        Assert.Equal(expected + 1, refilling.GetInventoryCount(Tickets));
    }

    [Fact]
    public void A_clock_that_goes_back_makes_nobody_wait_longer()
    {
        var refilling = Start(3, 0);
        BootDependencyEvents.BootDependenciesBoundSignal!();
        _run.Game.Advance(60, frame: 1);
        _run.Game.Time.Now -= TimeSpan.FromMinutes(20);
        // 60 + 1742 seconds are played, 2 more than a period, although the clock itself shows far
        // less.
        _run.Game.Advance(Period - 58, frame: 1);
        Assert.Equal(4, refilling.GetInventoryCount(Tickets));
    }

    [Fact]
    public void The_wait_begins_with_the_ticket_that_is_spent_from_a_full_purse()
    {
        var refilling = Start(5, 600 * 60);
        BootDependencyEvents.BootDependenciesBoundSignal!();
        Assert.True(_inventory.TryRemoveFromInventory(Tickets, 1, "duel"));
        Assert.Equal(Period, refilling.GetRemainingTime(Tickets));

        _run.Game.Advance(60, frame: 1);
        Assert.True(_inventory.TryRemoveFromInventory(Tickets, 1, "duel"));
        // The second ticket spent must not restart the wait: about 1740 seconds remain, give or
        // take a frame.
        Assert.InRange(refilling.GetRemainingTime(Tickets), Period - 61, Period - 59);

        var ends = 0;
        refilling.OnTimerEnd += _ => ends++;
        _run.Game.Advance(Period, frame: 1);
        Assert.Equal((4, 1), (refilling.GetInventoryCount(Tickets), ends));
        _run.Game.Advance(3 * Period, frame: 1);
        Assert.Equal((5, 2, 0), (refilling.GetInventoryCount(Tickets), ends, refilling.GetRemainingTime(Tickets)));
    }

    public void Dispose() => _run.Dispose();

    private RefillingInventoryManager Start(int count, int away)
    {
        Directory.CreateDirectory(DataFolders.Saves);
        Save("inventory.dat", $$"""{"inv":{"TestTickets":{{count}} },"inventoryDict":{"TestTickets":5} }""");
        // The file holds when the wait began, not when it ends, and must be on disk before the
        // managers start.
        Save("refilling_inv.txt", $$"""{"ro":{"TestTickets":{"ftst":{{Now - away}} } } }""");
        var time = _run.Game.Host.Stage.AddScene("Time").Node.Add(new Ticking());
        _inventory = _run.Start(new InventoryManager(), new GameCallbacksHandler(new SilentGame(Tickets)));
        return _run.Start(new RefillingInventoryManager(), time);
    }

    private static void Save(string name, string text)
    {
        using var file = File.CreateText(Path.Combine(DataFolders.Saves, name));
        file.Write(text);
    }
}
