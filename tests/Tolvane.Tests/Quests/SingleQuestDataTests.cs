/*
 * Feeds a quest with the targets 5 and 10 four steps and compares progress, target and status
 * after each one.
 */
using Tolvane.Quests;
using Tolvane.Quests.Saving;

namespace Tolvane.Tests.Quests;

public sealed class SingleQuestDataTests
{
    [Fact]
    public void A_quest_climbs_from_target_to_target_and_counts_no_further_when_it_is_done()
    {
        var quest = new SingleQuestData();
        quest.Initialize("any", 0, [5, 10], 0);
        var seen = new List<(int Progress, int Target, SingleQuestStatus Status)>();
        foreach (var step in new[] { 3, 3, 5, 4 })
        {
            quest.IncrementQuestProgress(step);
            seen.Add((quest.QuestProgress, quest.QuestTarget, quest.QuestStatus));
        }

        // 3 + 3 = 6 passes 5, so the target moves to 10 and the progress is kept. 6 + 5 = 11
        // passes 10 and completes the quest, after which the 4 is ignored.
        Assert.Equal(
            [(3, 5, SingleQuestStatus.InProgress), (6, 10, SingleQuestStatus.InProgress), (11, 10, SingleQuestStatus.CompletedAndNotSeen), (11, 10, SingleQuestStatus.CompletedAndNotSeen)],
            seen);
    }
}
