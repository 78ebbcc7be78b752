using Engine.Hosting.Headless;
using Numora.Board;

namespace Gallery.Boards;

/// <summary>What a player does with the board, for pictures.</summary>
internal sealed partial class BoardPage
{
    /// <summary>Places every second right tile, a wrong one and a hint, and selects a cell.</summary>
    public void PlaySome(HeadlessGame game)
    {
        var cells = _board!.Grid.InputCellViews;
        for (var i = 0; i < cells.Count; i++)
        {
            if (i % 3 == 2 || i > cells.Count * 3 / 4)
                continue;
            if (_board.Rack.GetTileInRack(SolutionOf(cells[i])) is { } tile)
                game.Drag(tile.DraggableTileView.Node, cells[i].Node, 0.05);
        }

        GiveHint();
        game.Advance(1);
        game.Tap(cells.Last(cell => string.IsNullOrEmpty(cell.Cell.Value)).Node);
        game.Advance(0.4);
    }

    private string? SolutionOf(InputCellView cell) =>
        _level.GridData.Find(listed => listed.Row == cell.Cell.Row && listed.Column == cell.Cell.Column)?.Value;
}
