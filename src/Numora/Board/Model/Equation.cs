/*
 * Judges one run of cells that ends in its result. ValidateEquation rereads the cell values, has
 * Arithmetic work out the total and sets the state. UpdateCellsEquationReference has to follow,
 * because it enters the equation in its cells' lists, or removes it, according to that state.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Tolvane.Core;

namespace Numora.Board;

/// <summary>A short run of cells such as 3 + 4 = 7, evaluated strictly from left to right.</summary>
internal sealed class Equation
{
    private static readonly HashSet<string> Operators = ["+", "-", "*", "_"];

    private readonly List<Cell> _cells = [];
    private readonly List<int> _operands = [];
    private readonly List<string> _operators = [];
    /// <summary>
    /// Null means no number follows "=", which keeps a result of 0 distinct.
    /// </summary>
    private int? _resultValue;

    public EquationState EquationState { get; private set; } = EquationState.Invalid;

    public IReadOnlyList<Cell> Cells => _cells;

    /// <summary>
    /// A leading sign is accepted, so "-3" is a number while "-" alone is left to IsOperator.
    /// </summary>
    public static bool IsDigit(string? value, out int number) =>
        int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    public static bool IsOperator(string? value) => value is not null && Operators.Contains(value);

    public void AddCell(Cell cell) => _cells.Add(cell);

    /// <summary>Recomputes the state and announces the running total, also of an unfinished equation.</summary>
    public void ValidateEquation()
    {
        _operands.Clear();
        _operators.Clear();
        _resultValue = null;
        var incomplete = PopulateEquationVariables();
        var sum = Arithmetic.Evaluate(CollectionsMarshal.AsSpan(_operands), CollectionsMarshal.AsSpan(_operators));

        // Fires before the state is assigned, so a listener still finds the previous
        // EquationState.
        DependencyProvider.TryGetInstance<SignalBus>()?.Fire(new ResultCellValueSignal(ToWholeNumber(sum), _cells[^1]));
        EquationState = incomplete || _resultValue is not { } result ? EquationState.Invalid
            : Arithmetic.Matches(sum, result) ? EquationState.Correct
            : EquationState.Incorrect;
    }

    /// <summary>Reads operands, operators and result from the cells; true when a number is missing.</summary>
    public bool PopulateEquationVariables()
    {
        var incomplete = false;
        for (var i = 0; i < _cells.Count; i++)
        {
            var value = _cells[i].Value;
            if (IsDigit(value, out var number))
                AddNumber(number, isResult: i > 0 && _cells[i - 1].Value == "=");
            else if (IsOperator(value))
                AddOperator(value!);
            else if (string.IsNullOrEmpty(value))
            {
                DropLastOperator();
                incomplete = true;
            }
        }

        return incomplete;
    }

    /// <summary>Puts the equation into its cells' lists while it is complete, and takes it out when it is not.</summary>
    public void UpdateCellsEquationReference()
    {
        foreach (var cell in _cells)
        {
            if (EquationState == EquationState.Invalid)
                cell.RemoveValidEquation(this);
            else
                cell.AddValidEquation(this);
        }

        // Only after the loop, which needs the cells to take the equation out of their lists.
        if (EquationState == EquationState.Invalid)
            _cells.Clear();
    }

    private void AddNumber(int number, bool isResult)
    {
        if (isResult)
            _resultValue = number;
        else
            _operands.Add(number);
    }

    /// <summary>
    /// With the first number missing, as in blank + 4, the operator is skipped and the total is 4.
    /// </summary>
    private void AddOperator(string value)
    {
        if (_operands.Count > 0)
            _operators.Add(value);
    }

    /// <summary>
    /// Keeps operators paired with operands: 3 + blank * 2 loses the "+" and totals 6, where
    /// keeping it would give 5.
    /// </summary>
    private void DropLastOperator()
    {
        if (_operators.Count > 0)
            _operators.RemoveAt(_operators.Count - 1);
    }

    /// <summary>
    /// Truncates toward zero, so 7 / 2 is announced as 3. A total such as 5 / 0 is announced as
    /// int.MinValue.
    /// </summary>
    private static int ToWholeNumber(float sum) => float.IsPositiveInfinity(sum) ? int.MinValue : (int)sum;
}
