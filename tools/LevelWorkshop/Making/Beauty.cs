using LevelWorkshop.Puzzles;

namespace LevelWorkshop.Making;

/// <summary>How pleasant a puzzle is to look at and to work through, whatever its difficulty.</summary>
internal static class Beauty
{
    public static double Of(Draft draft)
    {
        var puzzle = draft.Puzzle;
        return 0.8 * Crossings(puzzle)
            + 0.35 * (IsBalanced(puzzle) ? 1 : 0)
            + 0.6 * Distinct(puzzle.Tiles)
            + 0.4 * Distinct(puzzle.Values)
            + 0.25 * (draft.Walkthrough.FirstMoves is >= 1 and <= 4 ? 1 : 0)
            - 0.8 * Unevenness(puzzle)
            - 0.8 * Dullness(puzzle)
            - 0.12 * LastRowLeftFree(puzzle);
    }

    private static double Crossings(Puzzle puzzle) =>
        (double)(puzzle.Lines.Sum(line => line.Numbers.Length) - puzzle.Values.Length) / puzzle.Values.Length;

    private static double Distinct(IEnumerable<int> values) => (double)values.Distinct().Count() / values.Count();

    /// <summary>The shape looks the same after a half turn, or in a mirror.</summary>
    private static bool IsBalanced(Puzzle puzzle)
    {
        var (bottom, right) = (puzzle.Rows - 1, puzzle.Columns - 1);
        return Keeps(p => new Place(bottom - p.Row, right - p.Column))
            || Keeps(p => p with { Column = right - p.Column })
            || Keeps(p => p with { Row = bottom - p.Row })
            || Keeps(p => new Place(p.Column, p.Row));

        bool Keeps(Func<Place, Place> move) => puzzle.Places.Select(move).ToHashSet().SetEquals(puzzle.Places);
    }

    /// <summary>Share of the equations that count one up or down, where larger numbers are at home.</summary>
    private static double Dullness(Puzzle puzzle) =>
        puzzle.Values.Max() < 10 ? 0 : puzzle.Lines.Average(line => line.Numbers.Any(number => puzzle.Values[number] == 1) ? 1.0 : 0);

    /// <summary>Share of the rack's last row of seven that stands empty: room that the board could have had.</summary>
    private static double LastRowLeftFree(Puzzle puzzle) => puzzle.TileCount < 7 ? 0 : (6 - puzzle.TileCount % 7) / 7.0;

    /// <summary>Spread of the gaps over the equations: neither a solved corner nor a bare one.</summary>
    private static double Unevenness(Puzzle puzzle)
    {
        var shares = puzzle.Lines.Select(line => line.Numbers.Average(number => puzzle.Open[number] ? 1.0 : 0)).ToList();
        var mean = shares.Average();
        return Math.Sqrt(shares.Average(share => (share - mean) * (share - mean)));
    }
}
