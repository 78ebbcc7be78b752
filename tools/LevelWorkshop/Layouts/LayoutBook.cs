/*
 * Searches for arrangements of crossing strokes at random and keeps the best distinct ones for
 * each size and equation count. Find looks up a page and draws it on first use; drawing grows many
 * layouts stroke by stroke, drops those that fail to fill the rectangle or hang together, and
 * sorts the rest. The search is seeded from the request itself, so callers that pick a layout by
 * index get the same one in each run.
 */
using System.Collections.Concurrent;

namespace LevelWorkshop.Layouts;

/// <summary>The layouts worth using for a size and a number of equations, found once and the same in every run.</summary>
internal sealed class LayoutBook
{
    /// <summary>
    /// The ways to bring a counterpart take turns, so each of the five gets 4,800 attempts.
    /// </summary>
    private const int Attempts = 24_000;
    private const int MostLayouts = 600;
    /// <summary>
    /// Applies from six equations on; smaller layouts are kept whatever their share of crossings.
    /// </summary>
    private const double FewestCrossings = 0.4;

    /// <summary>Ways to bring a counterpart for each stroke; the last one brings none.</summary>
    private static readonly Func<Stroke, int, int, Stroke>[] Counterparts =
    [
        (s, height, width) => s.Flipped(height, width, rows: true, columns: true),
        (s, height, width) => s.Flipped(height, width, rows: false, columns: true),
        (s, height, width) => s.Flipped(height, width, rows: true, columns: false),
        (s, _, _) => s.Transposed,
        (s, _, _) => s,
    ];

    /// <summary>
    /// Curator makes drafts in parallel, so several threads can ask for one page. GetOrAdd may run
    /// its factory twice but stores one Lazy, and that draws the page once.
    /// </summary>
    private readonly ConcurrentDictionary<(int, int, int), Lazy<Layout[]>> _pages = new();

    /// <param name="rows">Rows of cells.</param>
    /// <param name="columns">Columns of cells.</param>
    public IReadOnlyList<Layout> Find(int rows, int columns, int equations) =>
        _pages.GetOrAdd((rows, columns, equations), _ => new Lazy<Layout[]>(() => Draw((rows + 1) / 2, (columns + 1) / 2, equations))).Value;

    /// <summary>
    /// Sizes arrive here in numbers: 9 rows of cells hold 5 rows of numbers, with signs between
    /// them.
    /// </summary>
    private static Layout[] Draw(int height, int width, int equations)
    {
        var random = new Random(HashCodeOf(height, width, equations));
        var found = new Dictionary<string, Layout>();
        for (var i = 0; i < Attempts; i++)
        {
            var layout = Grow(height, width, equations, random, Counterparts[i % Counterparts.Length]);
            if (layout is not null && (equations < 6 || layout.CrossingShare >= FewestCrossings))
                found.TryAdd(layout.Shape, layout);
        }

        // Symmetry is worth half a point: a symmetric layout with a share of 0.4 goes before an
        // uneven one with 0.8. Shapes are unique here, so the second key settles all ties and
        // fixes the order.
        return [.. found.Values
            .OrderByDescending(layout => layout.CrossingShare + (layout.Symmetry > 0 ? 0.5 : 0))
            .ThenBy(layout => layout.Shape, StringComparer.Ordinal)
            .Take(MostLayouts)];
    }

    /// <summary>
    /// Simple arithmetic on purpose of repetition: 5, 4 and 9 give 4938 in any process, which
    /// HashCode.Combine would not promise.
    /// </summary>
    private static int HashCodeOf(int height, int width, int equations) => (height * 31 + width) * 31 + equations;

    /// <summary>Adds strokes that cross what is there; in a symmetric layout each brings its counterpart.</summary>
    private static Layout? Grow(int height, int width, int equations, Random random, Func<Stroke, int, int, Stroke> counterpartOf)
    {
        var free = AllStrokes(height, width).ToList();
        var strokes = new List<Stroke>();
        while (strokes.Count < equations)
        {
            // The first stroke may lie anywhere; later ones must cross a stroke already placed.
            // When none fits, the attempt is given up.
            var fitting = free.Where(s => strokes.Count == 0 || strokes.Exists(s.Crosses)).ToList();
            if (fitting.Count == 0)
                return null;

            var next = fitting[random.Next(fitting.Count)];
            Add(next);
            var counterpart = counterpartOf(next, height, width);
            // The count is tested again because the pair could overshoot by one. Adding a stroke
            // also removes it from the free ones, so a stroke that is its own counterpart is not
            // added twice.
            if (strokes.Count < equations && free.Contains(counterpart))
                Add(counterpart);
        }

        var layout = new Layout(height, width, [.. strokes]);
        return IsWhole(layout) ? layout : null;

        void Add(Stroke stroke)
        {
            strokes.Add(stroke);
            // Strokes in one row starting at columns 0 and 3 may stay together, as one cell
            // remains empty between them; a start at column 2 is removed.
            free.RemoveAll(stroke.Collides);
        }
    }

    private static IEnumerable<Stroke> AllStrokes(int height, int width)
    {
        for (var row = 0; row < height; row++)
        {
            for (var column = 0; column < width; column++)
            {
                if (column + Stroke.Length <= width)
                    yield return new Stroke(row, column, true);
                if (row + Stroke.Length <= height)
                    yield return new Stroke(row, column, false);
            }
        }
    }

    /// <summary>
    /// Needs at least one stroke, as Min throws on an empty set. The connection is tested because a
    /// counterpart is added without having to cross anything.
    /// </summary>
    private static bool IsWhole(Layout layout)
    {
        var numbers = layout.Numbers;
        return numbers.Min(n => n.Row) == 0 && numbers.Max(n => n.Row) == layout.Height - 1
            && numbers.Min(n => n.Column) == 0 && numbers.Max(n => n.Column) == layout.Width - 1
            && IsConnected(layout);
    }

    private static bool IsConnected(Layout layout)
    {
        var reached = new List<Stroke> { layout.Strokes[0] };
        // The list grows while the loop runs, so the count must be read anew each time; newly
        // reached strokes are visited in turn until no more are found.
        for (var i = 0; i < reached.Count; i++)
            reached.AddRange(layout.Strokes.Where(s => !reached.Contains(s) && s.Crosses(reached[i])));
        return reached.Count == layout.Strokes.Length;
    }
}
