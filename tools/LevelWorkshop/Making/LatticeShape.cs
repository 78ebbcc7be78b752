namespace LevelWorkshop.Making;

/// <summary>
/// Numbers in rows and columns, with steps cut out of the upper left corner. Every row then still ends at the right,
/// and every column below, where the results stand.
/// </summary>
/// <param name="Width">Columns of operands.</param>
/// <param name="Starts">For each row its first column; never growing, as rows reach further left on their way down.</param>
internal sealed record LatticeShape(int Width, params int[] Starts)
{
    public int Height => Starts.Length;

    public (int Row, int Column)[] Operands { get; } =
        [.. Starts.SelectMany((start, row) => Enumerable.Range(start, Width - start).Select(column => (row, column)))];

    /// <summary>Positions in <see cref="Operands"/> of each row, then of each column.</summary>
    public IEnumerable<(int[] Operands, bool Across)> Lines =>
        Enumerable.Range(0, Height).Select(row => (Where(place => place.Row == row), true))
            .Concat(Enumerable.Range(0, Width).Select(column => (Where(place => place.Column == column), false)));

    private int[] Where(Predicate<(int Row, int Column)> holds) =>
        [.. Enumerable.Range(0, Operands.Length).Where(i => holds(Operands[i]))];
}
