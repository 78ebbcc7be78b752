/*
 * Gathers the faults of the shipped content: for each series the rules for its catalogue, for its
 * course and for its single levels, then the tutorial, which is a file with one level. Each fault
 * is prefixed with its key, and an empty list means that nothing was found.
 */
using LevelWorkshop.Commands;
using LevelWorkshop.Plans;
using Numora.Board;
using Numora.Constants;

namespace LevelWorkshop.Checking;

/// <summary>Everything that ships, checked as a whole or as a fixed sample.</summary>
internal static class ShippedLevels
{
    public const string Tutorial = "level_tutorial";

    /// <param name="every">1 checks each level, 10 every tenth.</param>
    public static List<string> FindFaults(int every = 1)
    {
        var faults = new List<string>();
        foreach (var series in new AllSeries().List)
        {
            var levels = CatalogueFiles.Read(series.Key);
            faults.AddRange(CatalogueRules.FindFaults(levels, series.Size).Select(fault => $"{series.Key} {fault}"));
            faults.AddRange(CourseRules.FindFaults(series.Key, levels).Select(fault => $"{series.Key} {fault}"));
            // Only the checks of single levels are thinned out: 10 takes positions 0, 10, 20 and
            // so on, and the value must be at least 1.
            faults.AddRange(Check(series.Key, levels.Where((_, i) => i % every == 0)));
        }

        faults.AddRange(Check(Tutorial, [CatalogueFiles.ReadLevel(Tutorial)]));
        return faults;
    }

    /// <summary>
    /// AsOrdered keeps the report in level order.
    /// </summary>
    private static IEnumerable<string> Check(string key, IEnumerable<PuzzleLevelData> levels) =>
        levels.AsParallel().AsOrdered().SelectMany(
            level => LevelRules.FindFaults(level, isLattice: key == GameConstants.DAILY_CHALLENGE_CATALOGUE).Select(fault => $"{key} {level.LevelIndex}: {fault}"));
}
