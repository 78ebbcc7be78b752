using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Ads;

/// <summary>Ads on coming back to the game. None for now.</summary>
internal sealed class AppOpenAdsManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(ConsentFlowsHelper), typeof(AdsManager), typeof(PrivacyHelper)];
}
