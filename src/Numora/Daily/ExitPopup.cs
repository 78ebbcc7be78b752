/*
 * Reports that the question was shown and how it was answered. Staying only closes the popup;
 * leaving opens the calendar over the puzzle's screen.
 */
using Numora.Constants;
using Numora.Screens;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Daily;

/// <summary>Asks before a daily challenge is left, because its board is not kept.</summary>
internal sealed class ExitPopup : QuorrelPopup
{
    /// <summary>
    /// Serves both as the popup's name in its own rows and as the start source of the calendar that
    /// ExitBtn opens.
    /// </summary>
    private const string Name = "dc_exit";

    public override void Initialize(ZumScreenData? data) => Report(TrackingConstants.TRACK_VIEW);

    public void CloseBtn()
    {
        Report(GameTrackingConstants.TRACK_CONTINUE_PLAYING);
        Close();
    }

    public void ExitBtn()
    {
        Report(GameTrackingConstants.TRACK_EXIT);
        ScreenManager.OpenScreen<DailyChallengeScreen>(new DailyChallengeScreenData(showBackButton: false, Name));
    }

    private static void Report(string action) => DialogTrack.AddPlain(o: Name, f: action);
}
