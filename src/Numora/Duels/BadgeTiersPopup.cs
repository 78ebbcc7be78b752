/*
 * Reports a view when the popup is initialised and a close just before it shuts, both through
 * Report, which gives them the same popup name.
 */
using Numora.Constants;
using Numora.Screens;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Duels;

internal sealed class BadgeTiersPopup : QuorrelPopup
{
    public override void Initialize(ZumScreenData? data) => Report(TrackingConstants.TRACK_VIEW);

    public void OnCloseBtnClicked()
    {
        Report(TrackingConstants.TRACK_CLOSE);
        Close();
    }

    private static void Report(string action) => DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_DUELS_LEAGUES_POPUP, f: action);
}
