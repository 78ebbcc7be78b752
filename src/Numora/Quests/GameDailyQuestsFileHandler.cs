using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Quests.Saving;

namespace Numora.Quests;

/// <summary>The quests of the day and the streak.</summary>
internal sealed class GameDailyQuestsDataObject : DailyQuestsDataObject
{
    /// <summary>Days in a row, up to the last one on which all was done.</summary>
    [JsonProperty("str")] public int CurrentStreak { get; set; }

    [JsonProperty("hstr")] public int HighestStreak { get; set; }

    /// <summary>Unix seconds; 0 for never. So with the following.</summary>
    [JsonProperty("lcqts")] public long LastCompletedQuestTimestamp { get; set; }

    [JsonProperty("lsits")] public long LastStreakIncrementTimestamp { get; set; }
}

internal sealed class GameDailyQuestsFileHandler() : QuestsFileHandler("game_daily_quests.dat")
{
    /// <summary>Days in a row: 0 once a whole day was missed.</summary>
    public int CurrentStreak => DaysSince(GameData.LastCompletedQuestTimestamp) > 1 ? 0 : GameData.CurrentStreak;

    private GameDailyQuestsDataObject GameData => (GameDailyQuestsDataObject)DataObj;

    public void IncrementStreak()
    {
        var (data, now) = (GameData, CommonUtil.GetCurrentTimestamp());
        data.CurrentStreak = CurrentStreak + 1;
        data.HighestStreak = Math.Max(data.HighestStreak, data.CurrentStreak);
        (data.LastStreakIncrementTimestamp, data.LastCompletedQuestTimestamp) = (now, now);
        data.DirtyBit = true;
    }

    public bool HasStreakBeenIncrementedToday() =>
        GameData.LastStreakIncrementTimestamp > 0 && DaysSince(GameData.LastStreakIncrementTimestamp) == 0;

    protected override QuestsDataObject MakeData() => new GameDailyQuestsDataObject();

    private static int DaysSince(long time) => CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(time, CommonUtil.GetCurrentTimestamp());
}
