/*
 * Tells BaseInfoPopup how to track its actions, under the bonus puzzle's information dialog and
 * with its screen source.
 */
using Numora.Popups.Info;
using Tolvane.Core;

namespace Numora.BonusPuzzle.Popups;

internal sealed class BonusPuzzleInfoPopup : BaseInfoPopup
{
    protected override void SendTracking(string action) => BonusPuzzleTrack.Dialog(
        DependencyProvider.Get<BonusPuzzleHandler>().GetTrackP(), ScreenSource, BonusPuzzleTrack.Information, action);
}
