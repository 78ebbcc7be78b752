/*
 * Checks a whole series of levels and yields one line of text for each fault, going on after a
 * fault so that one run shows them all. Equal equations are looked for in the whole series, while
 * shapes and similar equations are only compared with the levels shortly before.
 */
using LevelWorkshop.Making;
using Numora.Board;

namespace LevelWorkshop.Checking;

/// <summary>What the levels of a series must keep together.</summary>
internal static class CatalogueRules
{
    public static IEnumerable<string> FindFaults(IReadOnlyList<PuzzleLevelData> levels, int size)
    {
        if (levels.Count != size)
            yield return $"{levels.Count} levels in place of {size}";

        var contents = new Dictionary<string, int>();
        var seen = levels.Select(level => new Neighbour(level)).ToList();
        for (var i = 0; i < levels.Count; i++)
        {
            if (levels[i].LevelIndex != i)
                yield return $"{i}: calls itself {levels[i].LevelIndex}";
            if (!contents.TryAdd(Fingerprint.Content(levels[i]), i))
                yield return $"{i}: the same equations as {contents[Fingerprint.Content(levels[i])]}";
            if (i >= Neighbour.FirstSteps && FindBefore(seen, i, Neighbour.ShapeDistance, seen[i].HasShapeOf) is var shape and >= 0)
                yield return $"{i}: the shape of {shape}";
            if (FindBefore(seen, i, Neighbour.EquationDistance, seen[i].CalculatesLike) is var other and >= 0)
                yield return $"{i}: a third of the equations of {other}";
        }
    }

    private static int FindBefore(List<Neighbour> levels, int index, int distance, Predicate<Neighbour> matches)
    {
        var first = Math.Max(0, index - distance);
        // Looks at no more than distance levels and stops short of the level itself: index 30 with
        // a distance of 10 covers 20 to 29. Gives the earliest match, or -1, as for index 0.
        return levels.FindIndex(first, index - first, matches);
    }
}
