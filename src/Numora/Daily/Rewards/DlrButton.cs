/*
 * Opens the daily rewards from a feature button and shows how they stand: a badge and the word
 * "Free" while today's ladder is unfinished, and a countdown to midnight without a badge once it
 * is complete.
 */
using Engine.Scene;
using Numora.Screens.Features;
using Tolvane.Core;
using Tolvane.DailyRewards;
using Tolvane.Screens;

namespace Numora.Daily;

/// <summary>The daily rewards: free until today's are taken, then the time until new ones come.</summary>
internal sealed class DlrButton : BaseEventButton
{
    private readonly LadderDailyRewardsManager _rewards = DependencyProvider.Get<LadderDailyRewardsManager>();

    public override string IconName => "Dlr";

    protected override string EventName => "dlr";

    public static DlrButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "daily-reward", x, y, look => new DlrButton { Look = look });

    public override void OnButtonClicked()
    {
        FireClickTracking();
        // The badge is read before the popup opens, and the lambda returns this value from then
        // on, even if ShowState takes the badge away during the claims.
        var (screen, isJewelActive) = (ScreenManager.GetCurrentScreen(), JewelNotif.ActiveSelf);
        ScreenManager.OpenPopup<LadderDailyRewardsPopup>(new DlrPopupData(() => isJewelActive)
        {
            StartSource = screen,
            HostScreen = screen,
        });
    }

    public override void ShowState()
    {
        var isComplete = _rewards.IsTodaysLadderComplete();
        JewelNotif.SetActive(!isComplete);
        if (isComplete)
            ShowTimeUntilMidnight();
        else
            ShowWord("Free");
    }
}
