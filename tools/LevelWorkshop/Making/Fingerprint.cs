using LevelWorkshop.Puzzles;
using Numora.Board;

namespace LevelWorkshop.Making;

/// <summary>Tells levels that look alike or that calculate alike.</summary>
internal static class Fingerprint
{
    /// <summary>The shape of the board, the same when mirrored or turned. A lattice, of which there are few, is told by its gaps.</summary>
    public static string Shape(PuzzleLevelData level)
    {
        var isLattice = PuzzleReader.Runs(level).Any(run => run.Cells.Count > 5);
        var marked = isLattice ? level.rackElements!.Select(i => level.GridData[i]) : level.GridData;
        var places = marked.Select(cell => new Place(cell.Row, cell.Column)).ToList();
        return Pictures(places, level.Rows - 1, level.Columns - 1).Min(StringComparer.Ordinal)!;
    }

    /// <summary>Share of the cells that two boards have in common as they lie; 1 for the same shape.</summary>
    public static double Likeness(PuzzleLevelData a, PuzzleLevelData b)
    {
        var cells = a.GridData.Select(cell => (cell.Row, cell.Column)).ToHashSet();
        var common = b.GridData.Count(cell => cells.Contains((cell.Row, cell.Column)));
        return (double)common / (a.GridData.Count + b.GridData.Count - common);
    }

    /// <summary>All equations with their numbers, wherever they stand.</summary>
    public static string Content(PuzzleLevelData level) =>
        string.Join(';', Equations(level).Order(StringComparer.Ordinal));

    public static IEnumerable<string> Equations(PuzzleLevelData level) =>
        PuzzleReader.Runs(level).Select(run => string.Concat(run.Cells.Select(cell => cell.Value)));

    private static IEnumerable<string> Pictures(List<Place> places, int bottom, int right)
    {
        foreach (var transposed in new[] { false, true })
        {
            var turned = places.Select(p => transposed ? new Place(p.Column, p.Row) : p).ToList();
            var (b, r) = transposed ? (right, bottom) : (bottom, right);
            yield return Text(turned);
            yield return Text(turned.Select(p => p with { Row = b - p.Row }));
            yield return Text(turned.Select(p => p with { Column = r - p.Column }));
            yield return Text(turned.Select(p => new Place(b - p.Row, r - p.Column)));
        }
    }

    private static string Text(IEnumerable<Place> places) =>
        string.Join(' ', places.OrderBy(p => p.Row).ThenBy(p => p.Column).Select(p => $"{p.Row},{p.Column}"));
}
