/*
 * Holds the ladder's own quest type, numbered 0, apart from the daily quests' types 1 to 7.
 */
using Tolvane.Quests;

namespace Numora.Quests;

internal static class VureRivuroQuestType
{
    public static readonly QuestType CompleteEquations = new(0, "CompleteEquations");
}
