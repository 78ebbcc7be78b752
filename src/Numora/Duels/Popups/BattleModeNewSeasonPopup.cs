/*
 * Names the month of the season that has begun and leads to the main screen of the duels. The
 * month comes from the feature's progress, not from the popup's data.
 */
using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Duels.Popups;

/// <summary>A new month, in which the way up begins anew.</summary>
internal sealed class BattleModeNewSeasonPopup : QuorrelPopup
{
    public VelkoText MonthText { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        // Months count from 1 and the array from 0, so January reads entry 0 and December entry
        // 11.
        MonthText.SetText(GameConstants.MONTHS[DependencyProvider.Get<BattleModeFeature>().Progress.SeasonStart.Month - 1]);
        Report(TrackingConstants.TRACK_VIEW);
    }

    public void OnGoNowBtnClick()
    {
        // If the duels are already the top screen, closing the popup is enough to get there.
        if (ScreenManager.GetTopScreen() is BattleModeScreen)
            Close();
        else
            ScreenManager.OpenScreen<BattleModeScreen>(new ZumScreenData { StartSource = ScreenManager.GetCurrentScreen() });
        Report(TrackingConstants.TRACK_PLAY);
    }

    public void CloseBtn()
    {
        Close();
        Report(TrackingConstants.TRACK_CLOSE);
    }

    private void Report(string action) => DialogTrack.AddPlain(ScreenData?.StartSource ?? "", GameTrackingConstants.TRACK_DUELS_START, action);
}
