namespace LevelWorkshop.Puzzles;

/// <summary>One equation of a puzzle: positions in the puzzle's list of numbers, the last one being the result.</summary>
internal sealed record Line(int[] Numbers, string[] Operators, bool Across)
{
    public int Result => Numbers[^1];

    public ReadOnlySpan<int> Operands => Numbers.AsSpan(0, Numbers.Length - 1);
}
