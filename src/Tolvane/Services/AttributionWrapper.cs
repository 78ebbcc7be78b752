/*
 * Passes installs, purchases, ad revenue and events to one attribution service, and turns the
 * links it finds into tracking entries. InitializeMMPSDK names the user, registers the callbacks
 * and starts the service; SetConsentFlags then switches its tracking on or off by the player's
 * consent, and can be called again when that changes. Starting and reporting run inside Guard, so
 * a failing service is logged and the caller goes on.
 */
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Players;
using Tolvane.Tracking;

namespace Tolvane.Services;

/// <summary>Install attribution through one service. Bound as <see cref="MMPManager"/>.</summary>
internal sealed class AttributionWrapper(IAttributionService service) : MMPManager
{
    private const string Attribution = "attribution";
    private const string NoLink = "coming_as_null";

    public override List<Type> Dependencies { get; } =
    [
        typeof(UserDataHandler), typeof(PrivacyHelper), typeof(GameCallbacksHandler),
    ];

    public override void InitializeMMPSDK() => Guard.Run(() =>
    {
        // A service that already runs keeps its user and callbacks, and no further daily-user
        // tracking is sent from here.
        if (service.IsInitialized)
            return;

        var user = Needed<UserDataHandler>();
        service.SetUser(user.GamePlayerId, user.UserId);
        // Listening comes before Start, so that an answer arriving during the start already finds
        // its callbacks.
        service.Listen(new DeviceAttributionHandler().OnDeviceAttributionCallback, OnAttributionLinkResolved, OnDeferredDeepLink);
        service.Start();
        Needed<GameCallbacksHandler>().SendDauTracking(true);
    });

    public override void SetConsentFlags()
    {
        var hasConsent = Needed<PrivacyHelper>().GetConsentStatus();
        // Sharing is limited exactly when consent is missing; without consent tracking also stops,
        // with it both the opt-in and the resume are called, which undoes an earlier stop.
        service.LimitDataSharing(!hasConsent);
        if (!hasConsent)
        {
            service.StopAllTracking();
            return;
        }

        service.OptInToTracking();
        service.ResumeAllTracking();
    }

    public override void SendAdRevenueEvent(string mediation, string network, double revenue, string country, string adType) =>
        Guard.Run(() => service.ReportAdRevenue(mediation, "USD", revenue, network, adType));

    public override void SendPurchaseEvent(PurchasedProduct product) => Guard.Run(() => service.ReportPurchase(product));

    /// <summary>The service wants the whole product.</summary>
    public override void SendPurchaseEvent(string packId, decimal price, string currency)
    {
    }

    public override void SendGenericEvent(string name, Dictionary<string, object>? parameters = null) =>
        Guard.Run(() => service.ReportEvent(name, parameters));

    public override void SendGenericEvent(string name, long count, Dictionary<string, object>? parameters = null) => Guard.Run(() =>
    {
        parameters ??= [];
        // Written into the dictionary the caller passed, replacing any "count" already there; a
        // new one is made only for null.
        parameters["count"] = count;
        service.ReportEvent(name, parameters);
    });

    /// <param name="linkParameters">Null for a link that leads nowhere.</param>
    public void OnAttributionLinkResolved(object? linkParameters) => Track.AddTracking(
        Attribution, TrackingConstants.TRACK_DEEP_LINK, linkParameters == null ? NoLink : JsonConvert.SerializeObject(linkParameters));

    /// <param name="link">Null for a link that leads nowhere.</param>
    public void OnDeferredDeepLink(string? link) =>
        Track.AddTracking(Attribution, TrackingConstants.TRACK_DEFFERED_DEEP_LINK, link ?? NoLink);
}
