/*
 * Holds a wall clock and a running time that Advance moves together, while setting Now moves the
 * wall clock alone.
 */
namespace Engine.Timing;

/// <summary>A clock that moves only when told to.</summary>
public sealed class ManualTime(DateTimeOffset start, TimeZoneInfo? zone = null) : ITimeSource
{
    private DateTimeOffset _now = start;

    public TimeZoneInfo Zone { get; set; } = zone ?? TimeZoneInfo.Utc;

    public DateTimeOffset Now
    {
        // Another Zone changes the offset shown, not the moment.
        get => TimeZoneInfo.ConvertTime(_now, Zone);
        set => _now = value;
    }

    public double Realtime { get; private set; }

    public void Advance(double seconds)
    {
        Realtime += seconds;
        _now = _now.AddTicks((long)(seconds * TimeSpan.TicksPerSecond));
    }
}
