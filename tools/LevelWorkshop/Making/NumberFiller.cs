/*
 * Fills a crossword layout by a randomised search that takes back what fails. Fill builds a filler
 * for one layout, and FillRest picks an open equation, tries the ways that Ways samples for it,
 * and calls itself through TryFill until no equation is open. The calls share the arrays of
 * numbers and operators, where 0 and null mean still open, so a failed try must restore both
 * before the next one. Fill returns null when the samples or the steps run out.
 */
using LevelWorkshop.Layouts;
using LevelWorkshop.Puzzles;
using Numora.Board;

namespace LevelWorkshop.Making;

/// <summary>Puts numbers and operators into a layout, so that every equation holds and none is trivial.</summary>
internal sealed class NumberFiller
{
    /// <summary>
    /// Draws for each visit to an equation; rejected and repeated ones count too, so fewer ways may
    /// come out.
    /// </summary>
    private const int Samples = 12;
    /// <summary>
    /// Counted over the whole search and never reset, so once it is passed, the waiting calls
    /// further up give up as well.
    /// </summary>
    private const int MostSteps = 600;
    private const int MostEqualNumbers = 3;

    /// <summary>The largest number of an equation is at least this part of what the level allows.</summary>
    private const int SmallestWorthwhile = 7;

    private readonly Recipe _recipe;
    private readonly Random _random;
    private readonly (int Row, int Column)[] _places;
    /// <summary>
    /// For each equation the indices of its numbers in _places. Crossing equations share an index,
    /// so filling one also fills a number of the other.
    /// </summary>
    private readonly int[][] _strokes;
    private readonly int[] _values;
    private readonly string[] _operators;
    /// <summary>
    /// Facts of the equations now on the board; TryFill removes its own when it steps back.
    /// </summary>
    private readonly HashSet<string> _facts = [];
    private int _steps;

    private NumberFiller(Layout layout, Recipe recipe, Random random)
    {
        _recipe = recipe;
        _random = random;
        _places = layout.Numbers;
        _strokes = layout.Strokes.Select(stroke => stroke.Numbers.Select(place => Array.IndexOf(_places, place)).ToArray()).ToArray();
        _values = new int[_places.Length];
        _operators = new string[_strokes.Length];
    }

    public static Puzzle? Fill(Layout layout, Recipe recipe, Random random)
    {
        var filler = new NumberFiller(layout, recipe, random);
        return filler.FillRest() ? filler.ToPuzzle(layout) : null;
    }

    private Puzzle ToPuzzle(Layout layout) => new()
    {
        Rows = layout.Rows,
        Columns = layout.Columns,
        Places = _places.Select(place => new Place(2 * place.Row, 2 * place.Column)).ToArray(),
        Values = _values,
        Lines = _strokes.Select((numbers, i) => new Line(numbers, [_operators[i]], layout.Strokes[i].Across)).ToArray(),
    };

    /// <summary>The equation that knows most of its numbers comes next: it has the fewest ways.</summary>
    private bool FillRest()
    {
        var open = Enumerable.Range(0, _strokes.Length).Where(i => _operators[i] is null).ToList();
        if (open.Count == 0)
            return true;

        // On an empty board all counts are 0 and the first equation is taken.
        var next = open.MaxBy(i => _strokes[i].Count(number => _values[number] > 0));
        // This copy is both the constraint for the draws and what TryFill writes back after a
        // failure.
        var known = _strokes[next].Select(number => _values[number]).ToArray();
        foreach (var (operation, numbers) in Ways(known))
        {
            if (++_steps > MostSteps)
                return false;
            if (TryFill(next, operation, numbers, known))
                return true;
        }

        return false;
    }

    private bool TryFill(int line, string operation, int[] numbers, int[] known)
    {
        // A repeated fact is turned down before anything is written, so there is nothing to undo.
        var fact = Fact(operation, numbers);
        if (!_facts.Add(fact))
            return false;

        _operators[line] = operation;
        Write(line, numbers);
        // Counts only grow as the board fills, so a board that is too uniform now can be dropped
        // without searching further.
        if (IsVaried() && FillRest())
            return true;

        _facts.Remove(fact);
        _operators[line] = null!;
        // Puts 0 back where this equation brought a number, and keeps those that crossing
        // equations had set.
        Write(line, known);
        return false;
    }

    private void Write(int line, int[] numbers)
    {
        for (var i = 0; i < numbers.Length; i++)
            _values[_strokes[line][i]] = numbers[i];
    }

    /// <summary>
    /// An operator may take half of the equations, rounded up: with 5 equations, 3 pass since 6
    /// &lt;= 6, but 4 do not. A recipe with a single operator is exempt.
    /// </summary>
    private bool IsVaried() =>
        _values.Where(value => value > 0).CountBy(value => value).All(group => group.Value <= MostEqualNumbers)
        && (_recipe.Operators.Distinct().Count() == 1
            || _operators.Where(o => o is not null).CountBy(o => o).All(group => 2 * group.Value <= _strokes.Length + 1));

    private IEnumerable<(string Operation, int[] Numbers)> Ways(int[] known)
    {
        var seen = new HashSet<string>();
        for (var i = 0; i < Samples; i++)
        {
            var operation = _recipe.Operators[_random.Next(_recipe.Operators.Length)].ToString();
            var numbers = Draw(operation, known);
            if (IsWorthwhile(operation, numbers, known) && seen.Add(operation + string.Join(' ', numbers)))
                yield return (operation, numbers);
        }
    }

    /// <summary>Subtraction and division are drawn as the sum or product that they take apart.</summary>
    private int[] Draw(string operation, int[] known) => operation switch
    {
        "+" => DrawSum(known[0], known[1], known[2]),
        "-" => LastFirst(DrawSum(known[1], known[2], known[0])),
        "*" => DrawProduct(known[0], known[1], known[2]),
        _ => LastFirst(DrawProduct(known[1], known[2], known[0])),
    };

    /// <summary>
    /// Turns a drawn 3, 4, 7 into 7, 3, 4, to be read as 7 - 3 = 4.
    /// </summary>
    private static int[] LastFirst(int[] n) => [n[2], n[0], n[1]];

    /// <summary>
    /// Zero marks an unknown. Results may be out of range or contradict each other, as with a known
    /// 9 in a sum of 5, which gives -4; IsWorthwhile sorts them out.
    /// </summary>
    private int[] DrawSum(int a, int b, int sum)
    {
        if (sum == 0)
            sum = a > 0 && b > 0 ? a + b : Math.Max(a, b) + _random.Next(a + b > 0 ? 1 : 2, _recipe.Largest);
        if (a == 0)
            a = b > 0 ? sum - b : _random.Next(1, Math.Max(2, sum));
        return [a, b > 0 ? b : sum - a, sum];
    }

    private int[] DrawProduct(int a, int b, int product)
    {
        // Whole division may lose a remainder: 5 and 12 give 2, and IsWorthwhile then rejects 5 *
        // 2 = 12.
        if (a == 0)
            a = b > 0 && product > 0 ? product / b : Factor(product);
        if (b == 0)
            b = product > 0 ? product / a : Factor(0);
        return [a, b, product > 0 ? product : a * b];
    }

    /// <summary>
    /// Draws from 2 to 12. All of them divide 0, so an unknown product allows any; 13 has none and
    /// yields 1, which IsTrivial refuses.
    /// </summary>
    private int Factor(int product)
    {
        var factors = Enumerable.Range(2, 11).Where(factor => product % factor == 0).ToList();
        return factors.Count == 0 ? 1 : factors[_random.Next(factors.Count)];
    }

    /// <summary>
    /// The last word on each draw. With 60 as the largest allowed number, an equation needs a
    /// number of at least 9, as 7 * 8 is still below 60.
    /// </summary>
    private bool IsWorthwhile(string operation, int[] numbers, int[] known) =>
        Array.TrueForAll(numbers, number => number >= 1 && number <= _recipe.Largest)
        && !numbers.Where((number, i) => known[i] > 0 && known[i] != number).Any()
        && !IsTrivial(operation, numbers)
        && IsKnownByHeart(operation, numbers)
        && Arithmetic.Matches(Arithmetic.Evaluate(numbers.AsSpan(0, 2), [operation]), numbers[2]);

    /// <summary>Multiplies by one, or counts on two fingers among large numbers.</summary>
    private bool IsTrivial(string operation, int[] numbers) =>
        (operation is "*" or "_" && numbers.Contains(1)) || SmallestWorthwhile * numbers.Max() < _recipe.Largest;

    /// <summary>Products stay near the tables that everybody knows.</summary>
    private bool IsKnownByHeart(string operation, int[] n)
    {
        // A quotient is judged by its divisor and result, the factors of its first number. With a
        // largest factor of 15, 10 * 15 passes and 11 * 11 does not.
        var (a, b) = operation == "*" ? (n[0], n[1]) : (n[1], n[2]);
        return operation is "+" or "-" || (Math.Min(a, b) <= 10 && Math.Max(a, b) <= _recipe.LargestFactor);
    }

    /// <summary>3 + 4 = 7, 4 + 3 = 7 and 7 - 4 = 3 are one fact; a level uses it once.</summary>
    private static string Fact(string operation, int[] n) => operation switch
    {
        "+" or "*" => $"{operation}{Math.Min(n[0], n[1])} {Math.Max(n[0], n[1])}",
        "-" => $"+{Math.Min(n[1], n[2])} {Math.Max(n[1], n[2])}",
        _ => $"*{Math.Min(n[1], n[2])} {Math.Max(n[1], n[2])}",
    };
}
