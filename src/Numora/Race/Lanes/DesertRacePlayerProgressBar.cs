/*
 * Adds to a runner's lane a button with which the player takes the chest. Initialize notes whether
 * it may appear; the base lane calls PlayAfterAnimAction once the score on show has settled, and
 * there the button takes the camel's place. A click closes the leaderboard, claims and is tracked.
 */
using Engine.Motion.Feedbacks;
using Numora.Constants;
using Numora.Race.Popups;
using Numora.Screens;
using Tolvane.Screens;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Numora.Race.Lanes;

/// <summary>The player's lane. Who has won takes the chest from here.</summary>
internal sealed class DesertRacePlayerProgressBar : DesertRaceProgressBar
{
    private bool _canActivateClaimBtn;

    public required VelkoButton ClaimBtn { get; init; }

    /// <summary>Draws attention to it.</summary>
    public required FeedbackPlayer ClaimBtnFeedbackPlayer { get; init; }

    public override void Initialize(
        int playerNumber, string playerName, int prevScore, int currScore, DesertRaceController race, bool activateClaimBtn, bool isNewGame)
    {
        _canActivateClaimBtn = activateClaimBtn;
        // The player is known from the start, so no search is shown, whatever the caller passes.
        base.Initialize(playerNumber, playerName, prevScore, currScore, race, activateClaimBtn, isNewGame: false);
    }

    public void ActivateClaimButton()
    {
        RewardIcon.Node.SetActive(true);
        Camel.Node.SetActive(false);
        ClaimBtn.Node.SetActive(true);
        ClaimBtnFeedbackPlayer.Play();
    }

    public void OnClaimBtnClick()
    {
        // Read before the popup closes and the claim runs, as either may change the current
        // screen.
        var screen = ScreenManager.GetCurrentScreen();
        ScreenManager.GetPopupIfOpen(typeof(DesertRaceLeaderboardPopup))?.Close();
        Race.ClaimRewards();
        DialogTrack.Add(screen, GameTrackingConstants.TRACK_DESERT_RACE, TrackingConstants.TRACK_CLAIM, Race.GetTrackG());
    }

    protected override void PlayAfterAnimAction(int score)
    {
        if (score >= Race.Target && _canActivateClaimBtn)
            ActivateClaimButton();
    }
}
