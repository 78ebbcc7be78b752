using System.Diagnostics;

namespace FrameBench;

/// <summary>One measured number and what it may be at most.</summary>
internal sealed record Figure(string Name, double Value, double Limit, string Unit = "ms")
{
    private const int WarmUp = 90;
    private const int Frames = 60;

    public bool Holds => Value <= Limit;

    public override string ToString() =>
        FormattableString.Invariant($"{(Holds ? "   " : "!! ")}{Name,-52} {Value,10:0.000} {Unit,-6} at most {Limit:0.##}");

    /// <summary>Median length of the action in milliseconds, once everything is compiled and kept.</summary>
    /// <param name="action">What is measured.</param>
    /// <param name="prepare">Runs before each, unmeasured; gets the number of the frame.</param>
    public static double Median(Action action, Action<int>? prepare = null)
    {
        var times = new double[Frames];
        for (var frame = -WarmUp; frame < Frames; frame++)
        {
            prepare?.Invoke(frame);
            var start = Stopwatch.GetTimestamp();
            action();
            if (frame >= 0)
                times[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        return Middle(times);
    }

    public static double Middle(double[] times)
    {
        Array.Sort(times);
        return times[times.Length / 2];
    }
}
