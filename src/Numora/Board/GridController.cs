using Tolvane.Core;

namespace Numora.Board;

/// <summary>The board of one level while it is played: takes up a saved one or begins anew, and shows it.</summary>
internal sealed class GridController
{
    private readonly List<InputCellView> _inputCellViews = [];
    private readonly List<FixedCellView> _fixedCellViews = [];
    private readonly List<List<(int Row, int Column)>> _allEquations = [];
    private readonly Grid _grid;
    private readonly GridViewGenerator _gridViewGenerator;
    private readonly RackController _rackController;
    private readonly IBoardScreen _screen;
    private List<Cell>? _inputCellsCache;

    public GridController(
        GamePlayReferencesProvider references,
        RackController rackController,
        PuzzleLevelData newLevelData,
        LevelProgressData levelProgressData,
        IBoardScreen screen)
    {
        (_rackController, _screen) = (rackController, screen);
        var showsTotals = screen.Kind.ShowsTotals;
        var grid = levelProgressData.ResumeOrBegin(newLevelData, screen.ShouldLoadPreviousLevelData());
        grid.AssignLevelDataObject(showsTotals ? null : DependencyProvider.TryGetInstance<LevelProgressManager>()?.LevelDataObject);
        foreach (var cell in grid.GridCells)
            cell.Grid = grid;

        _gridViewGenerator = new GridViewGenerator(
            this, rackController, references, grid, _inputCellViews, _fixedCellViews, _allEquations, showsTotals);
        _gridViewGenerator.GenerateGrid();
        _grid = grid;
        rackController.LaidOutAnew += LayOut;
    }

    /// <summary>Row by row, from the left.</summary>
    public IReadOnlyList<InputCellView> InputCellViews => _inputCellViews;

    /// <summary>The positions of each equation of five cells.</summary>
    public IReadOnlyList<IReadOnlyList<(int Row, int Column)>> AllEquations => _allEquations;

    /// <summary>How many empty cells follow from given numbers, if need be by way of others.</summary>
    public int StrategyOneCellsCount => StrategyCells.Count;

    /// <summary>The cells of <see cref="InputCellViews"/>, in the same order.</summary>
    public List<Cell> InputCells => _inputCellsCache ??= _inputCellViews.ConvertAll(view => view.Cell);

    /// <summary>Found when somebody asks: the board opens sooner without.</summary>
    private StrategyCells StrategyCells => field ??= new StrategyCells(_grid, _allEquations);

    public string TrackP => _screen.TrackP;

    /// <summary>Tiles in the rack now and at the start.</summary>
    public string TrackGProgress => $"{_rackController.GetCurrentRackElementsCount()}_{_rackController.TotalTilesInRack}";

    public void InvalidateInputCellsCache() => _inputCellsCache = null;

    /// <summary>The deducible cells that are now correct.</summary>
    public List<Cell> GetStrategyOneFilledCells() => StrategyCells.GetCorrect();

    public void ToggleInputs(bool allowInteraction) => _inputCellViews.ForEach(view => view.ToggleInput(allowInteraction));

    public void OnCellSelected(InputCellView cellView) => _rackController.Touch.OnCellSelected(cellView);

    public bool IsCellSelected(InputCellView cellView) => _rackController.Touch.IsCellSelected(cellView);

    private void LayOut()
    {
        _gridViewGenerator.UpdateCellSizes();
        _gridViewGenerator.UpdateFonts();
    }
}
