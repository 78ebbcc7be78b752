/*
 * Maps leagues to art names; reading it throws if the JSON lacks leagueIcons or holds null there.
 */
using Newtonsoft.Json;

namespace Numora.Duels;

/// <summary>The badges of the leagues.</summary>
internal sealed class BattleModeConfig
{
    public const string Key = "BattleModeConfig";

    [JsonProperty("leagueIcons", Required = Required.Always)]
    public Dictionary<BattleModeLeague, string> LeagueIcons { get; private set; } = [];
}
