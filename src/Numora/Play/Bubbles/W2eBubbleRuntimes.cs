using Newtonsoft.Json;
using Numora.Board;
using Tolvane.Config.Remote;

namespace Numora.Play.Bubbles;

/// <summary>When bubbles float over the board, from the remote configuration. Without an entry there are none.</summary>
internal sealed class W2eBubbleRuntimes : BaseRuntime, IKeyedRuntime
{
    public static string Key => "w2e_bubble_runtimes";

    /// <summary>Completed levels.</summary>
    [JsonProperty("unlocks_at")] public int UnlocksAt { get; set; }

    /// <summary>The most in one level.</summary>
    [JsonProperty("bubble_count")] public int BubbleCount { get; set; }

    [JsonProperty("bubble_levels_relax_easy")] public int BubbleLevelsRelaxEasy { get; set; }

    [JsonProperty("bubble_levels_relax_medium")] public int BubbleLevelsRelaxMedium { get; set; }

    [JsonProperty("bubble_levels_relax_hard")] public int BubbleLevelsRelaxHard { get; set; }

    [JsonProperty("bubble_levels_relax_epic")] public int BubbleLevelsRelaxEpic { get; set; }

    [JsonProperty("bubble_levels_expert_hard")] public int BubbleLevelsExpertHard { get; set; }

    [JsonProperty("bubble_levels_expert_epic")] public int BubbleLevelsExpertEpic { get; set; }

    [JsonProperty("strategy_one_status")] public int StrategyOneStatus { get; set; }

    /// <summary>Per cent of the deducible cells that bring the first bubble of a relax level.</summary>
    [JsonProperty("strategy_one_percentage")] public int StrategyOnePercentage { get; set; }

    /// <summary>Seconds without a correct tile.</summary>
    [JsonProperty("bubble_wait_time")] public int BubbleWaitTime { get; set; }

    public bool IsLevelAllowed(LevelMode mode, LevelDifficulty difficulty) => 0 != (mode, difficulty) switch
    {
        (LevelMode.Relax, LevelDifficulty.Easy) => BubbleLevelsRelaxEasy,
        (LevelMode.Relax, LevelDifficulty.Medium) => BubbleLevelsRelaxMedium,
        (LevelMode.Relax, LevelDifficulty.Hard) => BubbleLevelsRelaxHard,
        (LevelMode.Relax, LevelDifficulty.Epic) => BubbleLevelsRelaxEpic,
        (LevelMode.Expert, LevelDifficulty.Hard) => BubbleLevelsExpertHard,
        (LevelMode.Expert, LevelDifficulty.Epic) => BubbleLevelsExpertEpic,
        _ => 0,
    };
}
