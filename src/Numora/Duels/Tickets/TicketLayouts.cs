/*
 * Lays out the two ticket popups: the offer to watch a film, and the display of tickets just
 * granted. The offer wires its buttons straight to the popup's handlers, while the granted one
 * leaves its scene and counter to GrantLayout.
 */
using Engine.Scene;
using Numora.Economy;
using Numora.Grants;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;
using Tolvane.Screens;

namespace Numora.Duels.Tickets;

internal static class TicketLayouts
{
    private const float LightRow = 1130;

    public static ITemplate More => ScreenTemplate.Of<TicketsIapPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "Get more tickets", 880, 700, 900);
        card.Close.DoOnClick += popup.OnCloseBtnClicked;
        Surfaces.Art(card.Node, "tickets", -120, 258, 290);
        // The number comes from the constant that the popup also grants by, so offer and reward
        // can't drift apart.
        Texts.Centred(card.Node, "", Lettering.Count(118, Theme.Style.Colour.JadeDeep), 176, 258, 260).Raw().Text = $"+{TicketsIapPopup.TicketsForFilm}";
        var watch = Buttons.Primary(card.Node, "Watch", 0, 556, 560, 140, icon: "video");
        watch.IsDefault = true;
        watch.DoOnClick += popup.OnW2eBtnClicked;
    });

    public static ITemplate Granted => ScreenTemplate.Of<TicketsGrantPopup>((popup, background, content) =>
    {
        GrantLayout.Prepare(popup, background, Theme.Style.Scene.RewardDim, LightRow, LightRow);
        // The counter shows the ticket balance, and in a wide window takes the top bar's row.
        GrantLayout.AddCounter(popup, content, NumoraInventory.BattleModeTickets, 0, 210).Wide(0, TopBarLayout.WideRow);
    });
}
