using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Quests.Saving;

namespace Numora.Quests;

/// <summary>The quests of the day and the streak.</summary>
internal sealed class GameDailyQuestsDataObject : DailyQuestsDataObject
{
    /// <summary>Days in a row.</summary>
    [JsonProperty("str")] public int CurrentStreak { get; set; }

    [JsonProperty("hstr")] public int HighestStreak { get; set; }

    /// <summary>Unix seconds; 0 for never. So with the following.</summary>
    [JsonProperty("lcqts")] public long LastCompletedQuestTimestamp { get; set; }

    [JsonProperty("lsits")] public long LastStreakIncrementTimestamp { get; set; }
}

internal sealed class GameDailyQuestsFileHandler() : QuestsFileHandler("game_daily_quests.dat")
{
    public GameDailyQuestsDataObject GameData => (GameDailyQuestsDataObject)DataObj;

    public void IncrementStreak()
    {
        var (data, now) = (GameData, CommonUtil.GetCurrentTimestamp());
        data.CurrentStreak++;
        data.HighestStreak = Math.Max(data.HighestStreak, data.CurrentStreak);
        (data.LastStreakIncrementTimestamp, data.LastCompletedQuestTimestamp) = (now, now);
        data.DirtyBit = true;
    }

    public bool HasStreakBeenIncrementedToday() =>
        GameData.LastStreakIncrementTimestamp > 0
        && CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(GameData.LastStreakIncrementTimestamp, CommonUtil.GetCurrentTimestamp()) == 0;

    public void ResetStreak()
    {
        GameData.CurrentStreak = 0;
        GameData.DirtyBit = true;
    }

    protected override QuestsDataObject MakeData() => new GameDailyQuestsDataObject();
}
