using LevelWorkshop.Puzzles;
using Numora.Board;

namespace LevelWorkshop.Solving;

/// <summary>
/// Counts solutions by trying tiles, equal numbers being interchangeable. It knows nothing of the reasoning of
/// <see cref="CarefulPlayer"/>, so that each is a check on the other.
/// </summary>
internal sealed class SolutionCounter
{
    public const int TooHard = -1;

    private const int MostNodes = 60_000;

    private readonly Puzzle _puzzle;
    private readonly Rack _rack;
    private readonly int[] _values;
    private readonly bool[] _filled;
    private readonly int[] _left;
    private readonly Line[][] _linesOf;
    private int _nodes;
    private int _found;

    private SolutionCounter(Puzzle puzzle)
    {
        _puzzle = puzzle;
        _rack = new Rack(puzzle);
        _values = [.. puzzle.Values];
        _filled = puzzle.Open.Select(open => !open).ToArray();
        _left = [.. _rack.Counts];
        _linesOf = Enumerable.Range(0, _values.Length).Select(n => puzzle.LinesThrough(n).ToArray()).ToArray();
    }

    /// <summary>0, 1 or 2 for "more than one"; <see cref="TooHard"/> when the search was given up.</summary>
    public static int Count(Puzzle puzzle)
    {
        var counter = new SolutionCounter(puzzle);
        counter.Search();
        return counter._nodes > MostNodes ? TooHard : counter._found;
    }

    private void Search()
    {
        var number = NextNumber();
        if (number < 0)
        {
            _found++;
            return;
        }

        _filled[number] = true;
        for (var tile = 0; tile < _left.Length && _found < 2 && _nodes <= MostNodes; tile++)
        {
            if (_left[tile] == 0)
                continue;

            _nodes++;
            _values[number] = _rack.Values[tile];
            if (!Array.TrueForAll(_linesOf[number], MayHold))
                continue;

            _left[tile]--;
            Search();
            _left[tile]++;
        }

        _filled[number] = false;
    }

    /// <summary>The next number lies in the equation with the fewest gaps.</summary>
    private int NextNumber()
    {
        var best = -1;
        var fewest = int.MaxValue;
        foreach (var line in _puzzle.Lines)
        {
            var gaps = line.Numbers.Count(number => !_filled[number]);
            if (gaps == 0 || gaps >= fewest)
                continue;

            fewest = gaps;
            best = Array.Find(line.Numbers, number => !_filled[number]);
        }

        return best;
    }

    private bool MayHold(Line line)
    {
        if (!Array.TrueForAll(line.Numbers, number => _filled[number]))
            return true;

        Span<int> operands = stackalloc int[line.Operands.Length];
        for (var i = 0; i < operands.Length; i++)
            operands[i] = _values[line.Operands[i]];
        return Arithmetic.Matches(Arithmetic.Evaluate(operands, line.Operators), _values[line.Result]);
    }
}
