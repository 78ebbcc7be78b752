using System.Globalization;
using Numora.Board;
using Numora.Constants;
using Numora.Popups;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Players;
using Tolvane.Popups;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Play.Ads;

/// <summary>Decides whether an ad may stand between two levels, and shows it.</summary>
/// <param name="runtimes">The pace.</param>
/// <param name="place">Where the player is, for telemetry.</param>
internal sealed class InterstitialPacing(InterstitialRuntimes runtimes, Func<string> place)
{
    /// <summary>An ad, and an offer of a game without them.</summary>
    public const int WithOffer = 2;

    private readonly AdsManager _adsManager = DependencyProvider.Get<AdsManager>();
    private readonly PlayerProgressManager _player = DependencyProvider.Get<PlayerProgressManager>();

    private static long Now => CommonUtil.GetCurrentTimestamp();

    private int LevelsCompleted => _player.TotalModeLevelsCompleted;

    private long LastInterstitial => _adsManager.GetLastInterstitialShownTime();

    private long LastVideo => _adsManager.GetLastRewardedVideoShownTime();

    private bool IsOwed => _player.GetShouldShowITOnLevelStart();

    /// <summary>
    /// Shows an ad if one is due, and may make an offer after it; answers how many scenes that were. Every decision at the
    /// start of a level is reported, once.
    /// </summary>
    /// <param name="isLevelStart">Before a level, not after it.</param>
    /// <param name="room">For so many scenes.</param>
    public async Task<int> TryShow(bool isLevelStart, int room = WithOffer)
    {
        var isDue = IsDue(isLevelStart);
        if (isLevelStart)
            Report(isDue);
        return isDue ? await Show(room) : 0;
    }

    private bool IsDue(bool isLevelStart)
    {
        if (!_adsManager.CanShowInterstitialAd(true) || LevelsCompleted < GetUnlock(isLevelStart) || !IsCooledDown())
            return false;

        return !isLevelStart || IsOwed || Now - Math.Max(LastInterstitial, LastVideo) > runtimes.LevelStartITAndRVCooldown;
    }

    private int GetUnlock(bool isLevelStart) =>
        isLevelStart ? runtimes.PuzzleStartInterstitialUnlock : runtimes.PuzzleEndInterstitialUnlockPuzzle;

    private bool IsCooledDown()
    {
        var days = DependencyProvider.Get<UserDataHandler>().GetDaysSinceInstall();
        return Now - LastInterstitial >= runtimes.GetCooldown(Math.Abs(days));
    }

    private async Task<int> Show(int room)
    {
        _player.SetShouldShowITOnLevelStart(false);
        if (!await _adsManager.GetNewItHandler().RequestIt())
            return 0;

        // The pass ends when its popup has closed.
        return room >= WithOffer
            && DependencyProvider.TryGetInstance<PopupManager>() is { } popups
            && await popups.ShowAutoPopup(NumoraPopupLocation.OnInterstitialShown) != null
                ? WithOffer
                : 1;
    }

    private void Report(bool isDue) => Track.AddTracking(
        k: GameTrackingConstants.TRACK_IT_TRIGGER,
        p: place(),
        c: ScreenManager.GetCurrentScreen(),
        o: $"{Flag(isDue)}_{Flag(_adsManager.CanShowInterstitialAd(true))}",
        f: Flag(LevelsCompleted >= runtimes.PuzzleStartInterstitialUnlock),
        g: string.Create(CultureInfo.InvariantCulture, $"{Now - LastVideo}_{Now - LastInterstitial}"),
        s: Flag(IsOwed));

    private static string Flag(bool value) => value ? "1" : "0";
}
