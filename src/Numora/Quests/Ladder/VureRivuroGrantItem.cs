using Newtonsoft.Json;
using Tolvane.Items;

namespace Numora.Quests;

/// <summary>What a rung of the ladder gives.</summary>
/// <param name="Amount">Minutes, where the reward lasts for a while.</param>
/// <param name="Kind">Text of the item.</param>
/// <param name="Art">The drawing on the card.</param>
/// <param name="RewardType">How it is given.</param>
/// <param name="Discount">Per cent, where the reward makes a helper cheaper.</param>
internal sealed record VureRivuroGrantItem(
    int Amount, string Kind, string Art, VureRivuroRewardType RewardType = VureRivuroRewardType.Instant, int Discount = 0) : GenericGrantItem
{
    [JsonIgnore]
    public override int Quantity => Amount;

    [JsonIgnore]
    public override string Item => Kind;
}

internal enum VureRivuroRewardType
{
    Instant = 0,

    /// <summary>After a video.</summary>
    W2E = 1,

    /// <summary>Lasts for a while.</summary>
    Periodic = 2,
}
