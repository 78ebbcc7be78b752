/*
 * Takes the desert race through wins, losses, kills and changes of the clock, and checks that a
 * prize is paid once or not at all. Begin sets up a player at a given date, CompleteLevels reports
 * solved levels by signal, and OpenStandings shows the result. Session commands minimise, kill or
 * restart the game between these steps. State, score and coins are looked up anew each time, so
 * after a restart they show what was really saved.
 */
using Numora.Board;
using Numora.Economy;
using Numora.Race;
using Numora.Race.Popups;
using Playtest;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Races;
using Tolvane.Screens;

namespace Numora.Tests.Race;

/// <summary>Races of 8 levels. The window is open from Thursday to Monday.</summary>
public sealed class DesertRaceTests() : PlayedGame("race")
{
    private const int Target = 8;
    private const int FirstPrize = 40;

    private static DesertRaceController Race => DependencyProvider.Get<DesertRaceController>();

    private static int Score => Race.DesertRaceLeaderboardManager!.GetPlayerScore();

    /// <summary>
    /// Looks for the button in the nodes of the top screen, so it only tells something about Home
    /// while Home is on top.
    /// </summary>
    private static bool IsOffered => ScreenManager.GetTopScreen()!.Container!.Node.GetInChildren<DesertRaceButton>() != null;

    private static int Coins => DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);

    [Fact]
    public void A_race_that_was_won_pays_its_chest_once_whatever_happens_to_the_game()
    {
        Begin("2026-03-05 12:00");
        AwaitPopup<DesertRacePopup>();
        Do("tap Start", "wait 1", "kill", "wait 1");
        Assert.Equal((RaceStateEnum.InProgress, Target, 0), (Race.RaceCurrentState, Race.Target, Score));

        CompleteLevels(Target - 1);
        Do("minimise 1", "kill", "wait 1");
        Assert.Equal(Target - 1, Score);
        // With 7 of 8 levels done a claim must change nothing, and the race goes on.
        Race.ClaimRewards();
        Assert.Equal(RaceStateEnum.InProgress, Race.RaceCurrentState);

        CompleteLevels(1);
        Do("minimise 1", "kill", "wait 1");
        // Taken before the standings open, so a payment made by merely showing them would be
        // noticed.
        var coins = Coins;
        OpenStandings();
        // Killed while the win is on show but not claimed. The standings must offer it again, and
        // the tap and the extra call after it may pay only once between them.
        Do("expect \"You finished first!\"", "minimise 1", "kill", "wait 1");
        OpenStandings();
        Do("tap Claim");
        Race.ClaimRewards();
        Assert.Equal(coins + FirstPrize, Coins);
        Do("minimise 1", "kill", "wait 1");
        Assert.Equal((coins + FirstPrize, RaceStateEnum.NotStarted), (Coins, Race.RaceCurrentState));

        // Goes back to three hours before the race was begun. The paid prize must not return, and
        // a new race must start at 0 and not be over at once.
        Do("date 2026-03-05 09:00", "restart", "wait 1");
        Race.ClaimRewards();
        Assert.Equal(coins + FirstPrize, Coins);
        Assert.True(Race.TryStartRace(Target));
        Race.DesertRaceLeaderboardManager!.CheckGameOver();
        Assert.Equal((RaceStateEnum.InProgress, 0), (Race.RaceCurrentState, Score));
        Assert.True(Session.EndsWell());
    }

    [Fact]
    public void A_race_that_was_lost_never_pays()
    {
        Begin("2026-03-05 12:00");
        Assert.True(Race.TryStartRace(Target));
        CompleteLevels(3);
        // Only normal levels move the player on, so the score stays at 3 after these two.
        CompleteLevels(1, LevelType.DailyChallenge);
        CompleteLevels(1, LevelType.BattleMode);
        // Six hours are enough for the bots to take the chests. The levels solved after that come
        // too late to count.
        Do("date 2026-03-05 18:00", "wait 3");
        CompleteLevels(Target);
        var coins = Coins;
        Assert.Equal((RaceStateEnum.Rewards, 3), (Race.RaceCurrentState, Score));

        // A clock put back to a minute after the start must not bring the lost race to life again.
        Do("date 2026-03-05 12:01", "wait 3", "minimise 1", "kill", "wait 1");
        CompleteLevels(Target);
        Race.ClaimRewards();
        OpenStandings();
        Do("expect \"in the Top 3\"", "tap close", "wait 1");
        // Closing the standings ends the race, which makes room for the next offer.
        Assert.Equal((RaceStateEnum.NotStarted, coins), (Race.RaceCurrentState, Coins));
        AwaitPopup<DesertRacePopup>();
        Assert.True(Session.EndsWell());
    }

    /// <param name="score">Reached before the window closes.</param>
    /// <param name="back">When the player comes back.</param>
    /// <param name="restarts">He has closed the game in between.</param>
    [Theory]
    [InlineData(Target, "2026-03-10 08:00", false, FirstPrize)]
    [InlineData(Target, "2026-03-11 23:59", true, FirstPrize)]
    [InlineData(Target, "2026-03-12 00:01", false, 0)]
    [InlineData(Target, "2026-03-12 00:01", true, 0)]
    [InlineData(Target - 1, "2026-03-10 00:01", false, 0)]
    [InlineData(Target - 1, "2026-03-10 00:01", true, 0)]
    public void What_was_won_waits_until_the_next_window_opens(int score, string back, bool restarts, int prize)
    {
        // Monday, ten minutes before the window closes. The next one opens on Thursday the 12th: a
        // prize is still there at 23:59 on the 11th and gone two minutes later.
        Begin("2026-03-09 23:50");
        Assert.True(Race.TryStartRace(Target));
        CompleteLevels(score);
        Do($"date {back}", "wait 2");
        if (restarts)
            Do("restart", "wait 2");
        // Solved after the window has closed, so it must not turn 7 levels into the 8 that win.
        CompleteLevels(1);
        var coins = Coins;
        Race.DesertRaceLeaderboardManager!.CheckGameOver();
        Race.ClaimRewards();
        Assert.Equal(coins + prize, Coins);
        // Only the dates on the 12th contain "-12", and only then is a window open for a new race.
        Assert.Equal(back.Contains("-12", StringComparison.Ordinal), Race.TryStartRace(Target));
    }

    [Fact]
    public void A_clock_set_back_to_before_the_window_does_not_open_it()
    {
        Begin("2026-03-02 12:00");
        // The game has seen the open window on Thursday and then goes back to Tuesday, when none
        // is open.
        Do("date 2026-03-05 12:00", "restart", "date 2026-03-03 12:00", "restart", "wait 1");
        Assert.False(Race.TryStartRace(Target));
    }

    /// <summary>The bots that his steps pull along do not run ahead when the clock is right again.</summary>
    [Fact]
    public void A_race_bears_a_clock_that_is_put_back_by_some_hours()
    {
        Begin("2026-03-04 12:00");
        Do("date 2026-03-05 12:00", "wait 2");
        Assert.True(Race.TryStartRace(Target));
        // Three hours before the start of the race, so the levels that follow are solved at a time
        // before it began.
        Do("date 2026-03-05 09:00", "wait 2");
        CompleteLevels(2);
        Do("date 2026-03-05 12:10", "wait 2");
        Assert.Equal((RaceStateEnum.InProgress, 2), (Race.RaceCurrentState, Score));
        Assert.Equal(0, Race.FinishedBots);
    }

    [Fact]
    public void A_lost_file_of_the_bots_costs_only_their_lead()
    {
        Begin("2026-03-05 12:00");
        Assert.True(Race.TryStartRace(Target));
        CompleteLevels(5);
        Do("minimise 1");
        // Deleted after minimising and before the kill, so the restarted game has to do without
        // it. File.Delete is silent if there is no such file, so the name must match the one the
        // game saves.
        File.Delete(Path.Combine(Session.Game.DataFolder, "saves", "desert_race_data.txt"));
        Do("kill", "wait 3");
        OpenStandings();
        // The player's 5 levels survive, while the bots have lost their lead and leave him in
        // first place.
        Assert.Equal((RaceStateEnum.InProgress, 5, 1), (Race.RaceCurrentState, Score, Race.DesertRaceLeaderboardManager!.GetPlayerRank()));
    }

    [Fact]
    public void Scores_on_show_never_fall()
    {
        Begin("2026-03-05 12:00");
        // The loop solves 14 levels, one every 4 minutes from 12:04 to 12:56, so with a target of
        // 24 the player does not finish.
        Assert.True(Race.TryStartRace(24));
        var shown = new int[5];
        for (var minutes = 4; minutes < 60; minutes += 4)
        {
            CompleteLevels(1);
            Do($"date 2026-03-05 12:{minutes:00}");
            OpenStandings();
            var popup = (DesertRaceLeaderboardPopup)ScreenManager.GetPopupIfOpen(typeof(DesertRaceLeaderboardPopup))!;
            // The player comes first and the four bots follow in a fixed order, so each score is
            // compared with the earlier one of the same runner.
            var scores = popup.BotLanes.Prepend(popup.PlayerLane).Select(lane => lane.CurrentScore).ToArray();
            Assert.All(scores.Zip(shown), pair => Assert.True(pair.First >= pair.Second));
            shown = scores;
            popup.Close();
            Do("wait 1");
        }
    }

    [Theory]
    [InlineData(false, 1950)]
    [InlineData(true, 2940)]
    public void The_first_bot_takes_its_time_for_the_last_level(bool isExpert, float end)
    {
        var schedules = new DesertRaceSchedules(12).Make(4, isExpert ? LevelMode.Expert : LevelMode.Relax);
        Assert.Equal(end, schedules[0][^1]);
        // Every bot has a time for each of the 12 levels. A time may be earlier than the one
        // before it, but by less than 20: 81 may follow 100, and 80 may not.
        Assert.All(schedules.Values, times => Assert.Equal((12, true), (times.Count, times.Zip(times.Skip(1)).All(pair => pair.First < pair.Second + 20))));
    }

    private static void CompleteLevels(int count, LevelType type = LevelType.NormalGame)
    {
        // No board is played. The signal alone stands for a solved level, and only its type
        // differs between the calls.
        for (var i = 0; i < count; i++)
            DependencyProvider.Get<SignalBus>().Fire(new LevelCompleteSignal(LevelMode.Relax, LevelDifficulty.Easy, type, 55, [], 8));
    }

    [Fact]
    public void Home_stands_open_while_a_window_ends_and_the_next_one_begins()
    {
        Begin("2026-03-02 23:59");
        Assert.True(IsOffered);
        // Passes midnight with Home left open, so the button has to go without the screen being
        // opened again.
        Do("wait 62");
        Assert.False(IsOffered);

        Do("date 2026-03-04 23:59", "wait 2");
        Assert.False(IsOffered);
        Do("wait 62");
        Assert.True(IsOffered);
    }

    private void Begin(string date) => Do("levels 55", $"date {date}", "size 295 639", "wait 3");

    private void OpenStandings()
    {
        // Opened directly, so it does not depend on the button being on offer.
        Session.Game.Finish(ScreenManager.OpenPopupAsync<DesertRaceLeaderboardPopup>(new ZumScreenData()));
        Do("wait 4");
    }
}
