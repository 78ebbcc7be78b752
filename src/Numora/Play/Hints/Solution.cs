using Numora.Board;

namespace Numora.Play.Hints;

/// <summary>What the level's author put into every cell, and which numbers may change places.</summary>
internal sealed class Solution(PuzzleLevelData levelData)
{
    private static readonly (int Down, int Right)[] Neighbours = [(-1, 0), (1, 0), (0, -1), (0, 1)];

    private Dictionary<(int Row, int Column), string> Values => field ??= Read(levelData);

    public bool Contains(Cell cell) => Values.ContainsKey((cell.Row, cell.Column));

    /// <summary>Null for a gap.</summary>
    public string? this[Cell cell] => At(cell.Row, cell.Column);

    /// <summary>
    /// The cell beyond the nearest "+" or "*" whose number may stand here as well, and the other way round: neither has
    /// a crossing equation, and their own ones still hold.
    /// </summary>
    public (int Row, int Column)? FindPartner(Cell cell)
    {
        var place = (cell.Row, cell.Column);
        foreach (var (down, right) in Neighbours)
        {
            if (At(cell.Row + down, cell.Column + right) is not ("+" or "*"))
                continue;

            var partner = (Row: cell.Row + 2 * down, Column: cell.Column + 2 * right);
            var isFree = Values.ContainsKey(partner) && !IsCrossed(place, right, down) && !IsCrossed(partner, right, down);
            return isFree && HoldsExchanged(place, partner, Math.Abs(down), Math.Abs(right)) ? partner : null;
        }

        return null;
    }

    public string? At(int row, int column) => Values.GetValueOrDefault((row, column));

    private static Dictionary<(int Row, int Column), string> Read(PuzzleLevelData level)
    {
        var values = new Dictionary<(int, int), string>();
        foreach (var cell in level.GridData)
            values[(cell.Row, cell.Column)] = cell.Value ?? "";
        return values;
    }

    private bool IsCrossed((int Row, int Column) place, int down, int right) =>
        Values.ContainsKey((place.Row + down, place.Column + right)) || Values.ContainsKey((place.Row - down, place.Column - right));

    /// <summary>Equations run from left to right: in 9 - 2 + 3 the last two numbers may not change places.</summary>
    private bool HoldsExchanged((int Row, int Column) one, (int Row, int Column) other, int down, int right)
    {
        var first = one;
        while (Values.ContainsKey((first.Row - down, first.Column - right)))
            first = (first.Row - down, first.Column - right);

        var run = new List<string>();
        for (var place = first; Values.TryGetValue(place, out var value); place = (place.Row + down, place.Column + right))
            run.Add(place == one ? Values[other] : place == other ? Values[one] : value);
        return HoldsThroughout(run);
    }

    /// <summary>The result of one equation begins the next.</summary>
    private static bool HoldsThroughout(List<string> run)
    {
        var start = 0;
        for (var end = run.IndexOf("="); end >= 0 && end + 1 < run.Count; end = run.IndexOf("=", end + 1))
        {
            var sum = run[start..end];
            if (!Holds(sum, run[end + 1]))
                return false;
            start = end + 1;
        }

        return true;
    }

    private static bool Holds(List<string> sum, string result)
    {
        var operands = sum.Where(value => Equation.IsDigit(value, out _)).Select(int.Parse).ToArray();
        var operators = sum.Where(Equation.IsOperator).ToArray();
        return Equation.IsDigit(result, out var expected) && Arithmetic.Matches(Arithmetic.Evaluate(operands, operators), expected);
    }
}
