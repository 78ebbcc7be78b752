/*
 * Shows an interstitial through the shared request of the base class, and counts it as seen once
 * it is hidden or has been open for five seconds.
 */
using Tolvane.Ads.Mediation;
using Tolvane.Contracts;

namespace Tolvane.Ads.Requests;

/// <summary>One ad between two screens. One that was closed was seen.</summary>
internal sealed class MediationItHandler(BaseAdsHandler adsHandler) : AdRequest(adsHandler, adsHandler.Interstitials, SeenAfterSeconds), IItHandler
{
    private const float SeenAfterSeconds = 5;

    public Task<bool> RequestIt() => Request();

    protected override bool TryShow() => AdsHandler.TryShowInterstitialAd();

    protected override void NoteEarned() => AdsHandler.SetLastInterstitialAdShownTime();

    protected override bool IsEndedBy(AdStep step)
    {
        // Set before answering, since a true answer ends the request with the current IsEarned.
        if (step == AdStep.Hidden)
            IsEarned = true;
        return step is AdStep.Hidden or AdStep.DisplayFailed;
    }
}
