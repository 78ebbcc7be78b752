/*
 * Judges a series as a whole, where the rules for a single level see nothing wrong. The key picks
 * the checks: two catalogues must grow harder from stretch to stretch, the daily one must use each
 * sign and vary its shapes, and the rest must use each sign and be labelled Medium throughout. The
 * checks are lazy sequences, so the work is done when the caller enumerates them.
 */
using LevelWorkshop.Puzzles;
using LevelWorkshop.Solving;
using Numora.Board;
using Numora.Constants;

namespace LevelWorkshop.Checking;

/// <summary>What each series promises as a whole: a climb to its end, or the same for everybody.</summary>
internal static class CourseRules
{
    private const int FewestDailyShapes = 3;

    private static readonly string[] AllOperators = ["+", "-", "*", "_"];

    public static IEnumerable<string> FindFaults(string key, IReadOnlyList<PuzzleLevelData> levels) => key switch
    {
        GameConstants.RELAX_CATALOGUE or GameConstants.EXPERT_CATALOGUE => Climb(levels),
        GameConstants.DAILY_CHALLENGE_CATALOGUE => Operators(levels).Concat(DailyShapes(levels)),
        _ => Operators(levels).Concat(Labels(levels)),
    };

    private static IEnumerable<string> Climb(IEnumerable<PuzzleLevelData> levels)
    {
        // The curve depends on position, so AsOrdered must keep the efforts in level order
        // although the levels are solved in parallel.
        var curve = EffortCurve.Of(levels.AsParallel().AsOrdered().Select(level => CarefulPlayer.Solve(PuzzleReader.Read(level)).Effort).ToList());
        for (var i = 1; i < curve.Count; i++)
        {
            // Standing still is a fault too: means of 2.0, 2.5, 2.5 report tenth 3. The unrounded
            // values are compared, so both printed numbers can look alike.
            if (curve[i] <= curve[i - 1])
                yield return $"is no harder in tenth {i + 1} than before: {curve[i - 1]:0.0}, {curve[i]:0.0}";
        }
    }

    private static IEnumerable<string> Operators(IEnumerable<PuzzleLevelData> levels) =>
        AllOperators.Except(levels.SelectMany(level => level.GridData).Select(cell => cell.Value!)).Select(missing => $"never uses '{missing}'");

    private static IEnumerable<string> DailyShapes(IEnumerable<PuzzleLevelData> levels)
    {
        // A shape is the list of cell places in stored order, whatever the cells contain.
        var shapes = levels.Select(level => string.Join(' ', level.GridData.Select(cell => (cell.Row, cell.Column)))).Distinct().Count();
        if (shapes < FewestDailyShapes)
            yield return $"has {shapes} shapes";
    }

    /// <summary>The label sets the pace of the opponent.</summary>
    private static IEnumerable<string> Labels(IEnumerable<PuzzleLevelData> levels) =>
        levels.Where(level => level.LevelDifficulty != LevelDifficulty.Medium).Select(level => $"{level.LevelIndex}: labelled {level.LevelDifficulty}");
}
