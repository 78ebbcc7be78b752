using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;

namespace Tolvane.Consent;

/// <summary>Leads the player through the consent questions, then starts what waits for the answers. None are asked for now.</summary>
internal sealed class ConsentFlowsHelper : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(PrivacyHelper), typeof(MMPManager), typeof(SignalBus),
        typeof(ScreenManager), typeof(LocationDetailsFetcher), typeof(AdsManager),
    ];

    public override Task Initialize()
    {
        DependencyProvider.Get<MMPManager>().InitializeMMPSDK();
        return Task.CompletedTask;
    }
}
