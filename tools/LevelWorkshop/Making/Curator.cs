using LevelWorkshop.Plans;
using Numora.Board;

namespace LevelWorkshop.Making;

/// <summary>
/// Makes many drafts for every position of a series and keeps the best that is new. The drafts depend on the
/// seed and the position alone, so they can be made side by side.
/// </summary>
internal sealed class Curator(Series series, int seed)
{
    /// <summary>Levels between two that share a layout.</summary>
    public const int ShapeDistance = 15;

    /// <summary>Levels between two that look almost the same.</summary>
    private const int AlikeDistance = 4;

    private const double MostLikeness = 0.65;
    private const int Attempts = 120;
    private const int FewestDrafts = 12;
    private const int MostAttempts = 12000;

    private readonly HashSet<string> _contents = [];
    private readonly List<string> _shapes = [];
    private readonly List<PuzzleLevelData> _kept = [];

    public List<PuzzleLevelData> Make()
    {
        var drafts = new List<Draft>[series.Size];
        Parallel.For(0, series.Size, i => drafts[i] = MakeDrafts(i));
        return drafts.Select((choice, i) => Keep(i, choice)).ToList();
    }

    /// <summary>Another level for one position that fits between its neighbours.</summary>
    public PuzzleLevelData Replace(List<PuzzleLevelData> levels, int index)
    {
        foreach (var level in levels.Where((_, i) => i != index))
            _contents.Add(Fingerprint.Content(level));
        _kept.AddRange(levels.Take(index).TakeLast(AlikeDistance));
        for (var i = Math.Max(0, index - ShapeDistance); i < Math.Min(levels.Count, index + ShapeDistance + 1); i++)
            _shapes.Add(i == index ? "" : Fingerprint.Shape(levels[i]));
        return Keep(index, MakeDrafts(index), ShapeDistance * 2 + 1);
    }

    private List<Draft> MakeDrafts(int index)
    {
        var slot = series.Plan(index);
        var random = new Random(unchecked((seed * 1_000_003) + (index * 7919) + series.Key.Sum(letter => letter)));
        var drafts = new List<Draft>();
        for (var i = 0; i < Attempts || (drafts.Count < FewestDrafts && i < MostAttempts); i++)
            drafts.AddRange(slot.Source.Attempt(random));
        return [.. drafts.OrderByDescending(draft => Beauty.Of(draft) - 2 * Math.Abs(draft.Walkthrough.Effort / slot.Effort - 1))];
    }

    /// <summary>The best draft whose shape the neighbours do not have; where all have been seen, the one seen longest ago.</summary>
    private PuzzleLevelData Keep(int index, List<Draft> drafts, int distance = ShapeDistance)
    {
        var fresh = drafts
            .Select(draft => draft.Puzzle.ToLevel(index, series.Mode, series.Plan(index).Difficulty))
            .Where(level => !_contents.Contains(Fingerprint.Content(level)))
            .OrderBy(level => _shapes.TakeLast(distance).ToList().LastIndexOf(Fingerprint.Shape(level)))
            .ThenBy(level => _kept.TakeLast(AlikeDistance).Any(other => Fingerprint.Likeness(level, other) > MostLikeness));
        var kept = fresh.FirstOrDefault()
            ?? throw new InvalidOperationException($"No new level for {series.Key} {index} among {drafts.Count} drafts.");
        _contents.Add(Fingerprint.Content(kept));
        _shapes.Add(Fingerprint.Shape(kept));
        _kept.Add(kept);
        return kept;
    }
}
