/*
 * Shows the info popup of the duels and sets the feature's seen flag as soon as it opens, however
 * it is left later; the rest is the base class's work.
 */
using Numora.Constants;
using Numora.Popups.Info;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Duels.Popups;

internal sealed class BattleModeInfoPopup : BaseInfoPopup
{
    public override void Initialize(ZumScreenData? data)
    {
        DependencyProvider.Get<BattleModeFeature>().SetBattleModeFtueSeenStatus(true);
        base.Initialize(data);
    }

    protected override void SendTracking(string action) =>
        DialogTrack.AddPlain(ScreenSource, GameTrackingConstants.TRACK_DUELS_INFO, action);
}
