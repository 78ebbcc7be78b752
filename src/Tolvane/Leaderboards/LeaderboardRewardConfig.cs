using Newtonsoft.Json;

namespace Tolvane.Leaderboards;

/// <summary>What one place earns.</summary>
public sealed record LeaderboardRewardConfig([property: JsonProperty("rewards")] List<LeaderboardSingleRewardConfig> Rewards);

/// <param name="Quantity">How many.</param>
/// <param name="Item">The kind, by its text.</param>
public sealed record LeaderboardSingleRewardConfig(
    [property: JsonProperty("quantity")] int Quantity,
    [property: JsonProperty("item")] string Item);
