using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Network;
using Tolvane.Network.Connectivity;
using Tolvane.Players;
using Tolvane.Telemetry;
using Tolvane.Tests.Data;
using Tolvane.Tests.Network;
using Tolvane.Tracking;

namespace Tolvane.Tests.Telemetry;

public sealed class TrackingQueueTests : IDisposable
{
    private readonly SaveRun _run = new();
    private readonly UserDataHandler _user = DependencyProvider.BindInstance(new UserDataHandler());
    private readonly GameCallbacksHandler _callbacks = new(new SilentGame()) { IsInitComplete = true };
    private readonly HttpServer _collector;
    private readonly List<string> _arrived = [];
    private bool _isCollectorWell;

    public TrackingQueueTests()
    {
        _collector = new HttpServer(Collect);
        ServiceSettings.Current = new ServiceSettings { TelemetryCollector = _collector.Url };
        ThreadDispatcher.TryCreateInstance();
        _run.Game.Finish(_user.Initialize());
        _run.Game.Finish(InternetCheck.ForceCheckInternet());
    }

    [Fact]
    public void Rows_outlive_a_broken_collector_and_a_killed_game_and_arrive_once_and_in_order()
    {
        Start();
        Add(0, 130);
        _run.Game.Wait(() => _collector.Requests.Count > 0);
        Add(130, 150);
        _run.Pause();

        // Nobody says goodbye to the first queue: the second knows only the file.
        Start();
        Add(150, 250);
        _isCollectorWell = true;
        WaitForRows(250);

        Assert.Equal(Enumerable.Range(0, 250).Select(number => number.ToString()), Arrived());
    }

    [Fact]
    public void A_restart_of_the_game_takes_the_rows_along()
    {
        var queue = Start();
        Add(0, 20);
        queue.Dispose();
        Add(20, 30);
        Start();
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
        Start();
        _run.Game.Host.Life.PauseChanged += _ =>
        {
            Track.AddTracking("test", "0", immediate: true);
            _run.Pause();
        };
        _run.Game.Headless.Quit();
        Assert.Equal(isCollectorWell ? ["0"] : [], Arrived());

        Start();
        Add(1, 2);
        _isCollectorWell = true;
        WaitForRows(2);
        Assert.Equal(["0", "1"], Arrived());
    }

    public void Dispose()
    {
        _run.Dispose();
        _collector.Dispose();
    }

    private static void Add(int from, int to)
    {
        for (var number = from; number < to; number++) Track.AddTracking("test", number.ToString());
    }

    private TrackingQueue Start()
    {
        var queue = new TrackingQueue();
        queue.SetDependencies(new() { [typeof(UserDataHandler)] = _user, [typeof(GameCallbacksHandler)] = _callbacks });
        DependencyProvider.UnBindInstance(DependencyProvider.TryGetInstance<TrackFileHandler>());
        _run.Game.Finish(queue.Initialize());
        return queue;
    }

    private void WaitForRows(int count) => _run.Game.Wait(() =>
    {
        Track.CheckAndSendTracking();
        return Count() >= count;
    });

    private string Collect(HttpServer.Received request)
    {
        if (!_isCollectorWell) return HttpServer.Reply(500);
        var rows = JArray.Parse((string)JObject.Parse(request.Body)["d"]!["trackData"]!);
        lock (_arrived) _arrived.AddRange(rows.Where(row => (string?)row["k"] == "test").Select(row => (string)row["p"]!));
        return HttpServer.Reply(200, "{}");
    }

    private int Count()
    {
        lock (_arrived) return _arrived.Count;
    }

    private string[] Arrived()
    {
        lock (_arrived) return [.. _arrived];
    }
}
