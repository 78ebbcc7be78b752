/*
 * Stores the progress in the duels in battle_mode_data.txt and defines what it holds.
 * BattleModeProgressManager owns the handler and makes changes through Change. The short JSON
 * names are the keys in saved files, so properties may be renamed, but a changed key leaves the
 * old value unread.
 */
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;

namespace Numora.Duels;

internal sealed class BattleModeFileHandler() : FileHandler<BattleModeDataObject>("battle_mode_data.txt");

/// <summary>The player's duels. Times are Unix seconds, 0 for never.</summary>
internal sealed class BattleModeDataObject : DataObject
{
    /// <summary>By year and month, from 1.</summary>
    [JsonProperty("md")] public Dictionary<int, Dictionary<int, BattleModeSeasonData>> SeasonData { get; set; } = [];

    [JsonProperty("cp")] public int CurrentPoints { get; set; }

    [JsonProperty("cl"), JsonConverter(typeof(Within), 0, (int)BattleModeLeague.EternalMaster)]
    public BattleModeLeague CurrentBattleModeLeague { get; set; }

    /// <summary>
    /// Back to 0 on a loss, but kept over a change of season.
    /// </summary>
    [JsonProperty("cws")] public int CurrentWinStreak { get; set; }

    /// <summary>
    /// Only rises: SetCurrentWinStreak keeps the larger of the two.
    /// </summary>
    [JsonProperty("hws")] public int HighestWinStreak { get; set; }

    /// <summary>A duel has begun and has no result yet.</summary>
    [JsonProperty("ibp")] public bool IsBattleModePlaying { get; set; }

    [JsonProperty("lbst")] public long LastBattleModeStartTimeStamp { get; set; }

    [JsonProperty("lbsepst")] public long LastBattleModeSeasonEndPopupSeenTimeStamp { get; set; }

    [JsonProperty("list")] public long LastItSeenTs { get; set; }

    [JsonProperty("ibfs")] public bool IsBattleModeFtueSeen { get; set; }
}
