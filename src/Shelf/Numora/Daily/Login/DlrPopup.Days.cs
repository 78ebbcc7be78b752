/*
 * Draws the calendar's cards and hands out today's reward, doubled after a rewarded video. Both
 * buttons end in ClaimReward, which asks the reward manager for the reward, grants it and then
 * redraws through SetupUI. Cards take their state and multiplier from the manager, so a claim must
 * be recorded there before the redraw. Days count from 0 within the calendar, while the manager's
 * records use the calendar's start day plus that number.
 */
using Numora.Constants;
using Numora.Economy;
using Numora.Grants;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Grants;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Screens;

namespace Numora.Daily.Login;

/// <summary>The days of the running calendar, and taking today's reward.</summary>
internal sealed partial class DlrPopup
{
    /// <summary>Today's reward, once.</summary>
    /// <param name="claimedFromW2E">Twice as much, for a film.</param>
    public void ClaimReward(bool claimedFromW2E)
    {
        if (_rewards.GetDailyLoginReward() is { } reward)
        {
            // The doubled path has already sent its own "w2e" view, so only the plain claim is
            // tracked here.
            if (!claimedFromW2E)
                SendView("claim");
            Grant(reward.Rewards.ConvertAll(item => Multiply(item, claimedFromW2E ? 2 : 1)), claimedFromW2E ? 2 : 1);
        }

        SetupUI();
    }

    public void OnClaimClicked() => ClaimReward(claimedFromW2E: false);

    public void OnDoubleClicked() => ClaimW2EReward().FireAndForgetSafeAsync(Dudodu.Instance);

    private static InventoryGrantItem Multiply(Tolvane.DailyRewards.DailyInventory item, int multiplier) =>
        new(item.Amount * multiplier, item.InventoryType);

    private async Task ClaimW2EReward()
    {
        SendView("w2e_click");
        // A false result ends here, with nothing granted and the buttons as they were.
        if (!await RewardedVideo.Watch(GameTrackingConstants.TRACK_DAILY_REWARD))
            return;

        SendView("w2e");
        ClaimReward(claimedFromW2E: true);
    }

    /// <summary>It is the player's before anything is shown of it.</summary>
    private void Grant(List<InventoryGrantItem> items, int multiplier)
    {
        // With a start day of 28 and a reward day of 3 the claim is stored under 31, the same sum
        // that IsCollected looks up.
        _rewards.UpdateDailyLoginDataPostGrantingReward(_rewards.GetCalendarStartDayNum() + _rewards.GetRewardDayNum(), multiplier);
        var inventory = DependencyProvider.Get<InventoryManager>();
        foreach (var item in items)
            inventory.AddToInventory(item, GameTrackingConstants.TRACK_DAILY_REWARD);
        // One claimed day counts once, also when the reward itself was doubled.
        inventory.AddToInventory(NumoraInventory.DlrDays, 1, GameTrackingConstants.TRACK_DAILY_REWARD);
        ScreenManager.OpenPopup<GenericGrantPopupWithCurrencyRefresh>(
            new GenericGrantPopupData(items, 0) { TrackG = GameTrackingConstants.TRACK_DAILY_REWARD });
    }

    private void SetupUI()
    {
        // Midnight calls BeginDay, which comes back here and so starts the countdown for the next
        // midnight.
        _countdown.StartUntilMidnight(_ => { }, BeginDay);
        var (today, days) = (_rewards.GetRewardDayNum(), _rewards.GetCalendar());
        for (var day = 0; day < Cards.Count; day++)
        {
            // Cards beyond the calendar's length are hidden, and their data is not looked up.
            Cards[day].Node.SetActive(day < days.Count);
            if (day < days.Count)
                Cards[day].Initialize(days[day].Rewards.ConvertAll(item => Multiply(item, MultiplierOf(day, today))), StateOf(day, today), day, today);
        }

        ClaimedText.SetActive(!_rewards.CanShowDailyLoginReward());
        ButtonsSection.SetActive(_rewards.CanShowDailyLoginReward());
    }

    private void BeginDay()
    {
        _rewards.ResetCurrentDayRewardedData();
        SetupUI();
    }

    private bool IsCollected(int day) => _rewards.IsRewardCollectedForDay(_rewards.GetCalendarStartDayNum() + day);

    /// <summary>
    /// Days up to today show the amount with their recorded multiplier; later days have none yet
    /// and show the plain amount.
    /// </summary>
    private int MultiplierOf(int day, int today) =>
        day <= today ? _rewards.GetRewardMultiplierForDay(_rewards.GetCalendarStartDayNum() + day) : 1;

    private DlrCardStates StateOf(int day, int today)
    {
        // With today at 2, card 3 becomes the next one only after day 2 is collected; card 4 and
        // later stay inactive.
        if (day > today)
            return day == today + 1 && IsCollected(today) ? DlrCardStates.NextDayToBeCollected : DlrCardStates.Inactive;
        if (IsCollected(day))
            return DlrCardStates.Collected;
        return day < today ? DlrCardStates.DidNotCollect : DlrCardStates.CurrentDayNotCollected;
    }
}
