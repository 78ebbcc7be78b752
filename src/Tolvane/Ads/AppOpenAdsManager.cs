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

    private AdsManager? _adsManager;
    private PrivacyHelper? _privacyHelper;

    public override List<Type> Dependencies { get; } = [typeof(ConsentFlowsHelper), typeof(AdsManager), typeof(PrivacyHelper)];

    public override void SetDependencies(Dictionary<Type, IManager> dependencies)
    {
        _adsManager = dependencies.Get<AdsManager>();
        _privacyHelper = dependencies.Get<PrivacyHelper>();
    }

    public override async Task Initialize()
    {
        if (_adsManager?.CanShowAppOpenAds() != true || _privacyHelper?.GetLastPrivacyPolicyStatus() is null or PrivacyPolicyStatus.DID_NOT_CHECKED)
            return;

        var isReady = await CommonUtil.AwaitableWaitForCompletion(_adsManager.GetDidAdsInitialized, MaxRetryDelayMs);
        if (!isReady || !_adsManager.AreAppOpenAdsEnabled())
            return;

        if (await CommonUtil.AwaitableWaitForCompletion(_adsManager.IsAppOpenAdAvailable, MaxRetryDelayMs))
            _adsManager.ShowAppOpenAd();
    }
}
