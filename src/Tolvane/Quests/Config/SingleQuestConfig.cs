using Tolvane.Items;

namespace Tolvane.Quests.Config;

/// <summary>One place in a set: the quests that may stand there, and what each of them is worth.</summary>
public sealed class SingleQuestConfig
{
    public required List<SingleQuest> AllPossibleQuests { get; init; }

    /// <summary>Not needed where the provider draws by itself.</summary>
    public QuestSelector? QuestSelector { get; init; }

    public IReadOnlyList<GenericGrantItem> Rewards { get; init; } = [];

    public SingleQuest? GetQuestByQuestType(QuestType questType) => GetQuestByQuestType(questType.Value);

    public SingleQuest? GetQuestByQuestType(string questType) => AllPossibleQuests.Find(quest => quest.QuestType == questType);
}
