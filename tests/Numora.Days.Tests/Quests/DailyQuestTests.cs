/*
 * Follows daily quests through claiming, saving, restarts and midnight, and checks how they are
 * chosen and how large they are. Progress is reported through QuestsUpdater, as Finish does, and
 * the outcome is read back from the mechanic, the inventory or the open popup. Time is moved by
 * the game's clock: SkipTo inside a Restart for long gaps, Advance for what must happen while the
 * game runs.
 */
using Numora.Economy;
using Numora.Grants.Boxes;
using Numora.Quests;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Metrics;
using Tolvane.Quests;
using Tolvane.Screens;

namespace Numora.Tests.Quests;

public sealed class DailyQuestTests : RunningGame
{
    /// <summary>
    /// Fetched on each use, so that after a Restart the tests ask the mechanic that is current
    /// then.
    /// </summary>
    private static QivDailyQuestsMechanic Quests => QivDailyQuestsMechanic.Current!;

    private static IReadOnlyList<SingleQuestDetailedInfo> Today => Quests.GetQuestsDetailedInfo().Quests;

    private static int Coins => Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);

    [Fact]
    public void A_box_is_paid_once_also_over_a_restart_and_midnight_brings_new_quests_into_the_open_popup()
    {
        Finish(Today[0]);
        ScreenManager.OpenPopup<DailyQuestPopup>(new ZumScreenData());
        Settle();
        var coins = Coins;
        Game.Tap("Quest1/Claim");
        Assert.Equal(coins + 20, Coins);
        Settle();
        Assert.True(ScreenManager.IsPopupOpen(typeof(MysteryBoxGrantPopup)));
        // The box must be gone before the second claim and the save, so that its grant is over.
        Game.AdvanceUntil(() => !ScreenManager.IsPopupOpen(typeof(MysteryBoxGrantPopup)));
        Assert.False(Quests.ClaimSingleQuestRewards(0));

        // Saved by hand, so that the claimed status and the coins are there to be loaded after the
        // restart.
        Game.Finish(Get<CommonDataHandler>().SaveAllFileData());
        Restart(() => BootDependencyEvents.OnRestartGame!("test"));
        Assert.Equal(SingleQuestStatus.Claimed, Today[0].QuestStatus);
        Assert.False(Quests.ClaimSingleQuestRewards(0));
        Assert.Equal(coins + 20, Coins);

        // Thirty seconds before midnight the finished quest is still shown. The day then changes
        // with the popup open, and Today gives the new quest for the last check.
        Restart(() => Game.SkipTo(Midnight(1).AddSeconds(-30)));
        ScreenManager.OpenPopup<DailyQuestPopup>(new ZumScreenData());
        Settle();
        Assert.False(Game.Shows($"0/{Today[0].TargetProgress}"));
        Game.Advance(30);
        Assert.True(Game.Shows($"0/{Today[0].TargetProgress}"));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0)]
    public void The_streak_outlives_a_night_but_not_a_day_without_quests(int days, int expected)
    {
        foreach (var quest in Today)
            Finish(quest);
        Assert.True(Quests.TryIncrementStreakIfAllCompleted());
        Assert.False(Quests.TryIncrementStreakIfAllCompleted());
        // One day on, the streak was kept up yesterday. Two days on, a whole day lies between
        // without a finished quest, and it falls to 0.
        Restart(() => Game.SkipTo(Midnight(days).AddHours(9)));
        Assert.Equal(expected, Quests.GetCurrentStreak());
        Assert.All(Today, quest => Assert.Equal(0, quest.CurrentProgress));
    }

    [Fact]
    public void Nobody_is_asked_for_what_is_closed()
    {
        var config = Enumerable.Range(0, 40).SelectMany(_ =>
        {
            // An old date makes the next check draw new quests; forty draws give chance enough
            // room.
            Quests.QuestsFileHandler.QuestsDataObject.QuestDay = default(DateTime);
            Quests.CheckAndResetDailyQuests();
            return Today.Select(quest => quest.QuestType).Prepend(null).ToList();
        }).ToList();
        Assert.DoesNotContain(QivQuestType.NumberOfDuels, config);
        // Each draw adds one null to its quests, so 160 is 40 × (1 + 3).
        Assert.Equal(160, config.Count);
    }

    [Theory]
    [InlineData(1.1f, 1, 5, 5)]
    [InlineData(1.1f, 1, 50, 16)]
    [InlineData(1, 10, 20, 14)]
    [InlineData(1, 15, 20, 15)]
    public void A_quest_asks_for_about_a_usual_day(float multiplier, int least, int most, int expected)
    {
        Restart(() => Game.SkipTo(Midnight(10).AddHours(9)));
        var store = Get<PeriodicMetricsDataHandler>();
        // Adding 0 counts nothing, but touches the metric before its data is fetched below.
        store.AddData(PeriodicMetricPeriodType.Day, (PeriodMetricType)GamePeriodMetricType.EquationsSolved, 0);
        var played = store.GetData(PeriodicMetricPeriodType.Day, PeriodMetricType.SessionCount)!.GetData();
        var solved = store.GetData(PeriodicMetricPeriodType.Day, (PeriodMetricType)GamePeriodMetricType.EquationsSolved)!.GetData();
        (played[7], played[9]) = ([1], [1]);
        (solved[7], solved[8], solved[9]) = ([12], [5], [8, 4]);

        var condition = new DailyQuestCondition
        {
            MetricType = GamePeriodMetricType.EquationsSolved,
            Multiplier = multiplier,
            MinTarget = least,
            MaxTarget = most,
        };
        // The days hold 12, 5 and 8 + 4 equations, 29 in all, and two of them have a session. 29 /
        // 2 = 14.5 agrees with the 14 expected at multiplier 1, and 15.95 with the 16 at 1.1. A
        // most of 5 or a least of 15 then overrules it.
        Assert.Equal(expected, condition.CalculateRubberBandedTarget([]));
    }

    private static void Finish(SingleQuestDetailedInfo quest) =>
        QuestsUpdater.UpdateProgress(new QuestProgressRequest(quest.QuestType, quest.TargetProgress - quest.CurrentProgress, "test"));

    private DateTimeOffset Midnight(int days) => new DateTimeOffset(Game.Time.Now.Date, Game.Time.Now.Offset).AddDays(days);
}
