/*
 * Books ad revenue and reports it. Banner amounts gather in the saved ads data until they reach
 * the threshold, then go out as one sum through SendILRDTracking, which app-open ads reach
 * directly. That method writes the row, raises the lifetime total and sends the in-app events.
 */
using System.Globalization;
using Tolvane.Ads.Data;
using Tolvane.Common;
using Tolvane.Telemetry;
using Tolvane.Tracking;

namespace Tolvane.Ads.Mediation;

/// <summary>What ads bring, in US dollars, and who is told.</summary>
internal abstract partial class BaseAdsHandler
{
    private static string Format(double revenue) => string.Create(CultureInfo.InvariantCulture, $"{revenue:F10}");

    /// <summary>A banner brings so little that it is told in sums.</summary>
    private void TrySendingILRDTracking(AdInfo adInfo)
    {
        var sum = AdsDataManager.DataModifier.BannerRevenueCollected + adInfo.AdRevenue;
        var isWorthTelling = sum >= CommonConstants.BANNER_ILRD_REVENUE_THRESHOLD;
        // The local sum survives the reset: with a threshold of 0.01, payments of 0.006 and 0.005
        // send 0.011 once and leave 0.
        AdsDataManager.Change(data => data.BannerRevenueCollected = isWorthTelling ? 0 : sum);
        if (isWorthTelling)
            SendILRDTracking(Banners.Name, adInfo, sum);
    }

    private void SendILRDTracking(string adType, AdInfo adInfo, double revenue)
    {
        var country = adInfo.Country.ToLowerInvariant();
        Track.AddTracking(ILRDTrackingK, country, adType, adInfo.AdUnitId, adInfo.NetworkName, adInfo.RevenuePrecision, Format(revenue));
        Guard.Run(() => UpdateAndFireLtv(revenue));
        // A negative revenue becomes 0 for this event alone; the row and the total take it
        // unchanged.
        InAppEventsManager.SendAdRevenueEvent(EventsTrackingK, adInfo.NetworkName, Math.Max(revenue, 0), country, adType)
            .FireAndForgetSafeAsync(Dudodu.Instance);
        // Follows the update above, since it reads the total.
        InAppEventsManager.SendLtvEvents(AdsDataManager.DataModifier.AdsLtv);
        InAppEventsManager.SendGrowthEvents();
    }

    private void UpdateAndFireLtv(double revenue)
    {
        AdsDataManager.Change(data => data.AdsLtv += revenue);
        Track.AddTracking(LTVTrackingK, Format(AdsDataManager.DataModifier.AdsLtv));
    }
}
