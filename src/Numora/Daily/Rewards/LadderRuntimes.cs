using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Numora.Daily;

/// <summary>Amounts of the daily rewards, from the remote configuration.</summary>
internal sealed class LadderRuntimes : BaseRuntime, IKeyedRuntime
{
    public static string Key => "ladder_runtimes";

    /// <summary>The free reward, then the rungs.</summary>
    [JsonProperty("rewards")]
    public List<RewardItem> Rewards { get; set; } = [new(15), new(15), new(50, true), new(50), new(50)];
}

internal sealed class RewardItem(int coinsAmount = 15, bool w2eEnabled = false)
{
    [JsonProperty("coins_amount")] public int CoinsAmount { get; set; } = coinsAmount;

    [JsonProperty("w2e_enabled")] public bool W2eEnabled { get; set; } = w2eEnabled;
}
