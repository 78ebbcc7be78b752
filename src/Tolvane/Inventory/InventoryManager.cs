using Tolvane.Assets;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;

namespace Tolvane.Inventory;

/// <summary>What the player owns. Empty for now.</summary>
public sealed class InventoryManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(CommonDataHandler), typeof(AssetProvider), typeof(GameCallbacksHandler), typeof(UserDataHandler),
    ];
}
