namespace Tolvane.Quests.Config;

/// <summary>Picks one of the quests of a place.</summary>
public abstract class QuestSelector
{
    protected IReadOnlyList<SingleQuest> Quests { get; private set; } = [];

    public virtual void Initialize(IReadOnlyList<SingleQuest> quests) => Quests = quests;

    /// <summary>Null where there is none.</summary>
    public abstract SingleQuest? GetNextQuest();
}

public sealed class FirstQuestSelector : QuestSelector
{
    public override SingleQuest? GetNextQuest() => Quests.FirstOrDefault();
}
