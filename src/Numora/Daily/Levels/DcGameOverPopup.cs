/*
 * Decides how a lost daily challenge goes on. A film watched to its reward clears the mistakes
 * through the UI manager in the popup data and closes the popup, back to the same level. Closing
 * the card, or a film without its reward, ends in GiveUp, which tracks the failure and opens the
 * calendar.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Daily.Levels;

/// <summary>Offers to forget the mistakes of a daily challenge for a film; whoever declines goes back to the calendar.</summary>
internal sealed class DcGameOverPopup : QuorrelPopup
{
    private const string Name = GameTrackingConstants.TRACK_RESTORE_LIVES;

    private DcGameOverPopupData? _data;
    private DailyChallengeGameplayScreen? _level;

    public override void Initialize(ZumScreenData? data)
    {
        _data = data as DcGameOverPopupData;
        // Null when another kind of screen is on top; GiveUp reports the failure only while this
        // level is alive.
        _level = ScreenManager.GetTopScreen() as DailyChallengeGameplayScreen;
        DialogTrack.AddPlain(o: Name, f: TrackingConstants.TRACK_VIEW);
    }

    public void OnCloseBtnClick()
    {
        DialogTrack.AddPlain(o: Name, f: TrackingConstants.TRACK_CLOSE);
        GiveUp();
    }

    public void OnW2EClicked() => Watch().FireAndForgetSafeAsync(Dudodu.Instance);

    /// <summary>Without a film to be had the question stays open.</summary>
    private async Task Watch()
    {
        // Asked before the film, because isEarned is false both for a film cut short and for none
        // at all, and only the first may give the level up.
        var isOffered = DependencyProvider.Get<AdsManager>().CanShowRvAd(false);
        var isEarned = await RewardedVideo.Watch(Name);
        if (!this.Alive() || !isOffered)
            return;

        if (isEarned)
        {
            _data?.DailyChallengeUIManager.ResetMistakes();
            Close();
        }
        else
        {
            GiveUp();
        }
    }

    private void GiveUp()
    {
        if (_level.Alive())
            Track.AddTracking(TrackingConstants.TRACK_GAME, $"{_data?.CurrentLevel}", TrackingConstants.TRACK_FAIL, g: _level.TrackGProgress);
        ScreenManager.OpenScreen<DailyChallengeScreen>(new DailyChallengeScreenData(showBackButton: false, Name));
    }
}
