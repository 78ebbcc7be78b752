/*
 * Adds the player's progress to the running quests, tells how they stand, and pays for them. The
 * place ties things together: index i means CurrentQuests[i], the saved quest i and the rewards of
 * place i in the config. A request raises the matching quests first, then the set may become
 * completed, and only then are the milestones of the set checked. Claiming changes the saved
 * status before it grants, which is what makes a second claim fail.
 */
using Tolvane.Common;
using Tolvane.Quests.Saving;

namespace Tolvane.Quests;

/// <summary>What the quests count, and what they are worth.</summary>
public abstract partial class GenericQuestsMechanic
{
    /// <summary>
    /// The rewards belong to the place, not to the quest, so a quest that took another's place is
    /// worth the same.
    /// </summary>
    public SingleQuestDetailedInfo GetSingleQuestDetailedInfo(int index) =>
        new(CurrentQuests[index], QuestsFileHandler.GetQuestData(index), QuestsConfig.Quests[index].Rewards);

    public QuestsDetailedInfo GetQuestsDetailedInfo() =>
        new([.. CurrentQuests.Select((_, index) => GetSingleQuestDetailedInfo(index))], QuestsConfig.QuestRewards, QuestsFileHandler);

    public QuestsShortInfo GetQuestsShortInfo() => new(QuestsFileHandler);

    /// <summary>Several quests can count the same.</summary>
    public void UpdateQuestProgress(QuestProgressRequest request)
    {
        if (!IsFeatureUnlocked)
            return;

        for (var i = 0; i < CurrentQuests.Count; i++)
        {
            var saved = QuestsFileHandler.GetQuestData(i);
            // Only quests in progress count; with two such quests of the type, a delta of 3 goes
            // to both in full.
            if (CurrentQuests[i].QuestType != request.QuestType.Value || saved.QuestStatus != SingleQuestStatus.InProgress)
                continue;

            saved.IncrementQuestProgress(request.ProgressDelta);
            ProgressMilestoneTracker.CheckAndFireIfSingleProgressMilestoneReached(CurrentQuests[i], saved);
        }

        CheckIfQuestsCompleted();
        ProgressMilestoneTracker.CheckAndFireIfQuestsProgressMilestoneReached();
    }

    /// <summary>The player is shown how far the quests are: one of them, or all for -1.</summary>
    public void SetLastSeenProgress(int index)
    {
        foreach (var (place, quest) in QuestsFileHandler.GetQuestsData().Index())
        {
            if (index == -1 || place == index)
                quest.SetLastSeenProgress();
        }
    }

    /// <summary>Answers false, and changes nothing, unless the quest is done and not claimed yet.</summary>
    public bool MarkSingleQuestClaimed(int index)
    {
        // The count is checked before GetQuestData is asked, so an index past the end answers
        // false. Marking alone pays nothing, and ClaimSingleQuestRewards then refuses the quest.
        if (index >= CurrentQuests.Count || !QuestsFileHandler.GetQuestData(index).IsCompleted())
        {
            Dudodu.Log("Single quest not completed");
            return false;
        }

        QuestsFileHandler.GetQuestData(index).UpdateQuestStatus(SingleQuestStatus.Claimed);
        return true;
    }

    /// <summary>Grants a completed quest's rewards, once; answers whether it did.</summary>
    public bool ClaimSingleQuestRewards(int index)
    {
        if (!MarkSingleQuestClaimed(index))
            return false;

        var rewards = QuestsConfig.Quests[index].Rewards;
        QuestsManager.GrantSingleQuestRewards(rewards, QuestsFeature);
        QuestsManager.FireSingleQuestRewardGrantedSignal(rewards, QuestsFeature, index);
        return true;
    }

    /// <summary>Grants what the whole set is worth, once.</summary>
    public void ClaimQuestsRewards()
    {
        if (!QuestsFileHandler.IsQuestCompletedOrClaimed() || QuestsFileHandler.QuestsDataObject.QuestsStatus == QuestsStatus.Claimed)
        {
            Dudodu.Log("Quests not completed");
            return;
        }

        QuestsFileHandler.SetQuestsStatus(QuestsStatus.Claimed);
        QuestsManager.GrantQuestsRewards(QuestsConfig.QuestRewards, QuestsFeature);
        QuestsManager.FireQuestsRewardGrantedSignal(QuestsConfig.QuestRewards, QuestsFeature);
    }

    private void CheckIfQuestsCompleted()
    {
        // Both early states are tested together, then the completion. A set already
        // CompletedAndNotSeen or Claimed is left alone, so later progress cannot make it claimable
        // again.
        if (QuestsFileHandler.QuestsDataObject.QuestsStatus is QuestsStatus.Available or QuestsStatus.Inprogress && QuestsFileHandler.IsQuestCompleted())
            QuestsFileHandler.SetQuestsStatus(QuestsStatus.CompletedAndNotSeen);
    }
}
