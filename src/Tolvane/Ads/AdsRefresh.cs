using Tolvane.Timing;

namespace Tolvane.Ads;

/// <summary>Loads banners anew, and shows the best.</summary>
internal sealed class MediationPeriodicBannerRefresh(MediationAdsManager adsManager, long secondsPassed) : PeriodicEvent(secondsPassed)
{
    public override long SecondsPerPeriod { get; } = adsManager.BannerRefreshDurationSeconds;

    public override bool IsRepeating => true;

    protected override void OnPeriod() => adsManager.LoadBannerAds();
}

/// <summary>Sees to it that a film and an ad between two screens are there when they are wanted.</summary>
internal sealed class MediationPeriodicItRefresh(MediationAdsManager adsManager, long secondsPassed) : PeriodicEvent(secondsPassed)
{
    public override long SecondsPerPeriod { get; } = adsManager.ItRefreshDurationSeconds;

    public override bool IsRepeating => true;

    protected override void OnPeriod()
    {
        adsManager.TryLoadInterstitial();
        adsManager.LoadRewardedVideo();
    }
}
