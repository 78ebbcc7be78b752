/*
 * Plays wins and losses against milestones at three and five wins, and reads back the streak, the
 * words shown for it, the signals and the gems in the inventory. Wins go through a helper that has
 * rewards granted at once. A second class does the same with a configuration without milestones.
 */
using Tolvane.Mechanics.Streak;

namespace Tolvane.Tests.Mechanics;

/// <summary>Three and five wins in a row are worth something.</summary>
public sealed class StreakTests() : MechanicRun(new StreakConfig
{
    Milestones = [new(3), new(3), new(3), new(5, Gift(10)), new(5), new(0, Gift(50))],
})
{
    [Theory]
    [InlineData(0, "3 wins until next reward!")]
    [InlineData(2, "1 win until next reward!")]
    [InlineData(3, "2 wins until next reward!")]
    [InlineData(5, "Max streak reached!")]
    public void It_says_how_far_the_next_reward_is(int wins, string words)
    {
        var streak = Start<StreakManager>();
        Win(streak, wins);
        Assert.Equal(words, streak.GetProgressToNextMilestone());
    }

    [Fact]
    public void The_highest_streak_is_worth_something_again_and_again()
    {
        var streak = Start<StreakManager>();
        Win(streak, 6);
        // The sixth win leaves the streak at 5, the highest milestone, yet the gems exceed the 60
        // that the gifts of 10 and 50 would bring once each.
        Assert.Equal((5, 5, 110), (streak.CurrentStreak, streak.BestStreak, Inventory.GetCountForItem(Gems)));
    }

    [Fact]
    public void A_loss_or_a_level_that_was_left_ends_it()
    {
        var (streak, broken) = (Start<StreakManager>(), 0);
        Bus.Register<StreakBrokenSignal>(_ => broken++);
        // Nothing has been won yet, so this loss sends no signal; only the one after two wins
        // does.
        streak.OnLevelFailed();
        Win(streak, 2);
        streak.OnLevelFailed();
        Win(streak, 1);
        // Restarting in the middle of a level ends the streak of 1 without a signal, while the
        // best of 2 stays.
        streak.SetInGameplay(true);
        streak = Start<StreakManager>();
        Assert.Equal((1, 0, 2), (broken, streak.CurrentStreak, streak.BestStreak));
    }

    private static void Win(StreakManager streak, int times)
    {
        for (var win = 0; win < times; win++)
            streak.OnLevelCompleted(autoGrantReward: true);
    }
}

public sealed class NoStreakTests() : MechanicRun(new StreakConfig())
{
    [Fact]
    public void An_empty_configuration_counts_nothing()
    {
        var streak = Start<StreakManager>();
        streak.OnLevelCompleted(autoGrantReward: true);
        Assert.Equal((0, -1, false), (streak.CurrentStreak, streak.GetNextMilestone(), streak.IsAtMilestone()));
    }
}
