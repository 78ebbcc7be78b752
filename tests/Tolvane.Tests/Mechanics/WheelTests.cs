/*
 * Follows which probability list the wheel picks for each spin, across a restart and into the next
 * day. Every list holds a single segment of weight 1, so the segment's number tells which list was
 * used. Ordinary lists carry 0 to 4, and the lists for the first spins carry 10, 11 and 20.
 */
using Tolvane.Core.Conditionals;
using Tolvane.Items;
using Tolvane.Mechanics.Wheel;

namespace Tolvane.Tests.Mechanics;

/// <summary>Eight segments; two free spins a day and three for films. The first spins ever have odds of their own.</summary>
public sealed class WheelTests() : MechanicRun(new SpinTheWheelAsset
{
    Rewards = new() { Items = [.. Enumerable.Range(1, 8).Select(amount => new ConditionalEntry<SingleReward> { Value = new(new InventoryGrantItem(amount, Gems)) })] },
    FreeSpinsCount = 2,
    W2eSpinsCount = 3,
    ProbabilityLists = [.. Enumerable.Range(0, 5).Select(Always)],
    FreeSpinJackpotProbabilityLists = [Always(10), Always(11)],
    W2eSpinJackpotProbabilityLists = [Always(20)],
})
{
    [Fact]
    public void The_first_spins_are_luckier_and_each_day_has_its_own()
    {
        var wheel = Start<SpinTheWheelManager>();
        Assert.Equal((5, 8), (wheel.GetTotalSpins(), wheel.GetSpinTheWheelRewards().Count));
        // Two free spins use up 10 and 11, the first film spin takes 20, and the fourth spin falls
        // back to the ordinary list at its own index, 3.
        Assert.Equal([10, 11, 20, 3], Spin(wheel, 4));

        wheel = Start<SpinTheWheelManager>();
        Assert.Equal([4], Spin(wheel, 1));
        var days = 0;
        wheel.OnDayComplete = () => days++;
        // From noon, thirteen hours lead past midnight: the index returns to 0, but the lucky
        // lists stay used up.
        Pass(13 * Hour);
        Assert.Equal([0, 1, 2], Spin(wheel, 3));
        Assert.Equal(1, days);
    }

    private static RewardProbabilityList Always(int segment) => new([new RewardProbability(segment, 1)]);

    private static List<int> Spin(SpinTheWheelManager wheel, int times)
    {
        var segments = new List<int>();
        for (var spin = 0; spin < times; spin++)
        {
            segments.Add(wheel.GetSpinTheWheelRewardProbabilityList().Probabilities[0].RewardIndex);
            wheel.IncrementSpinTheWheelIndex();
        }

        return segments;
    }
}
