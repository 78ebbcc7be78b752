/*
 * Compares progress with configured milestones, for one quest or for the average of a set, and
 * reports a milestone whose flag is not set yet. Both checks take the same path: compute a share,
 * find the milestone, set its saved flag, queue a record, then fire the signal through the
 * manager. The flags prevent repeats; the queue is only in memory.
 */
using Tolvane.Common;
using Tolvane.Quests.Config;
using Tolvane.Quests.Saving;

namespace Tolvane.Quests;

/// <summary>Reports milestones, at most one at each look, and keeps them until somebody takes them or a new set begins.</summary>
public sealed class QuestProgressMilestoneTracker(
    QuestsFileHandler file, QuestsManager questsManager, QuestsConfig questsConfig, QuestsFeatureEnum questsFeature)
{
    private readonly Queue<QuestProgressMilestoneReachedData> _milestoneUpdatesQueue = [];

    public int PendingMilestoneUpdates => _milestoneUpdatesQueue.Count;

    public void ClearMilestoneUpdatesQueue() => _milestoneUpdatesQueue.Clear();

    public bool TryConsumeMilestoneUpdate(out QuestProgressMilestoneReachedData? data) => _milestoneUpdatesQueue.TryDequeue(out data);

    public void CheckAndFireIfSingleProgressMilestoneReached(SingleQuest quest, SingleQuestData questData)
    {
        var share = ShareOf(questData);
        var index = FindReached(quest.ProgressMilestones, questData.ProgressMilestonesReached, share);
        if (index < 0)
            return;

        // Flagged before the signal fires, so a listener that calls back into this check does not
        // get the same milestone again.
        questData.SetProgressMilestonesReached(index);
        _milestoneUpdatesQueue.Enqueue(new QuestProgressMilestoneReachedData(questData.QuestType, share));
        questsManager.FireSingleQuestProgressMilestoneReachedSignal(questsFeature, questData.QuestType, share);
        Dudodu.Log($"Single quest progress milestone reached: {questData.QuestType} {share}");
    }

    public void CheckAndFireIfQuestsProgressMilestoneReached()
    {
        // An empty set must stop here, because Average throws on an empty sequence.
        if (file.QuestsDataObject is not { QuestsData.Count: > 0, ProgressMilestonesReached: { } reached })
            return;

        var share = file.GetQuestsData().Average(ShareOf);
        var index = FindReached(questsConfig.ProgressMilestones, reached, share);
        if (index < 0)
            return;

        reached[index] = true;
        file.QuestsDataObject.DirtyBit = true;
        _milestoneUpdatesQueue.Enqueue(new QuestProgressMilestoneReachedData(null, share));
        questsManager.FireQuestsProgressMilestoneReachedSignal(questsFeature, share);
        Dudodu.Log($"Quests progress milestone reached: {share}");
    }

    /// <summary>
    /// The cast avoids integer division. With targets 5 and 10, progress 5 gives 0.5, since the
    /// running target is by then 10.
    /// </summary>
    private static float ShareOf(SingleQuestData quest) => quest.QuestProgress / (float)quest.QuestTarget;

    /// <summary>The first one that is passed and not reported; -1 without one.</summary>
    private static int FindReached(IReadOnlyList<float> milestones, List<bool> reached, float share)
    {
        // The shorter list sets the limit, so a configured milestone without a saved flag is
        // passed over instead of being indexed out of range.
        for (var i = 0; i < Math.Min(milestones.Count, reached.Count); i++)
        {
            if (!reached[i] && milestones[i] <= share)
                return i;
        }

        return -1;
    }
}

/// <param name="QuestType">Null for a whole set.</param>
/// <param name="ProgressReached">A share of the target.</param>
public sealed record QuestProgressMilestoneReachedData(QuestType? QuestType, float ProgressReached);
