using LevelWorkshop.Puzzles;

namespace LevelWorkshop.Solving;

/// <summary>
/// The game calls a tile deducible when the other numbers of one of its equations are given or deducible
/// themselves. The board's coin offers depend on such tiles.
/// </summary>
internal static class Deducibility
{
    public static double Share(Puzzle puzzle)
    {
        var known = puzzle.Open.Select(open => !open).ToArray();
        var given = known.Count(k => k);
        while (puzzle.Lines.Select(line => line.Numbers.Where(n => !known[n]).ToList()).FirstOrDefault(gaps => gaps.Count == 1) is { } gap)
            known[gap[0]] = true;
        return (double)(known.Count(k => k) - given) / puzzle.TileCount;
    }
}
