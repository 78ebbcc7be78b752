using Tolvane.Quests;

namespace Numora.Quests;

/// <summary>What the ladder counts.</summary>
internal static class VureRivuroQuestType
{
    public static readonly QuestType CompleteEquations = new(0, "CompleteEquations");
}
