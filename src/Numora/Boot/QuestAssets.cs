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

    private static SerializableQuestsFeatureName Name(QuestsFeatureEnum feature) => new(feature.Value);

    private static Task<QuestRewards> LoadRewards() =>
        GameHost.Require().Content.Load<QuestRewards>(DefaultInventoryAsset.Key).AsTask();

    private static QuestsConfig MakeDailyQuests(QuestRewards rewards) => new()
    {
        QuestsProvider = new QivQuestsProvider(CanBeDone),
        Quests =
        [
            new SingleQuestConfig
            {
                Rewards = rewards.DailyQuests[0],
                AllPossibleQuests = [Usual(QivQuestType.NumberOfEquations, "Equations to solve: {0}", GamePeriodMetricType.EquationsSolved, 1.1f, 15, 60)],
            },
            new SingleQuestConfig
            {
                Rewards = rewards.DailyQuests[1],
                AllPossibleQuests =
                [
                    Usual(QivQuestType.NumberOfRelaxLevels, "Relax levels: {0}", GamePeriodMetricType.RelaxLevelsSolved, 1.1f, 2, 8),
                    Usual(QivQuestType.NumberOfExpertLevels, "Expert levels: {0}", GamePeriodMetricType.ExpertLevelsSolved, 1.1f, 1, 4),
                    Usual(QivQuestType.NumberOfTotalLevels, "Levels of any kind: {0}", GamePeriodMetricType.TotalLevelsSolved, 1.1f, 3, 10),
                ],
            },
            new SingleQuestConfig
            {
                Rewards = rewards.DailyQuests[2],
                AllPossibleQuests =
                [
                    Usual(QivQuestType.NumberOfLevelsWithoutErrors, "Flawless levels: {0}", GamePeriodMetricType.LevelsWithoutErrors, 1, 1, 5),
                    Fixed(QivQuestType.NumberOfDailyChallenges, "Daily challenges: {0}", 1),
                    Usual(QivQuestType.NumberOfDuels, "Duels to win: {0}", GamePeriodMetricType.DuelsPlayed, 1, 1, 3),
                ],
            },
        ],
    };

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

    private static SingleQuest Fixed(QuestType type, string name, int target) => new()
    {
        QuestType = type.Value,
        QuestName = name,
        Targets = new ConditionalList<int> { Items = [new ConditionalEntry<int> { Value = target }] },
    };

    /// <summary>Asks for a little more than the player's usual day.</summary>
    private static SingleQuest Usual(QuestType type, string name, GamePeriodMetricType metric, float multiplier, int least, int most) => new()
    {
        QuestType = type.Value,
        QuestName = name,
        Targets = new ConditionalList<int>
        {
            Items =
            [
                new ConditionalEntry<int>
                {
                    HasCondition = true,
                    Condition = new DailyQuestCondition { MetricType = metric, Multiplier = multiplier, MinTarget = least, MaxTarget = most },
                    SelectedMethodName = nameof(DailyQuestCondition.CalculateRubberBandedTarget),
                    Value = least,
                },
            ],
        },
    };
}
