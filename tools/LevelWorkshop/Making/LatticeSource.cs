using LevelWorkshop.Puzzles;
using Numora.Board;

namespace LevelWorkshop.Making;

/// <summary>A square of numbers; every row and every column is an equation whose result stands at its end.</summary>
internal sealed class LatticeSource(Recipe recipe, int side) : IDraftSource
{
    private const int LargestOperand = 12;

    public IEnumerable<Draft> Attempt(Random random)
    {
        var puzzle = Fill(random);
        return puzzle is null ? [] : TileChooser.Choose(puzzle, recipe, random);
    }

    private Puzzle? Fill(Random random)
    {
        var values = Enumerable.Range(0, side * side).Select(_ => random.Next(1, LargestOperand + 1)).ToList();
        var places = values.Select((_, i) => new Place(2 * (i / side), 2 * (i % side))).ToList();
        var lines = new List<Line>();
        for (var i = 0; i < 2 * side; i++)
        {
            var across = i < side;
            var operands = Enumerable.Range(0, side).Select(k => across ? i * side + k : k * side + i - side).ToArray();
            if (DrawOperators(operands.Select(o => values[o]).ToArray(), lines, random) is not var (operators, result))
                return null;

            lines.Add(new Line([.. operands, values.Count], operators, across));
            values.Add(result);
            places.Add(across ? new Place(2 * i, 2 * side) : new Place(2 * side, 2 * (i - side)));
        }

        return new Puzzle
        {
            Rows = 2 * side + 1,
            Columns = 2 * side + 1,
            Places = [.. places],
            Values = [.. values],
            Lines = [.. lines],
        };
    }

    private (string[] Operators, int Result)? DrawOperators(int[] operands, List<Line> lines, Random random)
    {
        for (var attempt = 0; attempt < 12; attempt++)
        {
            var operators = operands.Skip(1).Select(_ => recipe.Operators[random.Next(recipe.Operators.Length)].ToString()).ToArray();
            if (IsPleasant(operands, operators) && 2 * lines.Count(line => line.Operators.SequenceEqual(operators)) < side)
                return (operators, Total(operands, operators, operands.Length));
        }

        return null;
    }

    /// <summary>No step is trivial, and the running total stays a positive number of two digits.</summary>
    private bool IsPleasant(int[] operands, string[] operators)
    {
        for (var count = 1; count <= operands.Length; count++)
        {
            var total = Total(operands, operators, count);
            if (total < 1 || total > recipe.Largest)
                return false;
            if (count > 1 && operators[count - 2] == "*" && (operands[count - 1] == 1 || Total(operands, operators, count - 1) == 1))
                return false;
        }

        return true;
    }

    private static int Total(int[] operands, string[] operators, int count) =>
        (int)Arithmetic.Evaluate(operands.AsSpan(0, count), operators.AsSpan(0, count - 1));
}
