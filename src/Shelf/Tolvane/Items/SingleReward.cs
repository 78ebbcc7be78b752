namespace Tolvane.Items;

/// <summary>One reward of a ladder or a wheel.</summary>
/// <param name="Reward">What is given.</param>
/// <param name="SpriteOverride">Name of a picture that is shown instead of the item's own.</param>
public sealed record SingleReward(InventoryGrantItem Reward, string? SpriteOverride = null);
