/*
 * Shows the prototype board and plays moves on it: Open adds the board to the page, and Place acts
 * once per picture, the second time on the board as the first left it.
 */
using Engine.Hosting;
using Engine.Hosting.Headless;
using Engine.Scene;
using Gallery.Prototype;

namespace Gallery.Scenes;

/// <summary>The developers' prototype board.</summary>
internal static class PrototypeScenes
{
    public static GalleryScene[] List { get; } =
    [
        new("prototype", Open) { Play = Place, Moments = [0.2, 0.4] },
    ];

    private static void Open(Node page) => page.Add(new GenerateCrosswordGrid(
        Path.Combine(GameHost.Require().ContentFolder, "prototype"), Path.Combine(Album.Expected.Folder, "..", "levels")));

    /// <summary>A right tile and a wrong one, then the rest.</summary>
    private static void Place(HeadlessGame game, int picture)
    {
        var board = game.Host.Stage.Root.GetInChildren<GenerateCrosswordGrid>()!;
        if (picture == 0)
        {
            // Children[0] is looked up anew for each move, so it is whichever tile leads the rack
            // by then.
            game.Drag(board.Rack.Children[0], game.Find("Grid/2_0"));
            game.Drag(board.Rack.Children[0], game.Find("Grid/4_4"));
            board.UndoBtn();
            // Here two taps, the cell first and then the tile, take the place of a drag.
            game.Tap(game.Find("Grid/0_2"));
            game.Tap(board.Rack.Children[0]);
        }
        else
        {
            board.PowerupBtn();
            board.PowerupBtn();
        }
    }
}
