using System.Diagnostics;

namespace Engine.Timing;

/// <summary>The device's own clock.</summary>
public sealed class SystemTime : ITimeSource
{
    private readonly Stopwatch _running = Stopwatch.StartNew();

#pragma warning disable RS0030 // this is the replacement that the others are sent to
    public DateTimeOffset Now => DateTimeOffset.Now;
#pragma warning restore RS0030

    public TimeZoneInfo Zone => TimeZoneInfo.Local;

    public double Realtime => _running.Elapsed.TotalSeconds;
}
