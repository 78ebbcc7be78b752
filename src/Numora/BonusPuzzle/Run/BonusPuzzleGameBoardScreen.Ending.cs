using Engine.Timing;
using Numora.BonusPuzzle.Popups;
using Numora.Screens;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Numora.BonusPuzzle.Run;

/// <summary>The clock, and what follows when it has run out.</summary>
internal sealed partial class BonusPuzzleGameBoardScreen
{
    private const float BeforeResult = 0.15f;

    public RunClock Clock { get; set; } = null!;

    public void OnTimerValueChanged(long seconds) => Clock.Show((int)Math.Max(0, seconds));

    /// <summary>The run counts at once: whatever happens to the game from here on, its points are there.</summary>
    public async Task OnTimerEnd()
    {
        LockAnswers();
        BackButton.Interactable = false;
        var standing = _bonusPuzzleHandler.CountRun(_run.Score);
        BonusPuzzleTrack.Game(
            _bonusPuzzleHandler.GetTrackP(), "complete", f: $"{_run.Score}_{standing.Rank}_{_run.MaxStreakAchieved}", g: _run.TrackG);
        Clock.Rest();
        await Delay.Seconds(BeforeResult, _life.Token);
        await Show<BonusPuzzleGameOverPopup>(_run.GetPlayerData());
        if (DependencyProvider.Get<AdsManager>() is { } ads && ads.CanShowInterstitialAd(false))
            await ads.GetNewItHandler().RequestIt();
        RequireLife();
        GoOn();
    }

    private void GoOn()
    {
        if (ScreenData is BonusPuzzleGameBoardScreenData { GoOn: { } goOn })
            goOn();
        else
            HomeDoor.Open();
    }
}
