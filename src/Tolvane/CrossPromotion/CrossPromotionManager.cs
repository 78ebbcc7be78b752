using Tolvane.Assets;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Downloads;
using Tolvane.Players;

namespace Tolvane.CrossPromotion;

/// <summary>Recommends other games. None for now.</summary>
internal sealed class CrossPromotionManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(UserDataHandler), typeof(GameCallbacksHandler), typeof(DownloadManager), typeof(AssetProvider),
    ];

    public override List<Type> SoftDependencies { get; } = [typeof(AdwallManager)];

    /// <param name="action">What another game reports.</param>
    /// <param name="data">Its payload.</param>
    public void OnReceiveCallback(string action, string data)
    {
    }
}
