/*
 * Tests the treasure ladder: the order of its rungs, its boosts, a video that outlasts the day and
 * the button on the home screen. Open reports solved equations and then shows the popup, whose
 * cards are clicked as a player would. What comes of it is read from the inventory, the controller
 * and the saved quest data. Several checks depend on the seconds left before midnight, so the time
 * that Open itself uses has to be counted in.
 */
using Numora.Board;
using Numora.Economy;
using Numora.Play.Series;
using Numora.Quests;
using Playtest;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Quests;
using Tolvane.Quests.Saving;
using Tolvane.Screens;

namespace Numora.Tests.Quests;

public sealed class LadderTests : RunningGame
{
    private static VureRivuroDailyQuestMechanic Ladder => VureRivuroDailyQuestMechanic.Current!;

    private static VureRivuroFeatureController Controller => Get<VureRivuroFeatureController>();

    [Fact]
    public void Rungs_are_claimed_from_below_and_the_last_one_pays_for_the_whole_ladder_once()
    {
        DependencyProvider.ReplaceInstance<AdsManager>(new PretendedAds { HasVideos = true });
        var popup = Open(equations: 250);
        var before = (Count(NumoraInventory.Coins), Count(NumoraInventory.HintPowerUp), Count(NumoraInventory.PickHintPowerUp));
        // The third card comes before the first two and must stay unclaimed, although the same
        // progress lets it be claimed in its turn below.
        popup.OnCardClicked(popup.RewardCards[2]);
        Assert.False(popup.RewardCards[2].Data.IsClaimed);

        foreach (var card in popup.RewardCards)
        {
            popup.OnCardClicked(card);
            // The second click comes while the first claim may still be running, and must not pay
            // twice. The five seconds afterwards let the claim end before the next rung.
            popup.OnCardClicked(card);
            Game.Advance(5);
            Assert.True(card.Data.IsClaimed);
        }

        // These are the sums over the whole ladder, so a rung paid twice or left out shows here.
        Assert.Equal((before.Item1 + 50, before.Item2 + 1, before.Item3 + 2), (Count(NumoraInventory.Coins), Count(NumoraInventory.HintPowerUp), Count(NumoraInventory.PickHintPowerUp)));
        Assert.Equal((50, 30), (Controller.GetPowerUpDiscountPercentage(NumoraInventory.HintPowerUp), Controller.GetPowerUpDiscountPercentage(NumoraInventory.PickHintPowerUp)));
        Assert.Equal(QuestsStatus.Claimed, Ladder.QuestsFileHandler.QuestsDataObject.QuestsStatus);
        // The ladder is already claimed as a whole, so asking again must leave the count as it is.
        Ladder.ClaimQuestsRewards();
        Assert.Equal(before.Item3 + 2, Count(NumoraInventory.PickHintPowerUp));
    }

    [Fact]
    public void More_of_a_boost_makes_it_last_longer_and_only_the_double_count_ends_with_the_day()
    {
        Controller.GrantTwoXProgress(10);
        // Brings the player to the level that unlocks the ladder before the equations are
        // reported.
        Get<PlayerProgressManager>().SetLevelIndex(Controller.UnlockLevel, LevelMode.Relax);
        var solved = new QuestProgress(LevelMode.Relax, equations: 4, isFlawless: true);
        solved.Report();
        // Four equations count double.
        Assert.Equal((8, 8), (solved.LadderProgress, Ladder.GetQuestsDetailedInfo().Quests[0].CurrentProgress));
        // Added to the ten minutes from before, this makes 40. The boost is still on after 39
        // minutes and over after 40 minutes and 2 seconds.
        Controller.GrantTwoXProgress(30);
        Controller.GrantHintPowerUpDiscount(60 * 24, 50);
        // The later discount sets the 20 percent, but must not cut the time short: fifteen minutes
        // alone would be over long before the last check.
        Controller.GrantHintPowerUpDiscount(15, 20);
        Game.Advance(39 * 60);
        Assert.True(Controller.IsTwoXProgressActive);
        Game.Advance(62);
        Assert.False(Controller.IsTwoXProgressActive);

        Restart(() => Game.SkipTo(Midnight.AddSeconds(-40)));
        // Granted 40 seconds before midnight for half an hour. It is on 30 seconds before midnight
        // and off 10 seconds after it, with most of its time unused, while the discount goes on.
        Controller.GrantTwoXProgress(30);
        Game.Advance(10);
        Assert.True(Controller.IsTwoXProgressActive);
        Game.Advance(40);
        Assert.Equal(
            (false, true, 20),
            (Controller.IsTwoXProgressActive, Controller.IsPowerUpDiscountActive(NumoraInventory.HintPowerUp), Controller.GetPowerUpDiscountPercentage(NumoraInventory.HintPowerUp)));
    }

    /// <summary>The player gets what the video was for, and the new ladder begins untouched.</summary>
    [Fact]
    public void A_video_may_run_over_midnight()
    {
        Game.Finish(Get<CommonDataHandler>().SaveAllFileData());
        Restart(() => Game.SkipTo(Midnight.AddSeconds(-60)));
        var ads = new SlowAds();
        DependencyProvider.ReplaceInstance<AdsManager>(ads);
        // Open takes 12 seconds, which leaves 48 until midnight.
        var popup = Open(equations: 190);
        for (var rung = 0; rung < 6; rung++)
            Ladder.MarkSingleQuestClaimed(rung);
        var hints = Count(NumoraInventory.HintPowerUp);
        popup.OnCardClicked(popup.RewardCards[6]);
        Game.Advance(60);
        // Twelve seconds past midnight the new ladder is there, and the video has not ended.
        Assert.Equal(0, Ladder.QuestsFileHandler.GetQuestData(6).QuestProgress);

        ads.End.SetResult(true);
        Game.Advance(5);
        Assert.Equal(hints + 1, Count(NumoraInventory.HintPowerUp));
        // Rung 6 of the new ladder has to stay open too: the late claim pays the player but may
        // not mark today's rung.
        Assert.All(Ladder.QuestsFileHandler.GetQuestsData(), rung => Assert.Equal(SingleQuestStatus.InProgress, rung.QuestStatus));
    }

    [Fact]
    public void Home_promises_no_reward_that_was_taken_wherever_the_ladder_was_opened()
    {
        Get<PlayerProgressManager>().SetLevelIndex(Controller.UnlockLevel, LevelMode.Relax);
        var popup = Open(equations: 20);
        // Refreshes the count of rewards waiting; the second after it lets the button take it up.
        Ladder.SetUnclaimedQuestsCount();
        Game.Advance(1);
        // The button belongs to the screen beneath the popup and is kept, so the same one is
        // checked again after the claim.
        var button = ScreenManager.GetTopScreen()!.Container!.Node.GetInChildren<VureRivuroButton>()!;
        Assert.Equal(("Claim", true), (button.ContentText.Text, button.JewelNotif.ActiveSelf));

        popup.OnCardClicked(popup.RewardCards[0]);
        Game.Advance(5);
        popup.Close();
        Settle();
        Assert.NotEqual("Claim", button.ContentText.Text);
        Assert.False(button.JewelNotif.ActiveSelf);
    }

    /// <summary>
    /// Worked out from the game's clock on each use, so after a skip over midnight it means the
    /// following one.
    /// </summary>
    private DateTimeOffset Midnight => new DateTimeOffset(Game.Time.Now.Date, Game.Time.Now.Offset).AddDays(1);

    private static int Count(NumoraInventory item) => Get<InventoryManager>().GetCountForItem(item);

    private VureRivuroTreasureLadderPopup Open(int equations)
    {
        QuestsUpdater.UpdateProgress(new QuestProgressRequest(VureRivuroQuestType.CompleteEquations, equations, "test"));
        ScreenManager.OpenPopup<VureRivuroTreasureLadderPopup>(new VureRivuroPopupData());
        // Long enough for the popup to be ready for clicks; tests near midnight must allow for it.
        Game.Advance(12);
        return (VureRivuroTreasureLadderPopup)ScreenManager.GetPopupIfOpen(typeof(VureRivuroTreasureLadderPopup))!;
    }
}
