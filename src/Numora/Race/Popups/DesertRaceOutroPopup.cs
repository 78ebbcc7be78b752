/*
 * Shows the lanes after a level and leaves on a tap or after four seconds, whichever comes first.
 * Both ways end in Leave, which lets only the first one through.
 */
using Engine.Motion;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Race.Popups;

/// <summary>The lanes of a running race after a level. It closes by itself.</summary>
internal sealed class DesertRaceOutroPopup : BaseDesertRaceLeaderboardPopup
{
    private const float Seconds = 4;

    public override void Initialize(ZumScreenData? data)
    {
        base.Initialize(data);
        SendTracking(TrackingConstants.TRACK_VIEW);
        // Reaching the target is the finish, so the sentence then names the rank.
        if (PlayerLane.CurrentScore >= Race.Target)
            ShowArrival();
        // A tap does not stop this wait; if it ends during closing, the check in Leave drops it.
        Tween.Wait(this, Seconds).OnComplete(() => Leave(GameTrackingConstants.TRACK_DISMISS));
    }

    public void OnTapToContinueClick()
    {
        // Forces the walk in all lanes before the popup goes.
        foreach (var lane in ProgressBars.Values)
            lane.StartCamelWalkAnim(force: true);
        Leave(GameTrackingConstants.TRACK_CONTINUE);
    }

    private void ShowArrival()
    {
        TargetText.SetText(RaceTexts.Finished(PlayerLane.PlayerRank));
        SendTracking(TrackingConstants.TRACK_COMPLETE);
    }

    private void Leave(string action)
    {
        if (IsClosing)
            return;

        SendTracking(action);
        Close(ScreenAnimationType.None);
    }

    private void SendTracking(string action) =>
        DialogTrack.Add(o: GameTrackingConstants.TRACK_DESERT_RACE_OUTRO_POPUP, f: action, g: Race.GetTrackG());
}
