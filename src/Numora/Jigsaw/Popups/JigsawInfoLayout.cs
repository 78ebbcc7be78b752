/*
 * Builds the jigsaw help popup from three cards, each with a caption and a method that draws an
 * example on the card's plate. The second method also hands its PuzzleView to the popup as
 * Example, so the popup can reach it after the build.
 */
using Engine.Scene;
using Numora.Jigsaw.Puzzles;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Popups.Info;
using Tolvane.Screens;

namespace Numora.Jigsaw.Popups;

internal static class JigsawInfoLayout
{
    /// <summary>
    /// The height around which equation, puzzle and rays are placed. The single pictures have
    /// numbers of their own and do not move with it.
    /// </summary>
    private const float Middle = 188;

    public static ITemplate Template => ScreenTemplate.Of<JigsawInfoPopup>((popup, background, content) => InfoLayout.Build(
        popup,
        background,
        content,
        "Jigsaw",
        new InfoCard("Solve levels to find pieces", DrawEquation),
        new InfoCard("Place them on the picture", plate => popup.Example = DrawPuzzle(plate)),
        new InfoCard("Open a box for each picture", DrawBox)));

    private static void DrawEquation(Node plate)
    {
        // Reads 8 + _ =, so index 2 is the empty cell, and the piece is laid there as in a level.
        var cells = ExampleEquation.Make(
            plate, Middle + 4, 92, (CellLook.Given, "8"), (CellLook.Symbol, "+"), (CellLook.Empty, ""), (CellLook.Symbol, "="));
        Surfaces.Art(cells[2], "jigsaw", 0, 40, 98);
        Surfaces.Art(plate, "sparkle", 104, 96, 44).Colour = Theme.Style.Colour.Honey;
        Surfaces.Art(plate, "sparkle", -10, 262, 34).Colour = Theme.Style.Colour.Honey;
    }

    private static PuzzleView DrawPuzzle(Node plate)
    {
        var room = new Node("Room", plate);
        // A node without size only moves the origin, 64 to the left and 188 down, for the puzzle
        // built inside it.
        room.Rect.Top(-64, Middle, 0, 0);
        return PuzzleLayout.Make(room, 0, 240);
    }

    private static void DrawBox(Node plate)
    {
        // The order of calls makes the layers: rays and lid behind, then coins and hint, and the
        // bottom of the box last, so that the contents seem to rise out of it.
        Surfaces.Part(plate, new RaysPart(Theme.Style.Colour.HoneyLight.WithAlpha(150)), 0, Middle - 20, 400, 400);
        var lid = Surfaces.Art(plate, "box-blue-top", 72, 118, 216).Node;
        lid.Rect.RotationZ = -16;
        Surfaces.Art(plate, "coin", -62, 132, 82);
        Surfaces.Art(plate, "coin", 58, 132, 82);
        Surfaces.Art(plate, "item-hint", 0, 112, 96);
        Surfaces.Art(plate, "box-blue-bottom", 0, 230, 210);
    }
}
