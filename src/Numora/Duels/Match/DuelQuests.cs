using Numora.Quests;
using Tolvane.Quests;

namespace Numora.Duels.Match;

/// <summary>What a won duel was for the quests of the day.</summary>
/// <param name="IsQuestDone">It was the last one that the quest asked for.</param>
/// <param name="HasStreakGrown">It was the last quest of the day.</param>
internal readonly record struct DuelQuests(bool IsQuestDone, bool HasStreakGrown)
{
    /// <summary>The quest that asks for duels, if there is one today.</summary>
    public static SingleQuestDetailedInfo? Quest =>
        QivDailyQuestsMechanic.Current?.GetQuestsDetailedInfo().Quests.FirstOrDefault(quest => quest.QuestType == QivQuestType.NumberOfDuels);

    public static DuelQuests Report()
    {
        var wasOpen = Quest?.QuestStatus == SingleQuestStatus.InProgress;
        QuestsUpdater.UpdateProgress(new QuestProgressRequest(QivQuestType.NumberOfDuels, 1));
        GamePeriodicMetricsHelper.AccumulateMetric(GamePeriodMetricType.DuelsPlayed, 1);
        return new DuelQuests(
            wasOpen && Quest?.QuestStatus != SingleQuestStatus.InProgress,
            QivDailyQuestsMechanic.Current?.TryIncrementStreakIfAllCompleted() == true);
    }
}
