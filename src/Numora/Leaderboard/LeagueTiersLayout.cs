/*
 * Lays out the leagues in a grid, four to a row, on a popup card. AddLeague gives each a mark, a
 * badge and a name, and hands the mark and the badge's fading group to LeagueTiersPopup. That
 * popup's Initialize switches them by league index, so both lists must be filled in the order of
 * WeeklyLeagues.Names.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.Screens;

namespace Numora.Leaderboard;

/// <summary>The badges of the weekly leagues, lowest first.</summary>
internal static class LeagueTiersLayout
{
    private const float Top = 830;
    private const float Width = 1080;
    private const float Height = 830;
    private const float Column = 252;
    private const float Row = 346;
    private const float FirstRow = 222;
    private const float BadgeSize = 210;
    private const float Pale = 0.5f;

    public static ITemplate Template => ScreenTemplate.Of<LeagueTiersPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "Weekly leagues", Top, Height, Width);
        card.Close.DoOnClick += popup.OnCloseBtnClicked;
        for (var i = 0; i < WeeklyLeagues.Names.Length; i++)
            AddLeague(popup, card.Node, i);
    });

    private static void AddLeague(LeagueTiersPopup popup, Node card, int index)
    {
        var league = new Node(WeeklyLeagues.Names[index], card);
        // The columns lie at -378, -126, 126 and 378. Index 5 is column 1 and, by whole division,
        // row 1: x -126, y 598.
        league.Rect.Top((index % 4 - 1.5f) * Column, FirstRow + index / 4 * Row + 30, Column - 16, Row - 24);
        popup.Arrows.Add(AddMark(league));
        var badge = Surfaces.Art(league, $"league-badge-{index}", 0, 136, BadgeSize).Node;
        Texts.Centred(league, WeeklyLeagues.Names[index], Lettering.Label(42), 0, 278, Column - 36);
        // The group pales the badge only while it is enabled; the popup disables it for the
        // player's own league.
        popup.DisabledIcons.Add(badge.Add<CanvasGroup>(group => group.Alpha = Pale));
    }

    /// <summary>The plate behind the player's league.</summary>
    private static Node AddMark(Node league)
    {
        var mark = Node.Filling("Mark", league);
        Surfaces.On(mark, new FlatPart(Theme.Style.Tint.PlumOnLight, 44) { Border = new Border(Theme.Style.Colour.Honey, 7) });
        return mark;
    }
}
