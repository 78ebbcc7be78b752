using Tolvane.Core;
using Tolvane.Items;

namespace Numora.Quests;

/// <summary>The ladder of equation quests. Closed for now.</summary>
internal sealed class VureRivuroFeatureController : BaseManager, IFeatureToCome
{
    /// <summary>The player sees the feature at all.</summary>
    public bool IsInVariant => false;

    /// <summary>Completed levels before it opens.</summary>
    public int UnlockLevel => int.MaxValue;

    /// <summary>Equations count twice for a while.</summary>
    public bool IsTwoXProgressActive => false;

    public bool IsFeatureUnlocked() => false;

    /// <summary>The ladder can make helpers cheaper for a while.</summary>
    public bool IsPowerUpDiscountActive(InventoryItemEnum item) => false;

    /// <summary>Per cent.</summary>
    public int GetPowerUpDiscountPercentage(InventoryItemEnum item) => 0;
}
