/*
 * Shows the remaining seconds and runs the closing sequence of a game. The handler's timer drives
 * both entry points. OnTimerEnd shuts the input and counts the run, then result popup, possible ad
 * and leaderboard popup follow one another, and GoOn leaves the screen. If the screen closes in
 * between, the remaining steps are dropped.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Timing;
using Numora.BonusPuzzle.Popups;
using Numora.BonusPuzzle.Standings;
using Numora.Leaderboard;
using Numora.Screens;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Numora.BonusPuzzle.Run;

/// <summary>The clock, and what follows when it has run out.</summary>
internal sealed partial class BonusPuzzleGameBoardScreen
{
    private const float BeforeResult = 0.15f;
    private const float ClearSeconds = 0.3f;

    public RunClock Clock { get; set; } = null!;

    public void OnTimerValueChanged(long seconds) => Clock.Show((int)Math.Max(0, seconds));

    /// <summary>The run counts at once: whatever happens to the game from here on, its points are there.</summary>
    public async Task OnTimerEnd()
    {
        LockAnswers();
        BackButton.Interactable = false;
        // The rows before and after the run are kept in this result, for the leaderboard popup
        // further down.
        var standing = _bonusPuzzleHandler.CountRun(_run.Score);
        BonusPuzzleTrack.Game(
            _bonusPuzzleHandler.GetTrackP(), "complete", f: $"{_run.Score}_{standing.Rank}_{_run.MaxStreakAchieved}", g: _run.TrackG);
        Clock.Rest();
        ClearBoard();
        await Delay.Seconds(BeforeResult, _life.Token);
        await Show<BonusPuzzleGameOverPopup>(_run.GetPlayerData());
        if (DependencyProvider.Get<AdsManager>() is { } ads && ads.CanShowInterstitialAd(false))
            await ads.GetNewItHandler().RequestIt();
        // Show makes this check by itself; the ad does not, and the screen may have closed while
        // it ran.
        RequireLife();
        // The board goes before the popups that follow.
        _ = Tween.Alpha(ContentToReParent!.GetOrAdd<CanvasGroup>(), 0, ClearSeconds);
        if (standing.IsOnLeaderboard)
            await Show<BonusPuzzleGameOverLeaderBoardPopup>(
                new GameOverLeaderBoardPopupData(standing.Before, standing.After, _run.Score) { End = standing.End });
        GoOn();
    }

    private void ClearBoard()
    {
        Fade(0, ClearSeconds, Ease.OutQuad);
        // Borrowed for its effect on the board, stopping the particles and hiding the streak
        // label; no answer is counted.
        ShowWrongAnswer();
    }

    private void GoOn()
    {
        // Needs both this type of data and a callback that is not null; anything else leads home.
        if (ScreenData is BonusPuzzleGameBoardScreenData { GoOn: { } goOn })
            goOn();
        else
            HomeDoor.Open();
    }
}
