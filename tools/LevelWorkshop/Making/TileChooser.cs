using LevelWorkshop.Puzzles;
using LevelWorkshop.Solving;

namespace LevelWorkshop.Making;

/// <summary>Decides which numbers go to the rack: fair, unique, and as hard as the recipe wants.</summary>
internal static class TileChooser
{
    private const int Draws = 40;

    /// <summary>Up to <paramref name="wanted"/> different choices for the same numbers.</summary>
    public static IEnumerable<Draft> Choose(Puzzle puzzle, Recipe recipe, Random random, int wanted = 2)
    {
        for (var i = 0; i < Draws && wanted > 0; i++)
        {
            var tiles = recipe.Tiles.Draw(random);
            if (IsFullRow(tiles) || DrawOpen(puzzle, tiles, recipe, random) is not { } open)
                continue;

            var candidate = puzzle.With(open);
            if (!IsBalanced(candidate) || !IsWithin(recipe.Deducible, Deducibility.Share(candidate)))
                continue;

            var walkthrough = CarefulPlayer.Solve(candidate);
            if (!walkthrough.Solved || walkthrough.Hardest > recipe.Hardest || walkthrough.FirstMoves < recipe.FirstMoves)
                continue;

            wanted--;
            if (!HasBareLine(candidate, recipe))
                yield return new Draft(candidate, walkthrough);
        }
    }

    /// <summary>An equation whose tiles were all drawn for its crossings.</summary>
    private static bool HasBareLine(Puzzle puzzle, Recipe recipe) =>
        puzzle.Lines.Any(line => line.Numbers.Count(number => puzzle.Open[number]) > recipe.Gaps);

    /// <summary>A full last row of the rack costs the board a row of room.</summary>
    private static bool IsFullRow(int tiles) => tiles % 7 == 0;

    private static bool IsWithin((double Least, double Most) range, double share) => share >= range.Least && share <= range.Most;

    private static bool[]? DrawOpen(Puzzle puzzle, int tiles, Recipe recipe, Random random)
    {
        var open = new bool[puzzle.Values.Length];
        var results = puzzle.Lines.Select(line => line.Result).ToHashSet();
        var order = Enumerable.Range(0, open.Length).Where(number => !recipe.ResultsGiven || !results.Contains(number)).ToArray();
        random.Shuffle(order);

        foreach (var line in puzzle.Lines)
        {
            if (!line.Numbers.Any(number => open[number]))
                open[order.First(line.Numbers.Contains)] = true;
        }

        var left = tiles - open.Count(o => o);
        foreach (var number in order)
        {
            if (left <= 0)
                break;
            if (open[number] || puzzle.LinesThrough(number).Any(line => line.Numbers.Count(n => open[n]) >= recipe.Gaps))
                continue;

            open[number] = true;
            left--;
        }

        return left == 0 ? open : null;
    }

    /// <summary>Finding operands is the fun part, so results are a third of the tiles at most; and few tiles are equal.</summary>
    private static bool IsBalanced(Puzzle puzzle)
    {
        var tiles = puzzle.Tiles.ToList();
        var results = puzzle.Lines.Select(line => line.Result).Distinct().Count(number => puzzle.Open[number]);
        return results <= Math.Max(1, (tiles.Count + 2) / 3)
            && tiles.CountBy(tile => tile).All(group => group.Value <= 3)
            && tiles.Distinct().Count() >= 0.6 * tiles.Count;
    }
}
