/*
 * Lists the kinds of daily quest. The quest provider looks a kind up by the text in the
 * configuration, and telemetry reports that text, so a changed text no longer matches either of
 * them.
 */
using Tolvane.Quests;

namespace Numora.Quests;

internal static class QivQuestType
{
    public static readonly QuestType NumberOfEquations = new(1, "NumberOfEquations");
    public static readonly QuestType NumberOfRelaxLevels = new(2, "NumberOfRelaxLevels");
    public static readonly QuestType NumberOfExpertLevels = new(3, "NumberOfExpertLevels");
    public static readonly QuestType NumberOfTotalLevels = new(4, "NumberOfTotalLevels");
    public static readonly QuestType NumberOfLevelsWithoutErrors = new(5, "NumberOfLevelsWithoutErrors");
    public static readonly QuestType NumberOfDailyChallenges = new(6, "NumberOfDailyChallenges");
    public static readonly QuestType NumberOfDuels = new(7, "NumberOfDuels");
}
