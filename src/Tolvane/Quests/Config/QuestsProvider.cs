namespace Tolvane.Quests.Config;

/// <summary>Draws new sets.</summary>
public abstract class QuestsProvider
{
    protected QuestsConfig QuestsConfig { get; private set; } = null!;

    public virtual void Initialize(QuestsConfig questsConfig) => QuestsConfig = questsConfig;

    /// <summary>One quest for each place.</summary>
    public abstract List<SingleQuest> GetNewQuests();
}

/// <summary>Leaves the choice to the selector of each place.</summary>
public sealed class DefaultQuestsProvider : QuestsProvider
{
    /// <exception cref="InvalidOperationException">A place has nothing to offer.</exception>
    public override List<SingleQuest> GetNewQuests() => QuestsConfig.Quests.ConvertAll(slot =>
        slot.QuestSelector?.GetNextQuest() ?? throw new InvalidOperationException("A place of the set has no quest to offer."));
}
