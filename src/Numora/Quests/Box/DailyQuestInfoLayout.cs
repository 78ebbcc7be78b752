/*
 * Draws the popup that explains the daily quests: three cards, each with a caption and a method
 * that paints its plate. The pictures are fixed examples and read nothing from the player's
 * quests.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Popups.Info;
using Tolvane.Screens;

namespace Numora.Quests;

internal static class DailyQuestInfoLayout
{
    /// <summary>
    /// Share goes to the bar as its value, where 1 is full: one finished quest and two under way.
    /// </summary>
    private static readonly (string Art, float Share)[] Rows = [("quest-equations", 1), ("quest-levels", 0.62f), ("expert-gem", 0.32f)];

    /// <summary>
    /// A property, so the style is read at each use and not kept from the first.
    /// </summary>
    private static PartColours Jade => Theme.Style.Button.Jade;

    public static ITemplate Template => ScreenTemplate.Of<DailyQuestInfoPopup>((popup, background, content) => InfoLayout.Build(
        popup, background, content, "Daily Quests",
        new InfoCard("Three new quests every day", DrawQuests),
        new InfoCard("Finish them to claim rewards", DrawReward),
        new InfoCard("Finish all three to grow your streak", DrawFlames)));

    private static void DrawQuests(Node plate)
    {
        for (var i = 0; i < Rows.Length; i++)
        {
            // A step of 96 and a height of 78 put the rows at 92, 188 and 284, with 18 between
            // them.
            var row = Surfaces.Part(plate, Parts.Row, 0, 92 + i * 96, 352, 78).Node;
            Surfaces.Art(row, Rows[i].Art, -130, 39, 50);
            Bars.Make(row, Theme.Style.Progress.Water, 38, 39, 230, 26, onLight: true).Value = Rows[i].Share;
        }
    }

    private static void DrawReward(Node plate)
    {
        Surfaces.Art(plate, "coins-2", -66, 112, 108);
        Surfaces.Art(plate, "item-hint", 66, 112, 100);
        // Painted to look like the claim button; no click is bound to it.
        var claim = Surfaces.Part(plate, new RaisedPart(Jade.Face, Jade.Foot, 10, 36), 0, 240, 320, 118).Node;
        Texts.Centred(claim, "Claim", Lettering.Display(50, Theme.Style.Colour.Porcelain), 0, 54, 270);
    }

    private static void DrawFlames(Node plate)
    {
        Surfaces.Art(plate, "streak-1", -126, 210, 110);
        Surfaces.Art(plate, "streak-2", -4, 196, 146);
        Surfaces.Art(plate, "streak-3", 130, 182, 172);
    }
}
