/*
 * Keeps a solved board as parallel arrays: one index gives a number's cell in Places, its value in
 * Values and its tile flag in Open, and the lines refer to numbers by the same index. With derives
 * a puzzle with other tiles from the same board. ToLevel goes back to the game's form, for which
 * CellTexts rebuilds the operator and "=" cells from the lines.
 */
using System.Globalization;
using Numora.Board;

namespace LevelWorkshop.Puzzles;

/// <summary>A solved board seen as numbers and equations; open numbers are the tiles of the rack.</summary>
internal sealed class Puzzle
{
    public required int Rows { get; init; }

    public required int Columns { get; init; }

    public required Place[] Places { get; init; }

    public required int[] Values { get; init; }

    public required Line[] Lines { get; init; }

    /// <summary>For each number, whether it is a tile.</summary>
    public bool[] Open { get; init; } = [];

    public int TileCount => Open.Count(open => open);

    /// <summary>
    /// Equal values appear once per tile. Open must have a flag for each number here, which its
    /// empty default does not give.
    /// </summary>
    public IEnumerable<int> Tiles => Values.Where((_, number) => Open[number]);

    public IEnumerable<Line> LinesThrough(int number) => Lines.Where(line => line.Numbers.Contains(number));

    /// <summary>
    /// The new puzzle shares all arrays but Open with this one, so they must not be changed in
    /// place.
    /// </summary>
    public Puzzle With(bool[] open) =>
        new() { Rows = Rows, Columns = Columns, Places = Places, Values = Values, Lines = Lines, Open = open };

    /// <summary>Cells in reading order; rack elements likewise.</summary>
    public PuzzleLevelData ToLevel(int index, LevelMode mode, LevelDifficulty difficulty)
    {
        // The order is fixed here because rack elements are indexes into this list of cells.
        var texts = CellTexts();
        var cells = texts.Select(cell => new CellMetaData { Row = cell.Key.Row, Column = cell.Key.Column, Value = cell.Value }).ToList();
        var open = Places.Where((_, number) => Open[number]).ToHashSet();
        return new PuzzleLevelData
        {
            LevelIndex = index,
            Rows = Rows,
            Columns = Columns,
            GridData = cells,
            rackElements = Enumerable.Range(0, cells.Count).Where(i => open.Contains(new Place(cells[i].Row, cells[i].Column))).ToList(),
            LevelMode = mode,
            LevelDifficulty = difficulty,
        };
    }

    private SortedDictionary<Place, string> CellTexts()
    {
        // Place has no order of its own, so the comparer supplies one: by row, then by column.
        var texts = new SortedDictionary<Place, string>(Comparer<Place>.Create((a, b) => (a.Row, a.Column).CompareTo((b.Row, b.Column))));
        for (var number = 0; number < Places.Length; number++)
            texts[Places[number]] = Values[number].ToString(CultureInfo.InvariantCulture);
        foreach (var line in Lines)
        {
            // The sign after number k stands between k and k + 1. For 2 + 3 = 5, k = 0 gives "+"
            // and k = 1, past the only operator, gives "=".
            for (var k = 0; k < line.Numbers.Length - 1; k++)
                texts[After(Places[line.Numbers[k]], line.Across)] = k < line.Operators.Length ? line.Operators[k] : "=";
        }

        return texts;
    }

    private static Place After(Place place, bool across) =>
        across ? place with { Column = place.Column + 1 } : place with { Row = place.Row + 1 };
}
