/*
 * Climbs the ladder of daily rewards by pressing the popup's own buttons. The first step is free,
 * and the rungs above it follow in order, some of them for a video. Pretended ads replace the real
 * ones before the popup opens, so a test decides whether a video is watched and when it ends.
 * Coins and the index of collected rungs show what was really given.
 */
using Numora.Daily;
using Numora.Economy;
using Playtest;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.DailyRewards;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Screens;

namespace Numora.Tests.Quests;

public sealed class DailyRewardTests : RunningGame
{
    private static LadderDailyRewardsManager Rewards => Get<LadderDailyRewardsManager>();

    private static int Coins => Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);

    [Fact]
    public void The_free_reward_opens_the_ladder_and_a_refused_video_keeps_its_rung()
    {
        var ads = new PretendedAds { HasVideos = true, IsWatched = false };
        DependencyProvider.ReplaceInstance<AdsManager>(ads);
        var (popup, coins) = (Open(), Coins);
        // Pressed before the free reward is taken, the first rung must give nothing.
        popup.W2eRewardSections[0].OnClaimButtonClick();
        Assert.Equal(coins, Coins);

        popup.DailyRewardSection.OnClaimButtonClick();
        // Pressed twice on purpose: a second press may not pay again.
        popup.DailyRewardSection.OnClaimButtonClick();
        popup.W2eRewardSections[0].OnClaimButtonClick();
        popup.W2eRewardSections[0].OnClaimButtonClick();
        popup.W2eRewardSections[1].OnClaimButtonClick();
        Game.Advance(4);
        // The free reward and rung 0 make 30 together, even with no video watched. Rung 1 was
        // refused, so the index stays at 1.
        Assert.Equal((coins + 30, 1), (Coins, Rewards.GetW2eRewardCollectedTodayIndex()));

        ads.IsWatched = true;
        for (var rung = 1; rung < 4; rung++)
        {
            popup.W2eRewardSections[rung].OnClaimButtonClick();
            Game.Advance(4);
        }

        // Rungs 1 to 3 add 150 to the 30 from before.
        Assert.Equal((coins + 180, true, false), (Coins, Rewards.IsTodaysLadderComplete(), Rewards.CanShowDailyLoginReward()));
        Game.Finish(Get<CommonDataHandler>().SaveAllFileData());
        Restart(() => BootDependencyEvents.OnRestartGame!("test"));
        Assert.Equal((coins + 180, true), (Coins, Rewards.IsTodaysLadderComplete()));
    }

    /// <summary>What the video was for is given once, and the new day begins with its free reward.</summary>
    [Fact]
    public void A_video_may_run_over_midnight()
    {
        Restart(() => Game.SkipTo(new DateTimeOffset(Game.Time.Now.Date, Game.Time.Now.Offset).AddDays(1).AddSeconds(-60)));
        var ads = new SlowAds();
        DependencyProvider.ReplaceInstance<AdsManager>(ads);
        var popup = Open();
        popup.DailyRewardSection.OnClaimButtonClick();
        popup.W2eRewardSections[0].OnClaimButtonClick();
        Game.Advance(5);
        var coins = Coins;
        popup.W2eRewardSections[1].OnClaimButtonClick();
        popup.W2eRewardSections[1].OnClaimButtonClick();
        // 5 + 60 seconds from a minute before midnight: the day has changed while the video is
        // still running.
        Game.Advance(60);
        ads.End.SetResult(true);
        Game.Advance(5);
        // One payment of 50 for two presses, and an index of 0 because the rung belongs to
        // yesterday's ladder.
        Assert.Equal((coins + 50, true, 0), (Coins, Rewards.CanShowDailyLoginReward(), Rewards.GetW2eRewardCollectedTodayIndex()));
        Assert.True(Game.Shows("Free today"));
    }

    private LadderDailyRewardsPopup Open()
    {
        ScreenManager.OpenPopup<LadderDailyRewardsPopup>(new DlrPopupData(() => true));
        Settle();
        return (LadderDailyRewardsPopup)ScreenManager.GetPopupIfOpen(typeof(LadderDailyRewardsPopup))!;
    }
}
