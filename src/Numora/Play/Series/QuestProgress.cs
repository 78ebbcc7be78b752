/*
 * Turns one solved level into progress for the ladder, the daily quests and the periodic metrics.
 * Report is the way in: ladder first, then daily quests, then the streak. LadderProgress and
 * HasStreakGrown are its results and mean nothing before it has run.
 */
using Numora.Board;
using Numora.Constants;
using Numora.Quests;
using Tolvane.Core;
using Tolvane.Quests;

namespace Numora.Play.Series;

/// <summary>Tells the quests what a solved level counts for.</summary>
internal sealed class QuestProgress(LevelMode mode, int equations, bool isFlawless)
{
    /// <summary>0 while the ladder is closed.</summary>
    public int LadderProgress { get; private set; }

    public bool HasStreakGrown { get; private set; }

    /// <summary>
    /// Each call sends the counts again, so it belongs once to a solved level.
    /// </summary>
    public void Report()
    {
        ReportToLadder();
        ReportToDailyQuests();
        // Asked last, so that the check for completed quests follows this level's counts. Without
        // a current mechanic the null compares as false.
        HasStreakGrown = QivDailyQuestsMechanic.Current?.TryIncrementStreakIfAllCompleted() == true;
    }

    private void ReportToLadder()
    {
        var levels = DependencyProvider.Get<PlayerProgressManager>().TotalLevelsCompleted;
        var ladder = DependencyProvider.Get<VureRivuroFeatureController>();
        // Reaching the unlock level exactly is enough.
        if (!ladder.IsInVariant || levels < ladder.UnlockLevel)
            return;

        // Twelve equations give 24 while double progress is active, otherwise 12.
        LadderProgress = ladder.IsTwoXProgressActive ? 2 * equations : equations;
        QuestsUpdater.UpdateProgress(new QuestProgressRequest(VureRivuroQuestType.CompleteEquations, LadderProgress));
        VureRivuroDailyQuestMechanic.Current?.SetUnclaimedQuestsCount();
    }

    private void ReportToDailyQuests()
    {
        var counts = Counts().ToList();
        foreach (var (quest, _, count) in counts)
            QuestsUpdater.UpdateProgress(new QuestProgressRequest(quest, count));
        foreach (var (_, metric, count) in counts)
            GamePeriodicMetricsHelper.AccumulateMetric(metric, count);
        // Statuses are read after the updates above, and one event goes out however many quests
        // match.
        if (QivDailyQuestsMechanic.Current is { } daily && daily.GetQuestsDetailedInfo().Quests.Any(quest => IsUnderWay(quest, counts)))
            daily.SendTracking(GameTrackingConstants.TRACK_DQ_PROGRESS);
    }

    private static bool IsUnderWay(SingleQuestDetailedInfo quest, List<(QuestType Quest, GamePeriodMetricType Metric, int Count)> counts) =>
        quest.QuestStatus == SingleQuestStatus.InProgress && counts.Exists(count => count.Quest == quest.QuestType);

    /// <summary>
    /// An expert level with 12 equations and no errors gives four entries: 12, then 1 each for
    /// total, expert and flawless. Any mode but Expert counts as relax.
    /// </summary>
    private IEnumerable<(QuestType Quest, GamePeriodMetricType Metric, int Count)> Counts()
    {
        yield return (QivQuestType.NumberOfEquations, GamePeriodMetricType.EquationsSolved, equations);
        yield return (QivQuestType.NumberOfTotalLevels, GamePeriodMetricType.TotalLevelsSolved, 1);
        if (mode == LevelMode.Expert)
            yield return (QivQuestType.NumberOfExpertLevels, GamePeriodMetricType.ExpertLevelsSolved, 1);
        else
            yield return (QivQuestType.NumberOfRelaxLevels, GamePeriodMetricType.RelaxLevelsSolved, 1);
        if (isFlawless)
            yield return (QivQuestType.NumberOfLevelsWithoutErrors, GamePeriodMetricType.LevelsWithoutErrors, 1);
    }
}
