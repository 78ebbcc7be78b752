/*
 * Checks one level in three stages: its cells and rack, then its equations, then how it plays. A
 * stage runs only when those before it found nothing, because the later ones index the grid
 * through the rack and parse cell values without checking them again. Within a stage the faults
 * are collected, so one call can report several. The equations are tested both by the game's own
 * validation and with multiplication first, and the last stage solves the puzzle and plays it on
 * the game's board.
 */
using System.Globalization;
using LevelWorkshop.Puzzles;
using LevelWorkshop.Solving;
using Numora.Board;

namespace LevelWorkshop.Checking;

/// <summary>What a level must keep to be playable: a board that cannot be finished, or in two ways, is a broken promise.</summary>
internal static class LevelRules
{
    /// <summary>The rules that the level breaks, as sentences; none for a sound one.</summary>
    /// <param name="isLattice">The level is a lattice of longer equations, with its results in the last row and column.</param>
    public static List<string> FindFaults(PuzzleLevelData level, bool isLattice)
    {
        var faults = Cells(level).ToList();
        if (faults.Count == 0)
            faults.AddRange(Equations(level, isLattice));
        if (faults.Count == 0)
            faults.AddRange(Play(level));
        return faults;
    }

    private static IEnumerable<string> Cells(PuzzleLevelData level)
    {
        var cells = level.GridData;
        // Both bounds count from zero, so with 9 rows the last allowed row is 8.
        if (cells.Exists(cell => cell.Row < 0 || cell.Row >= level.Rows || cell.Column < 0 || cell.Column >= level.Columns))
            yield return "a cell lies outside the grid";
        if (cells.DistinctBy(cell => (cell.Row, cell.Column)).Count() != cells.Count)
            yield return "two cells share a place";
        // Find stops at the first such cell, so a level reports one bad value even if it has more.
        if (cells.Find(cell => !IsCanonical(cell.Value)) is { } odd)
            yield return $"'{odd.Value}' is neither a plain number nor a sign";

        // A missing rack counts as an empty one and is reported below; this is what lets the later
        // stages use rackElements without a null check.
        var rack = level.rackElements ?? [];
        // The range test must stand before the lookup in cells, or a bad index would throw instead
        // of being reported.
        if (rack.Count == 0 || rack.Distinct().Count() != rack.Count
            || !rack.TrueForAll(i => i >= 0 && i < cells.Count && Equation.IsDigit(cells[i].Value, out _)))
            yield return "the rack names no number, one twice, or something else";
    }

    /// <summary>Hints compare texts, so "07" would never be the tile 7.</summary>
    private static bool IsCanonical(string? value) =>
        value == "=" || Equation.IsOperator(value)
        || (Equation.IsDigit(value, out var number) && number >= 0 && number.ToString(CultureInfo.InvariantCulture) == value);

    private static IEnumerable<string> Equations(PuzzleLevelData level, bool isLattice)
    {
        var runs = PuzzleReader.Runs(level).ToList();
        // The rack holds indexes into the grid data; as places they can be compared with the cells
        // of a run.
        var tiles = level.rackElements!.Select(i => (level.GridData[i].Row, level.GridData[i].Column)).ToHashSet();
        foreach (var (cells, _) in runs)
        {
            var text = string.Concat(cells.Select(cell => cell.Value));
            // The order matters: Holds and HoldsInSchool parse the numbers by position, which
            // works only once the run is known to alternate properly. The checks after this chain
            // run in either case.
            if (!IsOneEquation(cells))
                yield return $"{text} is not one equation";
            else if (!Holds(cells))
                yield return $"{text} is wrong";
            else if (!HoldsInSchool(cells))
                yield return $"{text} is wrong with multiplication first";
            // Five cells are number, sign, number, equals sign and result.
            if (!isLattice && cells.Count != 5)
                yield return $"{text} has not two operands";
            if (!cells.Exists(cell => tiles.Contains((cell.Row, cell.Column))))
                yield return $"{text} leaves nothing to do";
            // Numbers stand at even positions, the result among them. In 12+3=15 these are
            // positions 0, 2 and 4, and the equation is bare only if all three come from the rack.
            if (level.LevelDifficulty == LevelDifficulty.Easy && cells.Where((_, i) => i % 2 == 0).All(cell => tiles.Contains((cell.Row, cell.Column))))
                yield return $"{text} is bare, on an easy board";
        }

        // A cell where two equations cross is in two runs, so it has to be counted once before the
        // comparison.
        if (runs.SelectMany(run => run.Cells).Distinct().Count() != level.GridData.Count)
            yield return "a cell lies in no equation";
        if (isLattice && !HasResultsAtTheEdge(level, runs.Select(run => run.Cells)))
            yield return "the last row and column must hold all results and nothing else, as given numbers";
    }

    /// <summary>
    /// For seven cells, positions 0, 2, 4 and 6 must be numbers, 5 the equals sign, and 1 and 3
    /// operators. The odd count makes the next to last position odd, so the equals sign never falls
    /// on a number's place.
    /// </summary>
    private static bool IsOneEquation(List<Cell> cells) =>
        cells.Count >= 5 && cells.Count % 2 == 1
        && cells.Index().All(cell => cell.Index % 2 == 0 ? Equation.IsDigit(cell.Item.Value, out _)
            : cell.Index == cells.Count - 2 ? cell.Item.Value == "="
            : Equation.IsOperator(cell.Item.Value));

    /// <summary>By the game's own checking; each step must also be a whole number that nobody has to doubt.</summary>
    private static bool Holds(List<Cell> cells)
    {
        var equation = new Equation();
        cells.ForEach(equation.AddCell);
        equation.ValidateEquation();
        return equation.EquationState == EquationState.Correct && HasWholeSteps(cells);
    }

    /// <summary>
    /// Evaluates each beginning of the left side, from the first number alone to the whole. 7-9+4=2
    /// ends well but fails at the second step, where the total is -2.
    /// </summary>
    private static bool HasWholeSteps(List<Cell> cells)
    {
        var (operands, operators) = LeftSide(cells);
        return Enumerable.Range(1, operands.Length).All(count =>
        {
            var total = Arithmetic.Evaluate(operands.AsSpan(0, count), operators.AsSpan(0, count - 1));
            return total >= 0 && Arithmetic.Matches(total, (int)total);
        });
    }

    /// <summary>
    /// The sums are compared with a small tolerance because the evaluation may leave a rounding
    /// error. 2+3*4 gives 14 here, so a result of 20 is refused.
    /// </summary>
    private static bool HoldsInSchool(List<Cell> cells)
    {
        var (operands, operators) = LeftSide(cells);
        return Math.Abs(SchoolRule.Evaluate(operands, operators) - Number(cells[^1])) < 1e-6;
    }

    /// <summary>
    /// Leaving out the last two cells drops the equals sign and the result; what remains has
    /// operands at even and operators at odd positions, one operator fewer than operands.
    /// </summary>
    private static (int[] Operands, string[] Operators) LeftSide(List<Cell> cells) => (
        cells.SkipLast(2).Where((_, i) => i % 2 == 0).Select(Number).ToArray(),
        cells.SkipLast(2).Where((_, i) => i % 2 == 1).Select(cell => cell.Value!).ToArray());

    private static int Number(Cell cell) => int.Parse(cell.Value!, CultureInfo.InvariantCulture);

    private static bool HasResultsAtTheEdge(PuzzleLevelData level, IEnumerable<List<Cell>> runs)
    {
        // The sets must be equal, which catches both a result away from the edge and an edge cell
        // that is no result. The rack test then makes sure that the player gets the results as
        // given numbers.
        var results = runs.Select(cells => (cells[^1].Row, cells[^1].Column)).ToHashSet();
        var edge = level.GridData.Where(cell => cell.Row == level.Rows - 1 || cell.Column == level.Columns - 1).ToList();
        return results.SetEquals(edge.Select(cell => (cell.Row, cell.Column)))
            && !level.rackElements!.Exists(i => edge.Contains(level.GridData[i]));
    }

    private static IEnumerable<string> Play(PuzzleLevelData level)
    {
        var puzzle = PuzzleReader.Read(level);
        var solutions = SolutionCounter.Count(puzzle);
        // TooHard is a marker and not a count, so it is told apart before the number is printed.
        // No solution at all is reported here as well.
        if (solutions != 1)
            yield return solutions == SolutionCounter.TooHard ? "its solutions are too many to count" : $"it has {solutions} solutions";
        if (!CarefulPlayer.Solve(puzzle).Solved)
            yield return "it needs a guess";
        // The number of lines is what the trial expects the verifier to have counted as valid
        // equations at the end.
        if (!TrialRun.Completes(level, puzzle.Lines.Length))
            yield return "the game does not see it solved with the last tile";
    }
}
