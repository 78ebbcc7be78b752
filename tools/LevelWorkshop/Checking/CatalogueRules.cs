using LevelWorkshop.Making;
using Numora.Board;

namespace LevelWorkshop.Checking;

/// <summary>What the levels of a series must keep together.</summary>
internal static class CatalogueRules
{
    /// <summary>So small are the boards of the first steps that their shapes come back earlier.</summary>
    private const int FirstSteps = 30;

    public static IEnumerable<string> FindFaults(IReadOnlyList<PuzzleLevelData> levels, int size)
    {
        if (levels.Count != size)
            yield return $"{levels.Count} levels in place of {size}";

        var contents = new Dictionary<string, int>();
        var shapes = new Dictionary<string, int>();
        for (var i = 0; i < levels.Count; i++)
        {
            if (levels[i].LevelIndex != i)
                yield return $"{i}: calls itself {levels[i].LevelIndex}";
            if (!contents.TryAdd(Fingerprint.Content(levels[i]), i))
                yield return $"{i}: the same equations as {contents[Fingerprint.Content(levels[i])]}";

            var shape = Fingerprint.Shape(levels[i]);
            if (i >= FirstSteps && shapes.TryGetValue(shape, out var last) && i - last <= Curator.ShapeDistance)
                yield return $"{i}: the shape of {last}";
            shapes[shape] = i;
        }
    }
}
