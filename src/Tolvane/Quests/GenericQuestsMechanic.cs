namespace Tolvane.Quests;

/// <summary>The quests of one feature.</summary>
public abstract class GenericQuestsMechanic
{
    public abstract void UpdateQuestProgress(QuestProgressRequest request);

    public abstract SingleQuestDetailedInfo GetSingleQuestDetailedInfo(int index);

    /// <summary>Grants a completed quest's rewards, once; answers whether it did.</summary>
    public abstract bool ClaimSingleQuestRewards(int index);
}
