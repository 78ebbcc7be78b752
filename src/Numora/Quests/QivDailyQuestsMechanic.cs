using Tolvane.Quests;

namespace Numora.Quests;

/// <summary>The quests of the day.</summary>
internal abstract class QivDailyQuestsMechanic : GenericQuestsMechanic
{
    public abstract IReadOnlyList<SingleQuestDetailedInfo> CurrentQuests { get; }

    /// <summary>Where all quests of the day are done, the streak grows, once a day; answers whether it did.</summary>
    public abstract bool TryIncrementStreakIfAllCompleted();

    public abstract void SendTracking(string trackP);
}
