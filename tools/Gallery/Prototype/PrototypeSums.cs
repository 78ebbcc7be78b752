/*
 * Calculates both sides of an equation as whole numbers and compares them. The text is cut into
 * tokens, which must alternate between number and operator, and Add goes through them once.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Gallery.Prototype;

/// <summary>How the prototype calculates: whole numbers, with "*" and "/" before "+" and "-". The game goes from left to right.</summary>
internal static partial class PrototypeSums
{
    /// <summary>Without both sides there is nothing that could be wrong.</summary>
    public static bool ValidateEquation(string left, string right) =>
        left.Length == 0 || right.Length == 0 || EvaluateEquation(left) == EvaluateEquation(right);

    /// <summary>What cannot be calculated is 0.</summary>
    public static int EvaluateEquation(string text)
    {
        var tokens = Token().Matches(text.Replace(" ", "")).Select(match => match.Value).ToList();
        // Needs an odd count with numbers at the even positions. So "-2+3" gives 0, as does an
        // empty text, and Add has at least one token.
        if (tokens.Count % 2 == 0 || tokens.Where((token, i) => i % 2 == 0 != char.IsDigit(token[0])).Any())
            return 0;

        try
        {
            return Add(tokens);
        }
        catch (Exception exception) when (exception is DivideByZeroException or OverflowException)
        {
            return 0;
        }
    }

    private static int Add(List<string> tokens)
    {
        // Holds back the current product until "+" or "-" ends it. For 2+3*4-5 the sum becomes 2,
        // the product 3 and then 12, the sum 14, and the last product 5 with sign -1 gives 9.
        var (sum, product, sign) = (0, Number(tokens[0]), 1);
        for (var i = 1; i < tokens.Count; i += 2)
        {
            var next = Number(tokens[i + 1]);
            if (tokens[i] is "*" or "/")
            {
                // Division drops the remainder, so 7/2*2 is 6.
                product = tokens[i] == "*" ? checked(product * next) : product / next;
                continue;
            }

            sum += sign * product;
            (product, sign) = (next, tokens[i] == "+" ? 1 : -1);
        }

        return sum + sign * product;
    }

    private static int Number(string token) => int.Parse(token, CultureInfo.InvariantCulture);

    [GeneratedRegex("[0-9]+|[*+/-]")]
    private static partial Regex Token();
}
