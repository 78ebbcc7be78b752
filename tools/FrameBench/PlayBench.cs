/*
 * Shows the largest board of the gallery and times two moments of play: letting a tile go over a
 * cell, and carrying it about. Hold brings the board back to a tile held over the target before
 * each release, untimed. Both figures share one page, so the second needs another Hold after the
 * last release.
 */
using System.Numerics;
using Engine.Hosting.Headless;
using Gallery;
using Gallery.Boards;
using Gallery.Scenes;

namespace FrameBench;

/// <summary>Playing on the largest board: the frame in which a tile is let go checks, colours and draws it.</summary>
internal static class PlayBench
{
    private static readonly Vector2 Away = new(300, 700);

    public static IEnumerable<Figure> Run(HeadlessOptions window)
    {
        using var game = new HeadlessGame(window);
        var scene = BoardScenes.List.Single(scene => scene.Name == "board-epic") with { IsWide = window.Size.X > window.Size.Y };
        var page = Studio.Show(scene, game.Host.Stage).Node.GetInChildren<BoardPage>()!;
        page.AwaitBoard(game);
        var placing = Figure.Median(() => game.Release(Target(page)), _ => Hold(game, page));
        yield return new Figure("letting a tile go on a board with 121 cells", placing, 16);

        // The measured action gets no frame number, so it counts for itself; the tile ends between
        // 0 and 441 to the right of Away.
        var frame = 0;
        Hold(game, page);
        yield return new Figure("carrying a tile over it", Figure.Median(() => game.MoveTo(Away, Away + new Vector2(9 * (frame++ % 50), 200), 0)), 8);
    }

    private static void Hold(HeadlessGame game, BoardPage page)
    {
        // After a release the tile lies in a cell and has to go back before it can be picked up
        // again. On the first call there is nothing to undo.
        if (page.Board!.Grid.InputCells.Exists(cell => cell.DraggableTileId >= 0))
            page.Board.Touch.DoUndo();
        game.Advance(0.5);
        game.Press(page.PlaceOfFirstTile);
        game.MoveTo(page.PlaceOfFirstTile, Target(page), 0.1);
    }

    /// <summary>
    /// Asks the view for its place on each call, so press, move and release agree with the layout
    /// as it is.
    /// </summary>
    private static Vector2 Target(BoardPage page)
    {
        var place = page.Board!.Grid.InputCellViews[0].Node.Rect.Position;
        return new Vector2(place.X, place.Y);
    }
}
