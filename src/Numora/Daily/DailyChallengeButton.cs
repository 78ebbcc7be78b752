/*
 * Leads to the calendar and shows on its face whether there is something to do there. ShowState
 * takes both answers from CalendarProgressManager: the date of the last visit and whether every
 * day is won. A click opens DailyChallengeScreen, which records that visit.
 */
using Engine.Scene;
using Numora.Screens.Features;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Daily;

/// <summary>The daily challenge, as long as a day since the installation is left to win; then the time until the next.</summary>
internal sealed class DailyChallengeButton : BaseEventButton
{
    private readonly CalendarProgressManager _calendar = DependencyProvider.Get<CalendarProgressManager>();

    protected override string EventName => "daily_challenge";

    public static DailyChallengeButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "tab-daily", x, y, look => new DailyChallengeButton { Look = look });

    public override void OnButtonClicked()
    {
        FireClickTracking();
        ScreenManager.OpenScreen<DailyChallengeScreen>(
            new DailyChallengeScreenData(showBackButton: false, ScreenManager.GetCurrentScreen()));
    }

    public override void ShowState()
    {
        // Both sides are dates without a time of day; the screen stores them that way, or the
        // comparison would fail all day.
        JewelNotif.SetActive(_calendar.GetDailyChallengeLastOpenedDate != CommonUtil.GetCurrentTimeDateTime().Date);
        if (_calendar.IsEveryDayWon)
            ShowTimeUntilMidnight();
        else
            ShowWord("Play");
    }
}
