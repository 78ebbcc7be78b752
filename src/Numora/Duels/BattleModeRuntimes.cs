using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Numora.Duels;

/// <summary>When duels open, and how often a film may follow one.</summary>
internal sealed class BattleModeRuntimes : IKeyedRuntime
{
    public static string Key => "battle_mode";

    /// <summary>Completed levels, relax and expert together.</summary>
    [JsonProperty("unlk")]
    public int BattleModeUnlockPuzzles { get; set; } = 25;

    /// <summary>More seconds than these lie between two films after duels.</summary>
    [JsonProperty("it_cd_s")]
    public int ItCoolDownInSeconds { get; set; } = 45;
}
