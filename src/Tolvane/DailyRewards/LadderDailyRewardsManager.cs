using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Players;
using Tolvane.Timing;

namespace Tolvane.DailyRewards;

/// <summary>A free reward each day, and then a short ladder of further ones. What is given is for the caller to grant.</summary>
public sealed class LadderDailyRewardsManager : BaseDailyLoginRewardManager
{
    private readonly LadderDailyLoginRewardFileHandler _file = new();
    private CountDownTimer? _dayEnd;

    /// <summary>A new day has begun; told at the start of the game too.</summary>
    public event Action? OnDayComplete;

    public override List<Type> Dependencies { get; } =
    [
        typeof(AssetProvider), typeof(CommonDataHandler), typeof(UserDataHandler),
        typeof(InventoryManager), typeof(TimeManager),
    ];

    public long RemainingTimeInSec => _dayEnd?.RemainingTime ?? 0;

    /// <summary>Unix seconds at which the running day was noticed: another one means another day.</summary>
    public long LastResetTimestamp => Data.LastLoginTimestamp;

    private LadderDailyRewardsDataObject Data => _file.DataModifier;

    private TimeManager Time => Needed<TimeManager>();

    public override async Task Initialize()
    {
        await base.Initialize();
        await _file.AsyncLoadDataAndRegisterHandler();
        ResetCurrentDayRewardedData();
    }

    public override void Dispose()
    {
        Time.DetachTimedEvent(_dayEnd);
        OnDayComplete = null;
        _file.Dispose();
    }

    /// <summary>Today's free reward waits.</summary>
    public override bool CanShowDailyLoginReward() => !HasFailed && DaysSince(Data.LastLoginRewardGrantedTimestamp) > 0;

    public override int GetRewardDayNum()
    {
        var days = DailyLoginRewards.DayListForRewards.Count;
        return days == 0 ? 1 : DaysSince(Needed<UserDataHandler>().CreatedTimestamp) % days;
    }

    public void UpdateDailyLoginDataPostGrantingReward(int dayNum)
    {
        if (dayNum == -1)
            return;

        _file.Change(data =>
        {
            data.RewardCollectedDays[dayNum] = true;
            data.LastLoginRewardGrantedTimestamp = CommonUtil.GetCurrentTimestamp();
            data.SoftStreak++;
        });
    }

    /// <summary>Nothing is left to take today.</summary>
    public bool IsTodaysLadderComplete() => HasFailed || Data.W2eRewardCollectedTodayIndex >= DailyLoginRewards.WatchToEarnRewards.Count;

    public List<DayListForRewards> GetW2eRewards() => [.. DailyLoginRewards.WatchToEarnRewards.Evaluate().OfType<DayListForRewards>()];

    /// <summary>The rung that comes next today.</summary>
    public int GetW2eRewardCollectedTodayIndex() => Data.W2eRewardCollectedTodayIndex;

    public void IncW2eRewardCollectedTodayIndex() => _file.Change(data => data.W2eRewardCollectedTodayIndex++);

    private void ResetCurrentDayRewardedData()
    {
        Time.DetachTimedEvent(_dayEnd);
        _dayEnd = new CountDownTimer(
            (long)CommonUtil.GetSecondsUntilEndOfDay(), useUnscaledTime: true, null, ResetCurrentDayRewardedData);
        Time.AttachTimedEvent(_dayEnd);
        if (CanResetDailyLoginRewardData())
        {
            _file.Change(data =>
            {
                data.RewardCollectedDays[GetRewardDayNum()] = false;
                data.W2eRewardCollectedTodayIndex = 0;
                data.LastLoginTimestamp = CommonUtil.GetCurrentTimestamp();
            });
        }

        OnDayComplete?.Invoke();
    }

    /// <summary>Older files do not know when their day began, only when its reward was taken.</summary>
    private bool CanResetDailyLoginRewardData()
    {
        if (Data.LastLoginTimestamp == 0)
            Data.LastLoginTimestamp = Data.LastLoginRewardGrantedTimestamp;
        return DaysSince(Data.LastLoginTimestamp) > 0;
    }
}
