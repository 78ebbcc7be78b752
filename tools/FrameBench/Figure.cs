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
    public static double Median(Action action, Action<int>? prepare = null) => Medians(prepare, action)[0];

    /// <summary>Several actions in turn, so that what else the machine does strikes all of them alike.</summary>
    public static double[] Medians(Action<int>? prepare, params Action[] actions)
    {
        var times = Array.ConvertAll(actions, _ => new double[Frames]);
        for (var frame = -WarmUp; frame < Frames; frame++)
        {
            prepare?.Invoke(frame);
            for (var i = 0; i < actions.Length; i++)
            {
                var time = Time(actions[i]);
                if (frame >= 0)
                    times[i][frame] = time;
            }
        }

        return Array.ConvertAll(times, Middle);
    }

    public static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public static double Middle(double[] times)
    {
        Array.Sort(times);
        return times[times.Length / 2];
    }
}
