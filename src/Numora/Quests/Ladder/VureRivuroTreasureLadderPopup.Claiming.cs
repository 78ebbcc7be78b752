/*
 * Handles taps on the cards, from the check of whose turn it is to the grant and its display.
 * OnCardClicked sorts the tap by the state of the rung, and Claim picks one of three ways by
 * reward type: after a video, at once, or for a while. Each way marks the rung through the quest
 * mechanic and stops if that is refused. Once the last rung is claimed, ClaimWholeLadder adds the
 * reward for the whole ladder, and ShowClaimed passes the highlight on to the next card.
 */
using Engine.Motion;
using Engine.Scene;
using Numora.Constants;
using Numora.Economy;
using Numora.Look;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Grants;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>
/// Rewards are claimed from below, one at a time. What is claimed is granted first and shown after; nothing is shown that
/// was not granted.
/// </summary>
internal sealed partial class VureRivuroTreasureLadderPopup
{
    private const float SealFlight = 0.6f;

    /// <summary>
    /// Matters while a video is awaited: the other ways finish within the same call.
    /// </summary>
    private bool _isClaiming;

    public void OnCardClicked(VureRivuroRewardCard card)
    {
        // The order counts: a claimed rung is also completed, so it has to be caught first. The
        // default is left for rungs above the active one.
        switch (card.Data)
        {
            case { IsClaimed: true }:
                FireTracking("claimed_tap");
                break;
            case { IsCompleted: true }:
                FireTracking("unclaimed_tap");
                // The rung is completed and unclaimed here, so a refusal can only mean that one
                // below is still unclaimed.
                if (!CanClaimReward(card))
                    Toaster.Show("Claim all previous rewards to collect the reward", "claim_reward_toaster");
                else if (!_isClaiming)
                    Claim(card).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
                break;
            case { IsActive: true }:
                FireTracking("current_tap");
                Toaster.Show("Complete the target to claim the reward", "complete_target_toaster");
                break;
            default:
                FireTracking("not_started_tap");
                Toaster.Show("Complete previous targets", "complete_previous_toaster");
                break;
        }
    }

    /// <summary>
    /// With rung 0 claimed and rungs 1 and 2 completed, rung 1 passes and rung 2 does not, as
    /// TakeWhile still finds rung 1 unclaimed.
    /// </summary>
    private bool CanClaimReward(VureRivuroRewardCard card) =>
        card.CanBeClaimed && RewardCards.TakeWhile(other => other != card).All(other => other.Data.IsClaimed);

    private async Task Claim(VureRivuroRewardCard card)
    {
        _isClaiming = true;
        try
        {
            FireTracking($"claim_reward_{RewardCards.IndexOf(card)}");
            if (card.Data.GrantItem.RewardType == VureRivuroRewardType.W2E)
                await ClaimAfterVideo(card);
            else if (card.Data.GrantItem.RewardType == VureRivuroRewardType.Instant)
                ClaimItem(card);
            else
                ClaimForAWhile(card);
        }
        finally
        {
            // Runs also when the video is not watched to the end or something throws; otherwise no
            // card could be claimed until the popup is opened anew.
            _isClaiming = false;
        }
    }

    /// <summary>A new ladder may have begun while the video ran: then the player gets what it was for, and the ladder stays as it is.</summary>
    private async Task ClaimAfterVideo(VureRivuroRewardCard card)
    {
        // Kept from before the video, because SetupUI gives the card new data when a new day
        // begins.
        var rung = card.Data;
        if (!await RewardedVideo.Watch(GameTrackingConstants.TRACK_MATH_MASTER))
            return;

        // The claim below goes by the card's index, which would hit a rung of the new ladder if
        // the quests had changed.
        if (_questMechanic!.QuestsFileHandler.GetQuestsData().Contains(rung.QuestData))
        {
            ClaimItem(card);
            return;
        }

        DependencyProvider.Get<InventoryManager>().AddToInventory(rung.GrantItem, GameQuestsFeatureEnum.VureRivuroQuest.Value);
        ShowGrant([rung.GrantItem]);
    }

    private void ClaimItem(VureRivuroRewardCard card)
    {
        if (!_questMechanic!.ClaimSingleQuestRewards(RewardCards.IndexOf(card)))
            return;

        // The rung is marked by now, so the last one brings its own reward and that of the whole
        // ladder in a single popup.
        ShowGrant([card.Data.GrantItem, .. ClaimWholeLadder()]);
        ShowClaimed(card);
    }

    private void ClaimForAWhile(VureRivuroRewardCard card)
    {
        // Only marks the rung; the feature controller grants the reward below.
        if (!_questMechanic!.MarkSingleQuestClaimed(RewardCards.IndexOf(card)))
            return;

        var item = card.Data.GrantItem;
        if (item.Item == NumoraInventory.VureRivuroProgress2X.Value)
        {
            // The controller cuts the end to the end of the day: 60 minutes claimed 20 minutes
            // before it last 20.
            _featureController.GrantTwoXProgress(item.Quantity);
            FlySealToBanner(card);
        }
        else
        {
            GrantDiscount(item);
            ScreenManager.OpenPopup<VureRivuroRewardGrantAnim>(new VureRivuroRewardGrantData(item));
        }

        // Lasting rewards have their own display, so the grant popup opens only if the whole
        // ladder brings something.
        if (ClaimWholeLadder() is { Count: > 0 } rewards)
            ShowGrant(rewards);
        ShowClaimed(card);
    }

    private void GrantDiscount(VureRivuroGrantItem item)
    {
        // The percentage is stored per helper, so a later discount on the same one replaces the
        // earlier percentage.
        if (item.Item == NumoraInventory.HintPowerUp.Value)
            _featureController.GrantHintPowerUpDiscount(item.Quantity, item.Discount);
        else if (item.Item == NumoraInventory.PickHintPowerUp.Value)
            _featureController.GrantPickHintPowerUpDiscount(item.Quantity, item.Discount);
    }

    /// <summary>The last rung brings what all of them together are worth.</summary>
    private IReadOnlyList<GenericGrantItem> ClaimWholeLadder()
    {
        // Has to be asked after the current rung is marked, or the last claim would not count.
        if (!_questMechanic!.QuestsFileHandler.AreAllQuestsClaimed())
            return [];

        _questMechanic.ClaimQuestsRewards();
        return _questMechanic.GetQuestsDetailedInfo().Rewards;
    }

    private static void ShowGrant(IReadOnlyList<GenericGrantItem> items) =>
        GrantPopups.Open(new GenericGrantPopupData(items, 0) { TrackG = GameTrackingConstants.TRACK_MATH_MASTER });

    private void ShowClaimed(VureRivuroRewardCard card)
    {
        // The popup can be gone after a video; the reward is granted all the same, and only the
        // cards are left alone.
        if (!this.Alive())
            return;

        card.StopAnimation();
        card.SetupUI();
        HighlightFirstUnclaimedReward();
    }

    private void FlySealToBanner(VureRivuroRewardCard card)
    {
        // The resting place is read before the seal moves to the card, since the flight has to end
        // there.
        var (seal, place) = (Progress2XAnim.Node, Progress2XAnim.Node.Rect.AnchoredPosition);
        seal.SetActive(true);
        // The seal is active by now, so this makes room for the banner but keeps the banner itself
        // hidden, also when the timer ticks during the flight.
        ShowBoost();
        seal.Rect.Position = card.RewardIcon.Node.Rect.WorldCentre;
        Tween.Anchored(seal.Rect, place, SealFlight, Theme.Style.Motion.Ease.Out).OnComplete(() =>
        {
            // The seal goes first: ShowBoost shows the banner only while the seal is inactive.
            seal.SetActive(false);
            ShowBoost();
        });
    }
}
