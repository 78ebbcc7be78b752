using Newtonsoft.Json;
using Tolvane.Data;

namespace Numora.Quests;

/// <summary>What the ladder has given for a while. Times are Unix seconds; 0 for none.</summary>
internal sealed class VureRivuroFeatureDataObject : DataObject
{
    /// <summary>Never changes: the ladder's own number is set back to it once a new ladder has been noticed.</summary>
    [JsonProperty("qid")] public int CurrentQuestId { get; set; }

    [JsonProperty("2xpet")] public long TwoXProgressEndTimestamp { get; set; }

    [JsonProperty("hpdet")] public long HintPowerUpDiscountEndTimestamp { get; set; }

    [JsonProperty("phpdet")] public long PickHintPowerUpDiscountEndTimestamp { get; set; }

    /// <summary>Per cent, as the following.</summary>
    [JsonProperty("hpd")] public int HintPowerUpDiscountPercentage { get; set; }

    [JsonProperty("phpd")] public int PickHintPowerUpDiscountPercentage { get; set; }
}

internal sealed class VureRivuroFileHandler() : FileHandler<VureRivuroFeatureDataObject>("math_master_feature.dat");
