/*
 * Builds gallery pages for the daily quests, the streak popup and the reward ladder from the
 * game's own layouts, fed with made-up progress. List pairs each name with a builder that is
 * handed a page and fills it. Quests and Ladder both get their states from Progress, so a quest's
 * row and a rung's card are driven by the same kind of data.
 */
using Engine.Scene;
using Numora.Economy;
using Numora.Quests;
using Tolvane.Quests;
using Tolvane.Quests.Config;
using Tolvane.Quests.Saving;

namespace Gallery.Scenes;

/// <summary>The day's quests, the flames of the streak, and the ladder.</summary>
internal static class QuestScenes
{
    /// <summary>
    /// Solved counts towards the target of 10 that Ladder sets: the three tens are complete, the
    /// first of them also claimed, the 7 is under way, and the zeros still lie ahead. Ladder pairs
    /// rungs with cards by position, so the order here is the order on the ladder.
    /// </summary>
    private static readonly (int Solved, VureRivuroGrantItem Reward, bool IsClaimed)[] Rungs =
    [
        (10, new(10, NumoraInventory.Coins.Value, "coins-1"), true),
        (10, new(15, "VureRivuroProgress2X", "boost-2x", VureRivuroRewardType.Periodic), false),
        (10, new(1, "HintPu", "item-hint", VureRivuroRewardType.W2E), false),
        (7, new(15, "HintPu", "item-hint", VureRivuroRewardType.Periodic, Discount: 50), false),
        (0, new(25, NumoraInventory.Coins.Value, "coins-3"), false),
        (0, new(30, "PickHintPu", "item-pick-hint", VureRivuroRewardType.Periodic, Discount: 30), false),
        (0, new(1, "PickHintPu", "item-pick-hint", VureRivuroRewardType.W2E), false),
        (0, new(15, NumoraInventory.Coins.Value, "coins-2"), false),
    ];

    public static GalleryScene[] List { get; } =
    [
        new("quests", Quests),
        new("streak-begins", page => Streak(page, 1)) { Moments = [0.4] },
        new("streak-grows", page => Streak(page, 3)) { Moments = [0.8, 1.4] },
        new("streak-greatest", page => Streak(page, 5)) { Moments = [2.4] },
        new("ladder", Ladder),
    ];

    /// <summary>One on its way, one complete, one paid.</summary>
    private static void Quests(Node page)
    {
        var box = DailyQuestLayout.Make(page, 300, 560);
        box.Streak.Show(3);
        box.TimerText.Text = "07h 12m";
        box.AllQuestsCompletedIndicator.SetActive(false);
        QuestType[] kinds = [QivQuestType.NumberOfEquations, QivQuestType.NumberOfTotalLevels, QivQuestType.NumberOfLevelsWithoutErrors];
        string[] names = ["Equations to solve: {0}", "Levels of any kind: {0}", "Flawless levels: {0}"];
        for (var i = 0; i < kinds.Length; i++)
        {
            var quest = new SingleQuest { QuestType = kinds[i].Value, QuestName = names[i] };
            // Gives 3 of 4 to the first quest, 4 of 4 to the second, and 4 of 4 with the status
            // Claimed to the third.
            var info = new SingleQuestDetailedInfo(quest, Progress(i == 0 ? 3 : 4, 4, isClaimed: i == 2), []);
            box.QuestItem.Create(box.TaskHolder).Initialize(info, i, null!, null);
        }
    }

    private static void Streak(Node page, int days)
    {
        DailyQuestStreakLayout.Template.Create(page);
        page.GetInChildren<DailyQuestStreakPopup>()!.Show(days);
    }

    private static void Ladder(Node page)
    {
        LadderLayout.Template.Create(page);
        var ladder = page.GetInChildren<VureRivuroTreasureLadderPopup>()!;
        // The cards have to be there before they are paired with Rungs, because Zip stops at the
        // shorter side without an error.
        LadderLayout.AddCards(ladder, Rungs.Length);
        foreach (var (card, (solved, reward, isClaimed)) in ladder.RewardCards.Zip(Rungs))
            card.Initialize(new VureRivuroRewardCardData(IsActive: solved is > 0 and < 10, reward, 0, Progress(solved, 10, isClaimed)));
        // Runs after the cards have their data, as each piece reads IsCompleted from the card at
        // its own position.
        foreach (var (piece, card) in ladder.Pieces.Zip(ladder.RewardCards))
            piece.Show(card.Data.IsCompleted);
    }

    private static SingleQuestData Progress(int done, int target, bool isClaimed)
    {
        var quest = new SingleQuestData();
        quest.Initialize("", 0, [target], 0);
        quest.IncrementQuestProgress(done);
        quest.SetLastSeenProgress();
        if (isClaimed)
            quest.UpdateQuestStatus(SingleQuestStatus.Claimed);
        return quest;
    }
}
