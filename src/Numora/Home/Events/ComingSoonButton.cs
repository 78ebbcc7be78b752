using Numora.Constants;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Home.Events;

/// <summary>Keeps the place of a feature that is still to come, and says so.</summary>
internal abstract class ComingSoonButton : BaseEventButton
{
    private const float FadeSeconds = 0.2f;
    private const float StaySeconds = 2;

    protected override string TrackG => "locked";

    public override void OnButtonClicked()
    {
        FireClickTracking();
        DialogTrack.Add(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_COMING_SOON, TrackingConstants.TRACK_CLICK);
        DependencyProvider.TryGetInstance<ScreenManager>()?
            .ShowToaster(GameConstants.COMING_SOON_TEXT, FadeSeconds, StaySeconds, FadeSeconds)
            .FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }
}
