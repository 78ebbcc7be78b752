/*
 * Builds the level's number tiles and keeps them in an ordered list, where a tile's index is its
 * slot in the tray. The constructor measures the layout, makes the tiles, sorts them and puts them
 * in place. A change of font or window size measures again, and if the layout differs,
 * AdjustTileSize resizes the tiles and raises LaidOutAnew. Tiles leave and return through methods
 * that edit the same list and move the neighbours. Touch must be set before any resize arrives,
 * and Dispose ends the subscriptions.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using Engine.Hosting;
using Engine.Scene;
using Numora.Look;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Preferences;

namespace Numora.Board;

/// <summary>The tray of tiles below the board: their order, their slots, and how they make room for each other.</summary>
internal sealed partial class RackController : IDisposable
{
    /// <summary>
    /// Gives the starting order. TryAddDraggableTile later inserts by ascending Number, so the two
    /// must agree for returning tiles to find their place.
    /// </summary>
    private static readonly DraggableTileComparer Order = new();

    private readonly List<DraggableTile> _tilesInRack = [];
    private readonly GamePlayReferencesProvider _references;
    private readonly PuzzleLevelData _levelData;
    private readonly TileRegistry _tileRegistry = DependencyProvider.Get<TileRegistry>();
    private readonly CommonPrefsManager? _commonPrefsManager = DependencyProvider.TryGetInstance<CommonPrefsManager>();
    /// <summary>
    /// Without it, FindLayout takes the font as not large.
    /// </summary>
    private readonly CellFontSizeManager? _cellFontSizeManager = DependencyProvider.TryGetInstance<CellFontSizeManager>();
    private readonly Stage _stage = GameHost.Require().Stage;

    public RackController(GamePlayReferencesProvider references, PuzzleLevelData levelData)
    {
        (_references, _levelData) = (references, levelData);
        if (_commonPrefsManager != null)
            _commonPrefsManager.LargeFontToggled += OnLargeFontToggled;
        _stage.Resized += OnStageResized;

        var numbers = ReadRackNumbers();
        // Set before MakeRoom, which hands the count to the layout and the tray. MakeRoom in turn
        // precedes the tiles, which take their size from Layout.
        TotalTilesInRack = numbers.Count;
        MakeRoom();
        // Ids follow the order of the level's rack list and are given before sorting. Sorting
        // changes a tile's slot but not its id, by which RemoveDraggableTileWithTileId finds it
        // for a saved board.
        for (var id = 0; id < numbers.Count; id++)
            _tilesInRack.Add(MakeTile(id, numbers[id]));
        SortTiles();
        PlaceTiles();
    }

    /// <summary>The tray has another size, for another font or window: the cells take what it leaves.</summary>
    public event Action? LaidOutAnew;

    /// <summary>Takes the tiles into its hand once the board stands.</summary>
    public TouchHandler Touch { get; set; } = null!;

    /// <summary>Tiles the level began with.</summary>
    public int TotalTilesInRack { get; }

    public float TileSize => Layout.TileSize;

    /// <summary>Where cells and slots lie in the present font.</summary>
    public BoardLayout Layout { get; private set; }

    /// <summary>
    /// Until this runs, the stage and the preferences hold references to this rack and go on
    /// calling its handlers.
    /// </summary>
    public void Dispose()
    {
        if (_commonPrefsManager != null)
            _commonPrefsManager.LargeFontToggled -= OnLargeFontToggled;
        _stage.Resized -= OnStageResized;
    }

    /// <summary>Lays everything out anew; what is still on its way arrives first.</summary>
    public void AdjustTileSize()
    {
        // The events can still arrive when the scene's nodes are gone; there is nothing to lay out
        // then.
        if (!_references.Alive() || !_references.GameBoardRectNode.Alive())
            return;

        Touch.FinishMoves();
        // The order matters: sizes and slots below are read from the new Layout, and listeners of
        // LaidOutAnew find tray and tiles already settled.
        MakeRoom();
        // Goes through the registry, not _tilesInRack, because tiles lying in cells have left that
        // list and need their new size too.
        foreach (var tile in _tileRegistry.GetAllDraggableTileViews())
            tile.SetSize(tile.IsInRack ? Layout.TileSize : Layout.CellSize);
        PlaceTiles();
        LaidOutAnew?.Invoke();
    }

    /// <summary>The slot's place on the stage.</summary>
    public Vector3 GetDraggableTilePosition(DraggableTile tile) => SlotOnStage(_tilesInRack.IndexOf(tile));

    public void SetTilesInput(bool allow) => _tilesInRack.ForEach(tile => tile.DraggableTileView.ToggleInput(allow));

    /// <summary>Index of the first tile with the number; -1 when there is none.</summary>
    public int GetIsTileOfValuePresent(string? text) =>
        Equation.IsDigit(text, out var number) ? _tilesInRack.FindIndex(tile => tile.Number == number) : -1;

    /// <summary>
    /// Text that is no number and a number not in the rack both come back as -1, which becomes null
    /// here.
    /// </summary>
    public DraggableTile? GetTileInRack(string? text) =>
        GetIsTileOfValuePresent(text) is var index and >= 0 ? _tilesInRack[index] : null;

    /// <summary>Hides what is left, for a level that solves itself.</summary>
    public void ResetRackTiles() => _tilesInRack.ForEach(tile => tile.DraggableTileView.Node.SetActive(false));

    public void AnimateAndShowRackElements()
    {
        // Each tile waits one step longer than the one before: with a stagger of 0.1 seconds the
        // fourth starts after 0.3.
        for (var i = 0; i < _tilesInRack.Count; i++)
            _tilesInRack[i].DraggableTileView.AnimateOnStart(Theme.Style.Motion.TileStagger * i);
    }

    /// <summary>Seconds until the last tile stands.</summary>
    public float GetTotalAnimationDuration() => _tilesInRack is [var first, ..]
        ? (_tilesInRack.Count - 1) * Theme.Style.Motion.TileStagger + (first.DraggableTileView.LoadAnimPlayer?.TotalDuration ?? 0)
        : 0;

    public int GetCurrentRackElementsCount() => _tilesInRack.Count;

    /// <summary>
    /// Lists id and number in slot order, such as "1:2,0:7".
    /// </summary>
    public override string ToString() =>
        string.Join(",", _tilesInRack.Select(tile => $"{tile.DraggableTileView.TileId}:{tile.Number}"));

    private void OnLargeFontToggled(bool isLarge) => AdjustTileSize();

    /// <summary>Tiles that were on their way would stop where their slots used to be.</summary>
    private void OnStageResized()
    {
        if (!_references.Alive())
            return;

        // A resize that leaves the layout nearly the same needs no new sizes and no LaidOutAnew,
        // but the slots may still have shifted on the stage, so the tiles are placed again below.
        if (!FindLayout().IsCloseTo(Layout))
        {
            AdjustTileSize();
            return;
        }

        Touch.FinishMoves();
        PlaceTiles();
    }

    private List<int> ReadRackNumbers()
    {
        var numbers = new List<int>();
        // Each rack element is an index into GridData, and the cell there holds the tile's number.
        // A level without a rack list gives no tiles.
        foreach (var value in (_levelData.rackElements ?? []).Select(position => _levelData.GridData[position].Value))
        {
            // A cell without a number is logged and left out, so one bad entry makes the rack a
            // tile shorter instead of stopping the level.
            if (Equation.IsDigit(value, out var number))
                numbers.Add(number);
            else
                Dudodu.LogException(new InvalidDataException(
                    $"level data is not valid{value} in level {_levelData.LevelIndex} diff {_levelData.LevelDifficulty}"));
        }

        return numbers;
    }

    /// <summary>
    /// Tells the compiler that Layout is set after this call, which the constructor relies on.
    /// </summary>
    [MemberNotNull(nameof(Layout))]
    private void MakeRoom()
    {
        // Comes first, as the heights of the tray and of the strip for the cells are both taken
        // from it.
        Layout = FindLayout();
        _references.RackRectNode.Rect.SizeDelta = _references.RackRectNode.Rect.SizeDelta with { Y = Layout.RackHeight };
        _references.CellsContainerRectNode.Rect.TopStrip(0, Layout.CellsHeight);
        _references.RackTray.Show(Layout, TotalTilesInRack);
    }

    /// <summary>
    /// Uses the number of tiles the level began with, so slots and tray do not change size as tiles
    /// leave.
    /// </summary>
    private BoardLayout FindLayout() => BoardLayout.For(_references.Room, new BoardNeeds(
        _levelData.Rows, _levelData.Columns, TotalTilesInRack, _cellFontSizeManager?.IsLargeFontEnabled() == true));

    private DraggableTile MakeTile(int id, int number)
    {
        var view = (DraggableTileView)_references.DraggableTileTemplate.Create(_references.RackContainer);
        var tile = new DraggableTile(view).Initialize(number, DraggableTileStatus.InRack);
        view.SetSize(Layout.TileSize);
        view.SetReferences(this, _references.DraggableTileContainer);
        view.TileId = id;
        // Keeps the tile within reach of AdjustTileSize after it has left the rack.
        _tileRegistry.RegisterDraggableTileView(id, view);
        return tile;
    }

    private void SortTiles()
    {
        // ToList makes a copy before the list is cleared; a lazy query would read the emptied
        // list.
        var sorted = _tilesInRack.Order(Order).ToList();
        _tilesInRack.Clear();
        _tilesInRack.AddRange(sorted);
        for (var i = 0; i < sorted.Count; i++)
        {
            // Scene order follows slot order. Names count from 1, sibling indices from 0.
            var node = sorted[i].DraggableTileView.Node;
            node.Name = string.Create(CultureInfo.InvariantCulture, $"Tile_{i + 1}");
            node.SiblingIndex = i;
        }
    }

    /// <summary>
    /// Layout gives the slot within the container; the result is in stage coordinates, which
    /// MoveToPosition is given.
    /// </summary>
    private Vector3 SlotOnStage(int index) =>
        _references.RackContainer.Rect.LocalToWorld(new Vector3(Layout.Slot(index), 0));
}
