using Tolvane.Core.Conditionals;

namespace Tolvane.Quests.Config;

/// <summary>Something that the player may be asked to do.</summary>
public sealed class SingleQuest
{
    /// <summary>The text of a <see cref="Quests.QuestType"/>.</summary>
    public required string QuestType { get; init; }

    /// <summary>An English key, with the target as its argument.</summary>
    public string QuestName { get; init; } = "";

    /// <summary>Totals, one after the other; the quest is done at the last. Found when the quest is drawn.</summary>
    public ConditionalList<int> Targets { get; init; } = new();

    /// <summary>Shares of the running target at which the quest reports itself.</summary>
    public IReadOnlyList<float> ProgressMilestones { get; init; } = [];
}
