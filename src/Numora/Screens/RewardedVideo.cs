using Numora.Constants;
using Tolvane.Ads;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Tracking;

namespace Numora.Screens;

/// <summary>Offers a video for a reward, reports each step, and says so when there is none.</summary>
internal static class RewardedVideo
{
    /// <summary>Answers whether the reward is earned.</summary>
    /// <param name="offer">Names it in telemetry.</param>
    public static async Task<bool> Watch(string offer)
    {
        CommonTrack.SendRvTracking(offer, TrackingConstants.TRACK_CLICK);
        var isEarned = await Show(offer);
        if (!isEarned)
            Notices.Show(GameConstants.ADS_NOT_AVAILABLE_TEXT);
        return isEarned;
    }

    private static async Task<bool> Show(string offer)
    {
        var ads = DependencyProvider.Get<AdsManager>();
        if (!ads.CanShowRvAd(false))
        {
            CommonTrack.SendRvTracking(offer, TrackingConstants.TRACK_UNAVAILABLE);
            return false;
        }

        CommonTrack.SendRvTracking(offer, TrackingConstants.TRACK_VIEW);
        return await ads.ShowRewardedVideo();
    }
}
