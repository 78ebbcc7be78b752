/*
 * Holds one counter of completed levels for each of four difficulties and lets callers pick one by
 * enum value through the indexer. PlayerProgressManager raises the matching counter by reading it
 * and writing back one more.
 */
using Newtonsoft.Json;
using Tolvane.Common;

namespace Numora.Board;

/// <summary>Levels completed by difficulty, in the relax and expert series together.</summary>
internal sealed class PlayerProgressLevelDifficultyData
{
    [JsonProperty("easyli"), JsonConverter(typeof(Within), 0, PlayerProgressDataObject.MostLevels)] public int EasyLevelIndex { get; set; }

    [JsonProperty("medli"), JsonConverter(typeof(Within), 0, PlayerProgressDataObject.MostLevels)] public int MediumLevelIndex { get; set; }

    [JsonProperty("hardli"), JsonConverter(typeof(Within), 0, PlayerProgressDataObject.MostLevels)] public int HardLevelIndex { get; set; }

    [JsonProperty("epicli"), JsonConverter(typeof(Within), 0, PlayerProgressDataObject.MostLevels)] public int EpicLevelIndex { get; set; }

    public int this[LevelDifficulty difficulty]
    {
        // An unlisted value reads as 0, so a sum over all enum values is not disturbed by it.
        get => difficulty switch
        {
            LevelDifficulty.Easy => EasyLevelIndex,
            LevelDifficulty.Medium => MediumLevelIndex,
            LevelDifficulty.Hard => HardLevelIndex,
            LevelDifficulty.Epic => EpicLevelIndex,
            _ => 0,
        };
        // The last arm takes whatever is not Easy, Medium or Hard. The discard is needed because a
        // switch expression cannot stand alone as a statement.
        set => _ = difficulty switch
        {
            LevelDifficulty.Easy => EasyLevelIndex = value,
            LevelDifficulty.Medium => MediumLevelIndex = value,
            LevelDifficulty.Hard => HardLevelIndex = value,
            _ => EpicLevelIndex = value,
        };
    }
}
