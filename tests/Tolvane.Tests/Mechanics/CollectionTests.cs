/*
 * Runs two collections that count the same shells: Beach, which has no end, and Tide, which lasts
 * a day and repeats. Find changes the inventory, the mechanics count the change, and a signal with
 * collection and checkpoint index asks for the reward. Gems come from the collection that was
 * asked for, so the other one's pending rewards do not disturb the sums.
 */
using Tolvane.Collections;
using Tolvane.Items;

namespace Tolvane.Tests.Mechanics;

/// <summary>Shells are collected for gems.</summary>
public sealed class CollectionTests() : MechanicRun(new GenericCollectionManagerAsset
{
    GenericCollections = new Dictionary<CollectionFeatureNameEnum, GenericCollectionAsset>
    {
        [Beach] = new() { Checkpoints = [Point(3), Point(5), Point(20)] },
        [Tide] = new() { Checkpoints = [Point(2), Point(4)], DurationInSeconds = Day, IsRepeatingCollection = true },
    },
})
{
    // Static, because the arguments of the base constructor already use them.
    private static readonly CollectionFeatureNameEnum Beach = new(1, "TestBeach");
    private static readonly CollectionFeatureNameEnum Tide = new(2, "TestTide");

    [Fact]
    public void Any_change_counts_and_reaches_one_checkpoint()
    {
        var collections = Start<GenericCollectionMechanicManager>();
        var beach = collections.GetMechanic(Beach)!;
        Find(3);
        Inventory.TryRemoveFromInventory(Shells, 2, "test");
        // Taking shells away counts as well: 3 added and 2 removed make 5, which reaches the
        // checkpoints at 3 and 5.
        Assert.Equal((5, 2), (beach.TotalItemsCollected, beach.CompletedCheckpoints));
        beach = Start<GenericCollectionMechanicManager>().GetMechanic(Beach)!;
        Find(100);
        Assert.Equal((105, 3, 0L), (beach.TotalItemsCollected, beach.CompletedCheckpoints, beach.Data.StartTime));
    }

    [Fact]
    public void What_is_collected_together_is_told_in_one_line_and_given_once()
    {
        Start<GenericCollectionMechanicManager>();
        var lines = new List<string>();
        Bus.Register<GrantedCheckpointRewardsSignal>(signal => lines.AddRange(signal.RewardsGranted.Select(line => $"{line.Quantity} {line.Item}")));
        Find(6);
        Bus.Fire(new TryCollectCheckpointRewardSignal(Beach, 0));
        Bus.Fire(new TryCollectCheckpointRewardSignal(Beach, 1));
        // Checkpoints 3 and 5 are merged into one line of 8, and asking for both does not pay
        // twice.
        Assert.Equal(["8 MechanicGems"], lines);
        Assert.Equal(8, Inventory.GetCountForItem(Gems));
    }

    [Fact]
    public void A_collection_begins_anew_when_it_is_full_or_its_time_is_over()
    {
        var tide = Start<GenericCollectionMechanicManager>().GetMechanic(Tide)!;
        Find(4);
        Assert.True(tide.AreAnyRewardsPending());
        Bus.Fire(new TryCollectCheckpointRewardSignal(Tide, 1));
        // The reward for the last checkpoint brings 2 + 4 gems and sets the count back to 0.
        Assert.Equal((0, 6), (tide.TotalItemsCollected, Inventory.GetCountForItem(Gems)));

        Find(1);
        Pass(Day + 5);
        Assert.Equal(0, tide.TotalItemsCollected);
        Find(1);
        Game.Time.Advance(2 * Day);
        // Time that ran out without a running manager is noticed at the next start.
        Assert.Equal(0, Start<GenericCollectionMechanicManager>().GetMechanic(Tide)!.TotalItemsCollected);
    }

    private void Find(int shells) => Inventory.AddToInventory(Shells, shells, "test");

    // Shells needed in total and gems given are the same number, so five shells are worth five
    // gems.
    private static CollectionFeatureCheckpointConfig Point(int shells) =>
        new(new Dictionary<string, int> { [Shells.Value] = shells }, new InventoryGrantItem(shells, Gems));
}
