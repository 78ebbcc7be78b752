using Engine.Hosting;
using Engine.Timing;
using Numora.Constants;
using Tolvane.Ads;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Tracking;

namespace Numora.Screens;

/// <summary>
/// Offers a film for a reward, reports each step, and says so when there is none. There is one at a time: a film takes
/// long, and a second press meanwhile must not ask for a second one.
/// </summary>
internal static class RewardedVideo
{
    /// <summary>The run of the game in which a film is being watched; a restart ends it.</summary>
    private static CancellationToken? _watchedIn;

    private static bool IsWatching => _watchedIn is { IsCancellationRequested: false };

    /// <summary>
    /// Answers whether the reward is earned. Much may have changed by then: whoever asked looks whether the place where
    /// it belongs is still there, and gives it to the inventory otherwise.
    /// </summary>
    /// <param name="offer">Names it in telemetry.</param>
    public static async Task<bool> Watch(string offer)
    {
        if (IsWatching)
            return false;

        _watchedIn = GameHost.Require().RunToken;
        try
        {
            return await WatchAlone(offer);
        }
        finally
        {
            _watchedIn = null;
        }
    }

    private static async Task<bool> WatchAlone(string offer)
    {
        CommonTrack.SendRvTracking(offer, TrackingConstants.TRACK_CLICK);
        var isEarned = await Show(offer);
        if (isEarned)
            SaveReward().FireAndForgetSafeAsync(Dudodu.Instance);
        else
            Notices.Show(GameConstants.ADS_NOT_AVAILABLE_TEXT);
        return isEarned;
    }

    /// <summary>The player has given his time for it: it is not lost with a game that ends in the next seconds.</summary>
    private static async Task SaveReward()
    {
        // Whoever asked gives it as soon as he has the answer.
        await Delay.Frame();
        await DependencyProvider.Get<CommonDataHandler>().SaveAllFileData();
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
