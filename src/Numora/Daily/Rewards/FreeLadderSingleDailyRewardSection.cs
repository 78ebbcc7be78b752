/*
 * Runs the free reward, which shows either its Claim button or a countdown to midnight. Setting up
 * and claiming both go through SetButtonUI, which asks the manager anew whether the reward is
 * still open. A claim also calls OnRewardGranted, by which the popup refreshes the rungs, since
 * they open with this reward.
 */
using Numora.Look.Widgets;
using Numora.Screens.Features;
using Tolvane.DailyRewards;
using Tolvane.Localisation;
using Tolvane.Timing;

namespace Numora.Daily;

/// <summary>The reward that everybody gets each day; afterwards the time until the next one.</summary>
internal sealed class FreeLadderSingleDailyRewardSection : LadderSingleDailyRewardSection
{
    private readonly ButtonCountdown _countdown = new();

    public required PartView Plate { get; init; }

    public required Engine.Drawing.Image Picture { get; init; }

    public required VelkoText Words { get; init; }

    public required VelkoText TimeText { get; init; }

    public override void SetupSection(int index, DailyInventory reward, Action onRewardGranted, LadderDailyRewardsPopup popup)
    {
        base.SetupSection(index, reward, onRewardGranted, popup);
        SetButtonUI();
    }

    public void OnClaimButtonClick()
    {
        if (!Rewards.CanShowDailyLoginReward())
            return;

        // The day is marked as taken before the coins are given, so that another click stops at
        // the check above.
        Rewards.UpdateDailyLoginDataPostGrantingReward(Rewards.GetRewardDayNum());
        AddRewardsToInventory(Reward);
        SetButtonUI();
        OnRewardGranted();
        Popup.FireTracking("free_claim_0");
    }

    protected override void OnDisabled() => _countdown.Stop();

    private void SetButtonUI()
    {
        var isOffered = Rewards.CanShowDailyLoginReward();
        DailyRewardsLayout.PaintFree(this, isOffered);
        ClaimButton.Node.SetActive(isOffered);
        TimeText.Node.Parent!.SetActive(!isOffered);
        Words.SetText(isOffered ? "Free today" : "Next one in");
        // The countdown has nothing to do at its end, because the popup listens to OnDayComplete
        // and sets this section up again.
        if (isOffered)
            _countdown.Stop();
        else
            _countdown.StartUntilMidnight(ShowTime, static () => { });
    }

    private void ShowTime(long seconds) => TimeText.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.HMS);
}
