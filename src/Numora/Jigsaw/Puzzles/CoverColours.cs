/*
 * Holds the cover colours and deals them out at random over a square board, so that each call
 * gives a new pattern.
 */
using Numora.Look.Styles;

namespace Numora.Jigsaw.Puzzles;

/// <summary>The colours of the covers: gay and mixed, but never two alike side by side.</summary>
internal static class CoverColours
{
    private static readonly Tone[] All =
    [
        new(new(0x8F, 0xD3, 0xBA), new(0x5F, 0xB4, 0x97)),
        new(new(0xFF, 0xD7, 0x8A), new(0xF0, 0xB5, 0x52)),
        new(new(0xF7, 0xA5, 0x8E), new(0xE5, 0x7F, 0x66)),
        new(new(0xBB, 0xAA, 0xEC), new(0x94, 0x80, 0xD6)),
        new(new(0x9B, 0xD0, 0xEC), new(0x66, 0xAB, 0xD6)),
        new(new(0xF5, 0xB8, 0xCC), new(0xE0, 0x8F, 0xAC)),
        new(new(0xFF, 0xFA, 0xEE), new(0xE8, 0xDA, 0xC0)),
        new(new(0xD6, 0xE5, 0x9E), new(0xA8, 0xC2, 0x5F)),
    ];

    public static Tone[,] Draw(int rows)
    {
        var colours = new Tone[rows, rows];
        // Goes in reading order, so only the neighbours above and to the left have a colour yet.
        // They rule out at most 2 of the 8 tones, which leaves at least 6 to draw from; diagonal
        // neighbours may match.
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < rows; column++)
                colours[row, column] = Random.Shared.GetItems(
                    [.. All.Where(tone => (row == 0 || tone != colours[row - 1, column]) && (column == 0 || tone != colours[row, column - 1]))], 1)[0];
        return colours;
    }
}
