/*
 * Loads the reward calendar at start and picks entries from it by a day index. Subclasses supply
 * that index and decide whether today's reward still waits; the lookups here combine both with the
 * calendar.
 */
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;

namespace Tolvane.DailyRewards;

/// <summary>Rewards for coming back: which one belongs to which day.</summary>
public abstract class BaseDailyLoginRewardManager : BaseManager
{
    protected DailyLoginRewardAssets DailyLoginRewards { get; private set; } = new();

    public override Task Initialize()
    {
        LoadDailyLoginRewardData();
        return Task.CompletedTask;
    }

    public abstract bool CanShowDailyLoginReward();

    /// <summary>Place of today in the calendar; -1 for none.</summary>
    public abstract int GetRewardDayNum();

    /// <summary>Null where today's is taken.</summary>
    public DayListForRewards? GetDailyLoginReward() => CanShowDailyLoginReward() ? GetTodaysReward() : null;

    /// <summary>
    /// An index of -1 or one past the end gives null instead of throwing.
    /// </summary>
    public DayListForRewards? GetTodaysReward() => GetCalendar().ElementAtOrDefault(GetRewardDayNum());

    public DayListForRewards? GetNextDailyLoginReward()
    {
        var calendar = GetCalendar();
        // Wraps around: with 7 entries, index 6 leads to 0, and -1 also leads to 0.
        return calendar.Count == 0 ? null : calendar[(GetRewardDayNum() + 1) % calendar.Count];
    }

    /// <summary>
    /// Null entries are dropped, so day indexes count only what remains.
    /// </summary>
    public List<DayListForRewards> GetCalendar() => [.. DailyLoginRewards.DayListForRewards.Evaluate().OfType<DayListForRewards>()];

    protected static int DaysSince(long timestamp) =>
        CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(timestamp, CommonUtil.GetCurrentTimestamp());

    /// <summary>
    /// When loading yields null, the present assets stay, at first an empty set, so the property is
    /// never null.
    /// </summary>
    protected void LoadDailyLoginRewardData() =>
        DailyLoginRewards = Needed<AssetProvider>().LoadConfigAssetAsync<DailyLoginRewardAssets>() ?? DailyLoginRewards;
}
