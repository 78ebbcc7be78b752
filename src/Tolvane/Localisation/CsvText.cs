using System.Text.RegularExpressions;

namespace Tolvane.Localisation;

/// <summary>
/// Takes a sheet apart. Quoted cells may hold commas, line breaks and doubled quotes; they travel as placeholders
/// until the lines are split. Full-width punctuation gets the space that the fonts leave out.
/// </summary>
internal static partial class CsvText
{
    private const string Quote = "[_quote_]";
    private const string Comma = "[_comma_]";
    private const string NewLine = "[_newline_]";

    public static List<string> GetLines(string text)
    {
        text = text.Replace("\r\n", "\n").Replace("\"\"", Quote);
        text = QuotedSpan().Replace(text, span => span.Groups[1].Value.Replace(",", Comma).Replace("\n", NewLine));
        text = text
            .Replace("。", "。 ").Replace("、", "、 ").Replace("：", "： ")
            .Replace("！", "！ ").Replace("（", " （").Replace("）", "） ");
        return [.. text.Trim().Split('\n').Where(line => line.Length > 0)];
    }

    public static List<string> GetColumns(string line) =>
        [.. line.Split(',').Select(cell => cell.Trim().Replace(Quote, "\"").Replace(Comma, ",").Replace(NewLine, "\n"))];

    [GeneratedRegex("\"([\\s\\S]+?)\"")]
    private static partial Regex QuotedSpan();
}
