/*
 * Builds the node trees of the duel popups and the info screen. Each template draws its card,
 * hands the popup the widgets that its Initialize will fill, and ties the buttons to the popup's
 * handlers. Texts left empty and the badge images are placeholders until then, so a widget that
 * isn't assigned here is null when the popup uses it. The helpers below keep size, place and main
 * button alike on these cards.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Popups.Info;
using Numora.Screens.TopBars;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Duels.Popups;

internal static class DuelPopupLayouts
{
    private const float Width = 900;
    private const float ButtonWidth = 560;
    private const float ButtonHeight = 140;
    private const float HalfWidth = 376;
    /// <summary>
    /// The height around which the cards are centred; Top derives each card's upper edge from it.
    /// </summary>
    private const float Middle = 1230;
    private const float MedalsWide = -176;

    /// <summary>
    /// Closing the card and pressing Stay both keep the duel going, and differ just in what the
    /// popup reports.
    /// </summary>
    public static ITemplate Exit => ScreenTemplate.Of<BattleModeExitPopup>((popup, background, content) =>
    {
        var card = Card(background, content, "Leave duel?", 700);
        card.Close.DoOnClick += popup.OnCloseBtnClicked;
        Surfaces.Art(card.Node, "heart-broken", 0, 212, 196);
        Sentence(card.Node, "The duel will count as a loss.", 364);
        Buttons.Raised(card.Node, ButtonKind.Coral, "Quit", -202, 556, HalfWidth, ButtonHeight).DoOnClick += popup.OnQuitBtnClicked;
        var stay = Buttons.Primary(card.Node, "Stay", 202, 556, HalfWidth, ButtonHeight);
        // The default is the harmless choice, so confirming without a look doesn't give the duel
        // away.
        stay.IsDefault = true;
        stay.DoOnClick += popup.OnCancelBtnClicked;
    });

    public static ITemplate Continue => ScreenTemplate.Of<BattleModeContinuePopup>((popup, background, content) =>
    {
        var card = Card(background, content, "Another duel?", 880);
        card.Close.DoOnClick += popup.OnCloseBtnClicked;
        // This sprite is replaced by that of the player's league in Initialize.
        popup.BadgeImage = Surfaces.Art(card.Node, "duel-badge-0", 0, 310, 340);
        popup.WayText = Texts.Centred(card.Node, "", Lettering.Label(50), 0, 526, Width - 80);
        MainButton(card.Node, "Play", 732, "play").DoOnClick += popup.OnClaimBtnClicked;
    });

    public static ITemplate NewSeason => ScreenTemplate.Of<BattleModeNewSeasonPopup>((popup, background, content) =>
    {
        var card = Card(background, content, "New season", 880);
        card.Close.DoOnClick += popup.CloseBtn;
        popup.MonthText = Texts.Centred(card.Node, "", Lettering.Display(110), 0, 172, Width - 80);
        Surfaces.Art(card.Node, "duel-badge-0", -252, 410, 186);
        Surfaces.Art(card.Node, "next", -122, 396, 54, Theme.Style.Colour.BiscuitDeep);
        Surfaces.Art(card.Node, "next", -68, 396, 54, Theme.Style.Colour.BiscuitDeep);
        // The pair of badges is fixed, from the lowest to a high one, and doesn't depend on the
        // player's league.
        Surfaces.Art(card.Node, "duel-badge-10", 130, 396, 268);
        Sentence(card.Node, "A new month starts in Bronze I.", 584);
        MainButton(card.Node, "Go now", 732).DoOnClick += popup.OnGoNowBtnClick;
    });

    public static ITemplate SeasonEnd => ScreenTemplate.Of<BattleModeSeasonEndPopup>((popup, background, content) =>
    {
        // The card gets a node of its own so that it can fade as a whole while the flying badge, a
        // sibling under the same content, stays visible.
        var whole = Node.Filling("Whole", content);
        var card = Card(background, whole, "Season over", 880);
        card.Close.DoOnClick += popup.OnCloseBtnClicked;
        popup.EventText = Texts.Centred(card.Node, "", Lettering.Label(50), 0, 136, Width - 80);
        Lights.Glow(card.Node, 0, 408, 250, Theme.Style.Colour.HoneyLight, 0.6f);
        popup.BadgeImage = Surfaces.Art(card.Node, "duel-badge-0", 0, 408, 350);
        MainButton(card.Node, "Claim", 732).DoOnClick += popup.OnClaimBtnClicked;
        // Claiming makes this group non-interactive during the fade; with the flag off its buttons
        // don't take on their disabled look meanwhile.
        popup.PopupContent = whole.Add<CanvasGroup>(group => group.ShowsDisabled = false);
        // Made after the card, so the flying badge is drawn above it.
        var flight = Node.Filling("Flight", content);
        Cards.Centre(flight, Middle);
        // Must match the badge on the card, or it would jump when the flight begins. The card's
        // top is 1230 - 440 = 790, and 408 below that is 1198; the size of 350 is the same too.
        popup.MovingBadgeImage = Surfaces.Art(flight, "duel-badge-0", 0, Top(880) + 408, 350);
        // An empty node that marks where the flight ends; the popup reads the centre of its
        // rectangle, and the wide window gives it another place.
        popup.Medals = new Node("Medals", content);
        popup.Medals.Rect.Top(364, 108, 10, 10).WideRight(MedalsWide, TopBarLayout.WideRow);
    });

    public static ITemplate Info => ScreenTemplate.Of<BattleModeInfoPopup>((popup, background, content) => InfoLayout.Build(
        popup, background, content, "Duels",
        new InfoCard("Solve the board before your opponent does", plate => Surfaces.Art(plate, "clock", 0, 188, 220, Theme.Style.Colour.Plum)),
        new InfoCard("Three wrong moves and the duel is lost", DrawHearts),
        new InfoCard("Win points and climb to Eternal Master", plate => Surfaces.Art(plate, "duel-badge-10", 0, 188, 300))));

    private static void DrawHearts(Node plate)
    {
        // Runs over -1, 0 and 1, which puts the hearts at -132, 0 and 132; the last one is the
        // broken one.
        for (var i = -1; i <= 1; i++)
            Surfaces.Art(plate, i == 1 ? "heart-broken" : "heart", i * 132, 188, 124);
    }

    private static Card Card(Node background, Node content, string title, float height)
    {
        return Cards.Popup(background, content, title, Top(height), height, Width);
    }

    /// <summary>
    /// Half the height above the middle: a card of 700 starts at 880, one of 880 at 790.
    /// </summary>
    private static float Top(float height) => Middle - height / 2;

    private static void Sentence(Node card, string text, float y) =>
        Texts.Centred(card, text, Lettering.Text(48, Theme.Style.Colour.InkSoft), 0, y, Width - 80);

    /// <summary>
    /// The button is also the card's default, so a card should have no more than one of these; Exit
    /// sets its default by hand for that reason.
    /// </summary>
    private static VelkoButton MainButton(Node card, string text, float y, string? icon = null)
    {
        var button = Buttons.Primary(card, text, 0, y, ButtonWidth, ButtonHeight, icon);
        button.IsDefault = true;
        return button;
    }
}
