using Tolvane.Items;

namespace Tolvane.Quests.Config;

/// <summary>What the quests of a feature are made of. A set has one quest for each place, in the same order.</summary>
public sealed class QuestsConfig
{
    public List<SingleQuestConfig> Quests { get; init; } = [];

    /// <summary>For the whole set.</summary>
    public IReadOnlyList<GenericGrantItem> QuestRewards { get; init; } = [];

    public required QuestsProvider QuestsProvider { get; init; }

    /// <summary>Shares of the whole set at which it reports itself.</summary>
    public IReadOnlyList<float> ProgressMilestones { get; init; } = [];
}
