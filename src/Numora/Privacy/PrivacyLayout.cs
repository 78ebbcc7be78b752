/*
 * Builds the privacy card over a dimmed background: two lines of text, two quiet buttons for the
 * legal pages and one to accept. Each part has a place for a tall window and another, set through
 * Wide, for a wide one, where the card is lower in height and its parts move up. The clicks go to
 * PrivacyPopup, which gets from here the two actions that open the pages.
 */
using Engine.Scene;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Consent;
using Tolvane.Network;
using Tolvane.Screens;

namespace Numora.Privacy;

/// <summary>Where the policy can be read, and one button, over the splash.</summary>
internal static class PrivacyLayout
{
    private const float Top = 900;
    private const float Width = 900;
    private const float Height = 760;
    private const float Dim = 0.5f;
    private const float WideTop = 624;
    private const float WideHeight = 698;
    private const float LinksX = 205;
    private const float LinksWidth = 400;
    private const float TextSize = 44;
    private const float TextWidth = 780;

    public static ITemplate Template => ScreenTemplate.Of<PrivacyPopup>((popup, background, content) =>
    {
        Cards.Dim(background, Dim);
        // Below the name of the game, and in a wide window above the notices: not in the middle.
        var card = Cards.OnScreen(content, Top, Height, Width);
        // Wide takes the middle, so half the height is added to the top: 624 + 349 = 973.
        card.Rect.Wide(0, WideTop + WideHeight / 2, Width, WideHeight);
        Cards.Plaque(card, "Your privacy", Width);
        Surfaces.Art(card, "shield", 0, 178, 190).Wide(0, 152, 150, 150);
        var saved = Texts.Centred(card, "Your game is saved on this computer.", Lettering.Text(TextSize), 0, 326, TextWidth).Wide(0, 276);
        var read = Texts.Centred(card, "Please read how we handle your data.", Lettering.Text(TextSize), 0, 384, TextWidth).Wide(0, 334);
        // Both lines get one size, so that a longer translation of one does not make them differ.
        Texts.ShareSize([saved, read], TextSize);
        Buttons.Quiet(card, "Privacy policy", -LinksX, 476, LinksWidth, size: 40).Wide(-LinksX, 424).DoOnClick += popup.OnClickPrivacyPolicy;
        Buttons.Quiet(card, "Terms of Service", LinksX, 476, LinksWidth, size: 40).Wide(LinksX, 424).DoOnClick += popup.OnClickTos;
        var accept = Buttons.Primary(card, "Accept", 0, 630, 640, 148).Wide(0, 568);
        accept.DoOnClick += popup.OnAcceptClicked;
        accept.IsDefault = true;
        // The address is read inside the action, so it is the one in the settings at the time of
        // the call.
        popup.OpenPrivacyPolicy = () => WebPage.OpenLegal(ServiceSettings.Current.PrivacyPage);
        popup.OpenTos = () => WebPage.OpenLegal(ServiceSettings.Current.TermsPage);
    });
}
