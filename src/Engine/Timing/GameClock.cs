namespace Engine.Timing;

/// <summary>
/// The one source of time. Frame times stand still while the game is paused; the wall clock and
/// <see cref="Realtime"/> go on.
/// </summary>
public sealed class GameClock(ITimeSource source)
{
    /// <summary>Longest step given to tweens, feedbacks and routines, so that a hitch does not swallow a transition.</summary>
    public const float LongestStep = 0.1f;

    /// <summary>
    /// Seconds between two looks of those who wait for something that nobody tells, while the game rests: seldom enough to cost
    /// nothing, often enough not to be felt.
    /// </summary>
    public const double Soon = 0.09;

    /// <summary>Dates end a year later: whatever runs by days, weeks and months still has a next one.</summary>
    public static readonly DateTimeOffset Latest = new(9999, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private long _earliest;
    private double _seenAt;

    /// <summary>Scaled length of the frame, at most <see cref="LongestStep"/>: for everything that moves.</summary>
    public float Delta { get; private set; }

    /// <summary>As <see cref="Delta"/>, without the time scale.</summary>
    public float UnscaledDelta { get; private set; }

    /// <summary>The frame's true, scaled length: for countdowns and timed events.</summary>
    public float FrameDelta { get; private set; }

    /// <summary>The frame's true length without the time scale.</summary>
    public float UnscaledFrameDelta { get; private set; }

    /// <summary>Scaled seconds since the start, in frames.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds since the start, in frames, frozen while paused.</summary>
    public double Unscaled { get; private set; }

    /// <summary>Seconds since the start, pauses included.</summary>
    public double Realtime => source.Realtime;

    public float Scale { get; set; } = 1;

    public long FrameCount { get; private set; }

    /// <summary>
    /// The device's wall clock, in its own time zone, at most <see cref="Latest"/>. While that is behind, time goes on from the
    /// last moment that is known.
    /// </summary>
    public DateTimeOffset Now => HeldAt ?? Read();

    /// <summary>
    /// The device's clock stands before the ends of both last runs, as after an empty battery. A single end may be wrong itself:
    /// the clock may have been ahead then.
    /// </summary>
    public bool IsDeviceBehind => IsBehind(source.Now);

    public DateTime UtcNow => Now.UtcDateTime;

    public TimeZoneInfo Zone => source.Zone;

    /// <summary>While listeners hear of something that happened earlier, "now" is that moment.</summary>
    internal DateTimeOffset? HeldAt { get; set; }

    /// <summary>"Now" at the beginning of the last frame.</summary>
    internal DateTimeOffset Seen { get; private set; } = source.Now;

    /// <summary>As <see cref="Delta"/>, and after a rest its whole length: there was no movement that could have jumped.</summary>
    internal float WaitDelta { get; private set; }

    /// <summary>When the last two runs ended. Without any the device is believed.</summary>
    /// <param name="ends">The latest first, in Unix seconds of this clock. What cannot be a date counts as none.</param>
    public void RememberEnds(params IEnumerable<long> ends)
    {
        var known = ends.Where(static end => end > 0 && end < Latest.ToUnixTimeSeconds()).ToList();
        _earliest = known.DefaultIfEmpty().Min();
        if (IsDeviceBehind)
            (Seen, _seenAt) = (DateTimeOffset.FromUnixTimeSeconds(known[0]), Realtime);
    }

    /// <summary>To be called for each frame, also of a paused game.</summary>
    internal void Look() => (Seen, _seenAt) = (Read(), Realtime);

    internal void Advance(double seconds, bool isRested = false)
    {
        FrameCount++;
        UnscaledFrameDelta = (float)seconds;
        FrameDelta = UnscaledFrameDelta * Scale;
        UnscaledDelta = Math.Min(UnscaledFrameDelta, LongestStep);
        Delta = UnscaledDelta * Scale;
        WaitDelta = isRested ? FrameDelta : Delta;
        Unscaled += seconds;
        Time += seconds * Scale;
    }

    private bool IsBehind(DateTimeOffset device) => device.ToUnixTimeSeconds() < _earliest;

    private DateTimeOffset Read()
    {
        // Asked once: it may be set at any moment.
        var device = source.Now;
        if (IsBehind(device))
            return TimeZoneInfo.ConvertTime(Seen.AddSeconds(Realtime - _seenAt), Zone);

        return device < Latest ? device : Latest;
    }
}
