namespace Numora.Duels.Match;

/// <summary>How long an opponent is looked for. An equal one is found soon.</summary>
/// <param name="Seconds">Until one is found.</param>
/// <param name="Estimate">What is promised meanwhile.</param>
internal readonly record struct SearchTime(int Seconds, int Estimate)
{
    private const int Longest = 30;

    public static SearchTime Draw(bool isEqual, Random random)
    {
        var draw = random.NextDouble();
        var (min, max) = (isEqual, draw) switch
        {
            (false, _) => (10, 20),
            (_, > 0.5) => (25, 29),
            _ => (20, 29),
        };
        return new SearchTime(Longest - random.Next(min, max + 1), Longest - (min + max) / 2);
    }
}
