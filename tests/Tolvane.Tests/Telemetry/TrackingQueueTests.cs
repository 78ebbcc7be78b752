/*
 * Tests within one process that queued rows reach the collector once and in order, however the
 * queue before ended. Each test starts a queue through TrackingRun, ends or abandons it, starts
 * another on the same saves and compares the rows that arrived. The collector answers 500 until
 * _isCollectorWell is set, and Collect records rows only after that. Because the server's handler
 * fills _arrived, it is read and written under its lock.
 */
using Tolvane.Tests.Network;
using Tolvane.Tracking;

namespace Tolvane.Tests.Telemetry;

public sealed class TrackingQueueTests : IDisposable
{
    private readonly HttpServer _collector;
    private readonly TrackingRun _run;
    private readonly List<string> _arrived = [];
    private bool _isCollectorWell;

    public TrackingQueueTests()
    {
        // The server comes first because the run needs its address. Dispose goes the other way
        // round, so the run ends while its collector still answers.
        _collector = new HttpServer(Collect);
        _run = new TrackingRun(_collector.Url);
    }

    [Fact]
    public void Rows_outlive_a_broken_collector_and_a_killed_game_and_arrive_once_and_in_order()
    {
        _run.Start();
        TrackingRun.Add(0, 130);
        // Once a request has come in, sending has been tried and refused. Rows 130 to 149
        // therefore join a queue that already has a failure behind it.
        _run.Saves.Game.Wait(() => _collector.Requests.Count > 0);
        TrackingRun.Add(130, 150);
        _run.Saves.Pause();

        // Nobody says goodbye to the first queue: the second knows only the file.
        _run.Start();
        TrackingRun.Add(150, 250);
        _isCollectorWell = true;
        WaitForRows(250);

        Assert.Equal(Enumerable.Range(0, 250).Select(number => number.ToString()), Arrived());
    }

    [Fact]
    public void A_restart_of_the_game_takes_the_rows_along()
    {
        var queue = _run.Start();
        TrackingRun.Add(0, 20);
        queue.Dispose();
        // No queue is running at this point. Rows 20 to 29 must still be kept and follow the first
        // twenty.
        TrackingRun.Add(20, 30);
        _run.Start();
        _isCollectorWell = true;
        WaitForRows(30);
        Assert.Equal(Enumerable.Range(0, 30).Select(number => number.ToString()), Arrived());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_cannot_wait_goes_out_while_the_game_closes_or_with_the_next_start(bool isCollectorWell)
    {
        _isCollectorWell = isCollectorWell;
        _run.Start();
        // The row is added in the middle of closing, when the game reports its pause. Being
        // immediate, it must reach a working collector before Quit is over.
        _run.Saves.Game.Host.Life.PauseChanged += _ =>
        {
            Track.AddTracking("test", "0", immediate: true);
            _run.Saves.Pause();
        };
        _run.Saves.Game.Headless.Quit();
        Assert.Equal(isCollectorWell ? ["0"] : [], Arrived());

        _run.Start();
        // Adds the single row 1. If the collector was well, row 0 must not come a second time; if
        // not, it must come from the save and still be ahead of row 1.
        TrackingRun.Add(1, 2);
        _isCollectorWell = true;
        WaitForRows(2);
        Assert.Equal(["0", "1"], Arrived());
    }

    public void Dispose()
    {
        _run.Dispose();
        _collector.Dispose();
    }

    /// <summary>
    /// Stops at count or more, so surplus rows end the wait too and then show up in the comparison.
    /// </summary>
    private void WaitForRows(int count) => _run.SendUntil(() => Count() >= count);

    private string Collect(HttpServer.Received request)
    {
        if (!_isCollectorWell)
            return HttpServer.Reply(500);
        var rows = TrackingRun.ReadRows(request);
        lock (_arrived)
            _arrived.AddRange(rows.Where(row => (string?)row["k"] == "test").Select(row => (string)row["p"]!));
        return HttpServer.Reply(200, "{}");
    }

    private int Count()
    {
        lock (_arrived)
            return _arrived.Count;
    }

    private string[] Arrived()
    {
        // Returns a copy made under the lock, so a comparison does not walk a list that is still
        // growing.
        lock (_arrived)
            return [.. _arrived];
    }
}
