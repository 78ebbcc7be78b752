/*
 * Makes random equations whose answer is a whole number of at least 1. Make first decides by
 * difficulty between a product or quotient and a sum, then hands over to one of the private
 * makers. These mostly choose the operands so that the answer comes out right; only the sums of
 * three numbers are drawn blindly and tried again.
 */
namespace Numora.BonusPuzzle.Equations;

/// <summary>Draws an equation of a difficulty, without answers to choose from.</summary>
internal sealed class EquationMaker(Random random, int largest)
{
    private const int Attempts = 20;
    private const int MostBeyond = 10;

    public BonusPuzzleEquationStruct Make(DifficultyMode difficulty)
    {
        if (random.NextSingle() < ShareOfProducts(difficulty))
            return MakeProduct(difficulty);
        if (difficulty == DifficultyMode.Easy)
            return MakeEasySum();
        // Medium and hard sums have two or three numbers with equal chance, and only the ranges
        // differ.
        return IsHeads() ? MakeSum(difficulty == DifficultyMode.Hard ? (20, 75) : (10, 50)) : MakeLongSum(difficulty == DifficultyMode.Hard ? (10, 33) : (1, 50));
    }

    private static float ShareOfProducts(DifficultyMode difficulty) => difficulty switch
    {
        DifficultyMode.Easy => 0.2f,
        DifficultyMode.Medium => 0.4f,
        _ => 0.6f,
    };

    private static BonusPuzzleEquationStruct Build(List<int> numbers, List<SymbolType> symbols, int answer) => new([], answer, numbers, symbols);

    private BonusPuzzleEquationStruct MakeEasySum()
    {
        var isAddition = IsHeads();
        // The upper end is excluded, so at least 1 is left for the second number.
        var first = random.Next(1, largest);
        var second = Between(1, largest - first);
        // The difference is built backwards from the sum: 7 and 5 give 7 + 5 = 12 or 12 - 5 = 7,
        // never a negative answer.
        return isAddition
            ? Build([first, second], [SymbolType.Add], first + second)
            : Build([first + second, second], [SymbolType.Subtract], first);
    }

    private BonusPuzzleEquationStruct MakeSum((int Low, int High) range)
    {
        var isAddition = IsHeads();
        var first = Between(range.Low, range.High);
        if (isAddition)
        {
            // With a largest of 100 and a range of 20 to 75, a first number of 75 leaves 20 to 25
            // to add.
            var added = Between(range.Low, Math.Min(largest - first, range.High));
            return Build([first, added], [SymbolType.Add], first + added);
        }

        var second = Between(range.Low, range.High);
        // Lifts the first number 1 to 10 above the second, which keeps the answer positive but may
        // pass the range: 75 can become 85.
        if (first <= second)
            first = second + random.Next(1, MostBeyond + 1);
        return Build([first, second], [SymbolType.Subtract], first - second);
    }

    private BonusPuzzleEquationStruct MakeLongSum((int Low, int High) range)
    {
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            List<int> numbers = [Between(range.Low, range.High), Between(range.Low, range.High), Between(range.Low, range.High)];
            List<SymbolType> symbols = [DrawSign(), DrawSign()];
            // Worked out from left to right. Only the end result is checked, so 5 - 9 + 20 = 16
            // passes although it dips below zero.
            var result = Apply(Apply(numbers[0], numbers[1], symbols[0]), numbers[2], symbols[1]);
            if (result >= 1 && result <= largest)
                return Build(numbers, symbols, result);
        }

        // Reached when no attempt fits: a low end of 10 gives 20 + 15 + 10 = 45, a low end of 1
        // gives 11 + 6 + 1 = 18.
        return Build([range.Low + 10, range.Low + 5, range.Low], [SymbolType.Add, SymbolType.Add], 3 * range.Low + 15);
    }

    private BonusPuzzleEquationStruct MakeProduct(DifficultyMode difficulty)
    {
        var (low, high) = difficulty switch
        {
            DifficultyMode.Easy => (1, 12),
            DifficultyMode.Medium => (13, 20),
            _ => (21, 40),
        };
        var isProduct = IsHeads();
        var first = Between(low, high);
        // Whole division keeps the product within the largest number: 100 and 21 give 4, and 21 *
        // 4 = 84. The floor of 1 keeps the range valid when the first factor is larger than that.
        var limit = Math.Max(largest / first, 1);
        // A quotient may pass the range of the factors: with 100 and a first number of 5, a
        // product takes up to 12, a quotient up to 20.
        var second = Between(1, isProduct ? Math.Min(limit, high) : limit);
        return isProduct
            ? Build([first, second], [SymbolType.Multiply], first * second)
            : Build([first * second, first], [SymbolType.Divide], second);
    }

    private static int Apply(int first, int second, SymbolType sign) => sign == SymbolType.Add ? first + second : first - second;

    private SymbolType DrawSign() => IsHeads() ? SymbolType.Subtract : SymbolType.Add;

    private bool IsHeads() => random.Next(2) == 1;

    /// <summary>Both ends included, in either order.</summary>
    private int Between(int one, int other) => random.Next(Math.Min(one, other), Math.Max(one, other) + 1);
}
