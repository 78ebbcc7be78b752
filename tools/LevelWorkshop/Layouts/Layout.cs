namespace LevelWorkshop.Layouts;

/// <summary>A connected set of crossing strokes that fills its rectangle.</summary>
/// <param name="Height">Rows of numbers.</param>
/// <param name="Width">Columns of numbers.</param>
internal sealed record Layout(int Height, int Width, Stroke[] Strokes)
{
    private string? _shape;

    public int Rows => 2 * Height - 1;

    public int Columns => 2 * Width - 1;

    public (int Row, int Column)[] Numbers => Strokes.SelectMany(stroke => stroke.Numbers).Distinct().Order().ToArray();

    /// <summary>Share of the numbers that lie in two equations.</summary>
    public double CrossingShare => (double)(Stroke.Length * Strokes.Length - Numbers.Length) / Numbers.Length;

    /// <summary>The same for a layout, its mirror pictures and its turned ones.</summary>
    public string Shape => _shape ??= Turns().Select(turn => turn.Text).Min(StringComparer.Ordinal)!;

    /// <summary>How many of the seven turns and mirrors leave the layout as it is.</summary>
    public int Symmetry => Turns().Count(turn => turn.Text == Text) - 1;

    private string Text => string.Join(' ',
        Strokes.OrderBy(s => s.Across).ThenBy(s => s.Row).ThenBy(s => s.Column).Select(s => $"{(s.Across ? 'a' : 'd')}{s.Row}{s.Column}")
            .Prepend($"{Height}x{Width}"));

    /// <summary>The eight pictures of the layout: as it is, upside down, mirrored, both, and each of them transposed.</summary>
    public IEnumerable<Layout> Turns()
    {
        foreach (var layout in new[] { this, Transposed() })
        {
            yield return layout;
            yield return layout.Flipped(rows: true, columns: false);
            yield return layout.Flipped(rows: false, columns: true);
            yield return layout.Flipped(rows: true, columns: true);
        }
    }

    private Layout Transposed() => new(Width, Height, Strokes.Select(stroke => stroke.Transposed).ToArray());

    private Layout Flipped(bool rows, bool columns) =>
        this with { Strokes = Strokes.Select(stroke => stroke.Flipped(Height, Width, rows, columns)).ToArray() };
}
