using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Timing;

namespace Tolvane.Collections;

/// <summary>Things to collect for a reward. None for now.</summary>
public sealed class GenericCollectionMechanicManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(SignalBus), typeof(InventoryManager), typeof(AssetProvider),
        typeof(TimeManager), typeof(CommonDataHandler),
    ];
}
