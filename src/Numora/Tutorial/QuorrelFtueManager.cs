using System.Globalization;
using System.Numerics;
using Engine.Input;
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Core;

namespace Numora.Tutorial;

/// <summary>
/// The board of the first steps: real cells and tiles, but only what the hand points at can be touched. The first tile
/// belongs in the first cell, which lies in the third column; the second one in the second cell, in the third row.
/// </summary>
internal sealed class QuorrelFtueManager : BaseManager
{
    private const float Cell = BoardLayout.MaxCell;
    private const float Spacing = 50;
    private const float SocketShare = 0.9f;
    private const int Middle = 2;
    private const float FirstPulse = 0.1f;

    private readonly List<InputCellView> _inputCells = [];
    private readonly List<DraggableTile> _draggableTiles = [];
    private readonly List<BaseCellView>[] _equations = [[], []];
    private FtueSpeech? _speech;
    private Node? _overlay;

    public FtuePhase CurrentPhase { get; set; }

    /// <summary>Hands and touch zones lie here, over everything.</summary>
    public Node Overlay => _overlay ?? throw new InvalidOperationException("The first steps are not on show.");

    public InputCellView GetInputCellView(int index) => _inputCells[index];

    /// <param name="index">In the order of the level; the tray is sorted.</param>
    public DraggableTile GetDraggableTile(int index) => _draggableTiles[index];

    /// <summary>Builds the board anew, as the player finds it.</summary>
    public void Initialize(FtueBoard board, PuzzleLevelData level)
    {
        ResetElements();
        (_overlay, _speech, CurrentPhase) = (board.Overlay, board.Speech, FtuePhase.Phase1);
        CreateGrid(board.Cells, level);
        CreateRack(board.Rack, level);
    }

    /// <summary>The board is gone. Another one may be on show already.</summary>
    public void Forget(FtueBoard board)
    {
        if (board.Overlay == _overlay)
            ResetElements();
    }

    /// <param name="index">Of <see cref="GameConstants.FTUE_INSTRUCTIONS"/>.</param>
    public void SetInstructionsText(int index) => _speech?.Show(GameConstants.FTUE_INSTRUCTIONS[index], index);

    /// <summary>Fills the cell for good.</summary>
    public void Fill(InputCellView cell, DraggableTileView tile)
    {
        cell.UnHighlightCell();
        cell.UpdateCellContent(tile.NumberText);
        cell.ToggleInteractivity(false);
        tile.ToggleFace(false);
        AnimateEquation(_inputCells.IndexOf(cell));
    }

    private void ResetElements()
    {
        (_overlay, _speech) = (null, null);
        _inputCells.Clear();
        _draggableTiles.Clear();
        Array.ForEach(_equations, equation => equation.Clear());
    }

    /// <summary>Cell after cell lights up.</summary>
    private void AnimateEquation(int index)
    {
        var delay = FirstPulse;
        foreach (var view in _equations[index])
        {
            view.AnimateAndSetupCell(CellViewState.Correct, EquationState.Correct, delay);
            view.PlayCorrectSfx();
            delay += GameConstants.ANIM_DELAY;
        }
    }

    private void CreateGrid(Node container, PuzzleLevelData level)
    {
        var grid = GridGenerator.GenerateNewGrid(level);
        new BoardBed(container).Show(grid, Cell, longer: 0);
        foreach (var cell in grid.GridCells)
        {
            cell.Grid = grid;
            if (cell.CellType != CellType.Empty)
                AddCell(container, cell, grid);
        }

        // Links lie below the tiles that they join.
        container.GetAllInChildren<FixedCellView>(inactive: true).FindAll(view => view.Link != null).ForEach(view => view.Node.SiblingIndex = 1);
    }

    private void AddCell(Node container, Cell cell, Grid grid)
    {
        var view = MakeView(container, cell);
        var place = new Vector2(cell.Column + 0.5f - grid.ColumnCount / 2f, grid.RowCount / 2f - cell.Row - 0.5f) * Cell;
        view.Node.Rect.Place(new Vector2(0.5f, 0.5f), place, new Vector2(Cell, Cell));
        view.Initialize(null, cell);
        var type = view is InputCellView ? CellFontSizeType.InputCell : CellSigns.SizeOf(cell.Value);
        view.SetContentTextSize(Cell * CellFontSizeManager.ShareOf(type, DependencyProvider.TryGetInstance<CellFontSizeManager>()));
        cell.CellView = view;
        if (cell.Column == Middle)
            _equations[0].Add(view);
        else if (cell.Row == Middle)
            _equations[1].Add(view);
    }

    private BaseCellView MakeView(Node container, Cell cell)
    {
        var isInput = string.IsNullOrEmpty(cell.Value);
        var template = isInput ? CellTemplates.Input : Equation.IsDigit(cell.Value, out _) ? CellTemplates.Number : (ITemplate)CellTemplates.Sign;
        var view = (BaseCellView)template.Create(container);
        view.Node.Name = string.Create(CultureInfo.InvariantCulture, $"{(isInput ? 'I' : 'F')}_{cell.Row}_{cell.Column}");
        if (view is not InputCellView input)
            return view;

        cell.IsInputCell = true;
        input.ToggleInput(false);
        _inputCells.Add(input);
        return view;
    }

    private void CreateRack(Node container, PuzzleLevelData level)
    {
        foreach (var position in level.rackElements ?? [])
            if (Equation.IsDigit(level.GridData[position].Value, out var number))
                _draggableTiles.Add(new DraggableTile(TileTemplate.Tile.Create(container)).Initialize(number, DraggableTileStatus.InRack));

        foreach (var (slot, tile) in _draggableTiles.Order(new DraggableTileComparer()).Index())
        {
            var view = tile.DraggableTileView;
            var place = new Vector2((slot - (_draggableTiles.Count - 1) / 2f) * (Cell + Spacing), 0);
            AddSocket(container, place);
            view.Node.Name = string.Create(CultureInfo.InvariantCulture, $"Tile_{slot + 1}");
            view.SetPosition(place.X, place.Y);
            view.SetSize(Cell);
            // The player touches it through the zone over it, or not at all.
            view.Node.Get<HitArea>()!.RaycastTarget = false;
            view.AnimateOnStart(Theme.Style.Motion.TileStagger * slot);
        }
    }

    private static void AddSocket(Node container, Vector2 place)
    {
        var size = Cell * SocketShare;
        var socket = Surfaces.On(new Node("Socket", container), Parts.Socket(size)).Node;
        socket.Rect.Centre(place.X, place.Y, size, size);
        socket.SetFirst();
    }
}
