using Tolvane.Contracts;

namespace Tolvane.Services;

/// <summary>Measures which advertisement brought a player, and finds the links that lead into the game.</summary>
internal interface IAttributionService
{
    bool IsInitialized { get; }

    /// <param name="userId">The player.</param>
    /// <param name="deviceUserId">The installation.</param>
    void SetUser(string userId, string deviceUserId);

    /// <param name="onAttributed">Gets what is known of the device's origin.</param>
    /// <param name="onLinkResolved">Gets the parameters of a link that opened the game; null for a bad one.</param>
    /// <param name="onDeferredDeepLink">Gets the link that had led to the store; null for a bad one.</param>
    void Listen(Action<IReadOnlyDictionary<string, object>> onAttributed, Action<object?> onLinkResolved, Action<string?> onDeferredDeepLink);

    void Start();

    void ReportEvent(string name, IReadOnlyDictionary<string, object>? parameters);

    /// <param name="platform">Who chose the ad.</param>
    /// <param name="currency">Of the revenue.</param>
    /// <param name="revenue">For one showing.</param>
    /// <param name="network">Who paid.</param>
    /// <param name="adType">The kind of ad.</param>
    void ReportAdRevenue(string platform, string currency, double revenue, string network, string adType);

    void ReportPurchase(PurchasedProduct product);

    void LimitDataSharing(bool limited);

    void StopAllTracking();

    void OptInToTracking();

    void ResumeAllTracking();
}
