/*
 * Prints a table for each series, with a row for each difficulty and a line for the effort along
 * the series. Each level is read and solved once into a Measures record, and both printers work
 * from these records alone. The rows group the levels by label, while the curve needs them in
 * catalogue order.
 */
using LevelWorkshop.Plans;
using LevelWorkshop.Puzzles;
using LevelWorkshop.Solving;
using Numora.Board;

namespace LevelWorkshop.Commands;

/// <summary>The curve of each series in numbers.</summary>
internal static class Statistics
{
    public static int Print()
    {
        foreach (var series in new AllSeries().List)
        {
            var levels = CatalogueFiles.Read(series.Key).Select(Measure).ToList();
            Console.WriteLine($"\n{series.Key}: {levels.Count} levels, {levels.Sum(m => m.Equations)} equations");
            Console.WriteLine("  class    levels  cells      equations  tiles    largest  deducible    effort (low, middle, high)  thoughts");
            foreach (var group in levels.GroupBy(m => m.Difficulty).OrderBy(group => group.Key))
                PrintClass(group.Key, [.. group]);
            PrintCurve(levels);
        }

        return 0;
    }

    /// <summary>
    /// Expects at least one level, which grouping guarantees; Min, Max and the index 0 would throw
    /// on an empty list.
    /// </summary>
    private static void PrintClass(LevelDifficulty difficulty, List<Measures> levels)
    {
        // Sorted, so that the first, middle and last entries are the low, middle and high effort.
        // With four levels the middle is index 2, the upper of the two.
        var efforts = levels.Select(m => m.Effort).Order().ToList();
        // Averages the first four entries of Steps, so each walkthrough must have at least that
        // many.
        var thoughts = string.Join('/', Enumerable.Range(0, 4).Select(t => $"{levels.Average(m => m.Steps[t]):0.0}"));
        Console.WriteLine(
            $"  {difficulty,-8} {levels.Count,6}  {levels.Min(m => m.Cells),3}-{levels.Max(m => m.Cells),-5}  "
            + $"{levels.Min(m => m.Equations),3}-{levels.Max(m => m.Equations),-5}  {levels.Min(m => m.Tiles),2}-{levels.Max(m => m.Tiles),-4}  "
            + $"{levels.Max(m => m.Largest),5}    {levels.Min(m => m.Deducible):0.00}-{levels.Max(m => m.Deducible):0.00}    "
            + $"{efforts[0],5:0.0} {efforts[efforts.Count / 2],5:0.0} {efforts[^1],5:0.0}             {thoughts}");
    }

    private static void PrintCurve(List<Measures> levels) =>
        Console.WriteLine($"  effort along the series: {string.Join("  ", EffortCurve.Of(levels.ConvertAll(m => m.Effort)).Select(mean => $"{mean:0.0}"))}");

    /// <summary>
    /// The cell measure is the full rectangle, empty places included, so a 9 by 7 grid counts 63.
    /// </summary>
    private static Measures Measure(PuzzleLevelData level)
    {
        var puzzle = PuzzleReader.Read(level);
        var walkthrough = CarefulPlayer.Solve(puzzle);
        return new Measures(level.LevelDifficulty, level.Rows * level.Columns, puzzle.Lines.Length, puzzle.TileCount,
            puzzle.Values.Max(), Deducibility.Share(puzzle), walkthrough.Effort, walkthrough.Steps);
    }

    private sealed record Measures(
        LevelDifficulty Difficulty, int Cells, int Equations, int Tiles, int Largest, double Deducible, double Effort, int[] Steps);
}
