/*
 * Sends the popup's tracking actions to DialogTrack under TRACK_DUELS_FTUE, together with its
 * ScreenSource.
 */
using Numora.Constants;
using Numora.Popups.Info;
using Numora.Screens;

namespace Numora.Race.Popups;

internal sealed class DesertRaceInfoPopup : BaseInfoPopup
{
    protected override void SendTracking(string action) => DialogTrack.AddPlain(ScreenSource, GameTrackingConstants.TRACK_DUELS_FTUE, action);
}
