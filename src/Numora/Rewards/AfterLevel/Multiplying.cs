using Numora.Constants;
using Numora.Economy;
using Numora.Screens.Scenes;
using Numora.Store.Multiplier;
using Tolvane.Ads;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Tracking;

namespace Numora.Rewards.AfterLevel;

/// <summary>Offers to multiply the rewards of a level for a video.</summary>
internal static class Multiplying
{
    /// <summary>Answers by how much; 1 where there was no offer, or no taker.</summary>
    /// <param name="tryBegin">Asks whether the level has such an offer now, and notes that it is made.</param>
    /// <param name="data">The rewards.</param>
    public static async Task<float> Offer(Func<W2EManager, bool> tryBegin, W2EGatchaPopupData data)
    {
        if (!DependencyProvider.Get<AdsManager>().CanShowRvAd(false))
        {
            CommonTrack.SendRvTracking(GameTrackingConstants.TRACK_LEVEL_COMPLETE, TrackingConstants.TRACK_UNAVAILABLE);
            return 1;
        }

        if (!tryBegin(DependencyProvider.Get<W2EManager>()))
            return 1;

        return (await Step.Show<W2EGatchaPopup>(data))?.RewardMultiplier ?? 1;
    }
}
