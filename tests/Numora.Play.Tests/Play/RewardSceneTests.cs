/*
 * Checks that RewardScene reaches its lead-on callback when the reward content is missing or when
 * either step of its controller throws. The nested controller logs each step into the list that
 * the callback also writes to, so the joined log shows both which steps ran and in what order.
 */
using Engine.Scene;
using Numora.Play.Screens;
using Tests.Shared;

namespace Numora.Tests.Play;

public sealed class RewardSceneTests : GameTest
{
    private readonly List<string> _log = [];

    [Theory]
    [InlineData("", "prepared shown")]
    [InlineData("none", "on")]
    [InlineData("prepared", "prepared on")]
    [InlineData("shown", "prepared shown on")]
    public void Every_way_leads_on(string failure, string expected)
    {
        // With "none" nothing is registered under the key, so no step runs and the log holds just
        // "on".
        if (failure != "none")
            Game.Host.Content.Register("rewards", new Template<Rewards>(() => new Node("Rewards").Add(new Rewards(_log, failure))));

        var scene = new RewardScene<int, int>("rewards", Scene, () => _log.Add("on"));
        scene.Prepare(1, 2);
        scene.PlayAndLeadOn();
        Assert.Equal(expected, string.Join(' ', _log));
    }

    private sealed class Rewards(List<string> log, string failure) : Component, IRewardGrantController<int, int>
    {
        public void Initialize(int solved, int reward) => Do("prepared");

        public void PlayRewardAnimation() => Do("shown");

        private void Do(string step)
        {
            // Logged before the throw, so a failing step still shows: failure "shown" gives
            // "prepared shown on".
            log.Add(step);
            if (step == failure)
                throw new InvalidOperationException(step);
        }
    }
}
