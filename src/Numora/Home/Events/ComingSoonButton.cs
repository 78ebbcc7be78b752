using Numora.Constants;
using Numora.Screens;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Home.Events;

/// <summary>Keeps the place of a feature that is still to come, and says so.</summary>
internal abstract class ComingSoonButton : BaseEventButton
{
    protected override string TrackG => "locked";

    public override void OnButtonClicked()
    {
        FireClickTracking();
        DialogTrack.Add(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_COMING_SOON, TrackingConstants.TRACK_CLICK);
        Notices.Show(GameConstants.COMING_SOON_TEXT);
    }
}
