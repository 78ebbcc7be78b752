/*
 * Completes the first quest in progress by reporting its missing progress through QuestsUpdater.
 */
using Numora.Quests;
using Tolvane.DeveloperTools;
using Tolvane.Quests;
using Tolvane.Quests.Saving;

namespace Numora.DeveloperTools;

internal static class QuestCheats
{
    /// <summary>Does the first open quest, and answers what it was.</summary>
    public static string CompleteNext()
    {
        // No quest mechanic and no open quest both give null, and so the same message.
        var open = QivDailyQuestsMechanic.Current is { } quests
            ? quests.GetQuestsDetailedInfo().Quests.FirstOrDefault(quest => quest.QuestStatus == SingleQuestStatus.InProgress)
            : null;
        if (open == null)
            throw new WrongEntryException("There is no open quest today.");

        // Sends just the rest: with 4 of 10 done, 6.
        QuestsUpdater.UpdateProgress(new QuestProgressRequest(open.QuestType, open.TargetProgress - open.CurrentProgress, "cheats"));
        // Read anew, since the update may have completed the last quest.
        if (QivDailyQuestsMechanic.Current!.GetQuestsDetailedInfo().QuestsStatus == QuestsStatus.CompletedAndNotSeen)
            QivDailyQuestsMechanic.Current.IncrementStreak();
        return $"Done: {open.QuestType}.";
    }
}
