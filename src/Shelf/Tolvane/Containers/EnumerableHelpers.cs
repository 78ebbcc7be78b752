/*
 * Copies a sequence into a new array and reports how many of its slots are filled.
 */
namespace Tolvane.Containers;

internal static class EnumerableHelpers
{
    private const int FirstLength = 4;

    /// <summary>The items in an array of their own, which may be longer than what it holds.</summary>
    public static T[] ToArray<T>(IEnumerable<T> source, out int length)
    {
        // A collection knows its count, so it gets an array of exact length and a single copy.
        if (source is ICollection<T> collection)
            return Copy(collection, out length);

        T[] items = [];
        length = 0;
        foreach (var item in source)
        {
            // The array grows through 4, 8 and 16, so five items come back in an array of 8 with a
            // length of 5. Doubling as a long avoids overflow.
            if (length == items.Length)
                Array.Resize(ref items, length == 0 ? FirstLength : (int)Math.Min(2L * length, int.MaxValue));
            items[length++] = item;
        }

        return items;
    }

    private static T[] Copy<T>(ICollection<T> collection, out int length)
    {
        length = collection.Count;
        if (length == 0)
            return [];
        var items = new T[length];
        collection.CopyTo(items, 0);
        return items;
    }
}
