/*
 * Checks which events InAppEventsManager passes on, and how often, by reading the tracking rows
 * and the log files of the local services. A test sends events through the manager's static
 * methods, lets the game run until they are done and compares what was heard. Start brings up the
 * user data, the services and the manager, and Told reads a service's log back. The test framework
 * makes a new instance for each test, so the run and the user are not shared.
 */
using Engine.Hosting;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Economy;
using Tolvane.Players;
using Tolvane.Services;
using Tolvane.Services.Local;
using Tolvane.Telemetry;
using Tolvane.Tests.Data;

namespace Tolvane.Tests.Telemetry;

public sealed class InAppEventsTests : IDisposable
{
    /// <summary>
    /// The ladder test depends on these steps: its names rise by 0.10 up to 0_50, go on to 1_00,
    /// and turn into 2_00_plus for a revenue of 2.5.
    /// </summary>
    private static readonly InAppEventsAsset Asset = new()
    {
        LtvEvents = [new(0.1f, 0.1f, 0.5f), new(1, 0, 2), new(1, 1, 2)],
        EndCohortDay = 7,
        AppServicesEventsToFire = ["lifetime_purchased"],
    };

    private readonly AssetRun _run = new(null, Asset);
    private readonly UserDataHandler _user = new();

    [Fact]
    public void An_early_event_waits_and_is_told_once()
    {
        // Sent before any manager has been started, so the task must still be open after a second
        // of game time.
        var early = InAppEventsManager.SendLifeTimeOnceEvent("early", "test");
        _run.Game.Advance(1);
        Assert.False(early.IsCompleted);

        Start();
        // The waiting event completes once the manager runs. Sending the same name again adds
        // nothing, but a count makes it an event of its own: early with 3 is tracked as early_3.
        _run.Game.Headless.Finish(early);
        _run.Game.Finish(InAppEventsManager.SendLifeTimeOnceEvent("early", "test"));
        _run.Game.Finish(InAppEventsManager.SendLifeTimeOnceEvent("early", 3, "test"));
        Assert.Equal(["in_app_events test early", "in_app_events test early_3"], _run.Tracks.Rows.Where(row => row.Contains("early")));
        Assert.Empty(Told("analytics"));
        // The social log holds one line before these two, which Skip drops. It gets the count as
        // part of the name, while attribution gets the plain name with the count as a value.
        Assert.Equal(["early", "early_3"], Told("social").Skip(1));
        Assert.Equal(["early", """early {"count":3}"""], Told("attribution"));
    }

    [Fact]
    public void Of_all_levels_that_were_told_only_the_last_one_is_remembered()
    {
        var path = SaveRun.PathOf("in_app_events.dat");
        // The file must be there before Start, because the manager takes what was already told
        // from it. Of the seeded levels 1, 2 and 3 only 3 survives loading.
        SafeFile.WriteAllText(path, """{"ltes":["loading","level_completed_1","level_completed_2","early","level_completed_3"]}""");
        Start();
        foreach (var name in new[] { "early", "level_completed_3", "level_completed_4" })
            _run.Game.Finish(InAppEventsManager.SendLifeTimeOnceEvent(name, "test"));
        // Both early and level_completed_3 are known from the file and stay silent, so level 4 is
        // the only news.
        Assert.Equal(["level_completed_4"], Told("attribution"));

        _run.Game.Wait(_run.Files.SaveAllFileData());
        Assert.Contains("""["loading","early","level_completed_3","level_completed_4"]""", File.ReadAllText(path));
    }

    [Theory]
    [InlineData(0.05, "")]
    [InlineData(0.34, "0_10 0_20 0_30 d0_0_30")]
    [InlineData(0.5001, "0_10 0_20 0_30 0_40 0_50 d0_0_50")]
    [InlineData(1.5, "0_10 0_20 0_30 0_40 0_50 1_00 d0_1_00")]
    [InlineData(2.5, "2_00_plus d0_2_00_plus")]
    public void Ad_revenue_climbs_a_ladder(double revenue, string expected)
    {
        Start();
        // The second call with the same revenue must add nothing. For 0.34 the steps 0_10, 0_20
        // and 0_30 are told once each, while the d0 name comes only for the highest step reached,
        // 0_30.
        InAppEventsManager.SendLtvEvents(revenue);
        InAppEventsManager.SendLtvEvents(revenue);
        _run.Game.Advance(1);
        Assert.Equal(expected, string.Join(' ', Told("attribution").Select(line => line.Replace("ads_ltv_", ""))));
    }

    [Fact]
    public void Purchases_are_told_with_the_price_of_their_name()
    {
        Start();
        // The name ends in 4_99 while the price paid is 5.49 EUR. The expected rows carry 4.99,
        // and neither 5.49 nor the currency shows up in them.
        var product = new PurchasedProduct("numora.coins.4_99", "t1", 5.49m, "EUR");
        _run.Game.Finish(InAppEventsManager.SendPurchaseEvent(product, isRestored: false, "4.99"));
        // A restore is tracked under a name of its own with a closing True, and brings no second
        // lifetime_purchased.
        _run.Game.Finish(InAppEventsManager.SendPurchaseEvent(product, isRestored: true, "4.99"));
        Assert.Equal(
            ["in_app_events revenue lifetime_purchased", "in_app_events revenue purchase 4.99 False 4.99", "in_app_events revenue restore_purchase 4.99 False 4.99 True"],
            _run.Tracks.Rows.Where(row => row.StartsWith("in_app_events", StringComparison.Ordinal)));
    }

    /// <summary>
    /// The first case sits exactly on all limits: day 3, 10 levels and 1 + 1 = 2 of revenue, so the
    /// limits themselves count. Each other case breaks one of them: a day too late, a level too
    /// few, or 1.5 of revenue.
    /// </summary>
    [Theory]
    [InlineData(3, 10, 1, 1, true)]
    [InlineData(4, 10, 1, 1, false)]
    [InlineData(3, 9, 1, 1, false)]
    [InlineData(3, 10, 1, 0.5, false)]
    public void Growth_needs_levels_and_revenue_in_time(int days, int levels, double purchases, double ads, bool expected) => Assert.Equal(
        expected,
        new GameBasedEvents { EventName = "grown", DaysSinceInstall = 3, PuzzleClearedThreshold = 10, RevenueThreshold = 2 }
            .IsReached(days, levels, purchases, ads));

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// The services are bound before the manager starts, so they are in place for any lookup it
    /// makes. A test that needs a save file or an early event has to prepare it before this call.
    /// </summary>
    private void Start()
    {
        _run.Start(_user);
        DependencyProvider.BindInstance<MMPManager>(new AttributionWrapper(new LocalAttribution()));
        DependencyProvider.BindInstance(new AppServicesWrapper(new LocalAppServices()));
        DependencyProvider.BindSingletonComponent<SocialWrapper>();
        _run.Start(new InAppEventsManager(new StoreManager()));
        _run.Game.Advance(1);
    }

    /// <summary>What a service heard, without the times.</summary>
    private static IEnumerable<string> Told(string service)
    {
        // Splitting into at most three parts drops the first two fields and keeps spaces in the
        // rest, so a text such as early {"count":3} stays whole. A service that has not written a
        // log counts as having heard nothing.
        var log = Path.Combine(DataFolders.Logs, service, "events.log");
        return File.Exists(log) ? File.ReadAllLines(log).Select(line => line.Split(' ', 3)[2].Trim()) : [];
    }
}
