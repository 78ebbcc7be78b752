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

    private PrivacyHelper _privacyHelper = null!;
    private MMPManager _mmpManager = null!;

    public override List<Type> Dependencies { get; } =
    [
        typeof(PrivacyHelper), typeof(MMPManager), typeof(SignalBus),
        typeof(ScreenManager), typeof(LocationDetailsFetcher), typeof(AdsManager),
    ];

    private static bool IsPopupOpen => ScreenManager.IsPopupOpen(typeof(PrivacyPopup));

    public override void SetDependencies(Dictionary<Type, IManager> dependencies)
    {
        _privacyHelper = dependencies.Get<PrivacyHelper>()!;
        _mmpManager = dependencies.Get<MMPManager>()!;
    }

    public override async Task Initialize()
    {
        Guard.Run(_privacyHelper.TryRequestPlatformUMP);
        await AtThePaceOfThePlayer(_privacyHelper.AwaitableUmpFlows());
        _mmpManager.InitializeMMPSDK();
        await _privacyHelper.TryShowingPrivacyPopup();
        await AtThePaceOfThePlayer(AwaitablePrivacyPolicyFlow());
    }

    /// <summary>Goes on at once where the policy was accepted before, or silently just now.</summary>
    private async Task AwaitablePrivacyPolicyFlow()
    {
        if (_privacyHelper.GetLastPrivacyPolicyStatus() != PrivacyPolicyStatus.DID_NOT_CHECKED)
            return;

        while (!IsPopupOpen && !_privacyHelper.GetIsPrivacyAccepted())
            await Delay.Real(BetweenLooks);
        while (IsPopupOpen)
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
