/*
 * Lists, once at construction, the fillings of one equation that the full rack allows and the
 * arithmetic accepts. Fill tries a tile for each open number in turn and takes it back afterwards;
 * Holds checks the finished equation.
 */
using LevelWorkshop.Puzzles;
using Numora.Board;

namespace LevelWorkshop.Solving;

/// <summary>All ways to fill the open numbers of one equation from the rack, as positions in the list of distinct tiles.</summary>
internal sealed class Candidates
{
    private readonly Line _line;
    private readonly Rack _rack;
    private readonly int[] _values;

    public Candidates(Puzzle puzzle, Line line, Rack rack)
    {
        _line = line;
        _rack = rack;
        // A working copy: given numbers stay, open ones are overwritten by each trial.
        _values = line.Numbers.Select(number => puzzle.Values[number]).ToArray();
        Open = line.Numbers.Where(number => puzzle.Open[number]).ToArray();
        // Fill counts tiles down, so it gets its own copy of the counts.
        Fill(0, new int[Open.Length], rack.Counts.ToArray());
    }

    public Line Line => _line;

    public int[] Open { get; }

    public List<int[]> Ways { get; } = [];

    private void Fill(int position, int[] way, int[] left)
    {
        if (position == Open.Length)
        {
            // Copied, because the same array is reused for the next trial.
            if (Holds())
                Ways.Add([.. way]);
            return;
        }

        var slot = Array.IndexOf(_line.Numbers, Open[position]);
        // Goes through distinct tiles, so two equal tiles don't produce the same way twice.
        for (var tile = 0; tile < left.Length; tile++)
        {
            if (left[tile] == 0)
                continue;

            left[tile]--;
            way[position] = tile;
            _values[slot] = _rack.Values[tile];
            Fill(position + 1, way, left);
            left[tile]++;
        }
    }

    private bool Holds() =>
        Arithmetic.Matches(Arithmetic.Evaluate(_values.AsSpan(0, _values.Length - 1), _line.Operators), _values[^1]);
}
