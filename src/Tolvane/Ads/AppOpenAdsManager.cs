using Tolvane.Common;
using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Ads;

/// <summary>Shows at most one ad at the start of the game, to players who have been around for a while.</summary>
internal sealed class AppOpenAdsManager : BaseManager
{
    /// <summary>The waits grow up to this; together they are about twice as long.</summary>
    private const int MaxRetryDelayMs = 2050;

    public override List<Type> Dependencies { get; } = [typeof(ConsentFlowsHelper), typeof(AdsManager), typeof(PrivacyHelper)];

    public override async Task Initialize()
    {
        var ads = Needed<AdsManager>();
        if (!ads.CanShowAppOpenAds() || Needed<PrivacyHelper>().GetLastPrivacyPolicyStatus() == PrivacyPolicyStatus.DID_NOT_CHECKED)
            return;

        var isReady = await CommonUtil.AwaitableWaitForCompletion(ads.GetDidAdsInitialized, MaxRetryDelayMs);
        if (!isReady || !ads.AreAppOpenAdsEnabled())
            return;

        if (await CommonUtil.AwaitableWaitForCompletion(ads.IsAppOpenAdAvailable, MaxRetryDelayMs))
            ads.ShowAppOpenAd();
    }
}
