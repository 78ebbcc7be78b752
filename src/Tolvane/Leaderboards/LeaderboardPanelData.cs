using Engine.Drawing;
using Newtonsoft.Json;
using Tolvane.Core;
using Tolvane.Profiles;

namespace Tolvane.Leaderboards;

/// <summary>One row of a leaderboard, or a mark between two of them.</summary>
public sealed class LeaderboardPanelData
{
    [JsonConstructor]
    public LeaderboardPanelData()
    {
    }

    /// <param name="one">The player has the name of his profile.</param>
    /// <param name="rewards">By place.</param>
    /// <param name="position">From 1.</param>
    public LeaderboardPanelData(LeaderboardScore one, IReadOnlyDictionary<int, LeaderboardRewardConfig>? rewards, int position)
    {
        var profiles = DependencyProvider.Get<PlayerProfileManager>();
        var isPlayer = one.IsPlayer;
        var name = isPlayer ? profiles.GetPlayerName() ?? "" : one.Name;
        PlayerProfileData = new LeaderboardPanelProfileData(name, position, one.Score);
        RewardsToShowOnPanel = rewards?.GetValueOrDefault(position)?.Rewards;
        IsCurrentPlayer = isPlayer;
        Position = position;
        PanelSprite = () => isPlayer ? profiles.GetPlayerProfilePic() : profiles.GetBotProfilePic(name);
    }

    public LeaderboardPanelData(promotionPanelType mark) => PromotionPanelType = mark;

    /// <summary>Null for a mark.</summary>
    [JsonProperty(Order = 1)]
    public LeaderboardPanelProfileData? PlayerProfileData { get; init; }

    /// <summary>Null for a place that earns nothing.</summary>
    [JsonProperty(Order = 2)]
    public List<LeaderboardSingleRewardConfig>? RewardsToShowOnPanel { get; init; }

    [JsonProperty(Order = 3)]
    public bool IsCurrentPlayer { get; init; }

    /// <summary>From 1.</summary>
    [JsonProperty(Order = 4)]
    public int Position { get; init; }

    [JsonProperty(Order = 5)]
    public promotionPanelType PromotionPanelType { get; init; }

    /// <summary>The portrait. Rows from a file have none.</summary>
    [JsonIgnore]
    public Func<Sprite?>? PanelSprite { get; }
}

/// <param name="PlayerName">Of the profile, or of the bot.</param>
/// <param name="PlayerPosition">From 1.</param>
/// <param name="PlayerScore">So far.</param>
public sealed record LeaderboardPanelProfileData(string PlayerName, int PlayerPosition, long PlayerScore);

/// <summary>Save files rely on the numbers.</summary>
public enum promotionPanelType
{
    None = 0,
    Promotion = 1,
    Demotion = 2,
}
