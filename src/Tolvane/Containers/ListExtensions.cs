namespace Tolvane.Containers;

public static class ListExtensions
{
    /// <summary>Puts the list in a random order, with one draw for each item but the last: a seed gives the same order again.</summary>
    public static void Shuffle<T>(this IList<T> ts, Random? random = null)
    {
        random ??= Random.Shared;
        for (var i = 0; i < ts.Count - 1; i++)
        {
            var j = random.Next(i, ts.Count);
            (ts[i], ts[j]) = (ts[j], ts[i]);
        }
    }

    /// <summary>The middle value; of two middle ones the mean, rounded up.</summary>
    public static int GetMedian<T>(this IReadOnlyCollection<T>? values)
        where T : IComparable<T>, IConvertible
    {
        if (values is not { Count: > 0 })
            throw new ArgumentException("Cannot compute median for a null or empty list.");

        var sorted = values.Order().Select(value => Convert.ToInt32(value)).ToList();
        var middle = sorted.Count / 2;
        return sorted.Count % 2 == 1 ? sorted[middle] : (int)Math.Ceiling(((long)sorted[middle - 1] + sorted[middle]) / 2.0);
    }
}
