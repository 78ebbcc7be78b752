/*
 * Builds the card that tells of a newer version. Closing it only closes the popup, while the
 * button hands over to the popup's OnUpdateClicked.
 */
using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Screens;
using Tolvane.Updates;

namespace Numora.Popups;

internal static class StoreUpdateLayout
{
    private const float Top = 995;
    private const float Width = 900;
    /// <summary>
    /// The button's middle is at 368 and it is 136 high, so it ends at 436 and leaves 64 below.
    /// </summary>
    private const float Height = 500;

    public static ITemplate Template => ScreenTemplate.Of<StoreUpdatePopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "New version", Top, Height, Width);
        card.Close.DoOnClick += () => popup.Close();
        Texts.Centred(card.Node, "There is a newer Numora with fresh levels and mended corners.", Lettering.Text(40), 0, 182, 780, lines: 2);
        Buttons.Primary(card.Node, "Update", 0, 368, 520, 136).DoOnClick += popup.OnUpdateClicked;
    });
}
