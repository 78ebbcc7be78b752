/*
 * Turns the reports of an ad service into unit state, telemetry and further loads. OnAdEvent moves
 * each report to the main thread, where Follow finds the unit, updates and records it, tells the
 * listener in Happened, and at last lets LoadNext ask for a replacement. The flags set here decide
 * whether AdUnits.FindBest still offers a unit: loading makes it available, showing or counting it
 * takes it away.
 */
using Tolvane.Ads.Data;
using Tolvane.Common;
using Tolvane.Tracking;

namespace Tolvane.Ads.Mediation;

/// <summary>What the service reports. It may do so on any thread; everything that follows happens on the main one.</summary>
internal abstract partial class BaseAdsHandler
{
    /// <summary>
    /// The format's number is the index into _all, so the order there has to match the AdFormat
    /// enum.
    /// </summary>
    protected void OnAdEvent(AdFormat format, AdEvent happened) => ThreadDispatcher.RunOnMainThread(() => Follow(_all[(int)format], happened));

    private void Follow(AdUnits units, AdEvent happened)
    {
        // A restart, or a service that goes on for a while, may report what nobody has asked for.
        if (!units.Data.TryGetValue(happened.UnitId, out var unit))
            return;

        switch (happened.Step)
        {
            case AdStep.Loaded:
                NoteLoaded(units, unit, happened.Ad);
                break;
            case AdStep.LoadFailed:
                Report(AdTrackingK, units, TrackingConstants.TRACK_LOAD_FAIL, happened.UnitId, happened.Message, $"{Now - units.LastRequestTimestamp}");
                break;
            case AdStep.Displayed:
                NoteDisplayed(units, unit);
                break;
            case AdStep.DisplayFailed:
                ToggleGameAudio(true);
                Report(AdTrackingK, units, TrackingConstants.TRACK_VIEW_FAIL, happened.UnitId, happened.Message, $"{Now - units.LastLoadedTimestamp}");
                break;
            case AdStep.Clicked:
                ReportAd(units == Banners ? EventsTrackingK : AdTrackingK, units, TrackingConstants.TRACK_CLICK, unit);
                break;
            case AdStep.Hidden:
                ToggleGameAudio(true);
                ReportAd(AdTrackingK, units, TrackingConstants.TRACK_CLOSE, unit);
                break;
            case AdStep.RevenuePaid:
                NotePaid(units, unit);
                break;
            case AdStep.RewardGranted:
                ReportAd(AdTrackingK, units, "video_completed", unit);
                ReportAd(AdTrackingK, units, "grant_approved", unit);
                break;
        }

        // The listener runs after the unit's flags are updated and before a new load is requested,
        // so it sees the state that belongs to this step.
        units.Happened?.Invoke(happened.Step);
        LoadNext(units, happened.Step);
    }

    private static void ReportAd(string k, AdUnits units, string step, AdsData unit) =>
        Report(k, units, step, unit.AdInfo.AdUnitId, unit.AdInfo.CreativeIdentifier, unit.AdInfo.NetworkName);

    private void NoteLoaded(AdUnits units, AdsData unit, LoadedAd? ad)
    {
        if (ad != null)
            unit.AdInfo = unit.AdInfo with
            {
                AdRevenue = ad.Revenue,
                AdType = ad.Format,
                NetworkName = ad.Network,
                CreativeIdentifier = ad.CreativeId,
                RevenuePrecision = ad.Precision,
                Country = ad.Country,
            };
        units.LastLoadedTimestamp = Now;
        // Has to precede the next line, which resets the timestamp: a request at 100 that loads at
        // 103 reports 3, but would report 0 afterwards.
        Report(AdTrackingK, units, TrackingConstants.TRACK_LOAD, unit.AdInfo.AdUnitId, unit.AdInfo.NetworkName, $"{Now - units.LastRequestTimestamp}");
        units.LastRequestTimestamp = Now;
        (unit.IsAdLoaded, unit.IsAdShown, unit.IsRevenueGranted) = (true, false, false);
    }

    private void NoteDisplayed(AdUnits units, AdsData unit)
    {
        // Ends the unit's wait, so FindBest passes it over until NoteLoaded clears the flag.
        unit.IsAdShown = true;
        TrackView(units, unit.AdInfo.AdUnitId);
        if (units == Interstitials)
            AdsDataManager.Change(data => data.InterstitialSeenCount++);
    }

    /// <summary>Full-screen ads were counted when they were shown.</summary>
    private void NotePaid(AdUnits units, AdsData unit)
    {
        // App-open revenue is sent at once and banner revenue goes through the collected sum; for
        // the other formats nothing is booked here.
        if (units == AppOpenAds)
            SendILRDTracking(units.Name, unit.AdInfo, unit.AdInfo.AdRevenue);
        else if (units == Banners)
            NoteBannerPaid(unit);
    }

    /// <summary>A banner that pays is on show: the screens make room for it, or it has to go.</summary>
    private void NoteBannerPaid(AdsData unit)
    {
        // Booked before any check, so the revenue counts even if the banner is hidden right after.
        TrySendingILRDTracking(unit.AdInfo);
        if (IsAdsFreeUser())
        {
            Owner.HideBannerAd("ads_free");
            return;
        }

        Owner.IsBannerAdLoaded = true;
        if (CanShowBannerAd() && Owner.CanShowBannerAd())
        {
            // Set only if the banner may stay; the unit then no longer counts as waiting until its
            // next load.
            unit.IsRevenueGranted = true;
            Owner.OnBannerShown();
        }
        else
        {
            Owner.HideBannerAd(TrackingConstants.TRACK_AD_CONDITIONS_NOT_MET);
        }
    }

    /// <summary>A full-screen ad is used up once it shows; the next one should be there in time.</summary>
    private void LoadNext(AdUnits units, AdStep step)
    {
        // A failed load ends here, so it is not retried from this place. One showing can pass
        // several times, as with Displayed, RevenuePaid and Hidden, and each pass calls the loader
        // again.
        if (step is not (AdStep.Displayed or AdStep.DisplayFailed or AdStep.Hidden or AdStep.RevenuePaid or AdStep.RewardGranted))
            return;

        if (units == RewardedAds)
            LoadRewardedVideo();
        else if (units == Interstitials)
            TryLoadInterstitial();
    }
}
