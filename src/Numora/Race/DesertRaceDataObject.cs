using Newtonsoft.Json;
using Tolvane.Data;
using Tolvane.Races;

namespace Numora.Race;

internal sealed class DesertRaceFileHandler() : FileHandler<DesertRaceDataObject>("desert_race_data.txt");

/// <summary>What the desert race keeps beside the record of every race.</summary>
internal sealed class DesertRaceDataObject : RaceDataObjectV2
{
    /// <summary>For each bot, from 0, the seconds after the start at which it completes its levels.</summary>
    [JsonProperty("botsLevelCompleteTimes")]
    public Dictionary<int, List<float>>? BotsLevelCompleteTimes { get; set; }

    /// <summary>The lanes from above, without the player's.</summary>
    [JsonProperty("botsOrderList")]
    public List<DesertRaceBotInfo>? BotsOrderList { get; set; }

    /// <summary>Unix seconds, 0 for never.</summary>
    [JsonProperty("desertRaceStartPopupLastSeenTime")]
    public long DesertRaceStartPopupLastSeenTime { get; set; }
}

/// <summary>The lane of a bot.</summary>
/// <param name="BotPosition">Its number, from 1.</param>
internal sealed record DesertRaceBotInfo(string BotName, int BotPosition);
