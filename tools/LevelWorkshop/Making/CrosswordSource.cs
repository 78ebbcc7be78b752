/*
 * Makes drafts by drawing a size and an equation count from the recipe, turning a layout from the
 * book, filling it with numbers and choosing the tiles. An attempt that fails on the way gives no
 * drafts, and the caller simply tries again.
 */
using LevelWorkshop.Layouts;
using LevelWorkshop.Puzzles;

namespace LevelWorkshop.Making;

/// <summary>Equations of three numbers, crossing each other freely.</summary>
internal sealed class CrosswordSource(Recipe recipe, LayoutBook layouts) : IDraftSource
{
    public IEnumerable<Draft> Attempt(Random random)
    {
        var (rows, columns) = recipe.Sizes[random.Next(recipe.Sizes.Length)];
        var fitting = layouts.Find(rows, columns, recipe.Equations.Draw(random));
        if (fitting.Count == 0)
            return [];

        var layout = fitting[random.Next(fitting.Count)];
        // Transposing swaps the sides, so on an oblong board those turns drop out. The layout
        // itself always fits if the recipe's sizes are odd, as they must be.
        var turns = layout.Turns().Where(turn => turn.Rows == rows && turn.Columns == columns).ToList();
        var puzzle = NumberFiller.Fill(turns[random.Next(turns.Count)], recipe, random);
        return puzzle is null || !HasFeatured(puzzle) ? [] : TileChooser.Choose(puzzle, recipe, random);
    }

    /// <summary>
    /// A recipe without a featured operator accepts any puzzle; otherwise one equation that uses it
    /// is enough.
    /// </summary>
    private bool HasFeatured(Puzzle puzzle) =>
        recipe.Featured is not { } featured || puzzle.Lines.Any(line => line.Operators.Contains(featured));
}
