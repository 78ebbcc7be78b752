using Tolvane.Items;

namespace Tolvane.Quests;

/// <summary>What screens show of a quest.</summary>
public abstract class SingleQuestDetailedInfo
{
    public abstract QuestType QuestType { get; }

    /// <summary>With the target as its argument.</summary>
    public abstract string QuestName { get; }

    /// <summary>Goes on counting beyond the target.</summary>
    public abstract int CurrentProgress { get; }

    public abstract int TargetProgress { get; }

    /// <summary>What the player was last shown.</summary>
    public abstract int LastSeenProgress { get; }

    public abstract SingleQuestStatus QuestStatus { get; }

    public abstract IReadOnlyList<GenericGrantItem> Rewards { get; }

    /// <summary>The player has seen that the quest is done.</summary>
    public abstract void OnViewCompletedQuest();
}
