/*
 * Holds what is saved about explanations already seen; FtueProgressManager reads and changes it
 * through the file handler below. Only properties marked with JsonProperty are stored, and their
 * quoted names are the keys in players' files, so changing one loses its saved value.
 */
using Newtonsoft.Json;
using Tolvane.Data;

namespace Numora.Unlocks;

/// <summary>Which explanations the player has seen.</summary>
[JsonObject(MemberSerialization.OptIn)]
internal sealed class FtueDataObject : DataObject
{
    [JsonProperty("dc_unlock_ftue_seen")] public bool IsDcUnlockFtueSeen { get; set; }

    [JsonProperty("duels_unlock_ftue_seen")] public bool IsDuelsUnlockFtueSeen { get; set; }

    /// <summary>The jigsaw is explained once in each event.</summary>
    [JsonProperty("jigsaw_ftue_last_seen_event_index")] public int JigsawFtueLastSeenEventIndex { get; set; }

    [JsonProperty("bonus_puzzle_ftue_seen")] public bool BonusPuzzleFtueSeen { get; set; }

    [JsonProperty("bonus_puzzle_ftue_intro_seen")] public bool BonusPuzzleIntroFtueSeen { get; set; }
}

internal sealed class FtueFileHandler() : FileHandler<FtueDataObject>("ftue_progress.txt");
