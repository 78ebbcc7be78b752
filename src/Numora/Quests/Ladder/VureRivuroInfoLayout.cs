/*
 * Builds the help popup of the ladder: a title and three cards, each pairing a caption with a
 * method that draws its example on the plate handed to it. The drawings are fixed samples and read
 * nothing of the player's progress.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Popups.Info;
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Quests;

internal static class VureRivuroInfoLayout
{
    public static ITemplate Template => ScreenTemplate.Of<VureRivuroInfoPopup>((popup, background, content) => InfoLayout.Build(
        popup, background, content, "Equation Ladder",
        new InfoCard("Every solved equation counts", DrawEquation),
        new InfoCard("Reach a target, claim its reward", DrawRungs),
        new InfoCard("Boosts count double, hints cost less", DrawBoosts)));

    private static void DrawEquation(Node plate)
    {
        var cells = ExampleEquation.Make(
            plate, 188, 66, (CellLook.Correct, "3"), (CellLook.Symbol, "+"), (CellLook.Correct, "9"), (CellLook.Symbol, "="), (CellLook.Correct, "12"));
        // Hangs on the last cell, the result 12, to show that the solved equation adds one.
        Plates.Badge(cells[^1], Theme.Style.Colour.Jade, 30, -14, 32).Text = "+1";
    }

    private static void DrawRungs(Node plate)
    {
        // Climbs to the right: the cards stand at x -124, 0 and 124, and their second coordinate
        // falls by 64 a step, 244, 180 and 116.
        for (var i = 0; i < 3; i++)
        {
            // The first two are drawn as claimed and get a tick below; the third is done but
            // unclaimed, so it shows its coins instead.
            var card = Surfaces.Part(plate, LadderParts.Card(i == 2, i < 2, false), (i - 1) * 124, 244 - i * 64, 112, 112).Node;
            if (i == 2)
            {
                Surfaces.Art(card, "coins-2", 0, 52, 74);
                continue;
            }

            var disc = Surfaces.Part(card, new Look.Painters.FlatPart(Theme.Style.Colour.Jade), 0, 50, 52, 52).Node;
            Surfaces.Art(disc, "tick", 0, 26, 34, SKColors.White);
        }
    }

    private static void DrawBoosts(Node plate)
    {
        Surfaces.Art(plate, "boost-2x", -92, 188, 180);
        Surfaces.Art(plate, "item-hint", 100, 200, 124);
        var seal = Surfaces.Art(plate, "seal", 156, 138, 108).Node;
        Texts.Centred(seal, "", Lettering.Count(30, SKColors.White), 0, 54, 90).Raw().Text = LocalizationManager.LocalizePercentage("-50");
    }
}
