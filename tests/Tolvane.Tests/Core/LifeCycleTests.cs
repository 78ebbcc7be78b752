/*
 * Drives the life cycle handler by hand through pause and resume. One test checks after which
 * absence the inactivity handler asks for a restart, the other that subscribers are shielded from
 * each other's failures. The constructor starts and binds the handler first, so that it is there
 * before a test adds anything that builds on it.
 */
using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.Sessions;

namespace Tolvane.Tests.Core;

public sealed class LifeCycleTests : IDisposable
{
    private readonly GameRun _game = new();
    private readonly OrrinLifeCycleHandler _life = new();

    public LifeCycleTests()
    {
        _game.Finish(_life.Initialize());
        DependencyProvider.BindInstance(_life);
    }

    /// <summary>Who is in the middle of a duel does not lose it because the clock was put back by some hours.</summary>
    [Theory]
    [InlineData(3600, null)]
    [InlineData(3601, "inactive")]
    [InlineData(-86400, null)]
    [InlineData(-86401, "inactive")]
    public void More_than_an_hour_away_restarts_the_game(int secondsAway, string? source)
    {
        string? restart = null;
        BootDependencyEvents.OnRestartGame += by => restart = by;
        DependencyProvider.BindInstance(new InactivityRestartHandler().With()).Initialize();

        _life.DoOnApplicationPause(true);
        // Only the game's clock moves between pause and resume. Exactly 3600 seconds forward or
        // 86400 back is still accepted, and one second more either way restarts.
        _game.Time.Now = _game.Time.Now.AddSeconds(secondsAway);
        _life.DoOnApplicationPause(false);

        Assert.Equal(source, restart);
    }

    [Fact]
    public void A_failing_subscriber_does_not_keep_the_news_from_the_next()
    {
        var heard = new List<bool>();
        // Subscribed first on purpose: a plain call of the event would end at this exception and
        // not reach the second subscriber.
        _life.OnApplicationPause += _ => throw new InvalidOperationException("deaf");
        _life.OnApplicationPause += heard.Add;

        _life.DoOnApplicationPause(true);

        Assert.Equal([true], heard);
        Assert.Equal(["OrrinLifeCycleHandler.DoOnApplicationPause: True", "deaf"], _game.Reports.All());
    }

    public void Dispose() => _game.Dispose();
}
