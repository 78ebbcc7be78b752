using Newtonsoft.Json;
using Numora.Constants;
using Tolvane.Core;
using Tolvane.Data;

namespace Numora.Board;

/// <summary>
/// The board model. A changed cell has the runs through it checked, its new state announced, and the
/// cells of both runs shown; a board is checked once as a whole when its pictures exist.
/// </summary>
[JsonConverter(typeof(GridConverter))]
internal sealed class Grid
{
    private readonly EquationChecker _equationChecker = new();
    private readonly SignalBus? _signalBus = DependencyProvider.TryGetInstance<SignalBus>();
    private DataObject? _levelDataObject;

    public Grid(Cell[,] gridCells)
    {
        GridCells = gridCells;
        RowCount = gridCells.GetLength(0);
        ColumnCount = gridCells.GetLength(1);
    }

    public Cell[,] GridCells { get; }

    public int RowCount { get; }

    public int ColumnCount { get; }

    public Cell? GetLeftCell(Cell cell) => GetCell(cell.Row, cell.Column - 1);

    public Cell? GetRightCell(Cell cell) => GetCell(cell.Row, cell.Column + 1);

    public Cell? GetUpCell(Cell cell) => GetCell(cell.Row - 1, cell.Column);

    public Cell? GetDownCell(Cell cell) => GetCell(cell.Row + 1, cell.Column);

    /// <summary>The unbroken stretch of listed cells through the cell, left to right; empty for a lone cell.</summary>
    public List<Cell> GetHorizontalEquationCells(Cell cell) => GetRun(cell, GetLeftCell, GetRightCell);

    /// <summary>The unbroken stretch of listed cells through the cell, top to bottom; empty for a lone cell.</summary>
    public List<Cell> GetVerticalEquationCells(Cell cell) => GetRun(cell, GetUpCell, GetDownCell);

    /// <summary>Every input cell, row by row, as a new list.</summary>
    public List<Cell> GetAllInputCells() => GridCells.Cast<Cell>().Where(cell => cell.IsInputCell).ToList();

    /// <summary>How many the player has filled. A tile counts until its equation proves it wrong.</summary>
    public int GetCorrectTiles() =>
        GetAllInputCells().Count(cell => !string.IsNullOrEmpty(cell.Value) && cell.CellState != EquationState.Incorrect);

    /// <summary>The saved board that cell changes mark as changed; none for daily challenges.</summary>
    public void AssignLevelDataObject(DataObject? levelDataObject) => _levelDataObject = levelDataObject;

    public void OnCellUpdated(Cell cell, ActionMetaData actionMetaData)
    {
        ComputeEquationAndUpdateCells(cell, false, actionMetaData);
        if (_levelDataObject is not null)
            _levelDataObject.DirtyBit = true;
    }

    /// <summary>Checks every given and placed number once, without animation or sound.</summary>
    public void DoAfterCellsInitialized()
    {
        foreach (var cell in GridCells)
        {
            if (Equation.IsDigit(cell.Value, out _))
                ComputeEquationAndUpdateCells(cell, true, ActionMetaData.GetActionMetaData(ActionSource.Initialize));
        }
    }

    public void ComputeEquationAndUpdateCells(Cell selectedCell, bool fromInitialized, ActionMetaData actionMetaData)
    {
        var horizontal = GetHorizontalEquationCells(selectedCell);
        var vertical = GetVerticalEquationCells(selectedCell);
        if (fromInitialized)
            _equationChecker.ComputeEquationsWhenInitialized(selectedCell, [horizontal, vertical]);
        else
            _equationChecker.ComputeEquations(selectedCell, [horizontal, vertical]);

        _signalBus?.Fire(new CellStateChangedSignal(fromInitialized, actionMetaData, selectedCell));
        UpdateCellViewStatus(horizontal, fromInitialized, 0, selectedCell);
        UpdateCellViewStatus(vertical, fromInitialized, 0, selectedCell);
    }

    /// <summary>Shows the state of a run's cells; correct ones light up one after the other.</summary>
    public void UpdateCellViewStatus(IReadOnlyList<Cell> updatedCells, bool fromInitialized, float delay, Cell selectedCell)
    {
        foreach (var cell in updatedCells)
        {
            if (cell.CellView is not { } view)
                continue;
            if (fromInitialized)
                view.SetupCell(ToViewState(cell.CellState));
            else if (cell.CellState == EquationState.Correct)
                delay = ShowCorrect(cell, view, selectedCell, delay);
            else if (cell.CellState == EquationState.Incorrect)
                ShowIncorrect(cell, view, selectedCell);
            else
                ShowNeutral(cell, view, selectedCell);
        }
    }

    private static float ShowCorrect(Cell cell, ICellView view, Cell selectedCell, float delay)
    {
        if (!SharesNewEquation(cell, selectedCell))
        {
            view.SetupCell(CellViewState.Correct);
            return delay;
        }

        view.AnimateAndSetupCell(CellViewState.Correct, selectedCell.CellState, delay);
        if (cell == selectedCell)
            view.PlayCorrectSfx();
        return delay + GameConstants.ANIM_DELAY;
    }

    private static bool SharesNewEquation(Cell cell, Cell selectedCell) => selectedCell.ValidEquationsCount switch
    {
        2 => true,
        1 => cell.ValidEquations.Contains(selectedCell.ValidEquations[0]),
        _ => false,
    };

    private static void ShowIncorrect(Cell cell, ICellView view, Cell selectedCell)
    {
        if (cell != selectedCell)
        {
            view.SetupCell(CellViewState.Incorrect);
            return;
        }

        view.AnimateAndSetupCell(CellViewState.Incorrect, selectedCell.CellState, 0);
        view.PlayInCorrectSfx();
    }

    private static void ShowNeutral(Cell cell, ICellView view, Cell selectedCell)
    {
        view.AnimateAndSetupCell(CellViewState.Neutral, selectedCell.CellState, 0);
        if (cell == selectedCell)
            view.PlayTilePlacedSfx();
    }

    private static CellViewState ToViewState(EquationState state) => state switch
    {
        EquationState.Correct => CellViewState.Correct,
        EquationState.Incorrect => CellViewState.Incorrect,
        _ => CellViewState.Neutral,
    };

    private Cell? GetCell(int row, int column) =>
        row >= 0 && row < RowCount && column >= 0 && column < ColumnCount ? GridCells[row, column] : null;

    private static List<Cell> GetRun(Cell cell, Func<Cell, Cell?> previous, Func<Cell, Cell?> next)
    {
        var run = new List<Cell> { cell };
        for (var c = previous(cell); c is { CellType: CellType.Equation }; c = previous(c))
            run.Insert(0, c);
        for (var c = next(cell); c is { CellType: CellType.Equation }; c = next(c))
            run.Add(c);
        return run.Count == 1 ? [] : run;
    }
}
