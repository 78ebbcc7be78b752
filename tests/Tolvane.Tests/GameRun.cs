using System.Diagnostics;
using Engine.Hosting;
using Engine.Hosting.Headless;
using Engine.Timing;
using Tolvane.Boot;
using Tolvane.Common;

namespace Tolvane.Tests;

/// <summary>A game without window whose clock and frames move only when told to, and whose process-wide state ends with it.</summary>
internal sealed class GameRun : IDisposable
{
    public GameRun(string start = "2026-03-05T12:00:00+00:00", string zone = "UTC", string? folder = null)
    {
        Headless = new HeadlessGame(
            new HeadlessOptions { Start = DateTimeOffset.Parse(start), Zone = TimeZoneInfo.FindSystemTimeZoneById(zone), DataFolder = folder });
        JsonDefaults.Apply();
        Dudodu.CrashReporter = Reports;
    }

    public HeadlessGame Headless { get; }

    public ManualTime Time => Headless.Time;

    public GameHost Host => Headless.Host;

    public string Folder => Headless.DataFolder;

    /// <summary>What was told to the logger.</summary>
    public RecordedReports Reports { get; } = new();

    /// <summary>What nobody caught.</summary>
    public RecordedErrors Errors => Headless.Errors;

    public void Frame(double seconds = HeadlessGame.FrameSeconds) => Headless.Step(seconds);

    /// <param name="seconds">Game time.</param>
    /// <param name="frame">Length of each frame; long ones make a long time short.</param>
    public void Advance(double seconds, double frame = HeadlessGame.FrameSeconds)
    {
        for (var left = seconds; left > 0.000001; left -= frame)
            Frame(frame);
    }

    /// <summary>Steps frames until the work is done; what fails there fails here.</summary>
    public void Finish(Task work) => Headless.Finish(work);

    /// <summary>For work outside the game, such as files and sockets: lets real time pass, but no game time.</summary>
    public void Wait(Task work)
    {
        Wait(() => work.IsCompleted);
        work.GetAwaiter().GetResult();
    }

    /// <inheritdoc cref="Wait(Task)"/>
    public T Wait<T>(Task<T> work)
    {
        Wait((Task)work);
        return work.GetAwaiter().GetResult();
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
        ProcessWide.Forget();
        Headless.Dispose();
        Dudodu.CrashReporter = null;
    }
}
