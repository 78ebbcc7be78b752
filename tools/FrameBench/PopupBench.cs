/*
 * Measures the frame in which a popup appears over the board, and then the frames while one moves.
 * Open builds, steps and removes a popup nine times, and the middle time counts. The moving popup
 * is built last and stays, as nothing has to be opened after it.
 */
using System.Numerics;
using Engine.Scene;
using Numora.Look.Widgets;

namespace FrameBench;

/// <summary>A popup that opens over a board, and one that moves over it.</summary>
internal static class PopupBench
{
    private const int Openings = 9;

    public static IEnumerable<Figure> Run()
    {
        using var board = new Board();
        var times = new double[Openings];
        for (var i = 0; i < Openings; i++)
            times[i] = Open(board, i);
        yield return new Figure("opening frame of a popup", Figure.Middle(times), 50);

        var popup = Build(board, 0);
        // Only the content moves, up to 500 either way; the dimming belongs to the screen around
        // it and stays.
        yield return new Figure(
            "a popup moving over a board",
            Figure.Median(() => board.Game.Step(), frame => popup.Rect.AnchoredPosition = new Vector2(0, 500 * MathF.Sin(frame / 12f))),
            16);
    }

    // Each a little larger than the last, so that none finds the pictures of another.
    private static double Open(Board board, int number)
    {
        Node? popup = null;
        var time = Figure.Time(() =>
        {
            popup = Build(board, number);
            board.Game.Step();
        });
        // Build returns the content, so its parent is removed, and the dimming with it. Otherwise
        // the next opening would be drawn over the remains.
        popup!.Parent!.Destroy();
        board.Game.Advance(0.5);
        return time;
    }

    /// <summary>
    /// Puts the popup together away from the scene and attaches it at the end. The number changes
    /// card, rows and button: with 8 the card is 1208 high, a row 118 and the button 608 wide.
    /// </summary>
    private static Node Build(Board board, int number)
    {
        var screen = Node.Filling("Screen");
        Cards.Dim(screen);
        var content = Node.Filling("Popup", screen);
        var card = Cards.Popup(content, "Settings", 600, 1200 + number).Node;
        for (var row = 0; row < 5; row++)
        {
            Surfaces.Part(card, Parts.Row, 0, 200 + row * 150, 820, 126 - number);
            Texts.FromLeft(card, $"Row {row}", Lettering.Label(40), 138, 200 + row * 150, 400).Raw();
        }

        Buttons.Primary(card, "Close", 0, 1040, 600 + number);
        screen.SetParent(board.Root);
        return content;
    }
}
