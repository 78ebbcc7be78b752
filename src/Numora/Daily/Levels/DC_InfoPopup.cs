/*
 * Reports which of its two buttons closed it. DailyChallengeUIManager, which opens it, reports the
 * view under the same name, so the rows belong together.
 */
using Numora.Constants;
using Numora.Screens;
using Tolvane.Tracking;

namespace Numora.Daily.Levels;

/// <summary>Explains what mistakes cost in a daily challenge.</summary>
internal sealed class DC_InfoPopup : QuorrelPopup
{
    public void OnCloseBtnClick() => Leave(TrackingConstants.TRACK_CLOSE);

    public void OnOkayBtnClick() => Leave(GameTrackingConstants.TRACK_OK);

    private void Leave(string way)
    {
        DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_DC_FTUE, f: way);
        Close();
    }
}
