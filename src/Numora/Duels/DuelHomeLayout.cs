/*
 * Builds the nodes of the tab where duels begin and ties them to BattleModeScreen. Template works
 * from top to bottom, storing on the screen the widgets its Initialize fills later and hooking the
 * buttons to its click handlers. Plain coordinates serve the tall layout; the Wide calls give the
 * place in a wide window. Tickets and main buttons sit in rooms from GivingWay, which follow a
 * rising lower edge only in part.
 */
using Engine.Scene;
using Numora.Duels.Tickets;
using Numora.Duels.Widgets;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;
using Tolvane.Screens;

namespace Numora.Duels;

internal static class DuelHomeLayout
{
    private const float FirstRow = 108;
    private const float CornerX = 488;
    /// <summary>
    /// Steps leftwards from CornerX: info at 488, trophy at 364, profile at 240.
    /// </summary>
    private const float BetweenButtons = 124;
    private const float CoinsX = -382;
    private const float PlayRow = 2022;
    private const float PlayWidth = 780;
    private const float PlayHeight = 184;

    /// <summary>A strip of messages lifts the tabs: how much of that the two lowest parts follow, so that the gaps stay even.</summary>
    private const float TicketsGiveWay = 0.22f;
    private const float PlayGivesWay = 0.4f;

    private const float WideMonth = 228;
    private const float WideTime = 344;

    public static ITemplate Template => ScreenTemplate.Of<BattleModeScreen>((screen, background, content) =>
    {
        Backdrop.Make(background, Places.Duels);
        BuildTopBar(screen, content);
        screen.CurrentMonthText = Texts.Centred(content, "", Lettering.Scene(Theme.Style.Type.Size.Hero), 0, 282, 1080)
            .Wide((rect, frame) => WideDuels.InColumn(rect, frame, WideMonth));
        screen.NextMonthTimerText = Plates.Time(content, 0, 418);
        screen.NextMonthTimerText.Node.Parent!.Rect.Wide((rect, frame) => WideDuels.InColumn(rect, frame, WideTime));
        screen.League = LeagueBadge.Make(content, 774, 1096);
        screen.Card = LeagueCard.Make(content, 1216);
        BattleModeTicketDisplay.Make(GivingWay(content, TicketsGiveWay), 1790);
        var play = GivingWay(content, PlayGivesWay);
        screen.PlayButton = Buttons.Primary(play, "Play", 0, PlayRow, PlayWidth, PlayHeight, icon: "play").Wide(PlaceMainAction);
        screen.PlayButton.IsDefault = true;
        screen.PlayButton.DoOnClick += screen.OnPlayBtnClicked;
        // Has the same place and size as the play button, as SetPlayBtn shows one or the other.
        // The text stands only until that method writes the real counts.
        screen.LockedButton = Buttons.Primary(play, "0/15", 0, PlayRow, PlayWidth, PlayHeight, icon: "lock").Wide(PlaceMainAction);
        screen.LockedButton.Label().Raw();
        // Only the look is disabled: the button still takes clicks, which OnLockedBtnClicked
        // answers with what is missing.
        screen.LockedButton.Face().LooksDisabled = true;
        screen.LockedButton.DoOnClick += screen.OnLockedBtnClicked;
    });

    /// <summary>Room as large as the canvas, whose parts move up by a share of what the lower edge does.</summary>
    private static Node GivingWay(Node content, float share)
    {
        // The anchor lies at the share of the height below the top, and the offset cancels it at
        // full canvas height, where the room covers the canvas exactly. If the lower edge rises by
        // 100, a share of 0.4 moves the room up by 40. In a wide window it simply fills its
        // parent.
        var (width, height) = (Theme.Style.Canvas.Width, Theme.Style.Canvas.Height);
        var room = new Node("Lower", content);
        room.Rect.Place(new(0.5f, 1 - share), new(0, (share - 0.5f) * height), new(width, height)).Wide((rect, _) => rect.Fill());
        return room;
    }

    private static void PlaceMainAction(Rect2D rect, float frame) =>
        WideDuels.AtEnd(rect, frame, WideDuels.ActionRow, WideDuels.PlayHeight);

    private static void BuildTopBar(BattleModeScreen screen, Node content)
    {
        var profile = Buttons.Square(content, "profile", CornerX - 2 * BetweenButtons, FirstRow).InWideRow(3);
        var trophies = Buttons.Square(content, "trophy", CornerX - BetweenButtons, FirstRow).InWideRow(2);
        var info = Buttons.Square(content, "info", CornerX, FirstRow).InWideRow(1);
        var coins = TopBarLayout.Coins(content, CoinsX, FirstRow).WideLeft(TopBarLayout.WideCoins, TopBarLayout.WideRow);
        // The bar must exist before the clicks are hooked up, since three of the four handlers are
        // its own; only info goes to the screen.
        var bar = content.Add(new ScreenTopHud { CurrencyElement = coins, Buttons = [profile, trophies, info] });
        profile.DoOnClick += bar.ProfileButtonClicked;
        trophies.DoOnClick += bar.OnMedalButtonClicked;
        info.DoOnClick += screen.OnInfoBtnClicked;
        coins.VelkoButton.DoOnClick += bar.OnCurrencyButtonPressed;
    }
}
