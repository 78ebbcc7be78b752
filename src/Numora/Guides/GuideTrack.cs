/*
 * Writes the tracking rows of the guides. The daily challenge has two names, soft while the
 * calendar is on top and hard otherwise, and the top screen decides between them at the moment of
 * the call.
 */
using Engine.Hosting;
using Numora.Constants;
using Numora.Daily;
using Numora.Screens;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Guides;

internal static class GuideTrack
{
    private static bool IsCalendarOnTop => ScreenManager.GetTopScreen() is DailyChallengeScreen;

    /// <summary>
    /// Judged by a tag looked up on the stage, so it needs no reference to the guide's own overlay.
    /// </summary>
    public static bool IsLayerShown => GameHost.Require().Stage.FindByTag(GameConstants.BLACK_OVERLAY) != null;

    /// <summary>
    /// Has to run before the target's press, which may open another screen and so change the name
    /// that is chosen.
    /// </summary>
    public static void Click(FtueType type)
    {
        var name = type switch
        {
            FtueType.Jigsaw => GameTrackingConstants.TRACK_JIGSAW_FILL_FTUE,
            FtueType.Dc when IsCalendarOnTop => GameTrackingConstants.TRACK_DC_SOFT_FTUE,
            FtueType.Dc => GameTrackingConstants.TRACK_DC_HARD_FTUE,
            _ => GameTrackingConstants.TRACK_DUELS_FTUE,
        };
        Track.AddTracking(
            k: TrackingConstants.TRACK_DIALOG,
            p: type == FtueType.Jigsaw ? "" : DialogTrack.World,
            o: name,
            f: TrackingConstants.TRACK_CLICK,
            g: type == FtueType.Dc && IsCalendarOnTop && IsLayerShown ? "1" : "");
    }

    /// <summary>In the calendar, where the player may also do something else.</summary>
    public static void Soft(string action, string g = "") => DialogTrack.Add(o: GameTrackingConstants.TRACK_DC_SOFT_FTUE, f: action, g: g);
}
