using Tolvane.Core;

namespace Numora.Board;

/// <summary>Cuts the runs through a changed cell into equations and keeps the cells' lists of them up to date.</summary>
internal sealed class EquationChecker
{
    private readonly SignalBus? _signalBus = DependencyProvider.TryGetInstance<SignalBus>();

    /// <param name="selectedCell">The changed cell.</param>
    /// <param name="runs">Its horizontal run, then its vertical run.</param>
    public void ComputeEquations(Cell selectedCell, IReadOnlyList<Cell>[] runs) => Compute(selectedCell, runs, announce: true);

    /// <summary>As <see cref="ComputeEquations"/>, without announcing state changes: the board is being set up.</summary>
    public void ComputeEquationsWhenInitialized(Cell selectedCell, IReadOnlyList<Cell>[] runs) =>
        Compute(selectedCell, runs, announce: false);

    /// <summary>Cuts runs of a cell that is in no complete equation yet.</summary>
    public void CreateAndCheckValidEquations(IReadOnlyList<Cell>[] runs) => CutIntoEquations(runs, announce: true);

    public void CreateAndCheckValidEquationsWhenInitialized(IReadOnlyList<Cell>[] runs) => CutIntoEquations(runs, announce: false);

    /// <param name="validEquations">The changed cell's own live list.</param>
    /// <param name="runs">Its runs; one that equals an equation of the list is not cut again.</param>
    public void CheckValidEquations(IReadOnlyList<Equation> validEquations, IReadOnlyList<Cell>[] runs) =>
        Recheck(validEquations, runs, announce: true);

    public void CheckValidEquationsWhenInitialized(IReadOnlyList<Equation> validEquations, IReadOnlyList<Cell>[] runs) =>
        Recheck(validEquations, runs, announce: false);

    private void Compute(Cell selectedCell, IReadOnlyList<Cell>[] runs, bool announce)
    {
        if (selectedCell.ValidEquationsCount == 0)
            CutIntoEquations(runs, announce);
        else
            Recheck(selectedCell.ValidEquations, runs, announce);
    }

    private void Recheck(IReadOnlyList<Equation> validEquations, IReadOnlyList<Cell>[] runs, bool announce)
    {
        CutIntoEquations(runs.Where(run => FindWithCells(validEquations, run) is null).ToList(), announce);

        // Backwards: an equation that is no longer complete leaves this very list.
        for (var i = validEquations.Count - 1; i >= 0; i--)
            Validate(validEquations[i], announce);
    }

    private void CutIntoEquations(IEnumerable<IReadOnlyList<Cell>> runs, bool announce)
    {
        foreach (var run in runs)
            CutIntoEquations(run, announce);
    }

    private void CutIntoEquations(IReadOnlyList<Cell> run, bool announce)
    {
        var start = 0;
        for (var i = 1; i < run.Count; i++)
        {
            if (run[i - 1].Value != "=")
                continue;

            Validate(FindOrCreate(run.Skip(start).Take(i - start + 1).ToList()), announce);
            start = i;
        }
    }

    /// <summary>
    /// A run of several equations matches none of them as a whole, so it is cut again at every check;
    /// the equations that its cells already hold must stay the same objects, or they would be counted twice.
    /// </summary>
    private static Equation FindOrCreate(List<Cell> cells)
    {
        if (FindWithCells(cells[0].ValidEquations, cells) is { } known)
            return known;

        var equation = new Equation();
        cells.ForEach(equation.AddCell);
        return equation;
    }

    private static Equation? FindWithCells(IReadOnlyList<Equation> equations, IReadOnlyList<Cell> cells) =>
        equations.FirstOrDefault(equation => equation.Cells.SequenceEqual(cells));

    private void Validate(Equation equation, bool announce)
    {
        var previous = equation.EquationState;
        equation.ValidateEquation();
        if (announce)
            _signalBus?.Fire(new EquationStateChangedSignal(equation.EquationState, previous));
        equation.UpdateCellsEquationReference();
    }
}
