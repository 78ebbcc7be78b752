using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Sessions;

/// <summary>
/// Covers the game when the device stays offline: at the first answer of a run, later at the second "offline" in a row.
/// </summary>
internal sealed class OfflineWatch
{
    private const int REQUIRED_CONSECUTIVE_FAILURES = 2;

    private int _consecutiveInternetFailures = REQUIRED_CONSECUTIVE_FAILURES;

    public void DoOnPeriodicInternetCheck(bool isOnline)
    {
        if (isOnline)
            _consecutiveInternetFailures = 0;
        else if (!ScreenManager.IsPopupOpen(typeof(NoInternetPopup)) && ++_consecutiveInternetFailures >= REQUIRED_CONSECUTIVE_FAILURES)
            Cover();
    }

    private static void Cover()
    {
        Track.AddTracking(TrackingConstants.TRACK_DIALOG, o: TrackingConstants.TRACK_NO_INTERNET, f: TrackingConstants.TRACK_VIEW);
        ScreenManager.OpenPopup<NoInternetPopup>();
    }
}
