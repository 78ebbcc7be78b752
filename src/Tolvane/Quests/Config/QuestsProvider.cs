namespace Tolvane.Quests.Config;

/// <summary>Draws new sets.</summary>
public abstract class QuestsProvider
{
    protected QuestsConfig QuestsConfig { get; private set; } = null!;

    public virtual void Initialize(QuestsConfig questsConfig) => QuestsConfig = questsConfig;

    /// <summary>One quest for each place.</summary>
    public virtual List<SingleQuest> GetNewQuests()
    {
        var quests = new List<SingleQuest>();
        foreach (var slot in QuestsConfig.Quests)
            quests.Add(GetNewQuest(slot, quests.ConvertAll(quest => quest.QuestType)));
        return quests;
    }

    /// <param name="slot">The place that has none.</param>
    /// <param name="taken">The types of quests that the set has already.</param>
    public abstract SingleQuest GetNewQuest(SingleQuestConfig slot, List<string> taken);
}

/// <summary>Leaves the choice to the selector of each place.</summary>
public sealed class DefaultQuestsProvider : QuestsProvider
{
    /// <exception cref="InvalidOperationException">A place has nothing to offer.</exception>
    public override SingleQuest GetNewQuest(SingleQuestConfig slot, List<string> taken) =>
        slot.QuestSelector?.GetNextQuest() ?? throw new InvalidOperationException("A place of the set has no quest to offer.");
}
