using System.Diagnostics;
using Engine.Hosting;

namespace Engine.Windowing;

/// <summary>Measures frames, spreads them evenly, and notices when the system has slept.</summary>
internal sealed class FramePacer(GameHost host)
{
    /// <summary>Between two looks at the events while the game is paused.</summary>
    public const double PausedInterval = 0.05;

    private const double BootPicture = 0.016;

    /// <summary>Pictures take one part in so many of the start's time: without a graphics card each costs as much as a frame.</summary>
    private const int BootShare = 4;
    private const double LongestBootPicture = 0.08;

    private const double LongestGap = 5;

    /// <summary>Waiting is not exact: the rest of the frame is left to the display.</summary>
    private const double Margin = 0.001;

    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private double _frameStart;
    private double _lastPicture = -1;
    private double _pictureLength;

    public bool IsPictureDue => _watch.Elapsed.TotalSeconds - _lastPicture >= Math.Clamp(BootShare * _pictureLength, BootPicture, LongestBootPicture);

    /// <summary>
    /// Seconds until the next frame: when the display wants it, or at once, with a breath while the game only waits for others.
    /// </summary>
    public double TimeLeft => !host.RunsFree ? Interval - Margin - SinceStart : host.Timers.WantsFrame ? 0 : Margin;

    /// <summary>What the player does brings the next frame forward, but not each trembling of the mouse.</summary>
    public double LeastTimeLeft => host.RunsFree ? 0 : Interval / 2 - SinceStart;

    private double Interval => 1 / host.Desktop.RefreshRate;

    private double SinceStart => _watch.Elapsed.TotalSeconds - _frameStart;

    public void BeginPicture() => _lastPicture = _watch.Elapsed.TotalSeconds;

    public void EndPicture() => _pictureLength = _watch.Elapsed.TotalSeconds - _lastPicture;

    /// <summary>Forgets the time since the last frame.</summary>
    public void Skip() => _frameStart = _watch.Elapsed.TotalSeconds;

    /// <summary>Answers the length of the frame that begins.</summary>
    public double BeginFrame()
    {
        var now = _watch.Elapsed.TotalSeconds;
        var length = now - _frameStart;
        var slept = Math.Abs((host.Clock.Now - host.Clock.Seen).TotalSeconds) > LongestGap;
        if (slept)
        {
            // Raised after the fact, with the last moment at which the game was awake.
            host.Life.Pause(true, host.Clock.Seen);
            host.Life.Pause(false);
            length = 0;
        }

        _frameStart = now;
        return length;
    }
}
