using Tolvane.Assets;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Updates;

/// <summary>Updates through the store. A desktop has none.</summary>
public sealed class StoreUpdateManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(GameCallbacksHandler), typeof(AssetProvider)];
}
