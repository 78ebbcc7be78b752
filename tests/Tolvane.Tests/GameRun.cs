using System.Diagnostics;
using Engine.Hosting;
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;

namespace Tolvane.Tests;

/// <summary>A game without window whose clock and frames move only when told to.</summary>
internal sealed class GameRun : IDisposable
{
    private const double FrameSeconds = 1 / 64.0;

    public GameRun(string start = "2026-03-05T12:00:00+00:00", string zone = "UTC")
    {
        Time = new ManualTime(DateTimeOffset.Parse(start), TimeZoneInfo.FindSystemTimeZoneById(zone));
        Folder = Directory.CreateTempSubdirectory("numora-test-").FullName;
        Host = new GameHost(new HostOptions { Time = Time, Headless = true, DataFolder = Folder, Errors = Errors });
        JsonDefaults.Apply();
        Reports = new RecordedReports();
        Dudodu.CrashReporter = Reports;
    }

    public ManualTime Time { get; }

    public GameHost Host { get; }

    public string Folder { get; }

    /// <summary>What was told to the logger.</summary>
    public RecordedReports Reports { get; }

    /// <summary>What nobody caught.</summary>
    public RecordedErrors Errors { get; } = new();

    public void Frame(double seconds = FrameSeconds)
    {
        Time.Advance(seconds);
        Host.Step(seconds);
    }

    public void Advance(double seconds, double frame = FrameSeconds)
    {
        for (var left = seconds; left > 0; left -= frame) Frame(frame);
    }

    /// <summary>Steps frames until the work is done; what fails there fails here.</summary>
    public void Finish(Task work, int mostFrames = 10000)
    {
        for (var frame = 0; !work.IsCompleted && frame < mostFrames; frame++) Frame();
        Assert.True(work.IsCompleted, "The work does not end.");
        work.GetAwaiter().GetResult();
    }

    /// <summary>For work outside the game, such as files and sockets: lets real time pass, but no game time.</summary>
    public void Wait(Task work)
    {
        Wait(() => work.IsCompleted);
        work.GetAwaiter().GetResult();
    }

    /// <inheritdoc cref="Wait(Task)"/>
    public void Wait(Func<bool> condition)
    {
        var patience = Stopwatch.StartNew();
        while (!condition())
        {
            Assert.True(patience.Elapsed.TotalSeconds < 30, "The work does not end.");
            Host.Step(0);
            Thread.Yield();
        }
    }

    public void Dispose()
    {
        DependencyProvider.UnBindAllInstances();
        BootDependencyEvents.Clear();
        BootDependencyEvents.ShouldRestartGame = false;
        Host.Dispose();
        Dudodu.CrashReporter = null;
        Directory.Delete(Folder, recursive: true);
    }
}
