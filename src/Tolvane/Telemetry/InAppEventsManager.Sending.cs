using System.Globalization;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Services;
using Tolvane.Tracking;

namespace Tolvane.Telemetry;

/// <summary>What others report. Between the end of a wait and the end of an operation nothing is awaited.</summary>
public sealed partial class InAppEventsManager
{
    private static MMPManager Attribution => DependencyProvider.Get<MMPManager>();

    private static AppServicesWrapper Analytics => DependencyProvider.Get<AppServicesWrapper>();

    private static SocialWrapper Social => DependencyProvider.Get<SocialWrapper>();

    /// <summary>Told once for each installation.</summary>
    /// <param name="name">Names the event for ever.</param>
    /// <param name="type">Its kind, for telemetry.</param>
    /// <param name="parameters">For the services only.</param>
    public static async Task SendLifeTimeOnceEvent(string name, string type, Dictionary<string, object>? parameters = null)
    {
        if (await WhenReady() is { } manager)
            manager.SendOnce(name, type, parameters, () => Attribution.SendGenericEvent(name, parameters));
    }

    /// <summary>Told once for each count.</summary>
    public static async Task SendLifeTimeOnceEvent(string name, long count, string type, Dictionary<string, object>? parameters = null)
    {
        if (await WhenReady() is { } manager)
            manager.SendOnce($"{name}_{count}", type, parameters, () => Attribution.SendGenericEvent(name, count, parameters));
    }

    /// <param name="product">What was bought.</param>
    /// <param name="isRestored">An earlier purchase has come back: no new revenue.</param>
    /// <param name="priceText">The price in US dollars as the player paid it.</param>
    public static async Task SendPurchaseEvent(PurchasedProduct product, bool isRestored, string priceText)
    {
        if (await WhenReady() == null)
            return;

        var price = CommonUtil.GetPriceInUSDFromPackageId(product.Id);
        if (!isRestored)
        {
            Tell("lifetime_purchased", TrackingConstants.TRACK_REVENUE);
            Attribution.SendPurchaseEvent(product);
            Analytics.SendPurchaseEvent(product.Id, price, "USD");
            Social.SendPurchaseEvent(product.Id, price, "USD");
        }

        AddRevenueRow(
            isRestored ? TrackingConstants.TRACK_RESTORE_PURCHASE : TrackingConstants.TRACK_PURCHASE,
            price.ToString(CultureInfo.InvariantCulture),
            CommonUtil.IsDownloadedFromStore().ToString(),
            priceText,
            isRestored ? bool.TrueString : "");
    }

    /// <summary>Told for each ad that was paid for.</summary>
    /// <param name="mediation">Who chose the ad.</param>
    /// <param name="network">Who paid for it.</param>
    /// <param name="revenue">US dollars.</param>
    /// <param name="country">Two small letters.</param>
    /// <param name="adType">The kind of ad.</param>
    public static async Task SendAdRevenueEvent(string mediation, string network, double revenue, string country, string adType)
    {
        if (await WhenReady() == null)
            return;

        Attribution.SendAdRevenueEvent(mediation, network, revenue, country, adType);
        Analytics.SendAdRevenueEvent(mediation, network, revenue, country, adType);
        Social.SendAdRevenueEvent(mediation, network, revenue, country, adType);
        AddRevenueRow(TrackingConstants.TRACK_AD_REVENUE, revenue.ToString(CultureInfo.InvariantCulture));
    }

    /// <param name="adsRevenue">US dollars that all ads together have brought.</param>
    public static void SendLtvEvents(double adsRevenue) => Instance?.TellRevenue(adsRevenue);

    /// <summary>Tells every configured event whose thresholds the player has reached.</summary>
    public static void SendGrowthEvents() => Instance?.TellGrowth();

    private static void AddRevenueRow(string c, string o, string f = "", string g = "", string s = "") =>
        Track.AddTracking(TrackingConstants.TRACK_IN_APP_EVENTS, TrackingConstants.TRACK_REVENUE, c, o, f, g, s);

    private void SendOnce(string key, string type, Dictionary<string, object>? parameters, Action tellAttribution)
    {
        if (_fileHandler.HasSentLifeTimeEvent(key))
            return;

        tellAttribution();
        if (IsFor(_appServicesEvents, key))
            Analytics.SendGenericEvent(key, parameters);
        if (IsFor(_socialEvents, key))
            Social.SendGenericEvent(key, parameters);
        _fileHandler.AddLifeTimeEvent(key);
        Track.AddTracking(TrackingConstants.TRACK_IN_APP_EVENTS, type, key);
    }

    private static bool IsFor(List<string> names, string name) => names.Count == 0 || names.Contains(name);
}
