/*
 * Loads a level file, lays its cells in a grid and its tiles in a rack, and judges equations as
 * tiles come and go. The pieces call back into it: they ask for the target, report a placement
 * with OnPlaced and withdraw marks with UnCheckCorrectEquation. Hint and undo move tiles through
 * the same methods as the pointer does. Cells are kept by column and row, so an equation is found
 * by walking from a cell until a place has none.
 */
using System.Globalization;
using System.Numerics;
using Engine.Hosting;
using Engine.Layout;
using Engine.Scene;
using Newtonsoft.Json;
using Numora.Look.Widgets;
using Tolvane.Localisation;

namespace Gallery.Prototype;

/// <summary>
/// Plays the levels of the prototype generator, to try out an idea for levels within a minute. It shares nothing with the
/// game's board.
/// </summary>
/// <param name="folders">Where level files may lie, the best place first.</param>
internal sealed class GenerateCrosswordGrid(params string[] folders) : Component
{
    /// <summary>
    /// From one cell to the next; cells of 92 leave a gap of 8.
    /// </summary>
    private const float Pitch = 100;
    private static readonly (int X, int Y)[] Ways = [(-1, 0), (1, 0), (0, -1), (0, 1)];

    private readonly Dictionary<(int X, int Y), CrosswordGridPiece> _cells = [];
    private readonly List<CrosswordGridPiece> _tiles = [];
    /// <summary>
    /// Placed tiles, the latest last. OnPlaced removes a tile before adding it, so none is listed
    /// twice.
    /// </summary>
    private readonly List<CrosswordGridPiece> _lastUsed = [];
    private VelkoText _caption = null!;
    private Node _completed = null!;
    private Node _grid = null!;
    private int _level;

    public Node Rack { get; private set; } = null!;

    public Node DragLayer { get; private set; } = null!;

    /// <summary>
    /// All cells that can take a tile, also those that hold one or are targeted.
    /// </summary>
    private IEnumerable<CrosswordGridPiece> EmptyCells => _cells.Values.Where(cell => cell.State != PieceState.FixedCell);

    public void InitializeCrosswordLevel()
    {
        _caption.Text = FormattableString.Invariant($"Level - {_level}");
        _completed.SetActive(false);
        // Without a file the page stays empty and the buttons still work, so one can go on to the
        // next level.
        if (Load() is not { } level)
        {
            GameHost.Require().Errors.Log($"There is no level {_level}: write some with the level workshop.");
            return;
        }

        foreach (var piece in level.Pieces.Where(piece => piece.IsCell))
            AddCell(piece);
        _tiles.AddRange(level.Pieces.Where(piece => !piece.IsCell).Select(piece => CrosswordGridPiece.Make(this, Rack, piece)));
        // Marks equations that are complete from the start; runs with a gap are left unmarked.
        foreach (var cell in _cells.Values.Where(cell => cell.State == PieceState.FixedCell))
            Check(cell);
    }

    public void NextLevelButton()
    {
        _level++;
        RestartBtn();
    }

    public void RestartBtn()
    {
        // Tiles may hang in the rack, in a cell or in the drag layer, so they are destroyed by
        // list and not by parent.
        foreach (var piece in _cells.Values.Concat(_tiles))
            piece.Node.Destroy();
        _cells.Clear();
        _tiles.Clear();
        _lastUsed.Clear();
        InitializeCrosswordLevel();
    }

    public void UndoBtn()
    {
        if (_lastUsed.Count == 0)
            return;

        // The tile goes to the rack, not to a cell it lay in before.
        _lastUsed[^1].ReturnToRack();
        _lastUsed.RemoveAt(_lastUsed.Count - 1);
    }

    /// <summary>Puts one tile where it belongs.</summary>
    public void PowerupBtn()
    {
        // A tile in the rack has no partner, and null differs from any place, so it counts as not
        // yet right. When all lie right, nothing happens.
        if (_tiles.Find(tile => tile.Partner?.Place != tile.Place) is not { } wrong)
            return;

        // Targeting the cell first makes the tile go there as if a player had chosen it; a tile
        // already there returns to the rack. Each tile's place must be that of a cell, or the
        // lookup throws.
        ChooseTarget(_cells[wrong.Place], isOn: true);
        wrong.TryPositioningPiece();
    }

    public void ChooseTarget(CrosswordGridPiece cell, bool isOn)
    {
        // Goes through all cells, so that at most one stays targeted; with isOn false none does.
        foreach (var other in EmptyCells)
            other.SetHighlight(isOn && other == cell);
    }

    public void TargetCellsNear(Vector3 place, float distance)
    {
        // Also clears the cells that are no longer near.
        foreach (var cell in EmptyCells)
            cell.SetHighlight(Vector3.Distance(cell.Node.Rect.Position, place) < distance);
    }

    public CrosswordGridPiece? FindTarget() => EmptyCells.FirstOrDefault(cell => cell.IsHighlighted);

    public void OnPlaced(CrosswordGridPiece tile, CrosswordGridPiece cell)
    {
        // Check may have painted the tile as right for one direction, so the wrong colour has to
        // come afterwards: right across but wrong down ends as wrong.
        if (!Check(cell))
            tile.Paint(CrosswordGridPiece.Wrong);
        _lastUsed.Remove(tile);
        _lastUsed.Add(tile);
        _completed.SetActive(_cells.Values.All(each => each.IsInCorrectEquation));
    }

    public void UnCheckCorrectEquation(CrosswordGridPiece cell)
    {
        // Covers the whole run in all four directions. A cell shared with a crossing equation
        // loses its mark too, and gets it back when this run is right again.
        cell.SetCorrect(false);
        foreach (var way in Ways)
            foreach (var other in Walk(cell, way))
                other.SetCorrect(false);
    }

    protected override void OnCreated()
    {
        _caption = Texts.Centred(Node, "", Lettering.Display(72), 0, 140, 900).Raw();
        _completed = Texts.Centred(Node, "Completed", Lettering.Display(72), 0, 1420, 900).Raw().Node;
        _grid = new Node("Grid", Node);
        _grid.Rect.Top(-450, 330, 0, 0);
        Rack = new Node("Rack", Node);
        Rack.Rect.Top(0, 1700, 1000, 400);
        Rack.Add<GridGroup>(group => (group.CellSize, group.Spacing) = (new Vector2(CrosswordGridPiece.Size), new Vector2(16)));
        string[] buttons = ["undo", "hint", "next", "reset"];
        Action[] actions = [UndoBtn, PowerupBtn, NextLevelButton, RestartBtn];
        for (var i = 0; i < buttons.Length; i++)
            Buttons.Square(Node, buttons[i], -270 + 180 * i, 2200, 132).DoOnClick += actions[i];
        DragLayer = new Node("DragLayer", Node);
        DragLayer.Rect.Fill();
        // Must come last, for it writes to the caption and puts pieces into the grid and the rack.
        InitializeCrosswordLevel();
    }

    /// <summary>Marks the runs through the cell that are right; false when one is wrong.</summary>
    private bool Check(CrosswordGridPiece cell) => CheckEquation(cell, (1, 0)) & CheckEquation(cell, (0, 1));

    /// <summary>
    /// False only for a complete run that is wrong. Check joins both directions with "&amp;" and
    /// not "&amp;&amp;", so that the second is marked even if the first is wrong.
    /// </summary>
    private bool CheckEquation(CrosswordGridPiece cell, (int X, int Y) way)
    {
        // Walking back yields the nearest cell first, hence the reversal: from the 3 in 2+3=5 it
        // gives "+", "2", which become "2", "+" before the 3, "=" and 5 are added.
        var run = Walk(cell, (-way.X, -way.Y)).Reverse().Append(cell).Concat(Walk(cell, way)).ToList();
        if (run.Exists(piece => piece.Text.Length == 0))
            return true;

        // Without "=" the right side is empty, which ValidateEquation accepts.
        var sides = string.Concat(run.Select(piece => piece.Text)).Split('=', 2);
        if (!PrototypeSums.ValidateEquation(sides[0], sides.ElementAtOrDefault(1) ?? ""))
            return false;

        // A number alone in one direction says nothing while the other direction has an equation.
        if (run.Count > 1)
            run.ForEach(piece => piece.SetCorrect(true));
        return true;
    }

    private IEnumerable<CrosswordGridPiece> Walk(CrosswordGridPiece from, (int X, int Y) way)
    {
        // Steps before each lookup, so the start itself is not returned: from (3, 2) with way (1,
        // 0) it looks at (4, 2), then (5, 2), and ends at the first place without a cell.
        for (var (x, y) = from.Place; _cells.TryGetValue((x += way.X, y += way.Y), out var next);)
            yield return next;
    }

    private void AddCell(GridPiece piece)
    {
        var cell = CrosswordGridPiece.Make(this, _grid, piece);
        // Rows count downwards but y grows upwards: column 2, row 3 lies at (200, -300).
        cell.Node.Rect.AnchoredPosition = new Vector2(piece.X, -piece.Y) * Pitch;
        _cells[cell.Place] = cell;
    }

    /// <summary>The generator numbers a single level without, and those of a batch with an underscore.</summary>
    private GridBoardData? Load()
    {
        var number = _level.ToString(CultureInfo.InvariantCulture);
        // Tries both names in one folder before the next folder: for level 3 GridBoardData3.json,
        // then GridBoardData_3.json.
        var file = folders.SelectMany(_ => new[] { "GridBoardData", "GridBoardData_" }, (folder, name) => Path.Combine(folder, name + number + ".json"))
            .FirstOrDefault(File.Exists);
        return file == null ? null : JsonConvert.DeserializeObject<GridBoardData>(File.ReadAllText(file));
    }
}
