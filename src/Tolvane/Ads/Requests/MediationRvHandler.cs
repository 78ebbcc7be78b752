/*
 * Shows a rewarded film through the shared request of the base class, which grants the reward on
 * the service's word or after fifteen seconds open.
 */
using Tolvane.Ads.Mediation;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Tolvane.Ads.Requests;

/// <summary>One film for a reward. Closed before its end it earns nothing.</summary>
internal sealed class MediationRvHandler(BaseAdsHandler adsHandler) : AdRequest(adsHandler, adsHandler.RewardedAds, EarnedAfterSeconds), IRvHandler
{
    private const float EarnedAfterSeconds = 15;
    private const float ToasterSeconds = 2;

    public Task<bool> RequestRvWithReward() => Request();

    protected override bool TryShow() => AdsHandler.ShowRewardedVideo();

    protected override void NoteEarned() => AdsHandler.SetLastRewardedVideoShownTime();

    protected override bool IsEndedBy(AdStep step)
    {
        if (step == AdStep.RewardGranted)
            IsEarned = true;
        else if (step == AdStep.DisplayFailed)
            DependencyProvider.Get<ScreenManager>()
                .ShowToaster(CommonConstants.ADS_NOT_AVAILABLE_TEXT, toasterStayDuration: ToasterSeconds)
                .FireAndForgetSafeAsync(Dudodu.Instance);
        // A granted reward ends the request without waiting for Hidden. Hidden leaves IsEarned
        // alone: closed after 4 seconds the answer is false, after 16 it is true, because the time
        // has earned it.
        return step is AdStep.RewardGranted or AdStep.Hidden or AdStep.DisplayFailed;
    }
}
