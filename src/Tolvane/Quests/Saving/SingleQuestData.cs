/*
 * Holds the saved state of one quest: its progress, its list of rising steps, its status and its
 * milestone flags. Initialize starts the record afresh; after that, progress added while the quest
 * is in progress moves the target index on and completes the quest once the last target is passed.
 * Changes reach the save only through the dirty bit of the owning set, so AssignDataModifier has
 * to come first, also after loading.
 */
using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Quests.Saving;

/// <summary>How far one quest of a set is.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SingleQuestData
{
    /// <summary>
    /// Not serialized, as the class is opt-in, so it is null after loading until it is assigned.
    /// </summary>
    private QuestsDataObject? _dataObject;

    [JsonProperty("qtype")] public string QuestTypeString { get; private set; } = "";

    /// <summary>Not capped at the target.</summary>
    [JsonProperty("qp")] public int QuestProgress { get; private set; }

    [JsonProperty("qlp")] public int QuestLastProgress { get; private set; }

    /// <summary>What the player was last shown.</summary>
    [JsonProperty("lsp")] public int LastSeenProgress { get; private set; }

    [JsonProperty("qs")] public SingleQuestStatus QuestStatus { get; private set; }

    [JsonProperty("qpmr")] public List<bool> ProgressMilestonesReached { get; private set; } = [];

    [JsonProperty("qt")] private List<int>? QuestTargets { get; set; }

    /// <summary>
    /// Counts the targets passed, so it equals the number of targets once all are reached;
    /// QuestTarget therefore clamps it.
    /// </summary>
    [JsonProperty("qti"), JsonConverter(typeof(Within), 0, 1000)] private int QuestTargetIndex { get; set; }

    /// <summary>The running target; the last one when all are reached.</summary>
    public int QuestTarget => QuestTargets is { Count: > 0 } targets ? targets[Math.Min(QuestTargetIndex, targets.Count - 1)] : 1;

    public QuestType QuestType => QuestType.GetEnumValue(QuestTypeString);

    public void Initialize(string questType, int questProgress, List<int> questTargets, int progressMilestonesCount)
    {
        (QuestTypeString, QuestProgress, QuestTargets) = (questType, questProgress, questTargets);
        (QuestTargetIndex, QuestLastProgress, LastSeenProgress, QuestStatus) = (0, 0, 0, SingleQuestStatus.InProgress);
        ProgressMilestonesReached = [.. new bool[progressMilestonesCount]];
        MarkAsDirty();
    }

    public void AssignDataModifier(QuestsDataObject dataObject) => _dataObject = dataObject;

    /// <summary>Only a quest that is not done yet counts.</summary>
    public void IncrementQuestProgress(int delta)
    {
        if (QuestStatus != SingleQuestStatus.InProgress)
            return;

        (QuestLastProgress, QuestProgress) = (QuestProgress, QuestProgress + delta);
        // Runs after the sum is stored, because it compares the new progress with the targets and
        // may end the quest.
        CheckAndUpdateQuestTarget();
        MarkAsDirty();
    }

    public bool IsCompleted() => QuestStatus is SingleQuestStatus.CompletedAndNotSeen or SingleQuestStatus.CompletedAndSeen;

    public bool IsClaimed() => QuestStatus == SingleQuestStatus.Claimed;

    public void UpdateQuestStatus(SingleQuestStatus status)
    {
        QuestStatus = status;
        MarkAsDirty();
    }

    public void SetLastSeenProgress()
    {
        LastSeenProgress = QuestProgress;
        MarkAsDirty();
    }

    public void SetProgressMilestonesReached(int index)
    {
        // An index beyond the saved flags is ignored instead of throwing.
        if (index < ProgressMilestonesReached.Count)
            ProgressMilestonesReached[index] = true;
        MarkAsDirty();
    }

    /// <summary>One large step can pass several targets.</summary>
    private void CheckAndUpdateQuestTarget()
    {
        // Without targets the count is still 1, matching the fallback target of 1 in QuestTarget.
        var count = Math.Max(1, QuestTargets?.Count ?? 0);
        // With targets 5 and 10, a step from 0 to 12 moves the index to 1, then 2, and the quest
        // is done; a step to 7 stops at 1. The count check ends the loop, since QuestTarget stays
        // at the last target.
        while (QuestTargetIndex < count && QuestProgress >= QuestTarget)
            QuestTargetIndex++;
        if (QuestTargetIndex >= count)
            QuestStatus = SingleQuestStatus.CompletedAndNotSeen;
    }

    private void MarkAsDirty()
    {
        if (_dataObject != null)
            _dataObject.DirtyBit = true;
    }
}
