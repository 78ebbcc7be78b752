using LevelWorkshop.Puzzles;

namespace LevelWorkshop.Solving;

/// <summary>The distinct numbers of a puzzle's tiles, and how many there are of each.</summary>
internal sealed class Rack
{
    public Rack(Puzzle puzzle)
    {
        var groups = puzzle.Tiles.GroupBy(value => value).OrderBy(group => group.Key).ToList();
        Values = groups.Select(group => group.Key).ToArray();
        Counts = groups.Select(group => group.Count()).ToArray();
    }

    public int[] Values { get; }

    public int[] Counts { get; }
}
