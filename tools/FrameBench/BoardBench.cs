/*
 * Measures a full redraw of the board against the same board painted by HandDrawn, then a tile
 * moving over it. The first two are timed in turn within the same frames, so their ratio compares
 * like with like. The tile joins the board only after that and so does not weigh on the
 * comparison.
 */
using Engine.Scene;
using Numora.Look.Widgets;

namespace FrameBench;

/// <summary>Drawing the whole board, and dragging one tile over it.</summary>
internal static class BoardBench
{
    public static IEnumerable<Figure> Run()
    {
        using var board = new Board();
        using var hand = new HandDrawn(board);
        // Redraw runs before the timing and leaves the step a whole background to draw; without it
        // the step would find nothing changed.
        var times = Figure.Medians(_ => board.Background.Redraw(), () => board.Game.Step(), hand.Draw);
        var (full, byHand) = (times[0], times[1]);
        yield return new Figure("full redraw of a board with 121 cells", full, 16);
        yield return new Figure("the same drawn by hand", byHand, 16);
        yield return new Figure("full redraw to drawn by hand", full / byHand, 1.25, "times");

        var tile = Surfaces.Part(board.Root, Parts.Tile(130, lifted: true), 0, 2100, 130, 130).Node;
        Texts.Centred(tile, "42", Lettering.Number(72), 0, 60, 120).Raw();
        yield return new Figure("dragging a tile", Figure.Median(() => board.Game.Step(), frame => Move(tile, frame)), 4);
    }

    /// <summary>
    /// The tile circles within 300 to either side and between -1900 and -1100 in height, so its
    /// place differs from frame to frame.
    /// </summary>
    private static void Move(Node tile, int frame) =>
        tile.Rect.AnchoredPosition = new System.Numerics.Vector2(300 * MathF.Sin(frame / 9f), -1500 + 400 * MathF.Cos(frame / 9f));
}
