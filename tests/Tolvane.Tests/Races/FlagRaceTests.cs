/*
 * Runs a river race against a simulated clock, from its start through the reward to the following
 * race, and checks the bounds of the range types. The constructor binds the clock and the
 * inventory and registers the race's content before it initialises the controller, which depends
 * on them. The tests then move time forward or back and read the controller's state, the player's
 * rank and steps, and the flags in the inventory.
 */
using Tolvane.Containers;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Races;
using Tolvane.Races.Flags;
using Tolvane.Timing;

namespace Tolvane.Tests.Races;

/// <summary>Races of 100 seconds and 10 steps among five; 50 seconds between them.</summary>
public sealed class FlagRaceTests : IDisposable
{
    private static readonly InventoryItemEnum Flags = new(11, "TestFlags");

    private readonly AssetRun _run = new();
    private readonly InventoryManager _inventory;
    private readonly RaceController _race;

    public FlagRaceTests()
    {
        // The type argument binds the component as TimeManager instead of under its own type.
        DependencyProvider.BindInstance<TimeManager>(_run.Game.Host.Stage.AddScene("Time").Node.Add(new Ticking()));
        _inventory = _run.Start(new InventoryManager(), new GameCallbacksHandler(new SilentGame(Flags)));
        var content = _run.Game.Host.Content;
        content.Register(RiverRaceInfo.Key, new RiverRaceInfo { TotalRanks = 5, CoolDownTime = 50 });
        content.Register(RiverRaceConfigAsset.Key, new RiverRaceConfigAsset
        {
            RaceConfig = new RiverRaceConfig
            {
                Target = 10,
                TotalTime = 100,
                TimePerStep = new MinMax(5, 10),
                RankDiff = [new(1, 2), new(1, 2), new(1, 2), new(1, 2)],
                Rewards = [30, 20],
                RewardKey = Flags.Value,
            },
        });
        _race = new RaceController(new RaceFileHandler());
        _run.Game.Wait(_race.Initialize());
    }

    public void Dispose()
    {
        // The controller goes first, while the run it was built on still exists.
        _race.Dispose();
        _run.Dispose();
    }

    [Fact]
    public void A_race_is_won_paid_once_and_followed_by_the_next()
    {
        _race.StartRace();
        _run.Game.Advance(50, frame: 1);
        // The pair is rank and steps. Without a step the player is last of five after half the
        // race.
        Assert.Equal((5, 0), _race.PlayerData);
        _race.UpdateProgress(4);
        Assert.Equal((2, 4), _race.PlayerData);

        _race.UpdateProgress(6);
        Assert.Equal((RaceStateEnum.Rewards, (1, 10)), (_race.CurrentState, _race.PlayerData));
        // Neither the later step nor the second grant adds anything: the count stays at the 30 of
        // the first rank.
        _race.GrantRewards();
        _race.UpdateProgress(1);
        _race.GrantRewards();
        Assert.Equal(30, _inventory.GetCountForItem(Flags));
        // 50 of the 100 seconds are used, and 50 of cool-down follow the race, so about 100 remain
        // until the next one.
        Assert.InRange(_race.RemainingTime, 95, 105);

        // 110 seconds outlast those 100, so the second race is on. A further 105 outlast its own
        // 100 seconds, in which the player made no step.
        _run.Game.Advance(110, frame: 1);
        Assert.Equal((2, true), (_race.RaceId, _race.IsRaceActive));
        _run.Game.Advance(105, frame: 1);
        Assert.Equal(RaceStateEnum.NotStarted, _race.CurrentState);
    }

    [Fact]
    public void What_was_won_by_a_clock_that_was_ahead_can_be_taken_until_the_next_race()
    {
        _race.StartRace();
        _race.UpdateProgress(10);
        // Thirty days back puts the present well before the start of the race. The reward must
        // survive the check that follows.
        _run.Game.Time.Advance(-30 * 24 * 3600);
        _race.CheckForActiveRace();
        Assert.Equal(RaceStateEnum.Rewards, _race.CurrentState);
        _race.GrantRewards();
        Assert.Equal(30, _inventory.GetCountForItem(Flags));
    }

    [Fact]
    public void Ranges_hold_their_bounds()
    {
        // GetRandom leaves out the upper bound, so 3 to 5 gives 3 or 4, whereas GetClamped
        // includes it and turns 9 into 5.
        Assert.All(Enumerable.Range(0, 50), _ => Assert.InRange(new MinMax(3, 5).GetRandom(), 3, 4));
        Assert.Equal([3, 4, 5], new[] { 1, 4, 9 }.Select(new MinMax(3, 5).GetClamped));
        Assert.Equal([0.5f, 0.7f, 1], new[] { 0f, 0.7f, 2 }.Select(new MinMaxFloat(0.5f, 1).GetClamped));
    }
}
