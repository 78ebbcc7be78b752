/*
 * Builds the settings of two quest features, the ladder of equations and the daily quests. Each is
 * stored as two delegates: one makes the mechanic, the other loads the rewards and then turns them
 * into a config, so the rewards are loaded only when that delegate runs. Fixed makes a quest with
 * a set target, Usual one whose target is worked out from what the player has done. CanBeDone goes
 * to the provider of the daily quests and rules out duels until they are unlocked.
 */
using Engine.Hosting;
using Numora.Duels;
using Numora.Quests;
using Tolvane.Core;
using Tolvane.Core.Conditionals;
using Tolvane.Inventory;
using Tolvane.Quests;
using Tolvane.Quests.Config;

namespace Numora.Boot;

/// <summary>What the game asks of its players: three quests a day, and a ladder of equations.</summary>
internal static class QuestAssets
{
    /// <summary>Of what the player usually does in a day. With more, who plays the same every day would fall short on most of them.</summary>
    private const float ShareOfLevels = 0.9f;

    /// <summary>For what depends on how large the boards are, and on luck.</summary>
    private const float ShareOfLuck = 0.7f;

    /// <summary>The ladder comes first: its boosts need to know how it stands.</summary>
    public static QuestsManagerAsset Asset => new()
    {
        QuestsCollections =
        {
            [Name(GameQuestsFeatureEnum.VureRivuroQuest)] =
                new(() => new VureRivuroDailyQuestMechanic(), async () => MakeLadder(await LoadRewards())),
            [Name(GameQuestsFeatureEnum.DailyQuest)] =
                new(() => new QivDailyQuestsMechanic(), async () => MakeDailyQuests(await LoadRewards())),
        },
    };

    /// <summary>
    /// The key is made from the feature's value, not from the name of its C# member, so a changed
    /// value changes the key.
    /// </summary>
    private static SerializableQuestsFeatureName Name(QuestsFeatureEnum feature) => new(feature.Value);

    /// <summary>
    /// Ladder and daily quests take their rewards from the same asset, found under the key of the
    /// inventory asset.
    /// </summary>
    private static Task<QuestRewards> LoadRewards() =>
        GameHost.Require().Content.Load<QuestRewards>(DefaultInventoryAsset.Key).AsTask();

    /// <summary>
    /// Three entries, one for each quest of the day. The first has a single possible quest, the
    /// other two have three each to choose from.
    /// </summary>
    private static QuestsConfig MakeDailyQuests(QuestRewards rewards) => new()
    {
        QuestsProvider = new QivQuestsProvider(CanBeDone),
        Quests =
        [
            new SingleQuestConfig
            {
                // Rewards are paired with the entries by position, 0 to 2. Reorder both together;
                // with fewer than three sets of rewards, building the config fails.
                Rewards = rewards.DailyQuests[0],
                AllPossibleQuests = [Usual(QivQuestType.NumberOfEquations, "Equations to solve: {0}", GamePeriodMetricType.EquationsSolved, ShareOfLuck, 10, 60)],
            },
            new SingleQuestConfig
            {
                Rewards = rewards.DailyQuests[1],
                AllPossibleQuests =
                [
                    Usual(QivQuestType.NumberOfRelaxLevels, "Relax levels: {0}", GamePeriodMetricType.RelaxLevelsSolved, ShareOfLevels, 2, 8),
                    Usual(QivQuestType.NumberOfExpertLevels, "Expert levels: {0}", GamePeriodMetricType.ExpertLevelsSolved, ShareOfLevels, 1, 4),
                    Usual(QivQuestType.NumberOfTotalLevels, "Levels of any kind: {0}", GamePeriodMetricType.TotalLevelsSolved, ShareOfLevels, 3, 10),
                ],
            },
            new SingleQuestConfig
            {
                Rewards = rewards.DailyQuests[2],
                AllPossibleQuests =
                [
                    Usual(QivQuestType.NumberOfLevelsWithoutErrors, "Flawless levels: {0}", GamePeriodMetricType.LevelsWithoutErrors, ShareOfLuck, 1, 5),
                    Fixed(QivQuestType.NumberOfDailyChallenges, "Daily challenges: {0}", 1),
                    Usual(QivQuestType.NumberOfDuels, "Duels to win: {0}", GamePeriodMetricType.DuelsPlayed, ShareOfLevels, 1, 3),
                ],
            },
        ],
    };

    /// <summary>
    /// ConvertAll keeps the order of the rewards data, so that data alone decides the number and
    /// order of the rungs. Rungs of 10 and 25 equations become two configs with the targets 10 and
    /// 25, and an empty ladder gives no quests. Each rung has a single possible quest, so its
    /// selector has no real choice to make.
    /// </summary>
    private static QuestsConfig MakeLadder(QuestRewards rewards) => new()
    {
        QuestsProvider = new DefaultQuestsProvider(),
        QuestRewards = rewards.EquationLadderTop,
        Quests = rewards.EquationLadder.ConvertAll(rung => new SingleQuestConfig
        {
            QuestSelector = new FirstQuestSelector(),
            Rewards = [rung.Reward],
            AllPossibleQuests = [Fixed(VureRivuroQuestType.CompleteEquations, "", rung.Equations)],
        }),
    };

    /// <summary>Features that are not open to the player yet ask for nothing.</summary>
    private static bool CanBeDone(QuestType quest) =>
        quest != QivQuestType.NumberOfDuels || DependencyProvider.Get<BattleModeFeature>().IsBattleModeUnlocked();

    /// <summary>
    /// One entry that sets only its value, so the target does not depend on the player: 1 for the
    /// daily challenges, the rung's number for the ladder.
    /// </summary>
    private static SingleQuest Fixed(QuestType type, string name, int target) => new()
    {
        QuestType = type.Value,
        QuestName = name,
        Targets = new ConditionalList<int> { Items = [new ConditionalEntry<int> { Value = target }] },
    };

    /// <summary>Asks for a little less than the player's usual day.</summary>
    private static SingleQuest Usual(QuestType type, string name, GamePeriodMetricType metric, float share, int least, int most) => new()
    {
        QuestType = type.Value,
        QuestName = name,
        Targets = new ConditionalList<int>
        {
            Items =
            [
                new ConditionalEntry<int>
                {
                    // The target comes from the method named below, which is given as text; nameof
                    // keeps that text right when the method is renamed. For the equations the
                    // condition gets a share of 0.7 and the bounds 10 and 60, and Value holds the
                    // lower bound, 10, too.
                    HasCondition = true,
                    Condition = new DailyQuestCondition { MetricType = metric, Multiplier = share, MinTarget = least, MaxTarget = most },
                    SelectedMethodName = nameof(DailyQuestCondition.CalculateRubberBandedTarget),
                    Value = least,
                },
            ],
        },
    };
}
