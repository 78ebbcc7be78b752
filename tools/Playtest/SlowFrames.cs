/*
 * Collects the frames that took longer than the limit, each with its clock, the open screen and
 * popup, and the compiler's and collector's share. Add takes every frame; Tell prints the slowest
 * and starts a new count.
 */
using System.Globalization;
using System.Runtime;
using Tolvane.Screens;

namespace Playtest;

/// <summary>How long the machine worked at each frame, and what the player saw then.</summary>
internal sealed class SlowFrames
{
    private const double Fast = 10;

    private readonly List<(double Length, string Clock, string Place)> _frames = [];
    private (double Compiler, double Collector) _former;
    private int _count;

    public void Add(string clock, TimeSpan length)
    {
        // Both are running totals, so a frame's share is the difference from the call before: 120
        // ms, then 135, gives 15.0. The first call has zero to compare with and shows all time so
        // far.
        var now = (Compiler: JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds, Collector: GC.GetTotalPauseDuration().TotalMilliseconds);
        var share = string.Create(CultureInfo.InvariantCulture, $"compiler {now.Compiler - _former.Compiler:0.0}, collector {now.Collector - _former.Collector:0.0}");
        _former = now;
        _count++;
        if (length.TotalMilliseconds > Fast)
            _frames.Add((length.TotalMilliseconds, clock, $"{Place} ({share})"));
    }

    public void Tell(int count)
    {
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"  {_frames.Count} of {_count} frames took more than {Fast} ms"));
        foreach (var (length, clock, place) in _frames.OrderByDescending(frame => frame.Length).Take(count))
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"  {length,6:0.0} ms {clock} {place}"));
        // _former stays, or the next frame would be charged with the whole totals.
        _frames.Clear();
        _count = 0;
    }

    private static string Place => $"{ScreenManager.GetTopScreen()?.GetType().Name} {ScreenManager.GetPopupIfAnyOpen()?.GetType().Name}".Trim();
}
