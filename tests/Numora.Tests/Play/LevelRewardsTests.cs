/*
 * Runs LevelRewards with a rewards component that throws at a chosen step, and compares the order
 * of what happened as a line of words. The component and the two callbacks write to the same log.
 */
using Engine.Scene;
using Numora.Play.Screens;
using Tests.Shared;

namespace Numora.Tests.Play;

/// <summary>Whatever fails, the player is paid once and gets on.</summary>
public sealed class LevelRewardsTests : GameTest
{
    private readonly List<string> _log = [];

    [Theory]
    [InlineData("", "paid shown")]
    [InlineData("none", "plainly on")]
    [InlineData("paid", "paid on")]
    [InlineData("shown", "paid shown on")]
    public void Every_way_leads_on(string failure, string expected)
    {
        // With "none" nothing is registered under the key, so the plain grant has to step in.
        if (failure != "none")
            Game.Host.Content.Register("rewards", new Template<Rewards>(() => new Node("Rewards").Add(new Rewards(_log, failure))));

        var rewards = new LevelRewards<int>("rewards", 1, Scene) { GrantPlainly = () => _log.Add("plainly"), LeadOn = () => _log.Add("on") };
        rewards.Grant();
        // The second call must not pay again.
        rewards.Grant();
        rewards.ShowAndLeadOn();
        Assert.Equal(expected, string.Join(' ', _log));
    }

    private sealed class Rewards(List<string> log, string failure) : Component, IRewardGrantController<int>
    {
        public void Initialize(int solved) => Do("paid");

        public void PlayRewardAnimation() => Do("shown");

        private void Do(string step)
        {
            // Logged before the throw, so a failing step still appears: "paid" then leads to "paid
            // on", without the animation.
            log.Add(step);
            if (step == failure)
                throw new InvalidOperationException(step);
        }
    }
}
