using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Timing;

namespace Tolvane.Economy;

/// <summary>Items that come back with time. None for now.</summary>
public sealed class RefillingInventoryManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(TimeManager), typeof(InventoryManager)];
}
