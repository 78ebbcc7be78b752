using LevelWorkshop.Plans;
using Numora.Board;

namespace LevelWorkshop.Making;

/// <summary>
/// Makes many drafts for every position of a series and keeps the best that is new. The drafts depend on the
/// seed and the position alone, so they can be made side by side.
/// </summary>
internal sealed class Curator(Series series, int seed)
{
    private const int Attempts = 300;
    private const int FewestDrafts = 36;
    private const int MostAttempts = 12000;

    /// <summary>New sets of drafts for a position, before the plan is to blame.</summary>
    private const int MostRounds = 40;

    private readonly HashSet<string> _contents = [];
    private readonly Neighbour?[] _kept = new Neighbour?[series.Size];

    public List<PuzzleLevelData> Make() => Make(0, series.Size);

    /// <summary>A stretch of the series, to see what a plan is like.</summary>
    public List<PuzzleLevelData> Make(int first, int count)
    {
        var drafts = new List<Draft>[count];
        Parallel.For(0, count, i => drafts[i] = MakeDrafts(first + i, round: 0));
        return drafts.Select((choice, i) => Keep(first + i, choice)).ToList();
    }

    /// <summary>Another level for one position that fits between its neighbours.</summary>
    public PuzzleLevelData Replace(List<PuzzleLevelData> levels, int index)
    {
        for (var i = 0; i < levels.Count; i++)
        {
            if (i != index)
                Remember(i, new Neighbour(levels[i]));
        }

        return Keep(index, MakeDrafts(index, round: 0));
    }

    private List<Draft> MakeDrafts(int index, int round)
    {
        var slot = series.Plan(index);
        var random = new Random(unchecked((seed * 1_000_003) + (index * 7919) + (round * 104_729) + series.Key.Sum(letter => letter)));
        var drafts = new List<Draft>();
        for (var i = 0; i < Attempts || (drafts.Count < FewestDrafts && i < MostAttempts); i++)
            drafts.AddRange(slot.Source.Attempt(random));
        return [.. drafts.OrderByDescending(draft => Beauty.Of(draft) - 3 * Math.Abs(draft.Walkthrough.Effort / slot.Effort - 1))];
    }

    private PuzzleLevelData Keep(int index, List<Draft> drafts)
    {
        for (var round = 1; round <= MostRounds; round++)
        {
            if (FindNew(index, drafts) is { } kept)
            {
                Remember(index, kept);
                return kept.Level;
            }

            drafts = MakeDrafts(index, round);
        }

        throw new InvalidOperationException($"No new level for {series.Key} {index}.");
    }

    private void Remember(int index, Neighbour level)
    {
        _contents.Add(Fingerprint.Content(level.Level));
        _kept[index] = level;
    }

    /// <summary>The best draft that repeats nothing; a likeness to the nearest levels is only avoided.</summary>
    private Neighbour? FindNew(int index, List<Draft> drafts) => drafts
        .Select(draft => new Neighbour(draft.Puzzle.ToLevel(index, series.Mode, series.Plan(index).Difficulty)))
        .Where(level => !_contents.Contains(Fingerprint.Content(level.Level)))
        .Where(level => !Around(index, Neighbour.EquationDistance).Any(level.CalculatesLike))
        .Where(level => !Around(index, index < Neighbour.FirstSteps ? 1 : Neighbour.ShapeDistance).Any(level.HasShapeOf))
        .OrderBy(level => Around(index, Neighbour.AlikeDistance).Any(level.LooksLike))
        .FirstOrDefault();

    private IEnumerable<Neighbour> Around(int index, int distance) =>
        _kept.Take(Math.Min(series.Size, index + distance + 1)).Skip(Math.Max(0, index - distance)).OfType<Neighbour>();
}
