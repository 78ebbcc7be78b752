/*
 * Sends the info popup's tracking under a dialog name of its own, with ScreenSource as the screen.
 */
using Numora.Constants;
using Numora.Popups.Info;
using Numora.Screens;

namespace Numora.Quests;

internal sealed class DailyQuestInfoPopup : BaseInfoPopup
{
    protected override void SendTracking(string action) => DialogTrack.AddPlain(ScreenSource, GameTrackingConstants.TRACK_DQ_INFO, action);
}
