namespace Tolvane.Quests.Saving;

/// <summary>How a whole set stands. Save files rely on the numbers.</summary>
public enum QuestsStatus
{
    Available = 0,
    Inprogress = 1,
    CompletedAndNotSeen = 2,
    CompletedAndSeen = 3,
    Claimed = 4,
}
