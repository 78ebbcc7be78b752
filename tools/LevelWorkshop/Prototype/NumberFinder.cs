using System.Globalization;

namespace LevelWorkshop.Prototype;

/// <summary>Finds three numbers for an equation of which some cells may be fixed already.</summary>
/// <param name="difficulty">1 to 5: numbers below 10, 15, 20, 25 or 30, results up to twice that.</param>
internal sealed class NumberFinder(int difficulty, Random random)
{
    private const int Attempts = 50;
    private const int LargestFactor = 10;

    private readonly int _limit = (difficulty * 5) + 5;

    /// <param name="operation">"+", "-", "*" or "/"; a fixed one goes before it.</param>
    /// <param name="known">The texts of the five cells, null where nothing lies yet.</param>
    public (int A, int B, int Result)? Find(string operation, string?[] known)
    {
        operation = known[1] ?? operation;
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            if (Read(known[0], () => random.Next(1, _limit)) is not { } a
                || Read(known[2], () => DrawSecond(operation, a)) is not { } b
                || Calculate(operation, a, b) is not { } result)
                continue;
            if (result > 0 && result <= 2 * _limit && (known[4] is null || Parse(known[4]) == result))
                return (a, b, result);
        }

        return null;
    }

    private static int? Read(string? known, Func<int> draw) => known is null ? draw() : Parse(known);

    private static int? Parse(string? text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;

    private int DrawSecond(string operation, int a) => operation switch
    {
        "-" => random.Next(1, Math.Max(2, a)),
        "*" => random.Next(1, Math.Min(_limit, LargestFactor)),
        "/" => DrawDivisor(a),
        _ => random.Next(1, _limit),
    };

    private int DrawDivisor(int a)
    {
        var divisors = Enumerable.Range(1, LargestFactor).Where(divisor => divisor <= a && a % divisor == 0).ToList();
        return divisors.Count == 0 ? 1 : divisors[random.Next(divisors.Count)];
    }

    private static int? Calculate(string operation, int a, int b) => operation switch
    {
        "-" => a - b,
        "*" => a * b,
        "/" => b != 0 && a % b == 0 ? a / b : null,
        _ => a + b,
    };
}
