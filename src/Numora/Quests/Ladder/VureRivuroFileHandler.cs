using Newtonsoft.Json;
using Tolvane.Data;

namespace Numora.Quests;

/// <summary>What the ladder has given for a while. Times are Unix seconds; 0 for none.</summary>
internal sealed class VureRivuroFeatureDataObject : DataObject
{
    [JsonProperty("2xpet")] public long TwoXProgressEndTimestamp { get; set; }

    [JsonProperty("hpdet")] public long HintPowerUpDiscountEndTimestamp { get; set; }

    [JsonProperty("phpdet")] public long PickHintPowerUpDiscountEndTimestamp { get; set; }

    /// <summary>Per cent, as the following.</summary>
    [JsonProperty("hpd")] public int HintPowerUpDiscountPercentage { get; set; }

    [JsonProperty("phpd")] public int PickHintPowerUpDiscountPercentage { get; set; }
}

internal sealed class VureRivuroFileHandler() : FileHandler<VureRivuroFeatureDataObject>("math_master_feature.dat");
