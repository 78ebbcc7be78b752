/*
 * Turns the raw signs of the level files into what the player reads, and picks their text sizes.
 */
namespace Numora.Board;

/// <summary>How the signs of the level files are written on the board.</summary>
internal static class CellSigns
{
    public const string Times = "X";
    private const string Divide = "/";
    private const string Minus = "\u2212";

    public static string ToDisplay(string? value) => value switch
    {
        "*" => Times,
        "_" => Divide,
        "-" => Minus,
        _ => value ?? "",
    };

    /// <summary>
    /// Takes the raw sign, not the displayed one: "X" or "/" would get the default size.
    /// </summary>
    public static CellFontSizeType SizeOf(string? value) => value switch
    {
        "_" => CellFontSizeType.FixedCellUnderscore,
        "*" => CellFontSizeType.FixedCellAsterisk,
        _ => CellFontSizeType.FixedCellDefault,
    };
}
