/*
 * Grants what a solved level has earned, records its result and returns the amounts for the reward
 * scene. Give works out the sums first and then runs each grant in its own Guard.Run, so that a
 * failing one does not keep the next from running. Reporting stands between the coin grant and
 * Remember on purpose of its figures, so the order matters. Give is to be called once for a level,
 * as each call adds the coins again.
 */
using Numora.Board;
using Numora.Chapters;
using Numora.Constants;
using Numora.Economy;
using Numora.Leaderboard;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Leaderboards;
using Tolvane.Tracking;

namespace Numora.Play.Series;

/// <summary>Gives what a solved level is worth and keeps its result, before anything is shown.</summary>
internal static class LevelGrant
{
    /// <summary>Whatever fails on the way, the rest is given.</summary>
    public static LevelReward Give(SolvedLevel level)
    {
        var mistakes = level.LevelProgressData.TotalMistakesMade;
        var equations = level.Equations.Count;
        var stars = level.TotalRackElements * GameConstants.LEADERBOARD_STAR_MULTIPLIER;
        var quests = new QuestProgress(level.LevelMode, equations, isFlawless: mistakes == 0);
        // Each equation is worth one coin and one point of chapter progress, so 9 equations give 9
        // of both.
        Guard.Run(() => DependencyProvider.Get<InventoryManager>()
            .AddToInventory(NumoraInventory.Coins, equations, GameTrackingConstants.TRACK_LEVEL_COMPLETE));
        Guard.Run(() => DependencyProvider.Get<SignalBus>().Fire(new GrantChapterProgressSignal(equations)));
        Guard.Run(() => Report(level, equations, stars));
        Guard.Run(() => Remember(level, mistakes));
        Guard.Run(quests.Report);
        // Stays an empty list if Earn fails, so the reward never carries null here.
        List<LeaderboardPanelData> leagueBefore = [];
        Guard.Run(() => leagueBefore = DependencyProvider.Get<LeaguesLeaderboardGameManager>().Earn(stars));
        // The quest values are read only now, after quests.Report has had its turn. Multiplier
        // keeps its default of 1, so Coins equals the number of equations until a video changes
        // it.
        return new LevelReward
        {
            Equations = equations,
            BaseStars = stars,
            LeagueBefore = leagueBefore,
            Mistakes = mistakes,
            LadderProgress = quests.LadderProgress,
            HasStreakGrown = quests.HasStreakGrown,
        };
    }

    /// <summary>
    /// Both steps share one guard in Give: if storing the result throws, the prompt count is not
    /// reset either.
    /// </summary>
    private static void Remember(SolvedLevel level, int mistakes)
    {
        var player = DependencyProvider.Get<PlayerProgressManager>();
        var seconds = level.LevelProgressData.GetTimeSpentOnGameBoardInSeconds;
        player.AddToPlayerLevelData(level.LevelMode, level.LevelIndex, new SingleLevelData { CompletionTime = seconds, FailedCount = mistakes });
        player.ResetPuPromptCountInCurrentLevel();
    }

    /// <summary>
    /// Runs after the coins were added and before Remember, so the balance includes this level's
    /// coins if that grant succeeded, while the completed counts are those from before the result
    /// was stored.
    /// </summary>
    private static void Report(SolvedLevel level, int equations, int stars)
    {
        var coins = DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);
        var progress = DependencyProvider.Get<ChaptersProgressManager>().GetChapterProgress().Progress;
        var player = DependencyProvider.Get<PlayerProgressManager>();
        var completed = $"{player.TotalModeLevelsCompleted}_{player.RelaxLevelIndex}_{player.ExpertLevelIndex}";
        Track.AddTracking(
            k: TrackingConstants.TRACK_GAME,
            p: DialogTrack.World,
            c: TrackingConstants.TRACK_COMPLETE,
            o: level.LevelDifficulty.ToString(),
            f: $"{equations}_{stars}_{equations}",
            g: $"{coins}_{progress}",
            s: $"{level.LevelProgressData.GetTimeSpentOnGameBoardInSeconds}_{completed}",
            immediate: true);
    }
}
