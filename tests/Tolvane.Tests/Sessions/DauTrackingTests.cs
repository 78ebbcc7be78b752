using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Metrics;

namespace Tolvane.Tests.Sessions;

public sealed class DauTrackingTests : IDisposable
{
    private readonly GameRun _game = new();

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

    public void Dispose() => _game.Dispose();
}
