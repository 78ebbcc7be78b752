using Engine.Scene;
using Numora.Constants;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Numora.Leaderboard;

/// <summary>What the popups of the weekly leagues have in common at the top.</summary>
internal static class LeagueHeader
{
    private static WeeklyBotLeaguesLeaderboardManager Leagues => DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>();

    /// <summary>The badge of a league; it leads to all of them.</summary>
    public static Node Badge(Node parent, float x, float y, float size)
    {
        var badge = new Node("Badge", parent);
        badge.Rect.Top(x, y, size, size);
        var picture = Surfaces.Art(badge, BadgeOf(Leagues.GetCurrentLeagueIndex()), 0, 0, size);
        picture.RaycastTarget = true;
        picture.Node.Rect.Fill();
        Buttons.On(badge).DoOnClick += ShowTiers;
        return badge;
    }

    public static string BadgeOf(int league) => $"league-badge-{league}";

    /// <summary>"Prime League" is a text of its own: languages put the words in different orders.</summary>
    public static string FullNameOf(int league) => Leagues.GetLeagueNameByIndex(league) + " League";

    private static void ShowTiers()
    {
        DialogTrack.Add(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_LB_BADGE, Tolvane.Tracking.TrackingConstants.TRACK_CLICK);
        ScreenManager.OpenPopup<LeagueTiersPopup>();
    }
}
