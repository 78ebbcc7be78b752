using Engine.Input;
using Newtonsoft.Json;
using Numora.Board;

namespace Numora.Tests.Board.Play;

/// <summary>On the boards that ship, an arrow key goes where the eye expects it.</summary>
public sealed class ArrowKeyTests : BoardRun
{
    /// <summary>A cell whose neighbours are all in line with others is left to Tab.</summary>
    private const double LeastReached = 0.995;

    private static readonly (Key Key, int Right, int Down)[] Arrows = [(Key.Right, 1, 0), (Key.Left, -1, 0), (Key.Down, 0, 1), (Key.Up, 0, -1)];

    [Theory]
    [InlineData("relax", 118, 256)]
    [InlineData("relax", 230, 144)]
    [InlineData("expert", 118, 256)]
    [InlineData("expert", 230, 144)]
    public void Each_arrow_goes_to_the_nearest_cell_on_its_side(string catalogue, int width, int height)
    {
        Game.Host.Stage.WideReference = NumoraGame.WideCanvas;
        Game.Resize(width, height);
        var levels = JsonConvert.DeserializeObject<LevelCatalogue>(
            File.ReadAllText(Path.Combine(Game.Host.ContentFolder, "levels", $"catalogue_{catalogue}.json")))!;
        var (all, reached) = (0, 0);
        for (var entry = 2; entry < 200; entry += 7)
        {
            Open(levels.Load(entry));
            var cells = Play.Grid.InputCells;
            all += cells.Count;
            reached += cells.SelectMany(cell => Arrows.Select(arrow => Follow(cell, arrow, $"{catalogue} {entry}"))).Intersect(cells).Count();
        }

        Assert.InRange(reached, LeastReached * all, all);
    }

    /// <summary>
    /// In the same row or column the nearest; otherwise one than which no other is nearer both ahead and aside. At the end of a row
    /// the tray may stand beside the board.
    /// </summary>
    private Cell? Follow(Cell from, (Key Key, int Right, int Down) arrow, string board)
    {
        Game.Host.Input.Focus.Set((InputCellView)from.CellView!);
        Game.Press(arrow.Key);
        var reached = Game.Host.Input.Focus.Current;
        var ahead = Play.Grid.InputCells.Where(cell => Way(cell).Ahead > 0).ToList();
        var inLine = ahead.FindAll(cell => Way(cell).Aside == 0);
        var nearest = inLine.Count > 0
            ? [inLine.MinBy(cell => Way(cell).Ahead)!]
            : ahead.FindAll(cell => !ahead.Exists(other => Way(other).Ahead < Way(cell).Ahead && Way(other).Aside < Way(cell).Aside));
        var isInTray = reached is DraggableTileView && arrow.Down == 0 && inLine.Count == 0;
        Assert.True(
            ahead.Count == 0 || isInTray || nearest.Exists(cell => cell.CellView == reached),
            $"{board}: {arrow.Key} leads from row {from.Row}, column {from.Column} to {reached?.Node.Name}");
        return ahead.Find(cell => cell.CellView == reached);

        (int Ahead, int Aside) Way(Cell cell)
        {
            var (right, down) = (cell.Column - from.Column, cell.Row - from.Row);
            return (right * arrow.Right + down * arrow.Down, Math.Abs(right * arrow.Down) + Math.Abs(down * arrow.Right));
        }
    }
}
