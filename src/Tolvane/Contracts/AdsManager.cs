using Tolvane.Core;

namespace Tolvane.Contracts;

/// <summary>The face of the ads for whoever offers or paces them. Where nothing can be shown, every question says so.</summary>
public abstract class AdsManager : BaseManager
{
    public Action? OnBannerShownAction { get; set; }

    public Action? OnBannerHiddenAction { get; set; }

    /// <summary>A banner has paid before, so that the next one may be counted on.</summary>
    public bool IsBannerAdLoaded { get; set; }

    /// <summary>US dollars that all ads together have brought.</summary>
    public virtual double AdsLtv => 0;

    /// <summary>Somebody watches a film for a reward.</summary>
    public virtual bool IsRewardDue => false;

    /// <summary>Canvas units that a shown banner takes.</summary>
    public virtual float GetBannerHeight() => 0;

    public virtual AdPosition GetBannerPosition() => AdPosition.BOTTOM;

    public virtual void ShowBannerAd()
    {
    }

    /// <param name="source">The reason, for telemetry.</param>
    public virtual void HideBannerAd(string source)
    {
    }

    /// <summary>A banner is on show: everybody makes room for it.</summary>
    public virtual void OnBannerShown()
    {
    }

    /// <summary>The player has played long enough for banners.</summary>
    public virtual bool CanShowBannerAd() => false;

    /// <summary>Starts the services behind the ads; not before the player was asked for consent.</summary>
    public virtual void InitializeAdsSDK()
    {
    }

    /// <summary>The player has decided anew about the use of data.</summary>
    public virtual void UpdateConsentStatus()
    {
    }

    public virtual bool IsAdsFreeUser() => false;

    /// <param name="skipCommonRuntimes">The caller has a pace of its own.</param>
    public virtual bool CanShowInterstitialAd(bool skipCommonRuntimes) => false;

    /// <summary>To be asked only after <see cref="CanShowInterstitialAd"/> has agreed.</summary>
    public virtual IItHandler GetNewItHandler() => throw new InvalidOperationException("There is no ad to show between two screens.");

    /// <param name="skipCommonRuntimes">The caller has a pace of its own.</param>
    public virtual bool CanShowRvAd(bool skipCommonRuntimes) => false;

    /// <summary>Answers whether the reward is earned. To be asked only after <see cref="CanShowRvAd"/> has agreed.</summary>
    public virtual Task<bool> ShowRewardedVideo() => Task.FromResult(false);

    /// <summary>There are ads for the start of the game.</summary>
    public virtual bool CanShowAppOpenAds() => false;

    /// <summary>This player may see one.</summary>
    public virtual bool AreAppOpenAdsEnabled() => false;

    /// <summary>One is loaded.</summary>
    public virtual bool IsAppOpenAdAvailable() => false;

    public virtual void ShowAppOpenAd()
    {
    }

    /// <summary>A provider of ads has started.</summary>
    public virtual bool GetDidAdsInitialized() => false;

    /// <summary>Opens what a provider of ads offers to try it, if it offers anything.</summary>
    /// <param name="mediation">Index among the providers in use.</param>
    public virtual void ShowTestSuite(int mediation)
    {
    }

    /// <summary>Ads between two screens that this player has seen in all.</summary>
    public virtual long InterstitialSeenCount() => 0;

    /// <summary>Unix seconds; 0 for never.</summary>
    public virtual long GetLastInterstitialShownTime() => 0;

    /// <summary>Unix seconds; 0 for never.</summary>
    public virtual long GetLastRewardedVideoShownTime() => 0;
}
