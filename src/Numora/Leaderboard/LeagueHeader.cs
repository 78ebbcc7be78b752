using Engine.Scene;
using Numora.Constants;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Leaderboard;

/// <summary>What the popups of the weekly leagues have in common at the top.</summary>
internal static class LeagueHeader
{
    private const int Clock = 48;

    private static WeeklyBotLeaguesLeaderboardManager Leagues => DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>();

    /// <summary>The badge of a league; it leads to all of them.</summary>
    public static Node Badge(Node parent, float x, float y, float size)
    {
        var badge = new Node("Badge", parent);
        badge.Rect.Top(x, y, size, size);
        Surfaces.Art(badge, BadgeOf(Leagues.GetCurrentLeagueIndex()), 0, size / 2, size).RaycastTarget = true;
        Buttons.On(badge).DoOnClick += ShowTiers;
        return badge;
    }

    public static string BadgeOf(int league) => $"league-badge-{league}";

    /// <summary>"Prime League" is a text of its own: languages put the words in different orders.</summary>
    public static string FullNameOf(int league) => Leagues.GetLeagueNameByIndex(league) + " League";

    /// <summary>A chip with the time that is left.</summary>
    public static VelkoText Time(Node parent, float x, float y)
    {
        var chip = Plates.Row(parent, Parts.Chip, x, y);
        Plates.Keep(Surfaces.Art(chip, "clock", 0, 38, Clock).Node, Clock);
        return Texts.Centred(chip, "", Lettering.Count(40), 0, 38, 300).Raw();
    }

    private static void ShowTiers()
    {
        DialogTrack.Add(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_LB_BADGE, Tolvane.Tracking.TrackingConstants.TRACK_CLICK);
        ScreenManager.OpenPopup<LeagueTiersPopup>();
    }
}
