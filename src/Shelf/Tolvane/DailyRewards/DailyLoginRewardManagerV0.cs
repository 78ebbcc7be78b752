/*
 * Runs the calendar from two saved values, the time of the last grant and the index of the next
 * day. Initialize loads them and stamps the present time if there is none. After that a caller
 * asks whether a reward is due, reads its day number, and reports the grant, which moves both
 * values on.
 */
using Newtonsoft.Json;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.DailyRewards;

/// <summary>A calendar for players who come back every day: a missed day leads back to its first one.</summary>
public sealed class DailyLoginRewardManagerV0 : BaseDailyLoginRewardManager
{
    private readonly DailyLoginRewardFileHandlerV0 _file = new();

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(CommonDataHandler)];

    private int DaysSinceClaim => DaysSince(_file.DataModifier.LastLoginRewardGrantedTimestamp);

    /// <summary>On the first day there is nothing to take yet.</summary>
    public override async Task Initialize()
    {
        await base.Initialize();
        await _file.AsyncLoadDataAndRegisterHandler();
        if (_file.DataModifier.LastLoginRewardGrantedTimestamp == 0)
            _file.Change(data => (data.LastLoginRewardGrantedTimestamp, data.DayNum) = (CommonUtil.GetCurrentTimestamp(), 0));
    }

    public override void Dispose() => _file.Dispose();

    public override bool CanShowDailyLoginReward() => !HasFailed && DaysSinceClaim > 0;

    /// <summary>
    /// No whole day since the last grant gives -1. One day goes on in the row and wraps: with 7
    /// days listed, a stored 7 gives 0. Math.Max keeps an empty list from causing a division by
    /// zero.
    /// </summary>
    public override int GetRewardDayNum() => DaysSinceClaim switch
    {
        0 => -1,
        1 => _file.DataModifier.DayNum % Math.Max(1, DailyLoginRewards.DayListForRewards.Count),
        _ => 0,
    };

    public void UpdateDailyLoginDataPostGrantingReward()
    {
        // Read before the change, because the new timestamp alters the answer.
        var day = GetRewardDayNum();
        if (day < 0)
            return;

        _file.Change(data =>
        {
            data.DayNum = day + 1;
            data.LastLoginRewardGrantedTimestamp = CommonUtil.GetCurrentTimestamp();
            // Unlike DayNum, this is not set back here after a missed day.
            data.SoftStreak++;
        });
    }

    public int GetLoginRewardedDayNum() => _file.DataModifier.DayNum;

    public int GetSoftStreak() => _file.DataModifier.SoftStreak;
}

internal sealed class DailyLoginRewardDataObjectV0 : BaseDailyLoginRewardDataObject
{
    /// <summary>What the next day in a row gives.</summary>
    [JsonProperty("dayNum")] public int DayNum { get; set; }
}

internal sealed class DailyLoginRewardFileHandlerV0() : FileHandler<DailyLoginRewardDataObjectV0>("dailyLoginReward.dat");
