using Tolvane.Core;
using Tolvane.Preferences;

namespace Numora.Board;

/// <summary>The board of one level while it is played: takes up a saved one or begins anew, and shows it.</summary>
/// <param name="isDailyChallenge">Results show their running totals, and changes do not mark the saved boards.</param>
internal sealed class GridController(bool isDailyChallenge) : IDisposable
{
    private readonly List<InputCellView> _inputCellViews = [];
    private readonly List<FixedCellView> _fixedCellViews = [];
    private readonly List<List<(int Row, int Column)>> _allEquations = [];
    private List<Cell>? _inputCellsCache;
    private StrategyCells? _strategyCells;
    private GridViewGenerator? _gridViewGenerator;
    private Grid? _grid;
    private RackController? _rackController;
    private TouchHandler? _touchHandler;
    private CommonPrefsManager? _commonPrefsManager;
    private IBoardScreen? _screen;

    public GridController()
        : this(isDailyChallenge: false)
    {
    }

    /// <summary>Row by row, from the left.</summary>
    public IReadOnlyList<InputCellView> InputCellViews => _inputCellViews;

    /// <summary>The positions of each equation of five cells.</summary>
    public IReadOnlyList<IReadOnlyList<(int Row, int Column)>> AllEquations => _allEquations;

    /// <summary>How many empty cells follow from given numbers, if need be by way of others.</summary>
    public int StrategyOneCellsCount => _strategyCells?.Count ?? 0;

    /// <summary>The cells of <see cref="InputCellViews"/>, in the same order.</summary>
    public List<Cell> InputCells => _inputCellsCache ??= _inputCellViews.ConvertAll(view => view.Cell);

    public string TrackP => _screen?.TrackP ?? "";

    /// <summary>Tiles in the rack now and at the start.</summary>
    public string TrackGProgress => $"{_rackController?.GetCurrentRackElementsCount()}_{_rackController?.TotalTilesInRack}";

    public void Initialize(
        GamePlayReferencesProvider references,
        RackController rackController,
        TouchHandler touchHandler,
        PuzzleLevelData newLevelData,
        LevelProgressData levelProgressData,
        IBoardScreen baseGameplayScreen)
    {
        _rackController = rackController;
        _touchHandler = touchHandler;
        _screen = baseGameplayScreen;
        _grid = levelProgressData.ResumeOrBegin(newLevelData, baseGameplayScreen.ShouldLoadPreviousLevelData());
        _grid.AssignLevelDataObject(isDailyChallenge ? null : DependencyProvider.Get<LevelProgressManager>().LevelDataObject);
        foreach (var cell in _grid.GridCells)
            cell.Grid = _grid;

        _gridViewGenerator = new GridViewGenerator(
            this, rackController, references, _grid, _inputCellViews, _fixedCellViews, _allEquations, isDailyChallenge);
        _gridViewGenerator.GenerateGrid();
        _strategyCells = new StrategyCells(_grid, _allEquations);
        FollowFontSetting();
    }

    public void Dispose()
    {
        if (_commonPrefsManager != null)
            _commonPrefsManager.LargeFontToggled -= OnLargeFontToggled;
    }

    public void InvalidateInputCellsCache() => _inputCellsCache = null;

    /// <summary>The deducible cells that are now correct.</summary>
    public List<Cell> GetStrategyOneFilledCells() => _strategyCells?.GetCorrect() ?? [];

    public void ToggleInputs(bool allowInteraction) => _inputCellViews.ForEach(view => view.ToggleInput(allowInteraction));

    public void OnCellSelected(InputCellView cellView) => _touchHandler?.OnCellSelected(cellView);

    public bool IsCellSelected(InputCellView cellView) => _touchHandler?.IsCellSelected(cellView) == true;

    public void OnLargeFontToggled(bool value)
    {
        _gridViewGenerator?.UpdateCellSizes();
        _gridViewGenerator?.UpdateFonts();
    }

    /// <summary>The rack listens first, since the cells take what it leaves.</summary>
    private void FollowFontSetting()
    {
        _commonPrefsManager = DependencyProvider.Get<CommonPrefsManager>();
        if (_commonPrefsManager != null)
            _commonPrefsManager.LargeFontToggled += OnLargeFontToggled;
    }
}
