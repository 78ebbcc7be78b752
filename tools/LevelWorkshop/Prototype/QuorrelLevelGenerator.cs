/*
 * Lays random equations of five cells (number, operator, number, "=", number) on a grid and writes
 * the result as JSON. GenerateLevel starts from an empty level, places the rows first and then the
 * columns, whose crossings must agree with what the rows left there, and saves. NumberFinder picks
 * the numbers for each equation, given the texts that its cells already hold. _values keeps the
 * text of each laid cell even when it is blank, while _level keeps what the board shows and the
 * rack tiles. Both belong to the level in progress, so one instance builds one level at a time.
 */
using System.Globalization;
using Engine.Hosting;
using Newtonsoft.Json;

namespace LevelWorkshop.Prototype;

/// <summary>Writes small random levels for the prototype board, from equations of five cells.</summary>
/// <param name="folder">Where the level files go.</param>
/// <param name="log">Hears what could not be placed, and where files went.</param>
internal sealed class QuorrelLevelGenerator(string folder, Action<string> log, Random random)
{
    private const int Cells = 5;
    private const int LevelsOfOneDifficulty = 3;
    private const int HardestDifficulty = 5;
    private const string DefaultName = "GridBoardData";

    /// <summary>
    /// The solution text of each laid cell. It can't be read back from _level, where a blank cell
    /// has an empty text.
    /// </summary>
    private readonly Dictionary<(int X, int Y), string> _values = [];
    /// <summary>
    /// Replaced and not emptied for each level, so a level already returned to a caller is not
    /// changed by the next run.
    /// </summary>
    private MathLevel _level = new();

    /// <summary>1 to 5.</summary>
    public int difficulty { get; set; } = 1;

    /// <summary>
    /// Below 5 no horizontal equation fits, and none is placed.
    /// </summary>
    public int gridWidth { get; init; } = 10;

    public int gridHeight { get; init; } = 10;

    public bool allowAddition { get; init; } = true;

    public bool allowSubtraction { get; init; } = true;

    public bool allowMultiplication { get; init; }

    public bool allowDivision { get; init; }

    /// <summary>
    /// An upper bound: an equation that finds no free line or no fitting numbers is left out.
    /// </summary>
    public int numberOfHorizontalEquations { get; init; } = 2;

    public int numberOfVerticalEquations { get; init; } = 2;

    /// <summary>Only 5 is supported.</summary>
    public int equationSize { get; init; } = Cells;

    /// <summary>Operators and "=" may be missing too.</summary>
    public bool allowEmptyOperators { get; init; } = true;

    /// <summary>Empty rows between horizontal equations.</summary>
    public int horizontalSpacing { get; init; } = 2;

    /// <summary>Empty columns between vertical equations.</summary>
    public int verticalSpacing { get; init; } = 2;

    /// <summary>Per cent.</summary>
    public int blankProbability { get; init; } = 30;

    /// <summary>Name of the file, without its ending.</summary>
    public string levelName { get; set; } = DefaultName;

    public MathLevel GenerateLevel()
    {
        _level = new MathLevel();
        _values.Clear();
        // The rows go onto an empty grid, so only the columns meet fixed texts, at the cells where
        // they cross a row.
        PlaceAll(numberOfHorizontalEquations, gridHeight, horizontalSpacing, across: true);
        PlaceAll(numberOfVerticalEquations, gridWidth, verticalSpacing, across: false);
        Save();
        return _level;
    }

    /// <summary>Three levels of each difficulty, from the present one on.</summary>
    public void GenerateLevelBatch(int count)
    {
        var first = difficulty;
        for (var i = 0; i < count; i++)
        {
            // Starting at 2, levels 0 to 2 get difficulty 2, levels 3 to 5 get 3, and from level 9
            // on the cap holds it at 5.
            difficulty = Math.Min(first + (i / LevelsOfOneDifficulty), HardestDifficulty);
            // The number in the name keeps the levels of one batch from sharing a file.
            levelName = $"{DefaultName}_{i + 1}";
            GenerateLevel();
        }

        (levelName, difficulty) = (DefaultName, first);
    }

    /// <summary>A line counts as used also when no equation could be placed in it.</summary>
    private void PlaceAll(int equations, int lines, int spacing, bool across)
    {
        var used = new List<int>();
        var next = 0;
        for (var i = 0; i < equations; i++)
        {
            // Tries as many lines as there are, and drops the equation without a message if each
            // is too close to a used one.
            for (var attempt = 0; attempt < lines; attempt++)
            {
                if (used.TrueForAll(line => Math.Abs(line - next) > spacing))
                {
                    Place(next, across);
                    used.Add(next);
                    // Goes straight to the nearest line that keeps the distance, so the search
                    // rarely has to step.
                    next += spacing + 1;
                    break;
                }

                next = (next + 1) % lines;
            }
        }
    }

    private void Place(int line, bool across)
    {
        if (equationSize != Cells)
            log("Equation size must be 5 for fixed format equations");
        // An equation runs along the width when it lies across, along the height when it goes
        // down. A grid too short for it gets none, without a message.
        var length = across ? gridWidth : gridHeight;
        if (length < Math.Max(Cells, equationSize))
            return;

        // Equations start at the edge: row 3 takes (0, 3) to (4, 3), column 3 takes (3, 0) to (3,
        // 4).
        var places = Enumerable.Range(0, Cells).Select(i => across ? (X: i, Y: line) : (X: line, Y: i)).ToArray();
        // Null marks a free cell; other texts come from equations laid before and bind the finder.
        var known = places.Select(place => _values.GetValueOrDefault(place)).ToArray();
        var operation = DrawOperator();
        // No result comes back when the attempts run out, for example because a crossing has a
        // sign where a number must stand. Then no cell of this equation is laid.
        if (new NumberFinder(difficulty, random).Find(operation, known) is not var (a, b, result))
        {
            log(across
                ? $"Could not generate valid horizontal equation at row {line}"
                : $"Could not generate valid vertical equation at column {line}");
            return;
        }

        // Numbers stand at the even positions and signs at the odd ones; the blank test below
        // relies on this. A probability of 30 blanks a cell for the draws 0 to 29 out of 0 to 99.
        string[] texts = [Text(a), operation, Text(b), "=", Text(result)];
        for (var i = 0; i < Cells; i++)
            AddPiece(places[i].X, places[i].Y, texts[i], isBlank: (i % 2 == 0 || allowEmptyOperators) && random.Next(100) < blankProbability);
    }

    /// <summary>
    /// Each allowed operator is equally likely; with none allowed, "+" is used.
    /// </summary>
    private string DrawOperator()
    {
        List<string> operators = [];
        if (allowAddition)
            operators.Add("+");
        if (allowSubtraction)
            operators.Add("-");
        if (allowMultiplication)
            operators.Add("*");
        if (allowDivision)
            operators.Add("/");
        return operators.Count == 0 ? "+" : operators[random.Next(operators.Count)];
    }

    /// <summary>A cell that two equations share keeps its first text; a blank one becomes visible with the second.</summary>
    private void AddPiece(int x, int y, string text, bool isBlank)
    {
        if (x < 0 || y < 0 || x >= gridWidth || y >= gridHeight)
            return;
        if (_values.TryGetValue((x, y), out var stored) && stored != text)
        {
            log($"Conflict at position ({x}, {y}): '{stored}' vs '{text}'");
            return;
        }

        // Only a cell laid for the first time can be hidden. At a crossing the text is passed on,
        // which uncovers a blank.
        ShowCell(x, y, stored is null && isBlank ? "" : text);
        // Stored for blanks too, so that a crossing equation reckons with the hidden text.
        _values[(x, y)] = text;
        // The search keeps a place from getting a second tile when both of its equations draw a
        // blank.
        if (isBlank && _level.Find(x, y, MathPiece.RackTile) is null)
            _level.pieces.Add(new MathPiece { xPos = x, yPos = y, number = text, type = MathPiece.RackTile });
    }

    /// <summary>
    /// Adds the cell or fills an empty one; a text that is already visible stays.
    /// </summary>
    private void ShowCell(int x, int y, string text)
    {
        if (_level.Find(x, y, MathPiece.GridCell) is not { } cell)
            _level.pieces.Add(new MathPiece { xPos = x, yPos = y, number = text, type = MathPiece.GridCell });
        else if (cell.number.Length == 0)
            cell.number = text;
    }

    private void Save()
    {
        var json = JsonConvert.SerializeObject(_level, Formatting.Indented);
        var path = Path.Combine(folder, levelName + ".json");
        Directory.CreateDirectory(folder);
        SafeFile.WriteAllText(path, json);
        log("Level saved to: " + path);
        log("Sample JSON output:\n" + json);
    }

    /// <summary>
    /// The invariant culture matches the way NumberFinder parses these texts, and lets AddPiece
    /// compare them as plain strings.
    /// </summary>
    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
