using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Services;

namespace Tolvane.Economy;

/// <summary>Purchases for real money. Closed for now.</summary>
public sealed class IapManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(AssetProvider), typeof(NoAdsManager), typeof(SignalBus), typeof(OrrinServicesWrapper),
    ];
}
