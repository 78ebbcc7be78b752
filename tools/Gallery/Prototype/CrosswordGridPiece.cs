/*
 * Serves both as a cell of the prototype's grid and as a tile laid into one; State tells which
 * rules apply. A tile and its cell point at each other through Partner, and the cell copies the
 * tile's text, so that the board can read equations from cells alone. Pressing a tile puts it into
 * the targeted cell; without a target it may be dragged, which targets cells nearby, and the end
 * of the drag places it or sends it back to the rack. Targets, equations and undo are the board's
 * business.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Scene;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Localisation;

namespace Gallery.Prototype;

/// <summary>What a piece of the prototype board is.</summary>
internal enum PieceState
{
    FixedCell = 1,
    EmptyCell = 2,
    Tile = 3,
    /// <summary>
    /// Goes together with the highlight; SetHighlight changes both.
    /// </summary>
    TargetedCell = 4,
}

/// <summary>A cell of the prototype's grid, or a tile.</summary>
internal sealed class CrosswordGridPiece : Component, IPointerDown, IPointerUp, IDrag, IEndDrag
{
    public const float Size = 92;
    private const float AboveFinger = 300;
    /// <summary>
    /// Half the grid's pitch of 100. As the distance must be less than this, no point is near two
    /// neighbouring cells at once, as long as the page is not scaled.
    /// </summary>
    private const float TargetDistance = 50;

    public static readonly PieceColours Given = new(new(243, 211, 166), SKColors.Black);
    public static readonly PieceColours Open = new(new(253, 239, 218), SKColors.Black);
    public static readonly PieceColours Right = new(new(167, 243, 166), new(18, 121, 30));
    public static readonly PieceColours Wrong = new(new(243, 168, 166), new(154, 16, 16));

    private PartView _face = null!;
    private VelkoText _text = null!;
    private Graphic _highlight = null!;
    /// <summary>
    /// Set by a press that found no target and cleared when the pointer goes up; without it OnDrag
    /// does nothing, so cells stay where they are.
    /// </summary>
    private bool _canMove;

    public GenerateCrosswordGrid Board { get; private init; } = null!;

    /// <summary>A cell's own place, or where a tile belongs.</summary>
    public (int X, int Y) Place { get; private init; }

    public PieceState State { get; private set; }

    /// <summary>The tile in this cell, or the cell under this tile.</summary>
    public CrosswordGridPiece? Partner { get; private set; }

    /// <summary>
    /// The board sets this on cells and takes the level for completed when all of them have it.
    /// </summary>
    public bool IsInCorrectEquation { get; private set; }

    public bool IsHighlighted => _highlight.Enabled;

    public string Text
    {
        get => _text.Text;
        set => _text.Text = value;
    }

    public static CrosswordGridPiece Make(GenerateCrosswordGrid board, Node parent, GridPiece piece)
    {
        var node = new Node($"{piece.X}_{piece.Y}", parent);
        node.Rect.Centre(0, 0, Size, Size);
        var ring = Surfaces.On(new Node("Highlight", node), new FlatPart(new SKColor(255, 194, 75), 24));
        ring.Node.Rect.Fill(-7, -7, -7, -7);
        ring.Enabled = false;
        var face = Surfaces.On(new Node("Face", node), new FlatPart(SKColors.White, 18), catches: true);
        face.Node.Rect.Fill();
        var text = Texts.Centred(face.Node, "", Lettering.Number(50), 0, Size / 2, Size).Raw();
        // With must run after the initialiser, because it writes to the text node and picks the
        // colours by State. A piece that is no cell is a tile whatever its number; a cell is to be
        // filled only if its number is empty.
        return node.Add(new CrosswordGridPiece
        {
            Board = board,
            Place = (piece.X, piece.Y),
            _face = face,
            _text = text,
            _highlight = ring,
            State = piece switch { { IsCell: false } => PieceState.Tile, { Number: "" } => PieceState.EmptyCell, _ => PieceState.FixedCell },
        }.With(piece.Number));
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (State == PieceState.Tile)
            TryPositioningPiece();
        else if (State != PieceState.FixedCell)
            Board.ChooseTarget(this, !IsHighlighted);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!_canMove)
            return;

        Paint(Right);
        // Runs at every drag event, but only the first finds a cell to leave.
        LeaveCell();
        Node.SetParent(Board.DragLayer, keepWorld: true);
        Node.Rect.Position = new Vector3(e.Position + new Vector2(0, e.IsMouse ? 0 : AboveFinger), 0);
        Board.TargetCellsNear(Node.Rect.Position, TargetDistance);
    }

    public void OnEndDrag(PointerEvent e)
    {
        // A tile with a partner was already placed by the press and must stay there.
        if (State == PieceState.Tile && Partner == null && !TryPositioningPiece())
            ReturnToRack();
    }

    public void OnPointerUp(PointerEvent e) => _canMove = false;

    /// <summary>Goes into the targeted cell. Without one the tile may be carried.</summary>
    public bool TryPositioningPiece()
    {
        if (Board.FindTarget() is not { } cell)
        {
            _canMove = true;
            return false;
        }

        // Leaving first lets a tile go back into its own cell without being taken for another
        // occupant. A real occupant must go before the new text is written, because its leaving
        // empties the cell's text.
        LeaveCell();
        cell.Partner?.ReturnToRack();
        (cell.Partner, Partner) = (this, cell);
        Node.SetParent(cell.Node);
        Node.Rect.Centre(0, 0, Size, Size);
        cell.Text = Text;
        cell.SetHighlight(false);
        // Comes after the text is set, since the board judges the equation by the cells' texts.
        Board.OnPlaced(this, cell);
        return true;
    }

    public void ReturnToRack()
    {
        LeaveCell();
        Paint(Right);
        Node.SetParent(Board.Rack);
    }

    public void SetHighlight(bool isOn)
    {
        _highlight.Enabled = isOn;
        // EmptyCell is also the state of a cell with a tile in it; Partner tells the two apart.
        // Not to be called on a fixed cell, which would lose its state; the board leaves those
        // out.
        State = isOn ? PieceState.TargetedCell : PieceState.EmptyCell;
    }

    public void SetCorrect(bool isCorrect)
    {
        IsInCorrectEquation = isCorrect;
        Paint(isCorrect ? Right : State == PieceState.FixedCell ? Given : Open);
        if (isCorrect)
            Partner?.Paint(Right);
    }

    public void Paint(PieceColours colours)
    {
        _face.Part = new FlatPart(colours.Background, 18) { Border = new Border(colours.Border, 4) };
        _text.Colour = colours.Border;
    }

    /// <summary>
    /// Cuts both links, withdraws the marks of the equations through the cell and empties its text,
    /// which would otherwise still count. Does nothing for a tile outside the grid.
    /// </summary>
    private void LeaveCell()
    {
        if (Partner is not { } cell)
            return;

        (cell.Partner, Partner) = (null, null);
        Board.UnCheckCorrectEquation(cell);
        cell.Text = "";
    }

    private CrosswordGridPiece With(string number)
    {
        Text = number;
        Paint(State switch { PieceState.Tile => Right, PieceState.FixedCell => Given, _ => Open });
        return this;
    }
}

/// <summary>
/// Border colours the text as well as the edge.
/// </summary>
internal readonly record struct PieceColours(SKColor Background, SKColor Border);
