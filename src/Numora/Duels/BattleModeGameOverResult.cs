using Newtonsoft.Json;

namespace Numora.Duels;

/// <summary>Where the player stands.</summary>
/// <param name="Points">Within the league.</param>
internal readonly record struct BattleModeGameOverResult(
    [property: JsonProperty("lg")] BattleModeLeague League,
    [property: JsonProperty("pts")] long Points);
