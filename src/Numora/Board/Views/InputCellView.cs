using System.Numerics;
using Engine.Input;
using Engine.Scene;
using Tolvane.Core;

namespace Numora.Board;

/// <summary>A cell that the player fills. The tile in it lends its number and waits, unseen, to be taken out again.</summary>
internal sealed partial class InputCellView : BaseCellView, IPointerClick, IFocusable
{
    private readonly CellVoice _voice = new();
    private bool _allowInput = true;

    /// <summary>The hole, shown while no tile lies in the cell.</summary>
    public Node? InputSource { get; init; }

    public int TileId => Cell.TileId;

    public DraggableTileView? DraggableTile { get; private set; }

    /// <summary>A hint has filled the cell for good.</summary>
    public bool IsPowerUpUsedCell => !string.IsNullOrEmpty(Cell.powerupUsedValue);

    /// <summary>A tile in the cell takes the keys itself.</summary>
    public bool CanFocus => GridController != null && DraggableTile == null && !IsPowerUpUsedCell;

    public override void Initialize(GridController? gridController, Cell cellData)
    {
        base.Initialize(gridController, cellData);
        SetNeutralState();
        CheckForPowerupUsedValue();
    }

    /// <summary>Takes the tile's place on the board; its number follows with <see cref="UpdateViewOnDraggableTileAdded"/>.</summary>
    public void OnDraggableTileAdded(DraggableTileView tile)
    {
        Hold(tile);
        UnHighlightCell();
    }

    public void UpdateViewOnDraggableTileAdded(ActionMetaData actionMetaData)
    {
        if (DraggableTile is not { } tile)
            return;

        tile.ToggleFace(false);
        OnCellContentUpdated(tile.NumberText, tile.TileId, actionMetaData);
    }

    public void OnDraggableTileRemoved(ActionMetaData actionMetaData)
    {
        DraggableTile = null;
        ToggleInteractivity(true);
        OnCellContentUpdated("", Cell.NoTile, actionMetaData);
        StopAnimations();
    }

    /// <summary>Puts a tile of a saved board back; the cell already has its number.</summary>
    public void SetDraggableTile(DraggableTileView tile)
    {
        Hold(tile);
        tile.ToggleFace(false);
        CheckForPowerupUsedValue();
    }

    /// <summary>Shows and takes a number that no tile brings.</summary>
    public void UpdateCellContent(string value) => UpdateCell(value, false);

    public void ToggleInput(bool allow) => _allowInput = allow;

    public void ToggleInteractivity(bool value) => InputSource?.SetActive(value);

    public void OnCellClicked()
    {
        if (!_allowInput || IsPowerUpUsedCell)
            return;

        _voice.PlayPicked();
        if (IsPulsating() && GridController?.IsCellSelected(this) != true)
            DependencyProvider.Get<SignalBus>().Fire(new UsePickHintPowerUpSignal(this));
        else
            GridController?.OnCellSelected(this);
    }

    public void OnPointerClick(PointerEvent e) => OnCellClicked();

    public void OnFocusChanged(bool focused)
    {
    }

    public bool OnKey(KeyPress press)
    {
        if (press is not { Key: Key.Enter or Key.Space, IsRepeat: false })
            return false;

        OnCellClicked();
        return true;
    }

    public override void PlayCorrectSfx() => _voice.PlayCorrect();

    public override void PlayInCorrectSfx() => _voice.PlayIncorrect();

    public override void PlayTilePlacedSfx()
    {
        if (DraggableTile != null)
            _voice.PlayPlaced();
    }

    private void Hold(DraggableTileView tile)
    {
        DraggableTile = tile;
        tile.Node.SetParent(Node);
        tile.Node.SetFirst();
        tile.Node.Rect.LocalPosition = Vector3.Zero;
        ToggleInteractivity(false);
    }

    private void OnCellContentUpdated(string content, int draggableTileId, ActionMetaData actionMetaData)
    {
        UpdateCell(content, false);
        Cell.DraggableTileId = draggableTileId;
        Cell.OnCellUpdated(actionMetaData);
        CheckForPowerupUsedValue();
        PlayTracking.Add(this, actionMetaData, GridController);
    }

    /// <summary>A hint's number stays: its tile can never be taken out again.</summary>
    private void CheckForPowerupUsedValue()
    {
        if (!IsPowerUpUsedCell)
            return;

        UpdateCell(Cell.powerupUsedValue, true);
        SetPowerUpUsedColor();
        ToggleInteractivity(false);
        if (DraggableTile.Alive())
            DraggableTile.Remove();
        DraggableTile = null;
    }
}

/// <summary>The player chose the cell that the pick hint shall fill.</summary>
internal sealed record UsePickHintPowerUpSignal(ICellView EmptyCellView);
