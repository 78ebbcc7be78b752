using Tolvane.Items;
using Tolvane.Quests.Saving;

namespace Tolvane.Quests;

/// <summary>What screens show of a whole set.</summary>
public sealed class QuestsDetailedInfo(
    IReadOnlyList<SingleQuestDetailedInfo> quests, IReadOnlyList<GenericGrantItem> rewards, QuestsFileHandler questsFileHandler)
{
    public IReadOnlyList<SingleQuestDetailedInfo> Quests => quests;

    public IReadOnlyList<GenericGrantItem> Rewards => rewards;

    /// <summary>As it was when this was made.</summary>
    public QuestsStatus QuestsStatus { get; } = questsFileHandler.QuestsDataObject.QuestsStatus;

    /// <summary>The player has seen that the set is done.</summary>
    public void OnViewCompletedQuests()
    {
        if (QuestsStatus == QuestsStatus.CompletedAndNotSeen)
            questsFileHandler.SetQuestsStatus(QuestsStatus.CompletedAndSeen);
    }
}

/// <summary>The status of a set as it is at each question.</summary>
public sealed class QuestsShortInfo(QuestsFileHandler questsFileHandler)
{
    public QuestsStatus QuestsStatus => questsFileHandler.QuestsDataObject.QuestsStatus;
}
