using System.Globalization;
using Engine.Input;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tolvane.Common;
using Tolvane.Core;

namespace Numora.Board;

/// <summary>A tile that the player takes, carries and drops. In a cell it hides its face and still catches the pointer.</summary>
internal sealed partial class DraggableTileView
    : Component, IPointerDown, IPointerUp, IPointerCancel, IDrag, IPointerEnter, IPointerExit, IFocusable
{
    private CellFontSizeManager? _cellFontSizeManager;
    private RackController? _rackController;
    private Node? _draggableTileContainer;
    private bool _allowInput;

    public CellText? ContentText { get; init; }

    /// <summary>What is seen of the tile.</summary>
    public Node? UiParent { get; init; }

    /// <summary>Brings the tile into the rack when a level begins.</summary>
    public FeedbackPlayer? LoadAnimPlayer { get; init; }

    /// <summary>Flies a hint's tile to its cell.</summary>
    public FeedbackPlayer? HintPowerUpAnimPlayer { get; init; }

    public int TileId { get; set; }

    public DraggableTile? DraggableTile { get; private set; }

    /// <summary>The cell the tile lies in; while it is carried out of one, still that cell.</summary>
    public InputCellView? InputCellView { get; private set; }

    public bool IsInRack => DraggableTile?.CurrentStatus == DraggableTileStatus.InRack;

    public bool CanFocus => _allowInput && DraggableTile != null;

    public string NumberText => (DraggableTile?.Number ?? 0).ToString(CultureInfo.InvariantCulture);

    public void Initialize(DraggableTile tile)
    {
        DraggableTile = tile;
        _allowInput = true;
        _cellFontSizeManager = DependencyProvider.TryGetInstance<CellFontSizeManager>();
        if (ContentText is { } text)
            text.Text = NumberText;
    }

    public void SetReferences(RackController rack, Node? draggableTileContainer)
    {
        _rackController = rack;
        _draggableTileContainer = draggableTileContainer;
    }

    /// <param name="size">Of a single figure, in canvas units.</param>
    public void SetContentTextSize(float size) => ContentText?.SetSize(size, _cellFontSizeManager);

    public void SetPosition(float x, float y) => Node.Rect.AnchoredPosition = new(x, y);

    public void ToggleInput(bool allow) => _allowInput = allow;

    public void ToggleFace(bool isShown) => UiParent?.SetActive(isShown);

    public void OnPointerDown(PointerEvent e)
    {
        if (!_allowInput)
            return;
        if (DraggableTile == null)
        {
            Dudodu.LogException(new InvalidOperationException("DraggableTile is null"));
            return;
        }

        _hand = new Hand(e.PointerId, e.IsMouse);
        _rackController?.Touch.OnPointerDown(DraggableTile);
    }

    public void OnPointerEnter(PointerEvent e) => ShowHovered(e.IsMouse);

    public void OnPointerExit(PointerEvent e) => ShowHovered(false);

    public void OnDrag(PointerEvent e) => _rackController?.Touch.OnPointerDrag(this);

    public void OnPointerUp(PointerEvent e) => _rackController?.Touch.OnPointerUp(this);

    /// <summary>The press was taken away: nothing was decided, so the tile goes back to where it was.</summary>
    public void OnPointerCancel(PointerEvent e) => _rackController?.Touch.OnPointerCancel(this);

    public void OnFocusChanged(bool focused)
    {
    }

    /// <summary>Enter does what a tap does.</summary>
    public bool OnKey(KeyPress press)
    {
        if (press is not { Key: Key.Enter or Key.Space, IsRepeat: false } || DraggableTile == null)
            return false;

        _rackController?.Touch.OnPointerDown(DraggableTile);
        _rackController?.Touch.OnPointerUp(this);
        return true;
    }

    /// <summary>Takes the tile out of its cell for the game; the picture stays with whoever moves it.</summary>
    public DraggableTileView DetachFromCell(ActionMetaData actionMetaData)
    {
        try
        {
            InputCellView!.OnDraggableTileRemoved(actionMetaData);
        }
        catch (Exception exception)
        {
            Dudodu.Log($"{TileId} {InputCellView == null} {DraggableTile?.CurrentStatus}");
            Dudodu.Log($"{_rackController}");
            Dudodu.LogException(exception);
        }

        return this;
    }

    public void OnMovedToCell(InputCellView cell)
    {
        InputCellView = cell;
        SetStatus(DraggableTileStatus.InCell);
        if (Node.Alive())
            SetSize(cell.Node.Rect.Width);
    }

    public void OnMovedBackToRack()
    {
        InputCellView = null;
        SetStatus(DraggableTileStatus.InRack);
    }

    public void Remove()
    {
        DependencyProvider.TryGetInstance<TileRegistry>()?.ForgetDraggableTileView(this);
        Node.Destroy();
    }

    private void SetStatus(DraggableTileStatus status)
    {
        if (DraggableTile is { } tile)
            tile.CurrentStatus = status;
    }
}
