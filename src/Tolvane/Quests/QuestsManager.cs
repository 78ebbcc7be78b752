using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Inventory;

namespace Tolvane.Quests;

/// <summary>Quests of all kinds. None for now.</summary>
public sealed class QuestsManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(InventoryManager), typeof(SignalBus)];
}
