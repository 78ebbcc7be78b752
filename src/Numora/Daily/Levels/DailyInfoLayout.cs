/*
 * Lays out the rules of the crowns for DC_InfoPopup. Each card hands Draw the crowns to show as
 * won, and Crown paints either the crown or a bar in its place. The limits in the texts repeat
 * those by which DailyChallengeGameplayScreen awards crowns, so both have to change together.
 */
using Engine.Scene;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Popups.Info;
using SkiaSharp;
using Tolvane.Screens;

namespace Numora.Daily.Levels;

/// <summary>Three cards with the crowns that are left, the last of them with a button.</summary>
internal static class DailyInfoLayout
{
    private const float ButtonY = 2064;
    private const float Side = 112;
    private const float CrownY = 180;

    private static readonly SKColor Gap = new(0xD9, 0xCD, 0xE3);

    public static ITemplate Template => ScreenTemplate.Of<DC_InfoPopup>((popup, background, content) =>
    {
        Cards.Dim(background, 0.74f);
        var head = InfoLayout.AddCards(
            content,
            "Daily Challenge",
            new InfoCard("No mistakes: three crowns", plate => Draw(plate, left: true, middle: true, right: true)),
            new InfoCard("1 or 2 mistakes: two crowns", plate => Draw(plate, left: true, middle: false, right: true)),
            new InfoCard("3 or more: one crown", plate => Draw(plate, left: false, middle: true, right: false)));
        Buttons.Close(head).DoOnClick += popup.OnCloseBtnClick;
        var ok = Buttons.Primary(content, "OK", 0, ButtonY, 480, 148).Wide(0, InfoLayout.WideFootY);
        ok.IsDefault = true;
        ok.DoOnClick += popup.OnOkayBtnClick;
    });

    /// <summary>
    /// The middle crown is larger and stands at 176, the outer ones at 202. Two crowns leave out
    /// the middle and one crown keeps only it, so each row stays symmetrical.
    /// </summary>
    private static void Draw(Node plate, bool left, bool middle, bool right)
    {
        Crown(plate, -Side, CrownY + 22, 110, left);
        Crown(plate, 0, CrownY - 4, 136, middle);
        Crown(plate, Side, CrownY + 22, 110, right);
    }

    private static void Crown(Node plate, float x, float y, float size, bool isWon)
    {
        // A lost crown's bar ignores y and sits at 240 in each place, so the bars share one line
        // although the crowns do not.
        if (isWon)
            Surfaces.Art(plate, "crown", x, y, size);
        else
            Surfaces.Part(plate, new FlatPart(Gap), x, CrownY + 60, 70, 14);
    }
}
