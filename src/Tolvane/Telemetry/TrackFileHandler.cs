/*
 * Stores the tracking rows in TrackData.txt and, when the application pauses, adds a row with the
 * current screen.
 */
using Tolvane.Data;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Telemetry;

internal sealed class TrackFileHandler() : FileHandler<TrackServerData>("TrackData.txt")
{
    public override void OnApplicationPaused() => Track.AddTracking(
        TrackingConstants.TRACK_SESSION, TrackingConstants.TRACK_MINIMIZE, o: ScreenManager.GetCurrentScreen());
}
