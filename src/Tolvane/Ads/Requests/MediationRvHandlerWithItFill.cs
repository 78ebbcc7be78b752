/*
 * Compares what both kinds of ad would bring and passes the request to the handler of the better
 * one, whose answer becomes its own.
 */
using System.Globalization;
using Tolvane.Ads.Mediation;
using Tolvane.Tracking;

namespace Tolvane.Ads.Requests;

/// <summary>A film, or an ad between two screens in its place where that pays more.</summary>
internal sealed class MediationRvHandlerWithItFill(BaseAdsHandler adsHandler) : IRvHandler
{
    /// <summary>
    /// The handler chosen last, kept so that Dispose can abandon its request.
    /// </summary>
    private IDisposable? _request;

    public Task<bool> RequestRvWithReward()
    {
        var itRevenue = adsHandler.GetMaximumItRevenue();
        // A film that is not ready counts as 0, so an interstitial with any revenue above 0
        // replaces it. Equal values, 0 and 0 included, go to the film.
        var rvRevenue = adsHandler.IsRewardedAdReady() ? adsHandler.GetMaximumRvRevenue() : 0;
        if (itRevenue <= rvRevenue)
        {
            var film = new MediationRvHandler(adsHandler);
            _request = film;
            return film.RequestRvWithReward();
        }

        Track.AddTracking("ad_tracking_first", TrackingConstants.TRACK_W2E, TrackingConstants.TRACK_BACK, Format(rvRevenue), Format(itRevenue));
        var filler = new MediationItHandler(adsHandler);
        _request = filler;
        return filler.RequestIt();
    }

    public void Dispose() => _request?.Dispose();

    private static string Format(double revenue) => string.Create(CultureInfo.InvariantCulture, $"{revenue:F10}");
}
