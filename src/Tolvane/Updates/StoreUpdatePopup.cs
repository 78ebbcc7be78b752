/*
 * Tells tracking when it opens and when its button is clicked, and passes the click on to
 * StoreUpdateManager, which starts the platform's prompt.
 */
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Updates;

/// <summary>Offers the newer build. It stays open while the store does its work.</summary>
public sealed class StoreUpdatePopup : ZumScreen
{
    public override ScreenAnimationType ScreenAnimationType => ScreenAnimationType.FadePopup;

    public override void Initialize(ZumScreenData? data)
    {
        base.Initialize(data);
        Report(TrackingConstants.TRACK_AUTO_VIEW);
    }

    public void OnUpdateClicked()
    {
        Report(TrackingConstants.TRACK_CLICK);
        // The click returns while the prompt is still running; nobody awaits the task here, so it
        // is handed over together with Dudodu.Instance.
        DependencyProvider.Get<StoreUpdateManager>().ShowNativeUpdatePromptAsync().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private static void Report(string what) => Track.AddTracking(
        TrackingConstants.TRACK_DIALOG,
        DependencyProvider.Get<GameCallbacksHandler>().GetPhylumTrackingForWorld(),
        o: TrackingConstants.TRACK_EOC_FORCE_UPDATE,
        f: what);
}
