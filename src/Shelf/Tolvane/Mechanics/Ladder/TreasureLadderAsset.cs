using Tolvane.Assets;
using Tolvane.Items;

namespace Tolvane.Mechanics.Ladder;

/// <summary>What a treasure ladder offers, and how often it comes.</summary>
public sealed class TreasureLadderAsset : VelkoAsset
{
    /// <summary>In the order in which they are climbed.</summary>
    public List<SingleRewardData> RewardsData { get; init; } = [];

    /// <summary>Hours in which it can be climbed.</summary>
    public int SurfacingTime { get; init; }

    /// <summary>Hours of rest after them.</summary>
    public int CooldownTime { get; init; }
}

/// <summary>One step. How it is earned is up to the game.</summary>
public sealed record SingleRewardData
{
    public List<SingleReward> Rewards { get; init; } = [];

    /// <summary>The step is sold, under these product ids.</summary>
    public bool IsIap { get; init; }

    public string IosIapId { get; init; } = "";

    public string AndroidIapId { get; init; } = "";

    /// <summary>In place of what the rewards say themselves.</summary>
    public string TextOverride { get; init; } = "";

    public string RewardTextPrefix { get; init; } = "";

    public string RewardTextSuffix { get; init; } = "";
}
