using Tolvane.Assets;
using Tolvane.Config.Remote;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Economy;

/// <summary>Whether the player is free of ads. There are none for now.</summary>
public sealed class NoAdsManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(RemoteConfigManager), typeof(SignalBus)];

    public override List<Type> SoftDependencies { get; } = [typeof(AdsManager)];

    public bool IsAdsFree => false;

    /// <summary>Frees the player of ads, or takes that back.</summary>
    public void SetAdsFreeRewarded(bool value)
    {
    }
}
