/*
 * Asks the player to confirm a restart and then runs the callback that came in the popup's data.
 * Template builds the card and wires its buttons: only the coral one leads to Confirm, while
 * Cancel and the card's own close button merely close the popup.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Screens;

namespace Numora.Play.Screens;

/// <summary>Asks before all tiles go back to the rack.</summary>
internal sealed class RestartPopup : QuorrelPopup
{
    private const float Width = 860;
    private const float Height = 620;
    private const float Middle = 1230;
    private const float ButtonWidth = 372;
    private const float ButtonHeight = 136;

    public static ITemplate Template => ScreenTemplate.Of<RestartPopup>((popup, background, content) =>
    {
        // Half the height is taken off Middle to get the top edge: 1230 - 620 / 2 = 920.
        var card = Cards.Popup(background, content, "Start over?", Middle - Height / 2, Height, Width);
        card.Close.DoOnClick += () => popup.Close();
        Texts.Centred(card.Node, "Your tiles go back to the tray. Hints stay.", Lettering.Text(48, Theme.Style.Colour.InkSoft), 0, 244, Width - 120, lines: 2);
        Buttons.Raised(card.Node, ButtonKind.Coral, "Start over", -202, 472, ButtonWidth, ButtonHeight).DoOnClick += popup.Confirm;
        var stay = Buttons.Primary(card.Node, "Cancel", 202, 472, ButtonWidth, ButtonHeight);
        stay.IsDefault = true;
        stay.DoOnClick += () => popup.Close();
    });

    private void Confirm()
    {
        // A second press while the popup is already closing must not restart the level twice.
        if (IsClosing)
            return;

        Close();
        ((RestartPopupData)ScreenData!).Restart();
    }
}

/// <param name="restart">Called when the player agrees.</param>
internal sealed class RestartPopupData(Action restart) : ZumScreenData
{
    public Action Restart { get; } = restart;
}
