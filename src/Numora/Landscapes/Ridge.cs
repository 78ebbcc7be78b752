namespace Numora.Landscapes;

/// <summary>The height y of a hill's upper edge at x.</summary>
internal delegate double Ridge(double x);

internal static class RidgeShape
{
    private const double FullTurn = 6.2832;
    private const int Step = 24;

    /// <summary>A soft skyline around <paramref name="y"/>: one long swing with two smaller ones on it.</summary>
    public static Ridge Wave(this SeededRandom random, double y, double swing, double length)
    {
        var first = Sine(random, swing, length);
        var second = Sine(random, swing * 0.36, length * 0.53);
        var third = Sine(random, swing * 0.07, length * 0.27);
        return x => y + first(x) + second(x) + third(x);
    }

    /// <summary>The skyline as a line across the whole picture, <paramref name="lower"/> below the ridge.</summary>
    public static Outline Trace(this Ridge ridge, Scenery scenery, double lower = 0)
    {
        var start = StartOf(scenery);
        var line = Outline.From(start, ridge(start) + lower);
        for (var x = start + Step; x <= Scenery.Width + scenery.Side + Step; x += Step)
            line.Line(x, ridge(x) + lower);
        return line;
    }

    /// <summary>Everything below the skyline.</summary>
    public static Outline Ground(this Ridge ridge, Scenery scenery) =>
        ridge.Trace(scenery).Down(Scenery.Height).Across(StartOf(scenery)).Close();

    private static int StartOf(Scenery scenery) => -(scenery.Side / Step + 1) * Step;

    private static Ridge Sine(SeededRandom random, double swing, double length)
    {
        var pace = FullTurn / (length * random.Between(0.85, 1.15));
        var start = random.Between(0, 6.28);
        return x => swing * Math.Sin(pace * x + start);
    }
}
