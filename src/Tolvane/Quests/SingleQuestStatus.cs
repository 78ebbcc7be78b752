namespace Tolvane.Quests;

/// <summary>Save files rely on the numbers.</summary>
public enum SingleQuestStatus
{
    InProgress = 0,
    CompletedAndNotSeen = 1,
    CompletedAndSeen = 2,
    Claimed = 3,
}
