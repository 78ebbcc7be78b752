/*
 * Builds the bonus puzzle's info popup from three cards: how to play, how streaks score and what
 * the best places win. Template hands the drawing methods to InfoLayout.Build, and each of them
 * draws its example on the plate it is given.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Popups.Info;
using Tolvane.Screens;

namespace Numora.BonusPuzzle.Popups;

internal static class BonusPuzzleInfoLayout
{
    private const float EquationY = 226;
    private const float LeastGem = 38;
    private const float GemGrowth = 9;

    public static ITemplate Template => ScreenTemplate.Of<BonusPuzzleInfoPopup>((popup, background, content) => InfoLayout.Build(
        popup,
        background,
        content,
        "Bonus Puzzle",
        new InfoCard("Find the result. Be quick!", DrawEquation),
        new InfoCard("Streaks score up to 6 points", DrawGems),
        new InfoCard("The best three of the day win coins", DrawMedals)));

    private static void DrawEquation(Node plate)
    {
        Surfaces.Art(plate, "clock", -52, 112, 92, Theme.Style.Colour.Plum);
        Texts.Centred(plate, "", Lettering.Count(78, Theme.Style.Colour.Ink), 52, 112, 110).Raw().Text = "60";
        // The last cell is empty and selected: it stands for the 15 the player has to find.
        ExampleEquation.Make(
            plate, EquationY, 74, (CellLook.Given, "9"), (CellLook.Symbol, "+"), (CellLook.Given, "6"), (CellLook.Symbol, "="), (CellLook.Selected, ""));
    }

    private static void DrawGems(Node plate)
    {
        for (var i = 0; i < 6; i++)
        {
            // Centres six gems 66 apart: from -165 to 165.
            var x = (i - 2.5f) * 66;
            // Each gem is 17 higher and 9 larger than the one before, from 38 at 200 to 83 at 115,
            // over numbers that stay in line.
            Surfaces.Art(plate, "quiz-gem", x, 200 - i * 17, LeastGem + i * GemGrowth);
            Texts.Centred(plate, "", Lettering.Count(34, Theme.Style.Colour.Ink), x, 284, 60).Raw().Text = $"{i + 1}";
        }
    }

    private static void DrawMedals(Node plate)
    {
        // Taken from the leaderboard itself, so the card shows the amounts defined there. It needs
        // at least three entries, the first place at index 0.
        var coins = BonusPuzzleLeaderboardAsset.Coins;
        AddMedal(plate, 2, -122, 176, 116, coins[1]);
        // The winner stands in the middle, higher and larger than the two beside it.
        AddMedal(plate, 1, 0, 142, 140, coins[0]);
        AddMedal(plate, 3, 122, 190, 116, coins[2]);
    }

    private static void AddMedal(Node plate, int place, float x, float y, float size, int coins)
    {
        Surfaces.Art(plate, $"place-{place}", x, y, size);
        // Placed by the medal's size, so it keeps its distance: 142 + 70 + 28 = 240 for the first
        // place.
        var chip = Surfaces.Part(plate, new FlatPart(Theme.Style.Colour.PlumDeep), x, y + size / 2 + 28, 92, 46).Node;
        Texts.Centred(chip, "", Lettering.Count(32), 0, 23, 80).Raw().Text = $"{coins}";
    }
}
