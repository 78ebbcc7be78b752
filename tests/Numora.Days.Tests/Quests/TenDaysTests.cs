/*
 * Runs one game through consecutive days on its real popups and compares each payout with the coin
 * count just before it. A played day starts at 09:00 and goes through the daily rewards, the
 * quests, their claims and the ladder; then the game is ended, started again and taken over
 * midnight with a popup open. The local streak holds the expected value and is compared with the
 * game's own before the claims and after the next start. The order matters: claims need finished
 * quests, and the midnight check needs claims that can vanish.
 */
using Numora.Economy;
using Numora.Grants.Boxes;
using Numora.Quests;
using Playtest;
using Tests.Shared;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.DailyRewards;
using Tolvane.Inventory;
using Tolvane.Quests;
using Tolvane.Screens;

namespace Numora.Tests.Quests;

/// <summary>Plays day after day on the real screens, and looks at every reward: it comes once, whatever ends the game.</summary>
public sealed class TenDaysTests() : PlayedGame("ten-days")
{
    private const int LostDay = 6;
    /// <summary>
    /// Seconds that pass before the game is killed or restarted; the checks after the next start
    /// need the state to be stored by then.
    /// </summary>
    private const double UntilSaved = 21;

    private static readonly DateTime FirstDay = new(2026, 3, 14);

    private static QivDailyQuestsMechanic Quests => QivDailyQuestsMechanic.Current!;

    private static int Coins => DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);

    private static int Hints => DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.HintPowerUp);

    [Fact]
    public void Every_reward_comes_once_and_the_streak_is_right()
    {
        Do("size 118 256", "levels 45", "date 2026-03-14 09:00");
        var streak = 0;
        // The short run plays days 0 to 2 and does not reach the lost day. In the long run day 5
        // ends with a streak of 6, day 6 sets it to 0, and day 7 must show 1 again.
        for (var day = 0; day < LongCheck.Count(3, 10); day++)
        {
            if (day > 0)
                GoTo(FirstDay.AddDays(day).AddHours(9));
            if (day == LostDay)
            {
                streak = 0;
                continue;
            }

            TakeDailyRewards();
            FinishQuests(isKilled: day % 3 == 1);
            // The streak has to rise as soon as the quests are finished, before their rewards are
            // claimed; the claims must not raise it again.
            Assert.Equal(++streak, Quests.GetCurrentStreak());
            ClaimQuests();
            ClaimLadder();
            End(day);
            Assert.Equal(streak, Quests.GetCurrentStreak());
            // GoTo passes hours and minutes without seconds, so 23:59:40 becomes 23:59, and the 65
            // seconds in SeeMidnight still reach the next day.
            GoTo(FirstDay.AddDays(day + 1).AddSeconds(-20));
            SeeMidnight(day % 2 == 0 ? "DailyQuestPopup" : "VureRivuroTreasureLadderPopup");
        }

        Assert.True(Session.EndsWell());
    }

    private static bool IsOpen<T>() => ScreenManager.IsPopupOpen(typeof(T));

    private void GoTo(DateTime date)
    {
        Do($"date {date:yyyy-MM-dd HH:mm}", "wait 3");
        AwaitStart();
    }

    /// <summary>Without messages of the house, which would stand between the player and the board.</summary>
    private void AwaitStart()
    {
        Session.AwaitStart();
        Session.Wait(3);
        DependencyProvider.ReplaceInstance<AdsManager>(new PretendedAds());
    }

    private void TakeDailyRewards()
    {
        AwaitStart();
        CloseAll();
        Do("popup LadderDailyRewardsPopup");
        ExpectCoins(15, "Free/Claim");
        ExpectCoins(15, "Rung1/Claim");
        CloseAll();
        Session.Wait(UntilSaved);
        Session.Kill();
        AwaitStart();
        Assert.False(DependencyProvider.Get<LadderDailyRewardsManager>().CanShowDailyLoginReward());
        Assert.Equal(1, DependencyProvider.Get<LadderDailyRewardsManager>().GetW2eRewardCollectedTodayIndex());
        CloseAll();
    }

    /// <summary>Plays the levels that the quests of the day ask for.</summary>
    private void FinishQuests(bool isKilled)
    {
        // Asks again after each level which quest is still open. The limit of 40 ends the loop
        // when a quest makes no progress, and the assertion after it then fails.
        for (var level = 0; level < 40 && Missing() is { } quest; level++)
        {
            Do(quest.QuestType == QivQuestType.NumberOfExpertLevels ? "level expert" : "level relax");
            Do(IsPlayedElsewhere(quest.QuestType) ? $"done {quest.QuestType} 1" : "wait 0");
            Do("solve 1");
            // Kills at most once, after the second level, so that progress in the middle of the
            // quests has to survive. If one level is enough for the day, no kill happens here.
            if (!isKilled || level != 1)
                continue;

            Session.Wait(UntilSaved);
            Session.Kill();
            AwaitStart();
        }

        Assert.Null(Missing());
    }

    private static bool IsPlayedElsewhere(QuestType quest) => quest == QivQuestType.NumberOfDailyChallenges || quest == QivQuestType.NumberOfDuels;

    private static SingleQuestDetailedInfo? Missing() =>
        Quests.GetQuestsDetailedInfo().Quests.FirstOrDefault(quest => quest.QuestStatus == SingleQuestStatus.InProgress);

    private void ClaimQuests()
    {
        var hints = Hints;
        Do("popup DailyQuestPopup");
        ExpectCoins(20, "Quest1/Claim");
        ExpectCoins(30, "Quest2/Claim");
        // The third quest pays one hint, so the coins must stay as they are.
        ExpectCoins(0, "Quest3/Claim");
        Assert.Equal(hints + 1, Hints);
        CloseAll();
    }

    private void ClaimLadder()
    {
        Do("popup VureRivuroTreasureLadderPopup");
        Session.Wait(10);
        var ladder = VureRivuroDailyQuestMechanic.Current!;
        // Stops at the first rung that is not completed. Rungs count from 0 here and from 1 in the
        // names of the buttons.
        for (var rung = 0; rung < 6 && ladder.QuestsFileHandler.GetQuestData(rung).IsCompleted(); rung++)
        {
            var reward = (VureRivuroGrantItem)ladder.GetSingleQuestDetailedInfo(rung).Rewards[0];
            ExpectCoins(reward.Item == "Coins" ? reward.Quantity : 0, $"Rung{rung + 1}/Claim");
            Assert.True(ladder.QuestsFileHandler.GetQuestData(rung).IsClaimed());
        }

        CloseAll();
    }

    /// <summary>The game ends in one of its ways, and knows everything at the next start.</summary>
    private void End(int day)
    {
        var coins = Coins;
        Session.Wait(UntilSaved);
        if (day % 2 == 0)
            Session.Kill();
        else
            Session.Restart();
        AwaitStart();
        Assert.Equal(coins, Coins);
        Assert.All(Quests.QuestsFileHandler.GetQuestsData(), quest => Assert.True(quest.IsClaimed()));
    }

    private void SeeMidnight(string popup)
    {
        CloseAll();
        Do($"popup {popup}");
        var isLadder = popup == nameof(VureRivuroTreasureLadderPopup);
        Assert.Equal(isLadder, Session.Game.Shows("Claimed"));
        // The popup stays open while the day changes, so it has to drop the old claims by itself,
        // without being opened again.
        Session.Wait(65);
        Assert.False(Session.Game.Shows("Claimed"));
        Assert.True(isLadder || Session.Game.Shows($"0/{Quests.GetQuestsDetailedInfo().Quests[0].TargetProgress}"));
        Assert.All(Quests.GetQuestsDetailedInfo().Quests, quest => Assert.Equal((0, SingleQuestStatus.InProgress), (quest.CurrentProgress, quest.QuestStatus)));
        Assert.True(DependencyProvider.Get<LadderDailyRewardsManager>().CanShowDailyLoginReward());
        CloseAll();
    }

    private void ExpectCoins(int more, string button)
    {
        var coins = Coins;
        Do($"tap {button}");
        Session.Wait(4);
        // The coins are compared once none of the three reward popups is open. The wait before
        // gives them time to appear; without it this condition could hold too early.
        Session.Game.AdvanceUntil(() => !IsOpen<MysteryBoxGrantPopup>() && !IsOpen<Numora.Grants.GenericGrantPopupWithCurrencyRefresh>() && !IsOpen<VureRivuroRewardGrantAnim>());
        Assert.Equal(coins + more, Coins);
    }

    private void CloseAll()
    {
        while (ScreenManager.IsAnyPopupOpen())
        {
            Do("key Escape");
            Session.Wait(1);
        }
    }
}
