using Tolvane.Items;

namespace Tolvane.Quests;

/// <summary>A quest has passed one of its milestones.</summary>
public sealed record SingleQuestProgressMilestoneReached(QuestsFeatureEnum Feature, QuestType QuestType, float ProgressPercent);

/// <summary>A whole set has passed one of its milestones.</summary>
public sealed record QuestsProgressMilestoneReached(QuestsFeatureEnum Feature, float ProgressPercent);

public sealed record GrantedSingleQuestRewardsSignal(IReadOnlyList<GenericGrantItem> RewardsGranted, QuestsFeatureEnum Feature, int QuestIndex);

public sealed record GrantedQuestsRewardsSignal(IReadOnlyList<GenericGrantItem> RewardsGranted, QuestsFeatureEnum Feature);
