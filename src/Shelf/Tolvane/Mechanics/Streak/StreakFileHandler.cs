using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Mechanics.Streak;

[JsonObject(MemberSerialization.OptIn)]
internal sealed class StreakDataObject : DataObject
{
    /// <summary>What the player was shown last.</summary>
    [JsonProperty("ls")] public int LastSeenStreak { get; set; }

    [JsonProperty("cs")] public int CurrentStreak { get; set; }

    [JsonProperty("bs")] public int BestStreak { get; set; }

    /// <summary>Kept for files that have it.</summary>
    [JsonProperty("lc")] public int LastClaimedStreakReward { get; set; }

    /// <summary>A level is being played.</summary>
    [JsonProperty("ig")] public bool IsInGameplay { get; set; }
}

internal sealed class StreakFileHandler() : FileHandler<StreakDataObject>("streak_data.txt");
