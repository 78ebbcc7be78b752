using Newtonsoft.Json;
using Tolvane.Economy.RefillingVideos;

namespace Numora.Economy;

/// <summary>The counter of the store's free row.</summary>
internal sealed class StoreRefillingW2EFeature() : RefillingW2EFeature<StoreRefillingW2ERuntimeObject>("store_refilling_w2e");

internal sealed class StoreRefillingW2ERuntimeObject() : RefillingW2ERuntimeObject(coolDownDurationInMins: 60, totalCount: 5);

/// <summary>The counter of hints for a video.</summary>
internal sealed class HintRefillingW2EFeature() : RefillingW2EFeature<HintRefillingW2ERuntimeObject>("hint_refilling_w2e");

internal sealed class HintRefillingW2ERuntimeObject() : RefillingW2ERuntimeObject(coolDownDurationInMins: 60, totalCount: 5)
{
    [JsonProperty("max_w2e_per_level")] public int MaxW2ePerLevel { get; set; } = 1;

    /// <summary>The share of levels that offer one.</summary>
    [JsonProperty("w2e_probability")] public float W2eProbabilityOfLevel { get; set; } = 0.5f;
}

/// <summary>The counter of the coin beside the board.</summary>
internal sealed class GameBoardW2ECoinRefillingFeature()
    : RefillingW2EFeature<GameBoardW2ECoinRuntimeObject>(GameBoardW2ECoinManager.GameBoardW2ECoinExperimentKey);

internal sealed class GameBoardW2ECoinRuntimeObject() : RefillingW2ERuntimeObject(coolDownDurationInMins: 12, totalCount: 10);
