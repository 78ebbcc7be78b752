/*
 * Prints a level as rows of text for reading in a console or log. The cells are first sorted into
 * an array by row and column, so their order in GridData matters only for the rack indexes.
 */
using System.Text;
using Numora.Board;

namespace LevelWorkshop.Showing;

/// <summary>A level in letters; tiles stand in brackets.</summary>
internal static class TextPicture
{
    public static string Of(PuzzleLevelData level)
    {
        var texts = new string[level.Rows, level.Columns];
        for (var i = 0; i < level.GridData.Count; i++)
        {
            var cell = level.GridData[i];
            texts[cell.Row, cell.Column] = level.rackElements!.Contains(i) ? $"[{cell.Value}]" : $" {cell.Value} ";
        }

        var picture = new StringBuilder();
        for (var row = 0; row < level.Rows; row++)
        {
            // Padding to five characters keeps the columns aligned for texts of up to three
            // characters, brackets included.
            for (var column = 0; column < level.Columns; column++)
                picture.Append((texts[row, column] ?? " . ").PadLeft(5));
            picture.Append('\n');
        }

        return picture.ToString();
    }
}
