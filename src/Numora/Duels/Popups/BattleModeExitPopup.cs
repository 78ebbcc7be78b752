using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Duels.Popups;

/// <summary>Asks before a duel is left, which loses it. Its time goes on meanwhile.</summary>
internal sealed class BattleModeExitPopup : QuorrelPopup
{
    private const string Source = "exit_popup";

    private string _trackP = "";

    public override void Initialize(ZumScreenData? data)
    {
        _trackP = DependencyProvider.Get<BattleModeFeature>().GetTrackPForDuels();
        Report(TrackingConstants.TRACK_VIEW);
    }

    public void OnCloseBtnClicked() => Leave(TrackingConstants.TRACK_CLOSE);

    public void OnCancelBtnClicked() => Leave(TrackingConstants.TRACK_CANCEL);

    /// <summary>The home of the duels counts it as lost.</summary>
    public void OnQuitBtnClicked()
    {
        Report(TrackingConstants.TRACK_CONFIRM);
        ScreenManager.OpenScreen<BattleModeScreen>(new ZumScreenData { StartSource = Source });
    }

    private void Leave(string way)
    {
        Report(way);
        Close();
    }

    private void Report(string action) => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG, p: _trackP, o: GameTrackingConstants.TRACK_EXIT, f: action, g: (ScreenData as BattleModeExitPopupData)?.TrackG ?? "");
}

/// <param name="trackG">The tiles that are left.</param>
internal sealed class BattleModeExitPopupData(string trackG) : ZumScreenData
{
    public string TrackG { get; } = trackG;
}
