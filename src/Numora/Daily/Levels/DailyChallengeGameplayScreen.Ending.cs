using Numora.Board;
using Numora.Constants;
using Numora.Daily;
using Numora.Economy;
using Numora.Grants;
using Numora.Play.Screens;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Inventory;

namespace Numora.Daily.Levels;

/// <summary>What a solved day is worth.</summary>
internal sealed partial class DailyChallengeGameplayScreen
{
    private const int CoinsForNewDay = 30;
    private const int StarsForNewDay = 100;

    private LevelRewards<SolvedDay>? _levelRewards;

    private DailyChallengePlayState Crowns => UiManager.GetMistakesMade() switch
    {
        <= 0 => DailyChallengePlayState.ThreeCrown,
        <= 2 => DailyChallengePlayState.TwoCrown,
        _ => DailyChallengePlayState.OneCrown,
    };

    protected override async Task DoOnLevelCompleted(LevelCompleteSignal signal)
    {
        var isNewDay = RememberDay();
        var (coins, stars) = isNewDay ? (CoinsForNewDay, StarsForNewDay) : (0, 0);
        var solved = new SolvedDay(
            LevelProgress, signal.Equations, GamePlayReferencesProvider.CellsContainer, GamePlayTopHud, TryShowInterstitialAds,
            stars, coins, Crowns);
        _levelRewards = new LevelRewards<SolvedDay>(RewardTemplates.Day, solved, ContentToReParent!)
        {
            GrantPlainly = () => GrantPlainly(coins),
            LeadOn = HomeDoor.Open,
        };
        await Step.Try(() => base.DoOnLevelCompleted(signal));
        LevelProgress.AddToTotalEquationsSolved(signal.Equations.Count);
        _levelRewards.Grant();
        await Step.Try(WaitForCellAnimations);
        _levelRewards.ShowAndLeadOn();
    }

    protected override void GrantIfOwed() => _levelRewards?.Grant();

    private static void GrantPlainly(int coins)
    {
        if (coins > 0)
            DependencyProvider.TryGetInstance<InventoryManager>()?
                .AddToInventory(NumoraInventory.Coins, coins, GameTrackingConstants.TRACK_DAILY_CHALLENGE_REWARD_GRANT);
    }

    /// <summary>Keeps the latest result, also a worse one; answers whether the day is solved for the first time.</summary>
    private bool RememberDay()
    {
        if (DependencyProvider.TryGetInstance<CalendarProgressManager>() is not { } calendar)
            return false;

        var key = CalendarProgressManager.GetDateKey(Day.Day, Day.Month, Day.Year);
        var before = calendar.GetDailyChallengePlayState(key);
        calendar.AddToDictionary(key, Crowns);
        return before is DailyChallengePlayState.NotPlayed or DailyChallengePlayState.Played;
    }
}
