/*
 * Checks the rules of the bonus puzzle that need no running game: the equations it makes, the
 * share of each difficulty, and the score shown as gems arrive. The first two involve chance, so
 * they are repeated often, and WorkOut reckons each equation independently of the generator.
 */
using Numora.BonusPuzzle.Effects;
using Numora.BonusPuzzle.Equations;
using Numora.BonusPuzzle.Saving;

namespace Numora.Tests.BonusPuzzle;

public sealed class EquationTests
{
    private const int Remembered = 50;

    [Theory]
    [InlineData(DifficultyMode.Easy)]
    [InlineData(DifficultyMode.Medium)]
    [InlineData(DifficultyMode.Hard)]
    internal void A_hundred_thousand_equations_are_right_small_and_new(DifficultyMode difficulty)
    {
        var generator = new BonusPuzzleGenerator();
        var recent = new Queue<string>();
        for (var i = 0; i < 100_000; i++)
        {
            var equation = generator.Generate(difficulty);
            var text = $"{string.Join(',', equation.Numbers)} {string.Join(',', equation.Symbols)} = {equation.CorrectAnswer} [{string.Join(',', equation.Options)}]";
            Assert.True(WorkOut(equation) == equation.CorrectAnswer, text);
            Assert.True(equation.Numbers.Concat(equation.Options).All(number => number is >= 1 and <= 99), text);
            Assert.True(equation.Options.Distinct().Count() == 4 && equation.Options.Contains(equation.CorrectAnswer), text);
            Assert.True(difficulty != DifficultyMode.Easy || equation.Numbers.Count == 2, text);
            // Only numbers and symbols make up the key, so the same equation with other options
            // still counts as a repeat.
            var key = text[..text.IndexOf('=')];
            Assert.DoesNotContain(key, recent);
            recent.Enqueue(key);
            // Trimming after each addition leaves at most 50 keys, so an equation is compared with
            // the 50 before it.
            if (recent.Count > Remembered)
                recent.Dequeue();
        }
    }

    [Fact]
    public void Every_bracket_has_its_share_of_each_difficulty()
    {
        var brackets = new DifficultyBrackets(new BonusPuzzleFileHandler());
        (int, int, int) Draw(int from, int to)
        {
            var drawn = new int[3];
            for (var equation = from; equation <= to; equation++)
            {
                var difficulty = brackets.Next(equation);
                // The next choice depends on what has been recorded, so each one is recorded
                // before another is asked for.
                brackets.Record(difficulty);
                drawn[(int)difficulty]++;
            }

            return (drawn[0], drawn[1], drawn[2]);
        }

        // The same brackets serve all twenty rounds, so starting again at 1 must also start the
        // shares afresh. Up to 30 a bracket holds ten equations, after that four, shared out as 2,
        // 1 and 1.
        for (var day = 0; day < 20; day++)
            Assert.Equal(
                [(8, 2, 0), (7, 2, 1), (6, 2, 2), (2, 1, 1), (2, 1, 1)],
                [Draw(1, 10), Draw(11, 20), Draw(21, 30), Draw(31, 34), Draw(35, 38)]);
    }

    /// <summary>
    /// Steps between are rounded, halves to the even number: half of 5 shows as 2 and half of 7 as
    /// 4. The last gem lands on the total itself.
    /// </summary>
    [Theory]
    [InlineData(10, 16, 6, new[] { 11, 12, 13, 14, 15, 16 })]
    [InlineData(0, 5, 2, new[] { 2, 5 })]
    [InlineData(0, 7, 2, new[] { 4, 7 })]
    [InlineData(3, 4, 1, new[] { 4 })]
    public void The_last_gem_brings_the_score_to_its_total(int from, int to, int gems, int[] shown) =>
        Assert.Equal(shown, Enumerable.Range(1, gems).Select(new GemCount(from, to, gems).After));

    /// <summary>
    /// Reckons strictly from left to right, without precedence: 2 + 3 * 4 gives 20. Each symbol is
    /// paired with the number after it, and a division must leave no remainder.
    /// </summary>
    private static int WorkOut(BonusPuzzleEquationStruct equation)
    {
        var result = equation.Numbers[0];
        foreach (var (symbol, number) in equation.Symbols.Zip(equation.Numbers.Skip(1)))
        {
            Assert.True(symbol != SymbolType.Divide || result % number == 0);
            result = symbol switch
            {
                SymbolType.Add => result + number,
                SymbolType.Subtract => result - number,
                SymbolType.Multiply => result * number,
                _ => result / number,
            };
        }

        return result;
    }
}
