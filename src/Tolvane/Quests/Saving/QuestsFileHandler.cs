using Tolvane.Data;
using Tolvane.Quests.Config;

namespace Tolvane.Quests.Saving;

/// <summary>Keeps the running set of a feature.</summary>
public abstract class QuestsFileHandler(string fileName) : FileHandler
{
    public override string FileName => fileName;

    public override DataObject DataObj => Data ??= MakeData();

    public QuestsDataObject QuestsDataObject => (QuestsDataObject)DataObj;

    public List<SingleQuestData> GetQuestsData() => QuestsDataObject.QuestsData;

    public SingleQuestData GetQuestData(int index) => GetQuestsData()[index];

    /// <summary>To be called once after loading: from then on every change of a quest is saved.</summary>
    public void AssignDataModifiers() => GetQuestsData().ForEach(quest => quest.AssignDataModifier(QuestsDataObject));

    /// <summary>Replaces the set.</summary>
    public void SetNewQuestsData(IReadOnlyList<SingleQuest> newQuests, long startTimestamp, long endTimestamp, int progressMilestonesCount)
    {
        var data = QuestsDataObject;
        data.QuestId++;
        (data.QuestStartTimestamp, data.QuestEndTimestamp) = (startTimestamp, endTimestamp);
        data.QuestsData = [.. newQuests.Select(quest => Begin(quest, new SingleQuestData()))];
        data.QuestsStatus = QuestsStatus.Available;
        data.ProgressMilestonesReached = [.. new bool[progressMilestonesCount]];
        data.DirtyBit = true;
    }

    /// <summary>From now on the record is that of this quest. What it asks for is fixed now.</summary>
    public SingleQuestData Begin(SingleQuest quest, SingleQuestData data)
    {
        var targets = quest.Targets.Evaluate();
        data.AssignDataModifier(QuestsDataObject);
        data.Initialize(quest.QuestType, 0, targets.Count == 0 ? [1] : targets, quest.ProgressMilestones.Count);
        return data;
    }

    /// <summary>Remembers what the set asks for, before another takes its place.</summary>
    public void SetPreviousQuestsData() =>
        QuestsDataObject.PreviousQuestTypes = GetQuestsData().ConvertAll(quest => quest.QuestTypeString);

    public void SetQuestsStatus(QuestsStatus status)
    {
        QuestsDataObject.QuestsStatus = status;
        QuestsDataObject.DirtyBit = true;
    }

    public bool IsQuestCompleted() => GetQuestsData().TrueForAll(quest => quest.IsCompleted());

    public bool IsQuestCompletedOrClaimed() => GetQuestsData().TrueForAll(quest => quest.IsCompleted() || quest.IsClaimed());

    public bool AreAllQuestsClaimed() => GetQuestsData().TrueForAll(quest => quest.IsClaimed());

    protected virtual QuestsDataObject MakeData() => new();
}

/// <summary>The set of a day, where the feature has no file of its own.</summary>
public sealed class DailyQuestsFileHandler() : QuestsFileHandler("daily_quests.dat")
{
    protected override QuestsDataObject MakeData() => new DailyQuestsDataObject();
}
