/*
 * Proves that tracking rows survive the death of their process. The test starts its own executable
 * again as a victim, which queues rows against a collector that answers 500 and saves them until
 * it is killed. A second run in this process then opens the same folder, adds the remaining rows
 * and sends to a collector that now answers 200. Folder and collector address reach the victim
 * through environment variables, and Collect records what was accepted.
 */
using System.Diagnostics;
using Tolvane.Tests.Data;
using Tolvane.Tests.Network;
using Tolvane.Tracking;

namespace Tolvane.Tests.Telemetry;

/// <summary>Rows of a process that is killed while the collector is down reach it from the next one.</summary>
public sealed class KilledGameTests
{
    private const string FolderVariable = "NUMORA_TRACK_FOLDER";
    private const string CollectorVariable = "NUMORA_TRACK_COLLECTOR";
    /// <summary>
    /// The victim adds rows 0 to 149 and its successor 150 to 249, so the numbers join without a
    /// gap or an overlap.
    /// </summary>
    private const int BeforeKill = 150;
    private const int All = 250;

    /// <summary>
    /// Null in an ordinary test run and set only in the victim, so it also decides whether
    /// Track_until_killed is skipped.
    /// </summary>
    private static readonly string? VictimFolder = Environment.GetEnvironmentVariable(FolderVariable);

    private readonly List<(string Id, int Number)> _arrived = [];
    /// <summary>
    /// Volatile because the test switches it while the collector's handler reads it, which may
    /// happen on another thread.
    /// </summary>
    private volatile bool _isCollectorWell;

    [Fact]
    public async Task Each_row_arrives_once_and_in_order()
    {
        var folder = Directory.CreateTempSubdirectory("numora-track-").FullName;
        using var collector = new HttpServer(Collect);
        await KillOnceRefused(folder, collector);
        Assert.Empty(_arrived);

        // Switched only after the victim is dead, so whatever is accepted from here on was sent by
        // the second run.
        _isCollectorWell = true;
        SendRest(folder, collector.Url);
        // Comparing with the full sequence catches lost, doubled and swapped rows at once. The
        // check below adds that no two rows share an id.
        Assert.Equal(Enumerable.Range(0, All), _arrived.Select(row => row.Number));
        Assert.Equal(All, _arrived.DistinctBy(row => row.Id).Count());
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The victim: runs in a process of its own until it is killed.</summary>
    [Fact(Explicit = true)]
    public void Track_until_killed()
    {
        Assert.SkipWhen(VictimFolder == null, "Only the test above starts it");
        using var run = new TrackingRun(Environment.GetEnvironmentVariable(CollectorVariable)!, VictimFolder);
        run.Start();
        TrackingRun.Add(0, BeforeKill);
        // Has no exit of its own: each turn tries to send, starts a save and runs a frame, until
        // the parent kills the process.
        for (; ; )
        {
            Track.CheckAndSendTracking();
            run.Saves.Files.SaveAllFileData();
            run.Saves.Game.Frame(1);
            Thread.Yield();
        }
    }

    private static async Task KillOnceRefused(string folder, HttpServer collector)
    {
        // The method filter picks the victim alone, and "-explicit only" is needed because a test
        // marked Explicit does not run otherwise.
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
        // Waits for two things: a request that the collector has refused, and a save file that
        // holds the last row, number 149. A kill before that could take rows that were only in
        // memory. If the victim exits, or a minute passes, the test fails instead of waiting on.
        while (collector.Requests.Count == 0 || !SaveRun.ReadNow(file).Contains($"\"p\":\"{BeforeKill - 1}\""))
        {
            Assert.True(patience.Elapsed.TotalSeconds < 60 && !victim.HasExited, "The victim neither sends nor saves.");
            await Task.Delay(10);
        }

        victim.Kill();
        await victim.WaitForExitAsync();
    }

    private void SendRest(string folder, string collector)
    {
        // Opening the victim's folder is what hands over its rows, as nothing else passes between
        // the two processes.
        using var run = new TrackingRun(collector, folder);
        run.Start();
        TrackingRun.Add(BeforeKill, All);
        run.SendUntil(() =>
        {
            lock (_arrived)
                return _arrived.Count >= All;
        });
    }

    private string Collect(HttpServer.Received request)
    {
        // Refuses before the body is read, so a refused row is not recorded and has to be sent
        // again to count.
        if (!_isCollectorWell)
            return HttpServer.Reply(500);
        // Rows of other kinds are left out, as they would upset the numbering.
        var rows = TrackingRun.ReadRows(request).Where(row => (string?)row["k"] == "test");
        lock (_arrived)
            _arrived.AddRange(rows.Select(row => ((string)row["ei"]!, (int)row["p"]!)));
        return HttpServer.Reply(200, "{}");
    }
}
