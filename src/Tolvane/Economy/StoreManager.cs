using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Downloads;

namespace Tolvane.Economy;

/// <summary>The store. Closed for now.</summary>
public sealed class StoreManager : BaseManager, IPurchaseHistory, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(IapManager), typeof(SignalBus), typeof(CommonDataHandler), typeof(DownloadManager),
    ];

    /// <summary>Whether the player has ever paid.</summary>
    public bool IsPayer() => false;

    public double GetTotalIapRevenue() => 0;
}
