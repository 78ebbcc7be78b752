using Newtonsoft.Json;

namespace Numora.Board;

/// <summary>Levels completed by difficulty, in the relax and expert series together.</summary>
internal sealed class PlayerProgressLevelDifficultyData
{
    [JsonProperty("easyli")] public int EasyLevelIndex { get; set; }

    [JsonProperty("medli")] public int MediumLevelIndex { get; set; }

    [JsonProperty("hardli")] public int HardLevelIndex { get; set; }

    [JsonProperty("epicli")] public int EpicLevelIndex { get; set; }

    public int this[LevelDifficulty difficulty]
    {
        get => difficulty switch
        {
            LevelDifficulty.Easy => EasyLevelIndex,
            LevelDifficulty.Medium => MediumLevelIndex,
            LevelDifficulty.Hard => HardLevelIndex,
            LevelDifficulty.Epic => EpicLevelIndex,
            _ => 0,
        };
        set => _ = difficulty switch
        {
            LevelDifficulty.Easy => EasyLevelIndex = value,
            LevelDifficulty.Medium => MediumLevelIndex = value,
            LevelDifficulty.Hard => HardLevelIndex = value,
            _ => EpicLevelIndex = value,
        };
    }
}
