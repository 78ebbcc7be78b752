using Tolvane.Assets;
using Tolvane.Config.Remote;
using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Timing;

namespace Tolvane.Ads;

/// <summary>Shows ads. There are none for now.</summary>
internal sealed class MediationAdsManager : AdsManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(AssetProvider), typeof(NoAdsManager), typeof(TimeManager), typeof(GameCallbacksHandler),
        typeof(SignalBus), typeof(PrivacyHelper), typeof(RemoteConfigManager),
    ];
}
