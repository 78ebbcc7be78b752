namespace Numora.Board;

/// <summary>Finds the empty cells whose number follows from two known ones, if need be in a chain of such cells.</summary>
internal sealed class StrategyCells
{
    private readonly Grid _grid;
    private readonly IReadOnlyList<IReadOnlyList<(int Row, int Column)>> _equations;
    private readonly HashSet<(int Row, int Column)> _deducible = [];

    /// <param name="grid">The board as its level begins.</param>
    /// <param name="equations">Five cells each, numbers at the first, third and fifth.</param>
    public StrategyCells(Grid grid, IReadOnlyList<IReadOnlyList<(int Row, int Column)>> equations)
    {
        _grid = grid;
        _equations = equations;
        while (equations.Any(Deduce))
        {
            // Each cell that is found may lead to others.
        }
    }

    public int Count => _deducible.Count;

    public List<Cell> GetCorrect() =>
        _equations.SelectMany(equation => equation)
            .Where(_deducible.Contains)
            .Distinct()
            .Select(At)
            .Where(cell => cell.CellState == EquationState.Correct)
            .ToList();

    private bool Deduce(IReadOnlyList<(int Row, int Column)> equation)
    {
        var unknown = new[] { equation[0], equation[2], equation[4] }.Where(place => !IsKnown(place)).ToList();
        return unknown.Count == 1 && _deducible.Add(unknown[0]);
    }

    private bool IsKnown((int Row, int Column) place) => !At(place).IsInputCell || _deducible.Contains(place);

    private Cell At((int Row, int Column) place) => _grid.GridCells[place.Row, place.Column];
}
