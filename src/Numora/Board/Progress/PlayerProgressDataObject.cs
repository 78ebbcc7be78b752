using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;

namespace Numora.Board;

/// <summary>The player's long-lived progress, as "player_progress.txt" holds it.</summary>
internal sealed class PlayerProgressDataObject : DataObject
{
    /// <summary>More than anybody plays: a larger number is a damaged one.</summary>
    public const int MostLevels = 1_000_000;

    [JsonProperty("chi"), JsonConverter(typeof(Within), 0, MostLevels)] public int ChapterIndex { get; set; }

    /// <summary>The next relax level; also the number of relax levels completed.</summary>
    [JsonProperty("rli"), JsonConverter(typeof(Within), 0, MostLevels)] public int RelaxLevelIndex { get; set; }

    [JsonProperty("eli"), JsonConverter(typeof(Within), 0, MostLevels)] public int ExpertLevelIndex { get; set; }

    [JsonProperty("bmi"), JsonConverter(typeof(Within), 0, MostLevels)] public int BattleModeIndex { get; set; }

    [JsonProperty("ftues")] public bool IsFtueSeen { get; set; }

    /// <summary>Nothing sets it; older files may hold it.</summary>
    [JsonProperty("dcftues")] public bool IsDcFtueSeen { get; set; }

    [JsonProperty("rg")] public bool IsRatingGiven { get; set; }

    [JsonProperty("lolm")] public LevelMode LastOpenedLevelMode { get; set; }

    [JsonProperty("ldpd")] public PlayerProgressLevelDifficultyData LevelDifficultyPlayerData { get; set; } = new();

    [JsonProperty("ppld")] public PlayerProgressLevelData PlayerProgressLevelData { get; set; } = new();

    /// <summary>The latest seconds a move, oldest first, by kind of level.</summary>
    [JsonProperty("atpmbm")] public Dictionary<string, List<float>> AvgTimePerMoveByMode { get; set; } = [];

    [JsonProperty("alcpd")] public List<KeyValuePair<string, int>> AvgLevelsClearedPerDay { get; set; } = [];

    [JsonProperty("hcv")] public bool HasChangedVibrations { get; set; }

    [JsonProperty("hslf")] public bool HasSetLargeFont { get; set; }

    [JsonProperty("trgpt")] public int TotalRelaxGamesPlayedToday { get; set; }

    [JsonProperty("tegpt")] public int TotalExpertGamesPlayedToday { get; set; }

    /// <summary>"r_" or "e_" and the level index, for each skip.</summary>
    [JsonProperty("tls")] public List<string> TotalLevelSkipped { get; set; } = [];

    [JsonProperty("ils")] public bool ShouldShowITOnLevelStart { get; set; }

    [JsonProperty("ppcicl")] public int PuPromptCountInCurrentLevel { get; set; }
}
