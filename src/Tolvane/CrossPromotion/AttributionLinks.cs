using Tolvane.Common;
using Tolvane.Consent;
using Tolvane.Core;
using Tolvane.Network.Requests;

namespace Tolvane.CrossPromotion;

/// <summary>The links by which a service counts who has seen or followed a recommendation.</summary>
internal static class AttributionLinks
{
    /// <summary>Path and query, the same for both kinds.</summary>
    /// <param name="attributionId">The recommended game's name at the service.</param>
    /// <param name="gameId">This game.</param>
    /// <param name="crossPromoId">The player's id in all games of the maker.</param>
    /// <param name="featureName">Where the game was recommended.</param>
    public static string Build(string attributionId, string gameId, string crossPromoId, string featureName)
    {
        var link = $"{Escape(attributionId)}?pcid={Escape(gameId)}&paffid={Escape(crossPromoId)}&paffn={Escape(featureName)}&_smtype=3"
            + $"&p=android&ve={Escape(CommonUtil.GetOsVersion())}";
        if (CommonUtil.CachedDeviceId.Length > 0 && DependencyProvider.Get<PrivacyHelper>().GetConsentStatus())
            link += $"&aifa={Escape(CommonUtil.CachedDeviceId)}";
        return link + "&redirect=false";
    }

    /// <summary>Nobody waits for the answer. Without a service nothing leaves the game.</summary>
    public static void Send(string service, string link)
    {
        if (service.Length > 0)
            new AttributionLinkWebRequest($"{service.TrimEnd('/')}/{link}").SendWebRequestAsync().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private static string Escape(string text) => Uri.EscapeDataString(text);
}
