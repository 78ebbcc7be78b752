/*
 * Paints one rung and handles its claim, with a video first where W2EEnabled asks for it. The
 * state follows from comparing Index with Current, the rung that comes next. A claim moves the
 * day's progress on, gives the coins and calls OnRewardGranted, through which the popup repaints
 * the rungs and the line.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Constants;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.DailyRewards;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Daily;

/// <summary>A rung of the day's ladder: locked, to be claimed, or claimed.</summary>
internal sealed class W2ELadderSingleDailyRewardSection : LadderSingleDailyRewardSection
{
    private const float ClaimedPicture = 0.5f;

    /// <summary>It costs a video.</summary>
    public bool W2EEnabled { get; set; }

    public required PartView Row { get; init; }

    public required Image Picture { get; init; }

    public required VelkoText ClaimedText { get; init; }

    public required LadderCheckbox LadderCheckbox { get; init; }

    /// <summary>
    /// -1 matches no Index, so all rungs are locked while the free reward is open.
    /// </summary>
    private static int Current => Rewards.CanShowDailyLoginReward() ? -1 : Rewards.GetW2eRewardCollectedTodayIndex();

    public override void SetupSection(int index, DailyInventory reward, Action onRewardGranted, LadderDailyRewardsPopup popup)
    {
        base.SetupSection(index, reward, onRewardGranted, popup);
        Picture.Sprite = Theme.Art(reward.Amount > 20 ? "coins-2" : "coin");
        SetButtonUI();
    }

    public void OnClaimButtonClick()
    {
        // The flag lives on the popup, so a video for one rung blocks the others too.
        if (Current == Index && !Popup.IsClaiming)
            Claim().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    /// <summary>
    /// One claim at a time. A new day may begin while the video runs: then the player gets what it was for, and the new day
    /// stays untouched.
    /// </summary>
    private async Task Claim()
    {
        // Copied before the wait, because midnight makes the popup set this section up again with
        // a new Reward.
        var (day, reward, index) = (Rewards.LastResetTimestamp, Reward, Index);
        if (W2EEnabled)
        {
            Popup.IsClaiming = true;
            try
            {
                if (!await RewardedVideo.Watch(GameTrackingConstants.TRACK_DAILY_REWARD))
                    return;
            }
            finally
            {
                // Also reached when the video fails or is cancelled; otherwise no rung could be
                // claimed any more in this popup.
                Popup.IsClaiming = false;
            }
        }

        Popup.FireTracking(W2EEnabled ? $"w2e_claim_{index + 1}" : $"free_claim_{index + 1}");
        // The index alone would not do, since a rung has the same one on both days.
        if (Rewards.LastResetTimestamp == day && Current == index)
            Rewards.IncW2eRewardCollectedTodayIndex();
        AddRewardsToInventory(reward);
        // The popup may have gone during the video; then only the repaint is left out.
        if (this.Alive())
            OnRewardGranted();
    }

    private void SetButtonUI()
    {
        // With Current at 2, rungs 0 and 1 are claimed, 2 is next and 3 is locked. At 4 all are
        // claimed and none is next.
        var (isClaimed, isCurrent) = (Current > Index, Current == Index);
        Row.Part = isClaimed ? Parts.DoneRow : isCurrent ? DailyRewardsLayout.CurrentRow : Parts.Row;
        Picture.Alpha = isClaimed ? ClaimedPicture : 1;
        Text.Colour = isClaimed ? Theme.Style.Cell.CorrectInk : Theme.Style.Colour.Ink;
        ClaimedText.Node.SetActive(isClaimed);
        ClaimButton.Node.SetActive(!isClaimed);
        // A locked rung keeps its button in the disabled look, and OnClaimButtonClick turns the
        // click away.
        ClaimButton.SetButtonSprite(isCurrent ? ButtonType.Green : ButtonType.Disabled);
        ClaimButton.SetW2eState(W2EEnabled);
        ClaimButton.Button.IsDefault = isCurrent;
        LadderCheckbox.SetCheckboxState(isClaimed ? CheckboxState.Claimed : isCurrent ? CheckboxState.Started : CheckboxState.NotStarted);
    }
}
