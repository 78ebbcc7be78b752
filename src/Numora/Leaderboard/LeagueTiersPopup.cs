using Engine.Scene;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Leaderboard;

/// <summary>All weekly leagues; the player's own shines, the others are pale.</summary>
internal sealed class LeagueTiersPopup : QuorrelPopup
{
    /// <summary>What makes a league pale, one for each, lowest first.</summary>
    public List<Component> DisabledIcons { get; } = [];

    /// <summary>What points at a league, one for each.</summary>
    public List<Node> Arrows { get; } = [];

    public override void Initialize(ZumScreenData? data)
    {
        var index = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>().GetCurrentLeagueIndex();
        for (var i = 0; i < DisabledIcons.Count; i++)
            DisabledIcons[i].Enabled = i != index;
        for (var i = 0; i < Arrows.Count; i++)
            Arrows[i].SetActive(i == index);
        Report(TrackingConstants.TRACK_VIEW);
    }

    public void OnCloseBtnClicked()
    {
        Report(TrackingConstants.TRACK_CLOSE);
        Close();
    }

    private static void Report(string action) => DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_LB_LEAGUES_POPUP, f: action);
}
