using Tolvane.Assets;
using Tolvane.Core.Conditionals;
using Tolvane.Items;

namespace Tolvane.Mechanics.Wheel;

/// <summary>The segments of a wheel, and how likely each of them is.</summary>
public sealed class SpinTheWheelAsset : VelkoAsset
{
    public ConditionalList<SingleReward> Rewards { get; init; } = new();

    /// <summary>A day.</summary>
    public int FreeSpinsCount { get; init; }

    /// <summary>A day, after the free ones, each for a film.</summary>
    public int W2eSpinsCount { get; init; }

    /// <summary>By the spin of the day.</summary>
    public List<RewardProbabilityList> ProbabilityLists { get; init; } = [];

    /// <summary>For the first free spins that a player ever takes.</summary>
    public List<RewardProbabilityList> FreeSpinJackpotProbabilityLists { get; init; } = [];

    /// <summary>For the first spins that a player ever takes for a film.</summary>
    public List<RewardProbabilityList> W2eSpinJackpotProbabilityLists { get; init; } = [];
}

public sealed record RewardProbabilityList(IReadOnlyList<RewardProbability> Probabilities);

/// <param name="RewardIndex">The segment.</param>
/// <param name="Probability">Its weight.</param>
public sealed record RewardProbability(int RewardIndex, float Probability);
