/*
 * Feeds single equations, written as text, to Equation and checks both the state it reaches and
 * the total it sends out. The totals arrive as signals on a bus that the constructor binds, and
 * are gathered in a list of which the last entry counts. Dispose clears the bindings again.
 */
using Numora.Board;
using Tests.Shared;
using Tolvane.Core;

namespace Numora.Tests.Board;

public sealed class EquationTests : GameTest
{
    private readonly List<ResultCellValueSignal> _totals = [];

    public EquationTests()
    {
        var bus = DependencyProvider.BindInstance(new SignalBus());
        bus.Register<ResultCellValueSignal>(_totals.Add);
    }

    /// <summary>
    /// Operators have no precedence: 2 + 3 * 4 is 5 * 4 = 20. Fractions are kept while calculating,
    /// so 7 _ 2 * 2 gives 7 again, but a total is reported without its fraction: 7 _ 2 is sent as
    /// 3, yet neither 3 nor 4 is a correct result.
    /// </summary>
    [Theory]
    [InlineData("3 + 4 = 7", nameof(EquationState.Correct), 7)]
    [InlineData("3 + 4 = 8", nameof(EquationState.Incorrect), 7)]
    [InlineData("8 _ 2 = 4", nameof(EquationState.Correct), 4)]
    [InlineData("7 _ 2 = 3", nameof(EquationState.Incorrect), 3)]
    [InlineData("7 _ 2 = 4", nameof(EquationState.Incorrect), 3)]
    [InlineData("7 _ 2 * 2 = 7", nameof(EquationState.Correct), 7)]
    [InlineData("2 + 3 * 4 = 20", nameof(EquationState.Correct), 20)]
    [InlineData("2 + 3 * 4 = 14", nameof(EquationState.Incorrect), 20)]
    [InlineData("5 - 5 = 0", nameof(EquationState.Correct), 0)]
    [InlineData("? + 4 = 7", nameof(EquationState.Invalid), 4)]
    [InlineData("3 + ? = 5", nameof(EquationState.Invalid), 3)]
    [InlineData("3 + 4 = ?", nameof(EquationState.Invalid), 3)]
    [InlineData("6 _ 0 = 0", nameof(EquationState.Incorrect), int.MinValue)]
    [InlineData("0 _ 0 = 0", nameof(EquationState.Incorrect), 0)]
    public void Is_calculated_from_left_to_right(string text, string state, int total)
    {
        var equation = new Equation();
        // A question mark stands for a cell still empty; the index of each part is its column.
        foreach (var (column, value) in text.Split(' ').Index())
            equation.AddCell(new Cell(0, column) { Value = value == "?" ? "" : value });

        equation.ValidateEquation();

        Assert.Equal(state, equation.EquationState.ToString());
        // Columns count from 0, so the number of spaces is the column of the last cell, to which
        // the total must belong.
        Assert.Equal((total, text.Count(letter => letter == ' ')), (_totals[^1].Value, _totals[^1].Cell.Column));
    }

    public override void Dispose()
    {
        DependencyProvider.UnBindAllInstances();
        base.Dispose();
    }
}
