using LevelWorkshop.Puzzles;
using Numora.Board;

namespace LevelWorkshop.Making;

/// <summary>A lattice of numbers; every row and every column is an equation whose result stands at its end.</summary>
internal sealed class LatticeSource(Recipe recipe, LatticeShape shape) : IDraftSource
{
    private const int LargestOperand = 12;
    private const int DrawsPerLine = 12;

    /// <summary>Lines of a board with the same operators.</summary>
    private const int MostAlike = 2;

    public IEnumerable<Draft> Attempt(Random random)
    {
        var puzzle = Fill(random);
        return puzzle is null ? [] : TileChooser.Choose(puzzle, recipe, random);
    }

    private Puzzle? Fill(Random random)
    {
        var values = shape.Operands.Select(_ => random.Next(1, LargestOperand + 1)).ToList();
        var places = shape.Operands.Select(place => new Place(2 * place.Row, 2 * place.Column)).ToList();
        var lines = new List<Line>();
        foreach (var (operands, across) in shape.Lines)
        {
            if (DrawOperators(operands.Select(o => values[o]).ToArray(), lines, random) is not var (operators, result))
                return null;

            lines.Add(new Line([.. operands, values.Count], operators, across));
            values.Add(result);
            var last = places[operands[^1]];
            places.Add(across ? last with { Column = 2 * shape.Width } : last with { Row = 2 * shape.Height });
        }

        return new Puzzle
        {
            Rows = 2 * shape.Height + 1,
            Columns = 2 * shape.Width + 1,
            Places = [.. places],
            Values = [.. values],
            Lines = [.. lines],
        };
    }

    private (string[] Operators, int Result)? DrawOperators(int[] operands, List<Line> lines, Random random)
    {
        for (var attempt = 0; attempt < DrawsPerLine; attempt++)
        {
            var operators = DrawOperators(operands.Length - 1, random);
            if (IsPleasant(operands, operators) && lines.Count(line => line.Operators.SequenceEqual(operators)) < MostAlike)
                return (operators, (int)Total(operands, operators, operands.Length));
        }

        return null;
    }

    /// <summary>Products and quotients come first in a line, so that it reads the same by the school's rule.</summary>
    private string[] DrawOperators(int count, Random random) =>
        [.. Enumerable.Range(0, count).Select(_ => recipe.Operators[random.Next(recipe.Operators.Length)].ToString())
            .OrderByDescending(SchoolRule.BindsTightly)];

    /// <summary>No step is trivial or undoes the one before, and the running total stays a positive whole number of two digits.</summary>
    private bool IsPleasant(int[] operands, string[] operators)
    {
        for (var count = 1; count <= operands.Length; count++)
        {
            var total = Total(operands, operators, count);
            if (total < 1 || total > recipe.Largest || !Arithmetic.Matches(total, (int)total))
                return false;
            if (count > 2 && total == Total(operands, operators, count - 2))
                return false;
            if (count > 1 && SchoolRule.BindsTightly(operators[count - 2])
                && (operands[count - 1] == 1 || total == 1 || Total(operands, operators, count - 1) == 1))
                return false;
        }

        return true;
    }

    private static float Total(int[] operands, string[] operators, int count) =>
        Arithmetic.Evaluate(operands.AsSpan(0, count), operators.AsSpan(0, count - 1));
}
