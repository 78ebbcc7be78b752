using Tolvane.Items;
using Tolvane.Quests.Config;
using Tolvane.Quests.Saving;

namespace Tolvane.Quests;

/// <summary>What screens show of a quest, always as it is now.</summary>
public sealed class SingleQuestDetailedInfo(SingleQuest quest, SingleQuestData data, IReadOnlyList<GenericGrantItem> rewards)
{
    public IReadOnlyList<GenericGrantItem> Rewards => rewards;

    public QuestType QuestType => QuestType.GetEnumValue(quest.QuestType);

    /// <summary>With the target as its argument.</summary>
    public string QuestName => quest.QuestName;

    /// <summary>Goes on counting beyond the target.</summary>
    public int CurrentProgress => data.QuestProgress;

    public int PreviousProgress => data.QuestLastProgress;

    /// <summary>What the player was last shown.</summary>
    public int LastSeenProgress => data.LastSeenProgress;

    public int TargetProgress => data.QuestTarget;

    public SingleQuestStatus QuestStatus => data.QuestStatus;

    /// <summary>The player has seen that the quest is done.</summary>
    public void OnViewCompletedQuest()
    {
        if (data.QuestStatus == SingleQuestStatus.CompletedAndNotSeen)
            data.UpdateQuestStatus(SingleQuestStatus.CompletedAndSeen);
    }
}
