/*
 * Checks HintLogic on small boards written as text, without a running game. Open builds the level
 * and its grid, fills the open cells in order and returns the logic together with the cells of the
 * same grid, so each answer depends on what was placed. In the rows brackets mark open cells with
 * their solution and dots mark empty squares.
 */
using Numora.Board;
using Numora.Play.Hints;
using Numora.Tests.Board;

namespace Numora.Tests.Play;

/// <summary>What a hint holds for right, and which cell it fills first.</summary>
public sealed class HintChoiceTests
{
    /// <summary>
    /// Around a plus 3 and 5 may change places, so the first cell can take either until one is
    /// placed; a 7 uses up neither. Around a minus the order counts, and only 8 will do.
    /// </summary>
    [Theory]
    [InlineData("[3] + [5] = 8", "", "3,5")]
    [InlineData("[3] + [5] = 8", "- 3", "5")]
    [InlineData("[3] + [5] = 8", "3 5", "")]
    [InlineData("[3] + [5] = 8", "5 3", "")]
    [InlineData("[3] + [5] = 8", "3", "5")]
    [InlineData("[3] + [5] = 8", "7", "3,5")]
    [InlineData("[3] * 5 = 15", "", "3")]
    [InlineData("[8] - [5] = 3", "", "8")]
    [InlineData("[9] - 2 + 3 = 10", "", "9")]
    public void A_cell_lacks_what_its_pair_does_not_hold(string row, string placed, string expected)
    {
        var (hints, cells) = Open(placed, row);
        Assert.Equal(expected, string.Join(',', hints.GetListOfPossibleSolutions(cells[0])));
    }

    /// <summary>
    /// Equations are worked out from left to right: 2 + 4 * 3 is 18, but with the numbers changed 2
    /// + 3 * 4 is 20, so both are wrong. (4 + 1) * 3 and (1 + 4) * 3 are both 15, so there the
    /// change is allowed.
    /// </summary>
    [Theory]
    [InlineData("9 - [2] + [3] = 10", "3 2", "3,2")]
    [InlineData("2 + [4] * [3] = 18", "3 4", "3,4")]
    [InlineData("[4] + [1] * 3 = 15", "1 4", "")]
    [InlineData("[2] + [3] = 5 + 1 = 6", "3 2", "")]
    [InlineData("1 + 1 = 2 + [4] * [3] = 18", "3 4", "3,4")]
    public void Numbers_change_places_only_where_the_equation_still_holds(string row, string placed, string wrong)
    {
        var (hints, cells) = Open(placed, row);
        Assert.Equal(wrong, string.Join(',', hints.GetWronglyPlacedCells(cells).Select(cell => cell.Value)));
    }

    /// <summary>
    /// In the second case the first cell also begins 3 - 1 = 2 downwards, where a 5 would not hold.
    /// In the third, 6 - 1 = 5 ties the 5 to the other cell, which leaves only 3 for this one.
    /// </summary>
    [Theory]
    [InlineData("3,5", "[3]", "+", "[5]", "=", "8")]
    [InlineData("3", "[3] + [5] = 8", "- . . . .", "1 . . . .", "= . . . .", "2 . . . .")]
    [InlineData("3", ". . 6 . .", ". . - . .", ". . 1 . .", ". . = . .", "[3] + [5] = 8")]
    public void Only_a_crossing_equation_forbids_the_change(string expected, params string[] rows)
    {
        var (hints, cells) = Open("", rows);
        Assert.Equal(expected, string.Join(',', hints.GetListOfPossibleSolutions(cells[0])));
    }

    [Fact]
    public void Two_open_places_come_before_three_and_three_before_all_others()
    {
        var (hints, cells) = Open("", "1 + 2 = [3]", ". . . . .", "[1] + [2] = [3]", ". . . . .", "[7] - 2 = [5]");
        hints.ComputeCellsListsWithPriority(cells, out var two, out var three, out var others);
        // The names read row_column: 4_0 and 4_4 are the two open cells of the last row, while 0_4
        // is alone in its row and falls to the others.
        Assert.Equal(["4_0", "4_4"], two.Select(cell => cell.ToString()));
        Assert.Equal(["2_0", "2_2", "2_4"], three.Select(cell => cell.ToString()));
        Assert.Equal(["0_4"], others.Select(cell => cell.ToString()));
        Assert.Equal(two[0], hints.GetHintPrioritizedCell());
    }

    /// <param name="placed">Numbers for the open cells in their order; "-" leaves one empty.</param>
    private static (HintLogic Hints, List<Cell> Cells) Open(string placed, params string[] rows)
    {
        var level = BoardFixture.Level(rows);
        var grid = BoardFixture.Grid(level);
        var cells = grid.GetAllInputCells();
        // Zip stops at the shorter list, so cells without a number stay empty, and an empty text
        // places nothing.
        foreach (var (cell, number) in cells.Zip(placed.Split(' ', StringSplitOptions.RemoveEmptyEntries)))
            if (number != "-")
                cell.Place(int.Parse(number));
        // The last two arguments are null, so only methods that do without them can be tested
        // here.
        return (new HintLogic(level, grid, null!, null!), cells);
    }
}
