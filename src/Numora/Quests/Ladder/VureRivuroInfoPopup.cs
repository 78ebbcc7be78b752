/*
 * Reports what is done in the ladder's help popup to telemetry, together with the screen it was
 * opened from.
 */
using Numora.Constants;
using Numora.Popups.Info;
using Numora.Screens;

namespace Numora.Quests;

internal sealed class VureRivuroInfoPopup : BaseInfoPopup
{
    protected override void SendTracking(string action) => DialogTrack.AddPlain(ScreenSource, GameTrackingConstants.TRACK_MATH_MASTER_INFO, action);
}
