using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Scene;
using Numora.Board;

namespace Gallery.Boards;

/// <summary>What a player does with the board, for pictures.</summary>
internal sealed partial class BoardPage
{
    private Vector2 _held;

    public Vector2 PlaceOfFirstTile => At(_board!.References.RackContainer.Children[0]);

    /// <summary>Places every second right tile, a wrong one and a hint, and selects a cell.</summary>
    public void PlaySome(HeadlessGame game)
    {
        AwaitBoard(game);
        var cells = _board!.Grid.InputCellViews;
        for (var i = 0; i < cells.Count; i++)
        {
            if (i % 3 == 2 || i > cells.Count * 3 / 4)
                continue;
            if (_board.Rack.GetTileInRack(SolutionOf(cells[i])) is { } tile)
                game.Drag(tile.DraggableTileView.Node, cells[i].Node, 0.05);
        }

        if (_board.Rack.GetCurrentRackElementsCount() > 1)
            GiveHint();
        game.Advance(1);
        if (cells.LastOrDefault(cell => string.IsNullOrEmpty(cell.Cell.Value)) is { } open)
            game.Tap(open.Node);
        game.Advance(0.4);
    }

    /// <summary>Fills one equation but for its last number, and carries that quickly towards its cell.</summary>
    public void CarryLastTile(HeadlessGame game)
    {
        AwaitBoard(game);
        var cells = _board!.Grid.InputCellViews;
        foreach (var cell in cells.Skip(1))
            if (_board.Rack.GetTileInRack(SolutionOf(cell)) is { } right)
                game.Drag(right.DraggableTileView.Node, cell.Node, 0.05);
        game.Advance(1);
        var tile = _board.Rack.GetTileInRack(SolutionOf(cells[0]))!.DraggableTileView;
        var (from, to) = (At(tile.Node), At(cells[0].Node) + new Vector2(60, -50));
        game.Press(from);
        game.MoveTo(from, to, 0.35);
        _held = to;
    }

    public void DropTile(HeadlessGame game) => game.Release(_held);

    /// <summary>Lets the tiles appear.</summary>
    public void AwaitBoard(HeadlessGame game)
    {
        game.AdvanceUntil(() => _board != null);
        game.Advance(1);
    }

    private static Vector2 At(Node node) => new(node.Rect.Position.X, node.Rect.Position.Y);

    private string? SolutionOf(InputCellView cell) =>
        Level.GridData.Find(listed => listed.Row == cell.Cell.Row && listed.Column == cell.Cell.Column)?.Value;
}
