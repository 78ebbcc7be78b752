using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Network;
using Tolvane.Players;
using Tolvane.Services;

namespace Tolvane.PlayerFlags;

/// <summary>
/// Two switches of the player that a server keeps: the developer tools, and a game without ads. They are read once a
/// run, and nobody waits for it. Without an answer the switches stay as they are.
/// </summary>
internal sealed class SuperUsers : BaseManager
{
    private const string Collection = "etc";
    private const int TimeOutSeconds = 3;
    private const long NotFound = 404;

    public override List<Type> Dependencies { get; } = [typeof(UserDataHandler), typeof(AppServicesWrapper), typeof(NoAdsManager)];

    public override Task Initialize()
    {
        InitializeTask(Needed<UserDataHandler>()).FireAndForgetSafeAsync(Dudodu.Instance);
        return Task.CompletedTask;
    }

    /// <summary>Whether the document grants a game without ads; null where it does not say.</summary>
    internal static bool? ReadNoAds(JToken? value) => value switch
    {
        JValue { Value: true or "1" } => true,
        JValue { Value: false or "0" } => false,
        _ => null,
    };

    private async Task InitializeTask(UserDataHandler user)
    {
        var request = new WebRequest(ServiceSettings.Current.DocumentUrl(Collection, user.GamePlayerId), "GET") { TimeOutSeconds = TimeOutSeconds };
        await request.SendAsync();
        if (WebRequestUtils.IsSuccess(request))
            Apply(JObject.Parse(request.Text), user);
        else if (request.Error == WebRequestUtils.RequestTimeout)
            Dudodu.LogException("Super user check timed out");
        else if (request.Result != WebResult.ConnectionError && request.ResponseCode != NotFound)
            Dudodu.LogException(request.Error);
    }

    private void Apply(JObject document, UserDataHandler user)
    {
        user.IsSuperUser = document["super_user"] is JValue { Value: true };
        if (ReadNoAds(document["no_ads"]) is { } isGranted)
            Needed<NoAdsManager>().SetAdsFreeRewarded(isGranted);
    }
}
