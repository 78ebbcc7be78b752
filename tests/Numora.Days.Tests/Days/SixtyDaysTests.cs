/*
 * Simulates up to sixty days of play against one session and keeps a ledger of what the purse
 * gains and loses. Each day moves the clock, may kill or restart the game, lets DaysPlayer play,
 * writes a log entry and then checks the ledger and the coins. Every new start must pass through
 * Begin, which waits for the game, lets the ledger listen again and compares the purse. Days are
 * counted from zero in the code and from one in the log.
 */
using Numora.Board;
using Numora.BonusPuzzle;
using Numora.Chapters;
using Numora.Duels;
using Numora.Economy;
using Numora.Leaderboard;
using Numora.Quests;
using Playtest;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Leaderboards.Weekly;

namespace Numora.Tests.Days;

/// <summary>
/// Two months of somebody who plays twenty minutes a day: over midnights, missed days, kills and restarts. The log says
/// what each day brought.
/// </summary>
public sealed class SixtyDaysTests : IDisposable
{
    private const int Days = 60;
    private const int MostCoins = 6000;
    /// <summary>
    /// Seconds that pass before the game is ended on purpose in EndAndReturn.
    /// </summary>
    private const double UntilSaved = 21;

    private static readonly DateTime FirstDay = new(2026, 3, 5);
    /// <summary>
    /// Counted from zero. The clock is not touched on these days, so after 23 and 24 it jumps from
    /// day 22 straight to day 25.
    /// </summary>
    private static readonly int[] Missed = [9, 23, 24, 40];
    private static readonly NumoraInventory[] Purse =
        [NumoraInventory.Coins, NumoraInventory.HintPowerUp, NumoraInventory.PickHintPowerUp];

    private readonly string _folder = Path.Combine(AppContext.BaseDirectory, "sixty-days");
    private readonly Session _session;
    private readonly Ledger _ledger = new();
    private readonly DaysPlayer _player;

    public SixtyDaysTests()
    {
        _session = new Session(_folder);
        _player = new DaysPlayer(_session);
        // The log file below needs this folder; creating one that exists does nothing.
        Directory.CreateDirectory(_folder);
    }

    [Fact]
    public void Help_is_always_within_reach_and_every_reward_comes_once()
    {
        Do("size 118 256", "curious 0", $"date {FirstDay:yyyy-MM-dd} 18:00");
        Begin();
        using var log = File.CreateText(Path.Combine(_folder, "days.txt"));
        // Finished days can be read while the test is still running.
        log.AutoFlush = true;
        // The sample of three days meets one kill and one restart, but no missed day and no late
        // night, as the first of those is day 3.
        for (var day = 0; day < LongCheck.Count(sample: 3, whole: Days); day++)
        {
            if (Missed.Contains(day))
                continue;

            // Cleared before Come, so whatever the return to the game brings is counted to the new
            // day.
            _ledger.BeginDay();
            _player.Between.Clear();
            _player.Hands.Visits.Clear();
            if (day > 0)
                Come(day);
            try
            {
                // One day in seven is late: 3, 10, 17 and so on.
                PlayDay(isLate: day % 7 == 3, FirstDay.AddDays(day));
            }
            catch
            {
                _session.LeaveTraces();
                throw;
            }

            // Written before the checks, so a day that fails them is in the log too.
            log.WriteLine(Describe(day));
            Assert.Empty(_ledger.Faults);
            Assert.True(Coins <= MostCoins, $"{Coins} coins on day {day + 1}.");
        }

        Assert.True(_session.EndsWell());
    }

    public void Dispose() => _session.Dispose();

    private static int Coins => Count(NumoraInventory.Coins);

    private static int Count(NumoraInventory item) => DependencyProvider.Get<InventoryManager>().GetCountForItem(item);

    private void Do(params string[] steps)
    {
        foreach (var step in steps)
            Verbs.Run(step, _session);
    }

    /// <summary>The device has slept, or the game was closed in one way or the other.</summary>
    private void Come(int day)
    {
        SleepUntil($"{FirstDay.AddDays(day):yyyy-MM-dd} 18:00");
        // Days 3, 6 and 9 only sleep; day 4 sleeps and is then killed, day 5 sleeps and is then
        // restarted.
        if (day % 3 > 0)
            EndAndReturn(isKilled: day % 3 == 1);
    }

    /// <summary>After a long sleep the game begins anew by itself.</summary>
    private void SleepUntil(string date)
    {
        Do($"date {date}", "wait 2");
        Begin();
    }

    private void EndAndReturn(bool isKilled)
    {
        Do($"wait {UntilSaved}", isKilled ? "kill" : "restart");
        Begin();
    }

    /// <summary>
    /// Comparing right after the start shows whether the purse came through the sleep, kill or
    /// restart unchanged.
    /// </summary>
    private void Begin()
    {
        _session.AwaitStart();
        _ledger.Listen();
        ComparePurse();
    }

    private void ComparePurse()
    {
        foreach (var item in Purse)
            _ledger.Compare(item.Value, Count(item));
    }

    private void PlayDay(bool isLate, DateTime date)
    {
        _player.Hands.GoHome();
        _player.TakeRewards();
        _player.Play(levels: 4);
        _player.Play(levels: isLate ? 1 : 6);
        _player.PlayDay();
        _player.PlayQuiz();
        // Goes by the day of the month: the 4th, 12th, 20th and 28th restart, the 8th, 16th and
        // 24th kill.
        if (date.Day % 4 == 0)
            EndAndReturn(isKilled: date.Day % 8 == 0);
        _player.Hands.GoHome();
        if (isLate)
        {
            // Five boards with about 75 seconds of thought each take over six minutes, so midnight
            // tends to fall during play. With 4 and 1 before, a late day also has up to ten
            // levels.
            SleepUntil($"{date:yyyy-MM-dd} 23:55");
            _player.Hands.GoHome();
            _player.Play(levels: 5);
        }

        _player.Duel();
        _player.FillPicture();
        _player.TakeRewards();
        ComparePurse();
    }

    /// <summary>
    /// Call it once per day: TakeNews empties the list of scenes and remembers those it has
    /// returned.
    /// </summary>
    private string Describe(int day)
    {
        var levels = DependencyProvider.Get<PlayerProgressManager>().TotalLevelsCompleted;
        var coins = NumoraInventory.Coins.Value;
        return $"""
            Day {day + 1}: {levels} levels, coins +{_ledger.Sum(coins, 1)} {_ledger.Sum(coins, -1)} = {Coins}, hints {Count(NumoraInventory.HintPowerUp)} + {Count(NumoraInventory.PickHintPowerUp)}
              {DescribeStanding()}
              by itself: {string.Join(", ", _ledger.Opened)}
              at home: {string.Join(", ", _player.Hands.Visits.Where(visit => visit.Length > 0))}
              new: {string.Join(", ", _player.Hands.TakeNews())}
              after levels: {string.Join(", ", _player.Between)}
              {string.Join(", ", _ledger.Flows.Select(flow => $"{flow.Key} {flow.Value}"))}
            """;
    }

    /// <summary>What he can look forward to, beside coins.</summary>
    private static string DescribeStanding()
    {
        var duels = DependencyProvider.Get<BattleModeFeature>();
        // FindIndex gives -1 when the player is not listed, so place 0 means no place yet.
        var quiz = DependencyProvider.Get<BonusPuzzleLeaderboardManager>().GetCurrentPlayerPanels().FindIndex(row => row.IsCurrentPlayer) + 1;
        var leagues = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>();
        var rank = DependencyProvider.Get<LeaguesLeaderboardGameManager>().GetLeaderboardRank();
        // Indices are shown from one. Without a current season, both sides of the colon stay
        // blank.
        return $"chapter {DependencyProvider.Get<ChaptersProgressManager>().ChapterIndex + 1}, "
            + $"league {leagues.GetCurrentLeagueIndex() + 1}, place {rank}, quiz place {quiz}, "
            + $"duels {duels.GetCurrentLeague()} {duels.Progress.CurrentSeason?.Wins}:{duels.Progress.CurrentSeason?.Losses}, "
            + $"quests {QivDailyQuestsMechanic.Current?.GetCurrentStreak()} days in a row";
    }
}
