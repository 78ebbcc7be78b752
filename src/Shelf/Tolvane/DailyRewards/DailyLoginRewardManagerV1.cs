using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Players;

namespace Tolvane.DailyRewards;

/// <summary>
/// A calendar that goes by the days since the installation, whether they were claimed or not. Days are recorded by that
/// number: the start of the running calendar and the place in it.
/// </summary>
public sealed class DailyLoginRewardManagerV1 : BaseDailyLoginRewardManager
{
    private readonly DailyLoginRewardFileHandlerV1 _file = new();
    private bool _isAutoDailyRewardPopupShownForSession;

    public override List<Type> Dependencies { get; } =
        [typeof(AssetProvider), typeof(CommonDataHandler), typeof(UserDataHandler), typeof(InventoryManager)];

    private int Length => Math.Max(1, DailyLoginRewards.DayListForRewards.Count);

    private int DaysSinceInstallation => DaysSince(Needed<UserDataHandler>().CreatedTimestamp);

    public override async Task Initialize()
    {
        await base.Initialize();
        await _file.AsyncLoadDataAndRegisterHandler();
        ResetCurrentDayRewardedData();
    }

    public override void Dispose() => _file.Dispose();

    public override bool CanShowDailyLoginReward() => !HasFailed && DaysSince(_file.DataModifier.LastLoginRewardGrantedTimestamp) > 0;

    public override int GetRewardDayNum() => DaysSinceInstallation % Length;

    /// <summary>Days from the installation to the first day of the running calendar.</summary>
    public int GetCalendarStartDayNum() => DaysSinceInstallation / Length * Length;

    /// <summary>The items are for the caller to grant.</summary>
    public void UpdateDailyLoginDataPostGrantingReward(int dayNum, int multiplier)
    {
        if (dayNum == -1)
            return;

        Record(dayNum, multiplier);
        _file.Change(data => data.LastLoginRewardGrantedTimestamp = CommonUtil.GetCurrentTimestamp());
    }

    /// <summary>Gives what belongs to the first day, without taking that of today.</summary>
    public void AutoGrantReward(int dayNum, int multiplier)
    {
        if (dayNum == -1)
            return;

        Record(dayNum, multiplier);
        foreach (var item in GetCalendar().FirstOrDefault()?.Rewards ?? [])
            Needed<InventoryManager>().AddToInventory(InventoryItemEnum.GetEnumValue(item.InventoryType), item.Amount, "auto_grant");
    }

    public bool CanAutoGrantD0Rewards() =>
        !HasFailed && DailyLoginRewards.AutoGrantD0Reward && DaysSinceInstallation > 0 && DaysSinceInstallation < Length && !IsRewardCollectedForDay(0);

    public void ResetCurrentDayRewardedData()
    {
        if (CanShowDailyLoginReward())
            _file.SetRewardCollectedDay(GetCalendarStartDayNum() + GetRewardDayNum(), isCollected: false, multiplier: 1);
    }

    public bool IsRewardCollectedForDay(int dayNum) => _file.IsRewardCollectedForDay(dayNum);

    public int GetRewardMultiplierForDay(int dayNum) => _file.GetRewardMultiplierForDay(dayNum);

    public int GetSoftStreak() => _file.DataModifier.SoftStreak;

    public bool GetIsAutoDailyRewardPopupShownForSession() => _isAutoDailyRewardPopupShownForSession;

    public void SetIsAutoDailyRewardPopupShownForSession(bool isShown) => _isAutoDailyRewardPopupShownForSession = isShown;

    private void Record(int dayNum, int multiplier)
    {
        _file.SetRewardCollectedDay(dayNum, isCollected: true, multiplier);
        _file.Change(data => data.SoftStreak++);
    }
}
