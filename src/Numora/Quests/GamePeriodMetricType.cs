namespace Numora.Quests;

/// <summary>What the game counts for each day, beside the library's own metrics. Save files rely on the numbers.</summary>
internal enum GamePeriodMetricType
{
    EquationsSolved = 100,
    RelaxLevelsSolved = 101,
    ExpertLevelsSolved = 102,
    TotalLevelsSolved = 103,
    LevelsWithoutErrors = 104,
    DuelsPlayed = 105,
    DailyChallengesCompleted = 106,
}
