/*
 * Turns the cells of a grid into views and fills the lists that GridController shares with it.
 * GenerateGrid runs once, from the controller's constructor: it makes and places the views,
 * collects the equations, then moves saved tiles from the rack onto their cells. Later, when the
 * rack controller has laid out anew, UpdateCellSizes and UpdateFonts go over the same views with
 * the new sizes; nothing is created again.
 */
using System.Globalization;
using System.Numerics;
using Engine.Scene;
using Tolvane.Core;

namespace Numora.Board;

/// <summary>Makes the pictures of a board's cells, puts saved tiles back, and lays all out again for another font.</summary>
internal sealed class GridViewGenerator(
    GridController gridController,
    RackController rackController,
    GamePlayReferencesProvider references,
    Grid grid,
    List<InputCellView> inputCellViews,
    List<FixedCellView> fixedCellViews,
    List<List<(int Row, int Column)>> allEquations,
    bool showsTotals)
{
    private const int EquationLength = 5;

    /// <summary>Results that show totals stand this far outside of the others.</summary>
    private const float ResultShift = 10;

    /// <summary>
    /// Indexed by row and column, and filled by GenerateCellViews. The update methods walk it
    /// without a null check, so they must come after GenerateGrid, and the grid needs a cell at
    /// each position.
    /// </summary>
    private readonly BaseCellView[,] _gridCellViews = new BaseCellView[grid.RowCount, grid.ColumnCount];
    private readonly TileRegistry _tileRegistry = DependencyProvider.Get<TileRegistry>();
    private readonly CellFontSizeManager? _cellFontSizeManager = DependencyProvider.TryGetInstance<CellFontSizeManager>();
    private readonly BoardBed _bed = new(references.CellsContainer);

    /// <summary>
    /// Asked for at each use and not kept, so that a new layout takes effect on the next update.
    /// </summary>
    private BoardLayout Layout => rackController.Layout;

    /// <summary>
    /// The order matters: saved tiles need the input views and their registration, and the grid's
    /// own follow-up comes when both are in place. A second call would add the views and equations
    /// to the shared lists again.
    /// </summary>
    public void GenerateGrid()
    {
        GenerateCellViews();
        PlaceRackTilesOnGameBoard();
        grid.DoAfterCellsInitialized();
    }

    public void UpdateCellSizes()
    {
        // The layout event can outlive the screen's nodes; then there is nothing left to place.
        if (!references.Alive() || !references.CellsContainer.Alive())
            return;

        foreach (var view in _gridCellViews)
            SetupPosition(view);
        ShowBed();
    }

    public void UpdateFonts()
    {
        foreach (var view in _gridCellViews)
            SetFont(view);
    }

    private void GenerateCellViews()
    {
        foreach (var cell in grid.GridCells)
        {
            var view = MakeView(cell);
            _gridCellViews[cell.Row, cell.Column] = view;
            // Must come before placing and fonts, which read view.Cell. The controller is still in
            // its constructor here and has not set its own grid field, so a view may keep it but
            // must not ask it for strategy cells yet.
            view.Initialize(gridController, cell);
            cell.CellView = view;
            SetupPosition(view);
            SetFont(view);
        }

        SortLayers();
        ShowBed();
        CalculateTotalEquations();
    }

    /// <summary>
    /// The order of the tests decides. An input cell in the last column stays an input cell even
    /// when totals are shown, because that test comes before the one for results.
    /// </summary>
    private BaseCellView MakeView(Cell cell)
    {
        if (cell.CellType == CellType.Empty)
            return Make<EmptyCellView>(references.EmptyCellTemplate, "E", cell);
        // A cell that is not Empty but has no value is also taken as one to fill in, and
        // MakeInputCell marks it so.
        if (cell.IsInputCell || string.IsNullOrEmpty(cell.Value))
            return MakeInputCell(cell);
        if (IsResult(cell))
            return Make<ResultCellView>(references.ResultCellTemplate, "R", cell);

        var isNumber = Equation.IsDigit(cell.Value, out _);
        var view = Make<FixedCellView>(isNumber ? references.FixedCellTemplate : references.SignCellTemplate, "F", cell);
        fixedCellViews.Add(view);
        return view;
    }

    private InputCellView MakeInputCell(Cell cell)
    {
        var view = Make<InputCellView>(references.InputCellTemplate, "I", cell);
        cell.IsInputCell = true;
        // Unique within the grid: row 2, column 3 on a board of 9 columns gives 21.
        cell.TileId = cell.Row * grid.ColumnCount + cell.Column;
        inputCellViews.Add(view);
        _tileRegistry.RegisterInputCellView(cell.TileId, view);
        // A list cached before this cell was added would lack it.
        gridController.InvalidateInputCellsCache();
        return view;
    }

    private T Make<T>(ITemplate template, string kind, Cell cell)
        where T : BaseCellView
    {
        var view = (T)template.Create(references.CellsContainer);
        view.Node.Name = string.Create(CultureInfo.InvariantCulture, $"{kind}_{cell.Row}_{cell.Column}");
        return view;
    }

    private bool IsResult(Cell cell) => showsTotals && (IsInLastColumn(cell) || IsInLastRow(cell));

    private bool IsInLastColumn(Cell cell) => cell.Column == grid.ColumnCount - 1;

    private bool IsInLastRow(Cell cell) => cell.Row == grid.RowCount - 1;

    private void SetupPosition(BaseCellView view)
    {
        var size = Layout.CellSize;
        view.Node.Rect.Place(new Vector2(0.5f, 0.5f), GetPosition(view), new Vector2(size, size));
    }

    /// <summary>
    /// Results in the last column move right, those in the last row move down, as y runs up. The
    /// corner belongs to both and moves right only.
    /// </summary>
    private Vector2 GetPosition(BaseCellView view)
    {
        var place = Layout.Cell(view.Cell.Row, view.Cell.Column);
        if (view is not ResultCellView)
            return place;
        return place + (IsInLastColumn(view.Cell) ? new Vector2(ResultShift, 0) : new Vector2(0, -ResultShift));
    }

    private void SetFont(BaseCellView view)
    {
        var type = view switch
        {
            InputCellView => CellFontSizeType.InputCell,
            ResultCellView => CellFontSizeType.ResultCell,
            _ => CellSigns.SizeOf(view.Cell.Value),
        };
        view.SetContentTextSize(Layout.CellSize * CellFontSizeManager.ShareOf(type, _cellFontSizeManager));
    }

    /// <summary>From below: bed, signs with their links, given numbers, and what the player touches.</summary>
    private void SortLayers()
    {
        inputCellViews.ForEach(view => view.Node.SetLast());
        fixedCellViews.FindAll(view => view.Link != null).ForEach(view => view.Node.SetFirst());
    }

    private void ShowBed() => _bed.Show(grid, Layout, showsTotals ? ResultShift : 0);

    private void PlaceRackTilesOnGameBoard()
    {
        foreach (var view in inputCellViews)
        {
            // Zero is a valid id; a negative one means that no tile lies here.
            var id = view.Cell.DraggableTileId;
            if (id < 0 || !Equation.IsDigit(view.Cell.Value, out _))
                continue;

            // The tile leaves the rack even if the registry has no view for it. With a view, tile
            // and cell are then told of each other.
            rackController.RemoveDraggableTileWithTileId(id);
            if (_tileRegistry.GetDraggableTileView(id) is not { } tile)
                continue;

            tile.OnMovedToCell(view);
            view.SetDraggableTile(tile);
        }
    }

    /// <summary>
    /// Rows come first, then columns, which fixes the order of the equations. A cell can belong to
    /// one of each.
    /// </summary>
    private void CalculateTotalEquations()
    {
        for (var row = 0; row < grid.RowCount; row++)
            CollectEquations(row, 0, 0, 1);
        for (var column = 0; column < grid.ColumnCount; column++)
            CollectEquations(0, column, 1, 0);
    }

    /// <summary>
    /// Walks one line and cuts it into runs of five. Empty and result cells break a run, and
    /// shorter runs are dropped. With a gap at column 5, eleven columns give 0 to 4 and 6 to 10;
    /// without a gap they give 0 to 4 and 5 to 9, and column 10 is left over.
    /// </summary>
    private void CollectEquations(int row, int column, int down, int right)
    {
        var cells = new List<(int Row, int Column)>();
        for (; row < grid.RowCount && column < grid.ColumnCount; row += down, column += right)
        {
            if (_gridCellViews[row, column] is not (InputCellView or FixedCellView))
                cells.Clear();
            else
                cells.Add((row, column));

            if (cells.Count < EquationLength)
                continue;

            // A copy, because the working list is emptied next.
            allEquations.Add([.. cells]);
            cells.Clear();
        }
    }
}
