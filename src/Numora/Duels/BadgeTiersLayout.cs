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

    public static ITemplate Template => ScreenTemplate.Of<BadgeTiersPopup>((popup, background, content) =>
    {
        Cards.Dim(background);
        var card = Cards.Popup(content, "Duel leagues", Top, Height, Width);
        card.Close.DoOnClick += popup.OnCloseBtnClicked;
        // First, so that its glow lies below its neighbours.
        AddHighest(card.Node, Column, FirstRow + 2 * Row);
        for (var i = 0; i < (int)BattleModeLeague.EternalMaster; i++)
            AddLeague(card.Node, (BattleModeLeague)i, (i % 4 - 1.5f) * Column, FirstRow + i / 4 * Row);
    });

    private static void AddLeague(Node card, BattleModeLeague league, float x, float y)
    {
        Surfaces.Art(card, $"duel-badge-{(int)league}", x, y, BadgeSize);
        Texts.Centred(card, LeagueRules.NameOf(league), Lettering.Label(42), x, y + 141, Column - 12);
        Texts.Centred(card, "{0} points", Lettering.Text(34, Theme.Style.Colour.InkSoft), x, y + 190, Column - 12)
            .SetText("{0} points", LeagueRules.GetPointsToLeagueUp(league));
    }

    private static void AddHighest(Node card, float x, float y)
    {
        Lights.Glow(card, x, y, 250, Theme.Style.Colour.HoneyLight);
        Surfaces.Art(card, "duel-badge-10", x, y, 340);
        Texts.Centred(card, "Eternal Master", Lettering.Label(42), x, y + 198, 2 * Column - 24);
    }
}
