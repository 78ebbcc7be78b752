using System.Diagnostics;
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

/// <summary>Rows of a process that is killed while the collector is down reach it from the next one.</summary>
public sealed class KilledGameTests
{
    private const string FolderVariable = "NUMORA_TRACK_FOLDER";
    private const string CollectorVariable = "NUMORA_TRACK_COLLECTOR";
    private const int BeforeKill = 150;
    private const int All = 250;

    private static readonly string? VictimFolder = Environment.GetEnvironmentVariable(FolderVariable);

    private readonly List<(string Id, int Number)> _arrived = [];
    private volatile bool _isCollectorWell;

    [Fact]
    public async Task Each_row_arrives_once_and_in_order()
    {
        var folder = Directory.CreateTempSubdirectory("numora-track-").FullName;
        using var collector = new HttpServer(Collect);
        await KillOnceRefused(folder, collector);
        Assert.Empty(_arrived);

        _isCollectorWell = true;
        SendRest(folder, collector.Url);
        Assert.Equal(Enumerable.Range(0, All), _arrived.Select(row => row.Number));
        Assert.Equal(All, _arrived.DistinctBy(row => row.Id).Count());
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The victim: runs in a process of its own until it is killed.</summary>
    [Fact(Explicit = true)]
    public void Track_until_killed()
    {
        Assert.SkipWhen(VictimFolder == null, "Only the test above starts it");
        using var run = Start(VictimFolder!, Environment.GetEnvironmentVariable(CollectorVariable)!);
        Add(0, BeforeKill);
        for (; ; )
        {
            Track.CheckAndSendTracking();
            run.Files.SaveAllFileData();
            run.Game.Frame(1);
            Thread.Yield();
        }
    }

    private static async Task KillOnceRefused(string folder, HttpServer collector)
    {
        var start = new ProcessStartInfo(
            Environment.ProcessPath!, ["-method", $"{typeof(KilledGameTests).FullName}.{nameof(Track_until_killed)}", "-explicit", "only"])
        {
            RedirectStandardOutput = true,
        };
        start.Environment[FolderVariable] = folder;
        start.Environment[CollectorVariable] = collector.Url;
        using var victim = Process.Start(start)!;
        var file = Path.Combine(folder, "saves", "TrackData.txt");
        var patience = Stopwatch.StartNew();
        while (collector.Requests.Count == 0 || !File.Exists(file) || !(await File.ReadAllTextAsync(file)).Contains($"\"p\":\"{BeforeKill - 1}\""))
        {
            Assert.True(patience.Elapsed.TotalSeconds < 60 && !victim.HasExited, "The victim neither sends nor saves.");
            await Task.Delay(10);
        }

        victim.Kill();
        await victim.WaitForExitAsync();
    }

    private static SaveRun Start(string folder, string collector)
    {
        var run = new SaveRun(new GameRun(folder: folder));
        ServiceSettings.Current = new ServiceSettings { TelemetryCollector = collector };
        ThreadDispatcher.TryCreateInstance();
        var user = DependencyProvider.BindInstance(new UserDataHandler());
        run.Game.Finish(user.Initialize());
        run.Game.Finish(InternetCheck.ForceCheckInternet());
        var queue = new TrackingQueue();
        queue.SetDependencies(new()
        {
            [typeof(UserDataHandler)] = user,
            [typeof(GameCallbacksHandler)] = new GameCallbacksHandler(new SilentGame()) { IsInitComplete = true },
        });
        run.Game.Finish(queue.Initialize());
        return run;
    }

    private static void Add(int from, int to)
    {
        for (var number = from; number < to; number++) Track.AddTracking("test", number.ToString());
    }

    private void SendRest(string folder, string collector)
    {
        using var run = Start(folder, collector);
        Add(BeforeKill, All);
        run.Game.Wait(() =>
        {
            Track.CheckAndSendTracking();
            lock (_arrived) return _arrived.Count >= All;
        });
    }

    private string Collect(HttpServer.Received request)
    {
        if (!_isCollectorWell) return HttpServer.Reply(500);
        var rows = JArray.Parse((string)JObject.Parse(request.Body)["d"]!["trackData"]!).Where(row => (string?)row["k"] == "test");
        lock (_arrived) _arrived.AddRange(rows.Select(row => ((string)row["ei"]!, (int)row["p"]!)));
        return HttpServer.Reply(200, "{}");
    }
}
