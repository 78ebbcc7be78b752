using Newtonsoft.Json;
using Numora.Board;

namespace Numora.Play.Words;

/// <summary>What the game says before and after a level.</summary>
internal sealed class PuzzleGratificationConfig
{
    /// <summary>Content key.</summary>
    public const string Key = "settings/level-words.json";

    [JsonProperty("easyMediumIntroCopies")] public List<IntroCopyEntry> EasyMediumIntroCopies { get; set; } = [];

    [JsonProperty("hardEpicIntroCopies")] public List<IntroCopyEntry> HardEpicIntroCopies { get; set; } = [];

    /// <summary>From the fewest mistakes on.</summary>
    [JsonProperty("easyMediumOutroTexts")] public List<OutroTextEntry> EasyMediumOutroTexts { get; set; } = [];

    [JsonProperty("hardEpicOutroTexts")] public List<OutroTextEntry> HardEpicOutroTexts { get; set; } = [];

    public List<IntroCopyEntry> GetIntroCopyPool(LevelDifficulty difficulty) =>
        IsHard(difficulty) ? HardEpicIntroCopies : EasyMediumIntroCopies;

    public List<OutroTextEntry> GetOutroTextRules(LevelDifficulty difficulty) =>
        IsHard(difficulty) ? HardEpicOutroTexts : EasyMediumOutroTexts;

    private static bool IsHard(LevelDifficulty difficulty) => difficulty is LevelDifficulty.Hard or LevelDifficulty.Epic;
}

/// <param name="CopyId">Names it for its authors.</param>
/// <param name="CopyTemplate">A sentence, and in the next line "{x}%" for the number that is drawn.</param>
internal sealed record IntroCopyEntry(string CopyId, string CopyTemplate, float MinPercentage, float MaxPercentage);

/// <param name="MaxWrongPlacements">Said up to so many mistakes.</param>
internal sealed record OutroTextEntry(int MaxWrongPlacements, string OutroText);
