/*
 * Checks the daily metrics from both ends: what the daily tracking row says about earlier play,
 * and how large the stored data grows. Both tests fill a PeriodicMetricsDataHandler by setting
 * DayNum and adding data, as the day is taken from the handler and not from the call.
 */
using Newtonsoft.Json;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Metrics;

namespace Tolvane.Tests.Sessions;

public sealed class DauTrackingTests : IDisposable
{
    private readonly GameRun _game = new();

    /// <summary>
    /// The last entry is today. For 3, 5, 5, 6 the day before is 5, with two sessions of 7 each,
    /// hence "2_14"; with day 3 alone there is nothing earlier.
    /// </summary>
    [Theory]
    [InlineData(new long[0], "0_0")]
    [InlineData(new long[] { 3 }, "0_0")]
    [InlineData(new long[] { 3, 5, 5, 6 }, "2_14")]
    public void The_daily_row_tells_of_the_last_day_before_this_one(long[] daysOfSessions, string expected)
    {
        var tracks = new RecordedTracks();
        var metrics = DependencyProvider.BindInstance(new PeriodicMetricsDataHandler());
        foreach (var day in daysOfSessions)
        {
            metrics.DayNum = day;
            metrics.AddData(PeriodicMetricPeriodType.Day, PeriodMetricType.SessionCount, 1);
            metrics.AddData(PeriodicMetricPeriodType.Day, PeriodMetricType.SessionLength, 7);
        }

        new GameCallbacksHandler(new SilentGame()) { IsInitComplete = true }.SendDauTracking(false);

        Assert.Equal([$"dau 0 0 False {expected} light", "install_source False"], tracks.Rows);
    }

    /// <summary>The file is read at each start. For a month the clock was years ahead.</summary>
    [Fact]
    public void Years_of_play_leave_a_small_file_that_knows_the_last_days()
    {
        var metrics = new PeriodicMetricsDataHandler();
        // Days 5000 to 5039 come first, then play goes on from 0 to 999.
        foreach (var day in Enumerable.Range(5000, 40).Concat(Enumerable.Range(0, 1000)))
        {
            metrics.SessionNum = metrics.DayNum = day;
            foreach (var period in Enum.GetValues<PeriodicMetricPeriodType>())
                for (var save = 0; save < PeriodicMetricObject.MAX_CAPACITY; save++)
                    metrics.AddData(period, PeriodMetricType.SessionLength, 1200);
        }

        // Written and read back, so the limits hold for what a start would load.
        var read = JsonConvert.DeserializeObject<PeriodicMetricDataObject>(JsonConvert.SerializeObject(metrics.DataObj))!;
        Assert.InRange(JsonConvert.SerializeObject(read).Length, 0, 20_000);
        // The high day numbers were stored earlier and must not push out the days played last.
        Assert.All(read.PeriodicMetricDataObjects.Values, period =>
            Assert.Equal([996, 997, 998, 999], period[PeriodMetricType.SessionLength].GetData().Keys.TakeLast(4)));
    }

    public void Dispose() => _game.Dispose();
}
