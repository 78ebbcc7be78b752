/*
 * Reads the device's clock and zone anew at each call, while Realtime comes from a stopwatch that
 * changes to the clock do not touch.
 */
using System.Diagnostics;

namespace Engine.Timing;

public sealed class SystemTime : ITimeSource
{
    private readonly Stopwatch _running = Stopwatch.StartNew();

#pragma warning disable RS0030 // the one place that reads the device's clock, for all others
    public DateTimeOffset Now => DateTimeOffset.Now;
#pragma warning restore RS0030

    public TimeZoneInfo Zone => TimeZoneInfo.Local;

    public double Realtime => _running.Elapsed.TotalSeconds;
}
