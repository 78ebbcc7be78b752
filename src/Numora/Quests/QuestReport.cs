using Tolvane.Quests;

namespace Numora.Quests;

/// <summary>What a solved day or a won duel was for the quests of the day.</summary>
/// <param name="IsQuestDone">It was the last one that its quest asked for.</param>
/// <param name="HasStreakGrown">It was the last quest of the day.</param>
internal readonly record struct QuestReport(bool IsQuestDone, bool HasStreakGrown)
{
    /// <summary>The quest of that type, if there is one today.</summary>
    public static SingleQuestDetailedInfo? Find(QuestType type) =>
        QivDailyQuestsMechanic.Current?.GetQuestsDetailedInfo().Quests.FirstOrDefault(quest => quest.QuestType == type);

    public static QuestReport Send(QuestType type, GamePeriodMetricType metric)
    {
        var wasOpen = Find(type)?.QuestStatus == SingleQuestStatus.InProgress;
        GamePeriodicMetricsHelper.AccumulateMetric(metric, 1);
        QuestsUpdater.UpdateProgress(new QuestProgressRequest(type, 1));
        return new QuestReport(
            wasOpen && Find(type)?.QuestStatus != SingleQuestStatus.InProgress,
            QivDailyQuestsMechanic.Current?.TryIncrementStreakIfAllCompleted() == true);
    }
}
