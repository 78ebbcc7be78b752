/*
 * Asks whether to leave a run, tracking the showing and each choice. Quitting opens the home door,
 * while closing and cancelling both end in GoOn, which fires the cancel signal and closes the
 * popup.
 */
using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.BonusPuzzle.Popups;

/// <summary>A run that is left counts nothing.</summary>
internal sealed class BonusPuzzleQuitPopup : QuorrelPopup
{
    public override void Initialize(ZumScreenData? data) => SendTracking(BonusPuzzleTrack.View);

    public void OnQuitBtnClick()
    {
        SendTracking(GameTrackingConstants.TRACK_QUIT);
        HomeDoor.Open();
    }

    public void OnCloseBtnClick() => GoOn(BonusPuzzleTrack.Close);

    public void OnCancelBtnClick() => GoOn(GameTrackingConstants.TRACK_CANCEL);

    private static void SendTracking(string action) =>
        BonusPuzzleTrack.Dialog(DependencyProvider.Get<BonusPuzzleHandler>().GetTrackP(), "", BonusPuzzleTrack.QuitPopup, action);

    private void GoOn(string action)
    {
        // A second press during closing would track and fire the signal again.
        if (IsClosing)
            return;

        SendTracking(action);
        DependencyProvider.Get<SignalBus>().Fire(default(BonusPuzzlePopupCancelBtnClicked));
        Close();
    }
}
