/*
 * Gives the two kinds of quests their number and name; VureRivuroDailyQuestMechanic.Current finds
 * its mechanic by one of them.
 */
using Tolvane.Quests;

namespace Numora.Quests;

internal static class GameQuestsFeatureEnum
{
    public static readonly QuestsFeatureEnum VureRivuroQuest = new(0, "VureRivuroQuest");
    public static readonly QuestsFeatureEnum DailyQuest = new(1, "DailyQuest");
}
