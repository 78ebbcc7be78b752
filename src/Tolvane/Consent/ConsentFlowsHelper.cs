using Engine.Hosting;
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;

namespace Tolvane.Consent;

/// <summary>Leads the player through the questions of consent. The start of the game goes on when they are answered.</summary>
internal sealed class ConsentFlowsHelper : BaseManager
{
    private const float BetweenLooks = 0.1f;

    public override List<Type> Dependencies { get; } =
    [
        typeof(PrivacyHelper), typeof(MMPManager), typeof(SignalBus),
        typeof(ScreenManager), typeof(LocationDetailsFetcher), typeof(AdsManager),
    ];

    private PrivacyHelper Privacy => Needed<PrivacyHelper>();

    public override async Task Initialize()
    {
        Guard.Run(Privacy.TryRequestPlatformUMP);
        await AtThePaceOfThePlayer(Privacy.AwaitableUmpFlows());
        Needed<MMPManager>().InitializeMMPSDK();
        if (Needed<LocationDetailsFetcher>().HasFailed)
            Privacy.OnLocationFetched();
        await Privacy.TryShowingPrivacyPopup();
        await AtThePaceOfThePlayer(AwaitablePrivacyPolicyFlow());
    }

    /// <summary>Goes on at once where the policy was accepted before, or silently just now.</summary>
    private async Task AwaitablePrivacyPolicyFlow()
    {
        if (Privacy.GetLastPrivacyPolicyStatus() != PrivacyPolicyStatus.DID_NOT_CHECKED)
            return;

        while (Privacy.IsAsking)
            await Delay.Real(BetweenLooks);
    }

    /// <summary>The start hurries from frame to frame. While a player reads, that would only heat the machine.</summary>
    private static async Task AtThePaceOfThePlayer(Task answer)
    {
        if (answer.IsCompleted)
        {
            await answer;
            return;
        }

        var host = GameHost.Require();
        var hurries = host.RunsFree;
        host.RunsFree = false;
        try
        {
            await answer;
        }
        finally
        {
            host.RunsFree = hurries;
        }
    }
}
