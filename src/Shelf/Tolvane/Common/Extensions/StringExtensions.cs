/*
 * Reads integers from text independently of the device's culture and shortens text, accepting null
 * in both.
 */
using System.Globalization;

namespace Tolvane.Common.Extensions;

public static class StringExtensions
{
    /// <summary>0 where the text is no such number.</summary>
    public static int TryParseToInt(this string? s, NumberStyles numberStyle = NumberStyles.Integer) =>
        int.TryParse(s, numberStyle, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>
    /// Null stays null; "abcdef" cut to 4 gives "abcd".
    /// </summary>
    public static string? Truncate(this string? input, int maxLength) => input?.Length > maxLength ? input[..maxLength] : input;
}
