using Tolvane.Quests;

namespace Numora.Quests;

/// <summary>The features of this game that have quests.</summary>
internal static class GameQuestsFeatureEnum
{
    public static readonly QuestsFeatureEnum VureRivuroQuest = new(0, "VureRivuroQuest");
    public static readonly QuestsFeatureEnum DailyQuest = new(1, "DailyQuest");
}
