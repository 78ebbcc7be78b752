using Tolvane.Assets;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Timing;

namespace Tolvane.Economy;

/// <summary>Offers to watch a video for an item. None for now.</summary>
public sealed class RefillingW2EManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(AssetProvider), typeof(TimeManager), typeof(RemoteConfigManager), typeof(CommonDataHandler),
    ];
}
