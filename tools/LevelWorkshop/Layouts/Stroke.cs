namespace LevelWorkshop.Layouts;

/// <summary>
/// Place of one equation of three numbers, counted in numbers: (1, 2) is the second row and third column of
/// numbers. Numbers have operators between them, so rows and columns of cells are twice as many, less one.
/// </summary>
internal readonly record struct Stroke(int Row, int Column, bool Across)
{
    public const int Length = 3;

    public IEnumerable<(int Row, int Column)> Numbers
    {
        get
        {
            for (var i = 0; i < Length; i++)
                yield return Across ? (Row, Column + i) : (Row + i, Column);
        }
    }

    /// <summary>Strokes in one line need a gap, or their cells would run into each other.</summary>
    public bool Collides(Stroke other) =>
        Across == other.Across
        && (Across ? Row == other.Row && Math.Abs(Column - other.Column) < Length
                   : Column == other.Column && Math.Abs(Row - other.Row) < Length);

    public bool Crosses(Stroke other) => Across != other.Across && Numbers.Intersect(other.Numbers).Any();

    public Stroke Transposed => new(Column, Row, !Across);

    /// <summary>The stroke in the mirror picture of a layout of this size.</summary>
    public Stroke Flipped(int height, int width, bool rows, bool columns) => new(
        rows ? height - (Across ? 1 : Length) - Row : Row,
        columns ? width - (Across ? Length : 1) - Column : Column,
        Across);
}
