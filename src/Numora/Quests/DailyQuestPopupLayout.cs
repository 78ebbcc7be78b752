/*
 * Lays out the quest popup and gives it the parts it drives: the words, the bar and the largest
 * flame on a panel below, the quest box above. All of them have to be set here, as the popup uses
 * them without checking.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>Time and flame, three rows, and the way to a larger flame.</summary>
internal static class DailyQuestPopupLayout
{
    private const float Top = 772;
    private const float Width = 1080;
    private const float Height = 936;
    private const float PanelTop = 620;
    private const float PanelHeight = 254;
    private const float BarWidth = 924;

    public static ITemplate Template => ScreenTemplate.Of<DailyQuestPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "Daily Quests", Top, Height, Width);
        card.Close.DoOnClick += popup.OnCloseBtnClick;
        // Placed by its middle, 620 + 127 = 747. The rows above end at 186 + 406 = 592, which
        // leaves 28 before the panel.
        var panel = Surfaces.Part(card.Node, Panel, 0, PanelTop + PanelHeight / 2, 1010, PanelHeight).Node;
        popup.StreakIncreaseText = Texts.Centred(panel, "", Lettering.Label(48), 0, 68, 930);
        popup.StreakBar = StreakBar.Make(panel, 168, BarWidth);
        // On the same spot as the bar, since the popup shows one or the other.
        popup.LargestFlame = Surfaces.Art(panel, "streak-3", 0, 168, 150).Node;
        popup.DailyQuestBox = DailyQuestLayout.MakeInPopup(card.Node);
    });

    private static FlatPart Panel => new(new SKColor(0xF1, 0xE8, 0xF6), Theme.Style.Radius.Row) { Border = new Border(new SKColor(0xD6, 0xC6, 0xE6), 4) };
}
