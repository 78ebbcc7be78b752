namespace LevelWorkshop.Puzzles;

/// <summary>
/// Multiplication and division first, as schools teach it. The game calculates from left to right; what it ships
/// must come out the same for a player who knows only this rule.
/// </summary>
internal static class SchoolRule
{
    public static double Evaluate(ReadOnlySpan<int> operands, ReadOnlySpan<string> operators)
    {
        double total = 0;
        double term = operands[0];
        for (var i = 0; i < operators.Length; i++)
        {
            if (BindsTightly(operators[i]))
            {
                term = operators[i] == "*" ? term * operands[i + 1] : term / operands[i + 1];
                continue;
            }

            total += term;
            term = operators[i] == "+" ? operands[i + 1] : -operands[i + 1];
        }

        return total + term;
    }

    public static bool BindsTightly(string operation) => operation is "*" or "_";
}
