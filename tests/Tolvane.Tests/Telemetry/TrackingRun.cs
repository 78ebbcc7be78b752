/*
 * Prepares what a TrackingQueue needs: saves, a user, the collector's address and a finished
 * internet check. Start can be called repeatedly on one run, each time giving a new queue over the
 * same saves. Add and SendUntil work through the static Track, and so do not need the queue that
 * Start returns.
 */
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

/// <summary>A game that is ready to report to a collector.</summary>
internal sealed class TrackingRun : IDisposable
{
    private readonly UserDataHandler _user;
    private readonly GameCallbacksHandler _callbacks = new(new SilentGame()) { IsInitComplete = true };

    public TrackingRun(string collector, string? folder = null)
    {
        // Passing the folder of an earlier run lets this one find its saves, which is how rows
        // move from one process to the next.
        Saves = new SaveRun(new GameRun(folder: folder));
        _user = DependencyProvider.BindInstance(new UserDataHandler());
        ServiceSettings.Current = new ServiceSettings { TelemetryCollector = collector };
        ThreadDispatcher.TryCreateInstance();
        Saves.Game.Finish(_user.Initialize());
        Saves.Game.Finish(InternetCheck.ForceCheckInternet());
    }

    public SaveRun Saves { get; }

    /// <summary>What a request to the collector brings.</summary>
    public static JArray ReadRows(HttpServer.Received request) =>
        JArray.Parse((string)JObject.Parse(request.Body)["d"]!["trackData"]!);

    /// <summary>Numbered rows of the kind "test".</summary>
    public static void Add(int from, int to)
    {
        // The end is exclusive: Add(130, 150) makes rows 130 to 149, so the next call can begin at
        // 150.
        for (var number = from; number < to; number++)
            Track.AddTracking("test", number.ToString());
    }

    /// <summary>A new queue, which knows only the file of the former one.</summary>
    public TrackingQueue Start()
    {
        var queue = new TrackingQueue().With(_user, _callbacks, new Ticking());
        // Has to happen before Initialize. Otherwise the new queue could meet the former handler,
        // with its rows in memory, and the tests would no longer prove that the file is enough.
        DependencyProvider.UnBindInstance(DependencyProvider.TryGetInstance<TrackFileHandler>());
        Saves.Game.Finish(queue.Initialize());
        return queue;
    }

    public void SendUntil(Func<bool> isDone) => Saves.Game.Wait(() =>
    {
        // Asks for sending on each pass, before the condition is checked, so a refused request is
        // followed by further tries.
        Track.CheckAndSendTracking();
        return isDone();
    });

    public void Dispose() => Saves.Dispose();
}
