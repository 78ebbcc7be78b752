using Numora.Constants;
using Tolvane.Core.Conditionals;
using Tolvane.Quests;
using Tolvane.Quests.Config;
using Tolvane.Tracking;

namespace Numora.Quests;

/// <summary>Draws the quests of a day by chance.</summary>
/// <param name="isOpen">Whether the player can do such a quest today.</param>
internal sealed class QivQuestsProvider(Func<QuestType, bool> isOpen) : QuestsProvider
{
    public override List<SingleQuest> GetNewQuests()
    {
        var quests = base.GetNewQuests();
        string Describe(int index) => quests.Count > index ? GetTracking(quests[index], index) : "";
        Track.AddTracking(
            TrackingConstants.TRACK_LOCAL, GameTrackingConstants.TRACK_DQ_ALLOCATION, QivDailyQuestsMechanic.TrackTime,
            Describe(0), Describe(1), Describe(2), $"{QivDailyQuestsMechanic.Current?.GetCurrentStreak()}");
        return quests;
    }

    public override SingleQuest GetNewQuest(SingleQuestConfig slot, List<string> taken) => FixTargets(GetRandomAvailableQuest(slot, taken));

    /// <summary>A place that has nothing to offer takes a quest of another.</summary>
    private SingleQuest GetRandomAvailableQuest(SingleQuestConfig slot, List<string> taken)
    {
        var available = slot.AllPossibleQuests.FindAll(IsAvailable);
        if (available.Count == 0)
            available = [.. QuestsConfig.Quests.SelectMany(other => other.AllPossibleQuests).Where(IsAvailable)];
        return available[Random.Shared.Next(available.Count)];

        bool IsAvailable(SingleQuest quest) => isOpen(QuestType.GetEnumValue(quest.QuestType)) && !taken.Contains(quest.QuestType);
    }

    /// <summary>What the quest asks for follows the player's habits of today, not those of a later look.</summary>
    private static SingleQuest FixTargets(SingleQuest quest) => new()
    {
        QuestType = quest.QuestType,
        QuestName = quest.QuestName,
        ProgressMilestones = quest.ProgressMilestones,
        Targets = new ConditionalList<int> { Items = quest.Targets.Evaluate().ConvertAll(target => new ConditionalEntry<int> { Value = target }) },
    };

    private static string GetTracking(SingleQuest quest, int index) =>
        $"dq_{index + 1}_{quest.QuestType}_{quest.Targets.Items.FirstOrDefault()?.Value}";
}
