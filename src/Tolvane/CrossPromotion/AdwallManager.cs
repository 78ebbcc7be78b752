using Tolvane.Config.Remote;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Downloads;
using Tolvane.Players;

namespace Tolvane.CrossPromotion;

/// <summary>A wall of recommendations. Closed for now.</summary>
public sealed class AdwallManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(CrossPromotionManager), typeof(GameCallbacksHandler), typeof(DownloadManager),
        typeof(UserDataHandler), typeof(RemoteConfigManager),
    ];


    public Action? OnAdwallActivated { get; set; }

    public bool IsFeatureUnlocked => false;

    public bool IsAdwallActive() => false;

    /// <summary>Loads the film of the first game ahead, where it has one.</summary>
    public void PreloadVideoForFirstPriorityGame()
    {
    }
}
