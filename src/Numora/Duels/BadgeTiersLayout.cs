/*
 * Builds the content of the popup that shows the leagues: the ten lower ones in a grid, and the
 * highest larger and with a glow. Template makes the card, ties its close button to the popup and
 * calls AddHighest, then AddLeague for each other league. Each element gets a place for the
 * upright layout when it is made, and a second one through Wide for the wide layout.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Duels;

/// <summary>Every badge with its name and the points that lead on from it. The highest one stands out.</summary>
internal static class BadgeTiersLayout
{
    private const float Top = 560;
    private const float Width = 1080;
    private const float Height = 1320;
    private const float Column = 252;
    private const float Row = 400;
    private const float FirstRow = 237;
    private const float BadgeSize = 226;

    private const float WideWidth = 1600;
    private const float WideHeight = 960;
    private const int WideColumns = 5;
    private const float WideColumn = 240;
    private const float WideMiddle = -170;
    private const float WideFirstRow = 240;
    private const float WideHighestX = 594;
    private const float WideHighestY = 446;
    private const float WideHighestSize = 370;

    public static ITemplate Template => ScreenTemplate.Of<BadgeTiersPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "Duel leagues", Top, Height, Width);
        card.Close.DoOnClick += popup.OnCloseBtnClicked;
        card.Node.Rect.Wide(0, Top + Height / 2, WideWidth, WideHeight);
        // First, so that its glow lies below its neighbours.
        AddHighest(card.Node, Column, FirstRow + 2 * Row);
        // Four columns, centred on 0. League 5 lands in column 1 of row 1: x is (1 - 1.5) * 252 =
        // -126 and y is 237 + 400 = 637.
        for (var i = 0; i < (int)BattleModeLeague.EternalMaster; i++)
            AddLeague(card.Node, (BattleModeLeague)i, (i % 4 - 1.5f) * Column, FirstRow + i / 4 * Row);
    });

    private static void AddLeague(Node card, BattleModeLeague league, float x, float y)
    {
        Surfaces.Art(card, $"duel-badge-{(int)league}", x, y, BadgeSize).Wide((rect, _) => PlaceWide(rect, league, 0));
        Texts.Centred(card, LeagueRules.NameOf(league), Lettering.Label(42), x, y + 141, WideColumn - 12)
            .Wide((rect, _) => PlaceWide(rect, league, 141));
        Texts.Centred(card, "{0} points", Lettering.Text(34, Theme.Style.Colour.InkSoft), x, y + 190, WideColumn - 12)
            .Wide((rect, _) => PlaceWide(rect, league, 190))
            .SetText("{0} points", LeagueRules.GetPointsToLeagueUp(league));
    }

    private static void PlaceWide(Rect2D rect, BattleModeLeague league, float below)
    {
        // Five columns here. League 7 gives row 1 and column 2, so x is -170 and y is 640 plus
        // below. The size stays as it was made.
        var (row, column) = Math.DivRem((int)league, WideColumns);
        rect.Top(
            WideMiddle + (column - (WideColumns - 1) / 2f) * WideColumn, WideFirstRow + row * Row + below, rect.SizeDelta.X, rect.SizeDelta.Y);
    }

    private static void AddHighest(Node card, float x, float y)
    {
        Lights.Glow(card, x, y, 250, Theme.Style.Colour.HoneyLight).Wide(WideHighestX, WideHighestY);
        Surfaces.Art(card, "duel-badge-10", x, y, 340).Node.Rect.Wide(WideHighestX, WideHighestY, WideHighestSize, WideHighestSize);
        Texts.Centred(card, "Eternal Master", Lettering.Label(42), x, y + 198, 2 * Column - 24)
            .Node.Rect.Wide(WideHighestX, WideHighestY + 226, 380, 60);
    }
}
