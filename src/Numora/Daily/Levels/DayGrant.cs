/*
 * Grants the coins and stars of a solved daily challenge and returns them as a DayReward. Give
 * takes coins, tracking, quests and league in turn, each in a Guard.Run of its own, so that one
 * failing step does not hold up the next. What a failed step should have filled keeps the value it
 * was declared with.
 */
using Numora.Chapters;
using Numora.Constants;
using Numora.Economy;
using Numora.Leaderboard;
using Numora.Quests;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Leaderboards;
using Tolvane.Tracking;

namespace Numora.Daily.Levels;

/// <summary>Gives what a solved day is worth, before anything is shown.</summary>
internal static class DayGrant
{
    private static InventoryManager Inventory => DependencyProvider.Get<InventoryManager>();

    /// <summary>Whatever fails on the way, the rest is given.</summary>
    public static DayReward Give(SolvedDay day)
    {
        if (day.CoinsCollected > 0)
            Guard.Run(() => Inventory.AddToInventory(
                NumoraInventory.Coins, day.CoinsCollected, GameTrackingConstants.TRACK_LEVEL_COMPLETE));
        // Comes after the coins because Report reads the balance, which is meant to hold this
        // day's coins already.
        Guard.Run(() => Report(day));
        var quests = default(QuestReport);
        Guard.Run(() => quests = QuestReport.Send(QivQuestType.NumberOfDailyChallenges, GamePeriodMetricType.DailyChallengesCompleted));
        // The empty list stays if Earn throws, so that the required LeagueBefore still has a
        // value.
        List<LeaderboardPanelData> leagueBefore = [];
        Guard.Run(() => leagueBefore = DependencyProvider.Get<LeaguesLeaderboardGameManager>().Earn(day.StarsCollected));
        return new DayReward
        {
            BaseCoins = day.CoinsCollected,
            BaseStars = day.StarsCollected,
            LeagueBefore = leagueBefore,
            Quests = quests,
        };
    }

    private static void Report(SolvedDay day)
    {
        var coins = Inventory.GetCountForItem(NumoraInventory.Coins);
        var progress = DependencyProvider.Get<ChaptersProgressManager>().GetChapterProgress().Progress;
        // With 20 coins, 3 stars and three crowns, f reads "20_3_0_3".
        Track.AddTracking(
            k: TrackingConstants.TRACK_GAME,
            p: DialogTrack.World,
            c: TrackingConstants.TRACK_COMPLETE,
            f: $"{day.CoinsCollected}_{day.StarsCollected}_0_{day.CrownsCount}",
            g: $"{coins}_{progress}",
            s: $"{day.LevelProgressData.GetTimeSpentOnGameBoardInSeconds}");
    }
}
