using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Network;
using Tolvane.Network.Connectivity;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Tolvane.Services;

/// <summary>
/// Signs the player in to the online services. Remote configuration and purchases wait for it, and a platform whose
/// accounts live on a server makes it wait for a connection.
/// </summary>
internal sealed class OrrinServicesWrapper(IOnlineServices services) : BaseManager
{
    private const int ConnectionPollInMs = 10000;

    public override List<Type> Dependencies { get; } = [typeof(TimeManager), typeof(ScreenManager)];

    public override async Task Initialize()
    {
        await services.InitializeAsync(CommonConstants.EnvironmentString);
        if (services.IsSignedIn)
            return;
        while (!await CommonUtil.AwaitableWaitForCompletion(() => InternetCheck.IsInternetConnected(true), ConnectionPollInMs))
        {
        }

        await SignInAnonymouslyAsync();
    }

    /// <summary>Ends well in any case: who is not signed in plays on without the services.</summary>
    public async Task SignInAnonymouslyAsync()
    {
        try
        {
            await services.SignInAnonymouslyAsync();
        }
        catch (Exception exception)
        {
            if (WebRequestUtils.IsConnectionFailure(exception.Message))
                Dudodu.Log(exception.Message);
            else
                Dudodu.LogException(exception);
        }
    }
}
