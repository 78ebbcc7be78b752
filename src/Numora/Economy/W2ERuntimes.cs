using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Numora.Economy;

/// <summary>When a video may skip a level or multiply its rewards, from the remote configuration.</summary>
internal sealed class W2ERuntimes : BaseRuntime, IKeyedRuntime
{
    public static string Key => "w2e_runtimes";

    /// <summary>A skip is offered after more mistakes than these.</summary>
    [JsonProperty("wrong_placed_tiles")] public int WrongPlacedTiles { get; set; }

    [JsonProperty("max_w2e_views_per_day")] public int MaxW2EViewsPerDay { get; set; }

    /// <summary>Levels between two offers to multiply.</summary>
    [JsonProperty("w2e_gatcha_frequency")] public int W2EGatchaFrequency { get; set; }

    /// <summary>Completed levels; so with the skip.</summary>
    [JsonProperty("w2e_gatcha_unlock_lvl")] public int W2EGatchaUnlockLvl { get; set; }

    /// <summary>Players with more coins do not need it.</summary>
    [JsonProperty("w2e_gatcha_player_wallet_balance")] public int W2EGatchaPlayerWalletBalance { get; set; }

    /// <summary>1 offers it after daily challenges.</summary>
    [JsonProperty("w2e_gatcha_dc")] public int W2EGatchaDc { get; set; }

    [JsonProperty("w2e_skip_unlock_lvl")] public int W2ESkipUnlockLvl { get; set; }
}
