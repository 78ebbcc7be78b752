/*
 * Measures the frames while a held button fills one jigsaw picture after another. Run starts the
 * game with pieces in stock, closes the info popup and calls Fill once for each picture. The times
 * of all pictures go into one sorted list, so a picture with more frames weighs more in the
 * result.
 */
using Engine.Hosting.Headless;
using Engine.Input;
using Numora.Jigsaw;
using Numora.Jigsaw.Popups;
using Numora.Jigsaw.Screens;
using Playtest;
using Tolvane.Core;
using Tolvane.Screens;

namespace FrameBench;

/// <summary>Pictures filled with the button held down: the first has the largest tiles, the last the most.</summary>
internal static class JigsawBench
{
    private const int Pictures = 5;

    public static IEnumerable<Figure> Run(HeadlessOptions window)
    {
        using var game = new HeadlessGame(window);
        KnownPlayer.SkipFirstSteps(game.DataFolder, 45);
        game.StartNumora();
        var jigsaw = DependencyProvider.Get<QivJigsawController>();
        jigsaw.JoinEvent();
        // Fill stops only when a picture is complete, so the stock has to last for all five.
        jigsaw.SetJigsawPiecesCollected(500);
        ScreenManager.OpenScreen<JigsawScreen>();
        game.AdvanceUntil(() => ScreenManager.IsPopupOpen(typeof(JigsawInfoPopup)));
        game.Advance(2);
        game.Press(Key.Escape);
        game.Advance(2);
        var times = new List<double>();
        for (var picture = 0; picture < Pictures; picture++)
            times.AddRange(Fill(game));
        times.Sort();
        // With 1,000 frames this takes index 990, so nine slower ones are left out.
        yield return new Figure("a held button fills five pictures, 99 of 100 frames", times[(int)(times.Count * 0.99)], 16);
    }

    /// <summary>
    /// Holds the button until the completed popup is open, then closes it so that the next call can
    /// start. The popup must be closed on entry, or no frame is timed and removing the last one
    /// throws.
    /// </summary>
    private static List<double> Fill(HeadlessGame game)
    {
        var button = HeadlessGame.Centre(game.Find("Place a piece"));
        var times = new List<double>();
        game.Press(button);
        while (!ScreenManager.IsPopupOpen(typeof(JigsawPuzzleCompletedPopup)))
            times.Add(Figure.Time(() => game.Step()));
        game.Release(button);
        game.Advance(2);
        game.Press(Key.Escape);
        game.Advance(2);
        // The last step is the one that brought up the popup, not one that only placed pieces.
        times.RemoveAt(times.Count - 1);
        return times;
    }
}
