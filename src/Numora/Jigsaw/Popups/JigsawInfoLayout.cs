using Engine.Scene;
using Numora.Jigsaw.Puzzles;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Popups.Info;
using Tolvane.Screens;

namespace Numora.Jigsaw.Popups;

/// <summary>The way of a piece in three cards.</summary>
internal static class JigsawInfoLayout
{
    private const float Middle = 188;
    private const float CellSize = 92;
    private const float CellStep = 96;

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
        var row = Surfaces.Part(plate, Parts.Rack with { FootHeight = 8, Radius = 28 }, 0, Middle + 4, 400, 126).Node;
        var given = Surfaces.Part(row, Parts.Cell(CellLook.Given), -1.5f * CellStep, 59, CellSize, CellSize).Node;
        Texts.Centred(given, "", Lettering.Number(50), 0, 42, 80).Raw().Text = "8";
        Sign(row, "+", -0.5f * CellStep);
        Surfaces.Part(row, Parts.Cell(CellLook.Empty), 0.5f * CellStep, 59, CellSize, CellSize);
        Surfaces.Art(row, "jigsaw", 0.5f * CellStep, 50, 98);
        Sign(row, "=", 1.5f * CellStep);
        Surfaces.Art(plate, "sparkle", 104, 96, 44).Colour = Theme.Style.Colour.Honey;
        Surfaces.Art(plate, "sparkle", -10, 262, 34).Colour = Theme.Style.Colour.Honey;
    }

    private static void Sign(Node row, string sign, float x) =>
        Texts.Centred(row, "", Lettering.Number(56, Theme.Style.Colour.LilacLight), x, 59, 80).Raw().Text = sign;

    private static PuzzleView DrawPuzzle(Node plate)
    {
        var room = new Node("Room", plate);
        room.Rect.Top(-64, Middle, 0, 0);
        return PuzzleLayout.Make(room, 0, 240);
    }

    private static void DrawBox(Node plate)
    {
        Surfaces.Part(plate, new RaysPart(Theme.Style.Colour.HoneyLight.WithAlpha(150)), 0, Middle - 20, 400, 400);
        var lid = Surfaces.Art(plate, "box-blue-top", 72, 118, 216).Node;
        lid.Rect.RotationZ = -16;
        Surfaces.Art(plate, "coin", -62, 132, 82);
        Surfaces.Art(plate, "coin", 58, 132, 82);
        Surfaces.Art(plate, "item-hint", 0, 112, 96);
        Surfaces.Art(plate, "box-blue-bottom", 0, 230, 210);
    }
}
