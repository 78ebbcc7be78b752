namespace Numora.Board;

/// <summary>
/// How the game calculates: strictly from left to right, in single precision on purpose. 7 / 2 x 2 is 7,
/// while 7 / 2 matches no whole number.
/// </summary>
internal static class Arithmetic
{
    private const float Tolerance = 1e-6f;

    public static float Evaluate(ReadOnlySpan<int> operands, ReadOnlySpan<string> operators)
    {
        if (operands.IsEmpty)
            return 0;

        float sum = operands[0];
        for (var k = 0; k < operators.Length && k + 1 < operands.Length; k++)
            sum = Apply(operators[k], sum, operands[k + 1]);
        return sum;
    }

    /// <summary>Infinite and undefined totals match nothing.</summary>
    public static bool Matches(float sum, int result)
    {
        var isWhole = MathF.Abs(sum - MathF.Round(sum, MidpointRounding.ToEven)) < Tolerance;
        var allowed = MathF.Max(Tolerance * MathF.Max(MathF.Abs(sum), MathF.Abs(result)), 8 * float.Epsilon);
        return isWhole && MathF.Abs(result - sum) < allowed;
    }

    private static float Apply(string operation, float left, float right) => operation switch
    {
        "+" => left + right,
        "-" => left - right,
        "*" => left * right,
        _ => left / right,
    };
}
