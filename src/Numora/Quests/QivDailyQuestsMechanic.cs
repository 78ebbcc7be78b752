using Tolvane.Core;
using Tolvane.Quests;

namespace Numora.Quests;

/// <summary>The quests of the day.</summary>
internal abstract class QivDailyQuestsMechanic : GenericQuestsMechanic
{
    /// <summary>Null until there are such quests.</summary>
    public static QivDailyQuestsMechanic? Current =>
        DependencyProvider.Get<QuestsManager>().GetQuestsMechanic(GameQuestsFeatureEnum.DailyQuest) as QivDailyQuestsMechanic;

    /// <summary>Told the seconds until new quests come, every second.</summary>
    public Action<long>? OnTimerChangedAction { get; set; }

    public Action? OnQuestCompleteAction { get; set; }

    public abstract IReadOnlyList<SingleQuestDetailedInfo> CurrentQuests { get; }

    /// <summary>Where all quests of the day are done, the streak grows, once a day; answers whether it did.</summary>
    public abstract bool TryIncrementStreakIfAllCompleted();

    /// <summary>Days in a row on which all quests were done.</summary>
    public abstract int GetCurrentStreak();

    public abstract void SendTracking(string trackP);
}
