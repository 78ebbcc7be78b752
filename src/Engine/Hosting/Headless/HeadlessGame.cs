using System.Diagnostics;
using System.Numerics;
using System.Runtime;
using Engine.Timing;
using SkiaSharp;

namespace Engine.Hosting.Headless;

/// <summary>
/// The same program without window, sound and player: its clock and calendar move only when told to, its picture is in
/// memory, and pointer and keys are scripted through the real input path. One at a time in a process.
/// </summary>
public sealed partial class HeadlessGame : IDisposable
{
    public const double FrameSeconds = 1 / 60.0;

    /// <summary>Seconds between two looks at a game that is away.</summary>
    private const double AwayStep = 30;

    private readonly bool _ownsFolder;

    public HeadlessGame(HeadlessOptions? options = null)
    {
        options ??= new HeadlessOptions();
        _ownsFolder = options.DataFolder == null;
        Time = new ManualTime(options.Start, options.Zone);
        DataFolder = options.DataFolder ?? Directory.CreateTempSubdirectory("numora-").FullName;
        var host = new HostOptions
        {
            Headless = true,
            Country = options.Country,
            Time = Time,
            DataFolder = DataFolder,
            FamilyFolder = Path.Combine(DataFolder, "family"),
            Errors = options.Errors ?? Errors,
        };
        Host = new GameHost(options.ContentFolder == null ? host : host with { ContentFolder = options.ContentFolder });
        Host.Stage.PixelSize = options.Size;
        TakesItsTime = false;
    }

    /// <summary>A slow machine ends what is under way; nothing else can come so late.</summary>
    private static TimeSpan RealPatience => TimeSpan.FromSeconds(Workers.AreBusy ? 60 : 10);

    public GameHost Host { get; }

    public ManualTime Time { get; }

    public string DataFolder { get; }

    /// <summary>What nobody caught.</summary>
    public RecordedErrors Errors { get; } = new();

    /// <summary>Frames follow each other as on a screen, so that other threads get the time they have there.</summary>
    public bool TakesItsTime
    {
        get => Host.Renderer.MakesAhead;
        set
        {
            Host.Renderer.MakesAhead = value;
            GCSettings.LatencyMode = value ? GCLatencyMode.SustainedLowLatency : GCLatencyMode.Interactive;
        }
    }

    /// <summary>Hears how long the machine worked at each frame.</summary>
    public Action<TimeSpan>? FrameDone { get; set; }

    /// <summary>One frame.</summary>
    /// <inheritdoc cref="GameHost.Step"/>
    public void Step(double seconds = FrameSeconds, bool isRested = false)
    {
        Time.Advance(seconds);
        var start = Stopwatch.GetTimestamp();
        Host.Step(seconds, isRested);
        var length = Stopwatch.GetElapsedTime(start);
        FrameDone?.Invoke(length);
        if (TakesItsTime && length.TotalSeconds < seconds)
            Rest(seconds - length.TotalSeconds);
    }

    private static void Rest(double seconds)
    {
        var start = Stopwatch.GetTimestamp();
        SpinWait.SpinUntil(() => Stopwatch.GetElapsedTime(start).TotalSeconds >= seconds);
    }

    /// <summary>Frames until the time is over, one at least.</summary>
    public void Advance(double seconds)
    {
        var left = seconds;
        do
        {
            Step(left > 0 ? Math.Min(left, FrameSeconds) : FrameSeconds);
            left -= FrameSeconds;
        }
        while (left > 0.000001);
    }

    /// <summary>As <see cref="Advance"/>, with the sleep that a window allows the game. Answers the number of frames.</summary>
    public int AdvanceSleeping(double seconds)
    {
        var frames = 0;
        for (var left = seconds; left > 0.000001; frames++)
        {
            var rest = Host.Rest;
            var length = Math.Min(left, Math.Max(rest, FrameSeconds));
            Step(length, isRested: rest > 0);
            left -= length;
        }

        return frames;
    }

    /// <summary>
    /// Frames until the condition holds; fails when it does not within the time. Work on other threads gets real time
    /// for it, since scripted frames take almost none.
    /// </summary>
    public void AdvanceUntil(Func<bool> condition, double longest = 30, string what = "What was waited for")
    {
        var real = Stopwatch.StartNew();
        for (var left = longest; !condition(); left -= FrameSeconds)
        {
            if (left < 0 && real.Elapsed > RealPatience)
                throw new TimeoutException($"{what} did not come within {longest} s. Visible: {VisibleTexts}");

            Step();
            if (left < 0 || Workers.AreBusy)
                Host.MainThread.AwaitPost(TimeSpan.FromMilliseconds(1));
        }
    }

    /// <summary>Holds the game's time still until work on other threads has done its part.</summary>
    public void StandUntil(Func<bool> condition)
    {
        var real = Stopwatch.StartNew();
        while (!condition())
        {
            if (real.Elapsed > RealPatience)
                throw new TimeoutException("Other threads did not get ready.");

            Step(0);
            Host.MainThread.AwaitPost(TimeSpan.FromMilliseconds(10));
        }
    }

    /// <summary>Lets other threads end what they have begun, without a frame of the game.</summary>
    public static void AwaitWorkers() => SpinWait.SpinUntil(() => !Workers.AreBusy, RealPatience);

    /// <summary>Frames until the task is over; what fails in it fails here.</summary>
    public void Finish(Task task, double longest = 30)
    {
        AdvanceUntil(() => task.IsCompleted, longest, "The task's end");
        task.GetAwaiter().GetResult();
    }

    /// <inheritdoc cref="Finish(Task, double)"/>
    public T Finish<T>(Task<T> task, double longest = 30)
    {
        Finish((Task)task, longest);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>As a device that slept until then: the game pauses, the wall clock jumps, the game returns.</summary>
    public void SkipTo(DateTimeOffset date)
    {
        Host.Life.Pause(true);
        Step();
        if (date > Time.Now)
            Time.Advance((date - Time.Now).TotalSeconds);
        Time.Now = date;
        Return();
    }

    /// <summary>Minimised for a while, in which the device stays awake.</summary>
    public void Minimise(double seconds)
    {
        Leave(seconds);
        Return();
    }

    /// <summary>Minimises the game and stays away until <see cref="Return"/>.</summary>
    public void Leave(double seconds)
    {
        Host.Life.Pause(true);
        for (var left = seconds; left > 0; left -= AwayStep)
        {
            Time.Advance(Math.Min(left, AwayStep));
            Host.Step(0);
        }
    }

    public void Return()
    {
        Host.Life.Pause(false);
        Step();
    }

    /// <summary>The player turns to another window, or back to this one.</summary>
    public void Focus(bool focused) => Host.Life.Focus(focused);

    public void Resize(float width, float height)
    {
        Host.Stage.PixelSize = new Vector2(width, height);
        Step();
    }

    /// <summary>Writes the picture as it stands to a PNG file.</summary>
    public void Capture(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var image = Host.Renderer.Capture();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        png.SaveTo(file);
    }

    /// <summary>Pauses, quits and waits for the work that must be done before the end, as a closed window does.</summary>
    public void Quit()
    {
        Finish(Task.WhenAll(Host.Life.Quit()));
    }

    /// <summary>What other threads have begun still reads and writes the game's files.</summary>
    public void Dispose()
    {
        Host.Dispose();
        AwaitWorkers();
        if (_ownsFolder)
            Directory.Delete(DataFolder, recursive: true);
    }
}
