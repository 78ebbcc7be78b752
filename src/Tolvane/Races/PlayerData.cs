using Newtonsoft.Json;

namespace Tolvane.Races;

/// <summary>How one participant of a race stands.</summary>
public sealed record PlayerData
{
    [JsonProperty("pname")] public string? PlayerName { get; init; }

    [JsonProperty("pprgs")] public int PlayerProgress { get; init; }

    /// <summary>The progress that the player has been shown last.</summary>
    [JsonProperty("ppprgs")] public int PlayerPreviousProgress { get; init; }

    /// <summary>From 1.</summary>
    [JsonProperty("pr")] public int PlayerRank { get; init; }
}
