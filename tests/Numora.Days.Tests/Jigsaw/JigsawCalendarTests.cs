/*
 * Checks which jigsaw event runs and which comes next at a given local time. Each case turns its
 * text into a timestamp in the Berlin zone and compares both indices from FindEvents, where -1
 * means that none is running.
 */
using System.Globalization;
using Engine.Hosting.Headless;
using Numora.Jigsaw.Pictures;
using Tests.Shared;
using Tolvane.Common;

namespace Numora.Tests.Jigsaw;

/// <summary>On a clock with summer time, which must not move the events.</summary>
public sealed class JigsawCalendarTests() : GameTest(new HeadlessOptions { Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin") })
{
    // Rows come in pairs around the edges: at 23:00:00 event 1 still runs, one second later none
    // does. The rows at the end of March and October lie around the clock changes, where an hour's
    // error would show.
    [Theory]
    [InlineData("2025-12-31 12:00:00", -1, 0)]
    [InlineData("2026-01-05 00:30:00", 0, 1)]
    [InlineData("2026-01-18 23:59:59", -1, 1)]
    [InlineData("2026-01-19 00:00:00", 1, 2)]
    [InlineData("2026-02-01 23:00:00", 1, 2)]
    [InlineData("2026-02-01 23:00:01", -1, 2)]
    [InlineData("2026-03-05 12:00:00", 4, 5)]
    [InlineData("2026-03-29 23:59:59", -1, 6)]
    [InlineData("2026-03-30 00:00:00", 6, 7)]
    [InlineData("2026-10-26 00:00:00", 21, 22)]
    [InlineData("2035-12-24 12:00:00", 260, 261)]
    [InlineData("2036-06-01 12:00:00", -1, 261)]
    public void An_event_runs_from_its_midnight_to_an_hour_before_the_next(string now, int current, int next)
    {
        var timestamp = CommonUtil.ConvertToTimestamp(DateTime.Parse(now, CultureInfo.InvariantCulture));
        Assert.Equal((current, next), JigsawCalendar.Make().JigsawConfig.FindEvents(timestamp));
    }
}
