/*
 * Checks when the treasure ladder can be climbed and which step it is on. A first manager takes
 * some steps, the clock moves on, and a second manager judges the stored state. At 24 hours it is
 * already closed, and after 24 + 48 hours it returns at step 0.
 */
using Tolvane.Items;
using Tolvane.Mechanics.Ladder;

namespace Tolvane.Tests.Mechanics;

/// <summary>Five steps in a day, then two days of rest.</summary>
public sealed class LadderTests() : MechanicRun(new TreasureLadderAsset
{
    RewardsData = [.. Enumerable.Range(1, 5).Select(step => new SingleRewardData { Rewards = [new SingleReward(new InventoryGrantItem(step, Gems))] })],
    SurfacingTime = 24,
    CooldownTime = 48,
})
{
    /// <param name="hours">Since it came.</param>
    /// <param name="taken">Steps before that.</param>
    [Theory]
    [InlineData(0, 0, true, 0)]
    [InlineData(23, 4, true, 4)]
    [InlineData(23, 5, false, 5)]
    [InlineData(24, 2, false, 2)]
    [InlineData(50, 2, false, 2)]
    [InlineData(73, 2, true, 0)]
    public void It_can_be_climbed_for_a_day_and_then_rests(int hours, int taken, bool isShown, int index)
    {
        var ladder = Start<TreasureLadderManager>();
        for (var step = 0; step < taken; step++)
            ladder.IncrementTreasureLadderIndex();
        Game.Time.Advance(hours * Hour);
        ladder = Start<TreasureLadderManager>();

        Assert.Equal((isShown, index), (ladder.CanShowTreasureLadder(), ladder.GetTreasureLadderIndex()));
        // With all five steps taken at hour 23 it is hidden, but its time has not run out.
        Assert.Equal(hours is 24 or 50, ladder.GetTimeRemaining() == 0);
    }
}
