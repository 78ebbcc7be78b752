/*
 * Checks what a finished level pays beyond its own coins: the numbers of a box offer, and the
 * claiming of a daily quest. The quest test puts its own Quests mechanic into the QuestsManager
 * before it opens the level complete screen, so the rows there show and claim the Quest objects
 * defined below. The Status of a Quest is the shared state: claiming sets it, and a second claim
 * is turned down because of it. Refuses lets the test play a mechanic that does not grant.
 */
using Numora.Economy;
using Numora.Grants.Boxes;
using Numora.LevelComplete;
using Numora.Quests;
using Numora.Tests.Play;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Quests;
using Tolvane.Screens;

namespace Numora.Tests.Rewards;

public sealed class QuestRewardTests : LevelRun
{
    [Theory]
    [InlineData(10, null, "6", 50)]
    [InlineData(3, null, "17.7", 50)]
    [InlineData(40, null, "2.3", 52)]
    [InlineData(15, 1f, "2", 15)]
    public void Small_boxes_are_multiplied_more(int coins, float? increment, string factor, int extra)
    {
        var offer = BoxOffer.For(coins, increment);
        Assert.Equal((factor, extra), (offer.Factor, offer.ExtraCoins));
    }

    [Fact]
    public void A_quest_opens_its_box_once_and_only_when_it_was_granted()
    {
        // The first quest stands at 7 of 5, so it can be claimed at once and its row shows 5/5,
        // not 7/5. The second, at 3 of 4, is still in progress and offers no claim.
        var quests = new Quests([new Quest(QivQuestType.NumberOfEquations, 7, 5), new Quest(QivQuestType.NumberOfTotalLevels, 3, 4)]);
        DependencyProvider.TryGetInstance<QuestsManager>()!.AddMechanic(GameQuestsFeatureEnum.DailyQuest, quests);
        Game.Finish(ScreenManager.OpenScreenAsync<RelaxLevelCompleteScreen>(new BaseLevelCompleteScreenData()));
        Game.Advance(5);
        Assert.True(Game.Shows("5/5"));

        var coins = Coins;
        var row = ScreenManager.GetTopScreen()!.ContentToReParent!.GetInChildren<DailyQuestsOutroItemUI>()!;
        // A refused claim must leave everything as it was: no popup and the same coins.
        quests.Refuses = true;
        row.OnClaimBtnClick();
        Game.Advance(0.5);
        Assert.Equal((false, coins), (ScreenManager.IsAnyPopupOpen(), Coins));

        quests.Refuses = false;
        Game.Tap("Claim");
        // Clicks again before any time is advanced. Only 15 coins may come of both clicks.
        row.OnClaimBtnClick();
        Game.Advance(0.5);
        Assert.Equal((true, coins + 15), (ScreenManager.IsPopupOpen(typeof(MysteryBoxGrantPopup)), Coins));
        Game.Finish(ScreenManager.WaitForAllPopupsToClose());
        Assert.False(Game.Shows("Claim"));
    }

    private sealed class Quests(List<Quest> quests) : QivDailyQuestsMechanic
    {
        public bool Refuses { get; set; }

        public override IReadOnlyList<SingleQuestDetailedInfo> CurrentQuests => quests;

        public override void UpdateQuestProgress(QuestProgressRequest request)
        {
        }

        public override SingleQuestDetailedInfo GetSingleQuestDetailedInfo(int index) => quests[index];

        public override bool ClaimSingleQuestRewards(int index)
        {
            // Both refusals return before anything is paid, so the caller can rely on false
            // meaning that no coins were added.
            if (Refuses || quests[index].Status == SingleQuestStatus.Claimed)
                return false;

            // Set along with the payment, so that the next call for this index ends at the check
            // above.
            quests[index].Status = SingleQuestStatus.Claimed;
            DependencyProvider.TryGetInstance<InventoryManager>()!.AddToInventory(NumoraInventory.Coins, 15, "test");
            return true;
        }

        public override bool TryIncrementStreakIfAllCompleted() => false;

        public override int GetCurrentStreak() => 0;

        public override void SendTracking(string trackP)
        {
        }
    }

    private sealed class Quest(QuestType type, int progress, int target) : SingleQuestDetailedInfo
    {
        /// <summary>
        /// Worked out once at creation: 7 of 5 starts as completed and not seen, 3 of 4 as in
        /// progress. Progress equal to the target counts as completed.
        /// </summary>
        public SingleQuestStatus Status { get; set; } = progress < target ? SingleQuestStatus.InProgress : SingleQuestStatus.CompletedAndNotSeen;

        public override QuestType QuestType => type;

        public override string QuestName => "Levels of any kind: {0}";

        public override int CurrentProgress => progress;

        public override int TargetProgress => target;

        public override int LastSeenProgress => 1;

        public override SingleQuestStatus QuestStatus => Status;

        /// <summary>
        /// Names the same 15 coins that ClaimSingleQuestRewards adds. Change both together, along
        /// with the total the test expects.
        /// </summary>
        public override IReadOnlyList<GenericGrantItem> Rewards => [new InventoryGrantItem(15, "Coins")];

        /// <summary>
        /// Only an unseen completed quest moves on. One in progress or already claimed keeps its
        /// status, so viewing cannot make a claimed quest claimable again.
        /// </summary>
        public override void OnViewCompletedQuest() =>
            Status = Status == SingleQuestStatus.CompletedAndNotSeen ? SingleQuestStatus.CompletedAndSeen : Status;
    }
}
