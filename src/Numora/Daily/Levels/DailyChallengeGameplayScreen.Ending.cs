/*
 * Settles a solved day: mistakes become crowns, the calendar remembers them, and coins and stars
 * are granted. Pay does all of this at once and returns the reward scene as a function to be run
 * later, so the result is saved before anything is shown.
 */
using Numora.Board;
using Numora.Play.Screens;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;

namespace Numora.Daily.Levels;

internal sealed partial class DailyChallengeGameplayScreen
{
    private const int CoinsForNewDay = 30;
    private const int StarsForNewDay = 100;

    /// <summary>
    /// Worked out from the mistake count at each read: 0 gives three crowns, 1 or 2 give two, and 3
    /// or more give one. DailyInfoLayout tells the player the same limits.
    /// </summary>
    private DailyChallengePlayState Crowns => UiManager.GetMistakesMade() switch
    {
        <= 0 => DailyChallengePlayState.ThreeCrown,
        <= 2 => DailyChallengePlayState.TwoCrown,
        _ => DailyChallengePlayState.OneCrown,
    };

    protected override Func<Task> Pay(LevelCompleteSignal signal)
    {
        // May run only once per solved board: a second call would find the day already solved and
        // answer with no coins or stars.
        var (coins, stars) = RememberDay() ? (CoinsForNewDay, StarsForNewDay) : (0, 0);
        var solved = new SolvedDay(
            LevelProgress, signal.Equations, GamePlayReferencesProvider.CellsContainer, GamePlayTopHud,
            () => TryShowInterstitialAds(isLevelStart: false),
            stars, coins, Crowns);
        LevelProgress.AddToTotalEquationsSolved(signal.Equations.Count);
        var reward = DayGrant.Give(solved);
        return () => ShowReward(solved, reward);
    }

    private async Task ShowReward(SolvedDay solved, DayReward reward)
    {
        var scene = new RewardScene<SolvedDay, DayReward>(RewardTemplates.Day, ContentToReParent!, HomeDoor.Open);
        scene.Prepare(solved, reward);
        await Guard.Run(WaitForCellAnimations);
        scene.PlayAndLeadOn();
    }

    /// <summary>Keeps the latest result, also a worse one; answers whether the day is solved for the first time.</summary>
    private bool RememberDay()
    {
        var calendar = DependencyProvider.Get<CalendarProgressManager>();
        var key = CalendarProgressManager.GetDateKey(Day.Day, Day.Month, Day.Year);
        // Has to be read before AddToDictionary overwrites it, or no day would ever count as new.
        var before = calendar.GetDailyChallengePlayState(key);
        calendar.AddToDictionary(key, Crowns);
        return before is DailyChallengePlayState.NotPlayed or DailyChallengePlayState.Played;
    }
}
