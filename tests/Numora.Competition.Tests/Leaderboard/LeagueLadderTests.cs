/*
 * Lets a player earn the same number of levels a day for eight weeks and checks the league he ends
 * up in. Each day adds stars and moves the clock on by 24 hours; each seventh day takes the week's
 * result, which also opens the next week. After each day the rows on show are compared with the
 * scores remembered from the day before.
 */
using Numora.Leaderboard;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;

namespace Numora.Tests.Leaderboard;

/// <summary>Eight weeks of players who play the same every day.</summary>
public sealed class LeagueLadderTests : RunningGame
{
    private const int Days = 8 * 7;
    private const int StarsOfDailyChallenge = 100;

    private readonly Dictionary<string, long> _scores = [];

    private static WeeklyBotLeaguesLeaderboardManager Leagues => Get<WeeklyBotLeaguesLeaderboardManager>();

    /// <param name="levels">A day.</param>
    /// <param name="withDaily">And the daily challenge.</param>
    /// <param name="lowest">League in which the last weeks are played.</param>
    /// <param name="highest">The same.</param>
    [Theory]
    [InlineData(3, false, 0, 0)]
    [InlineData(5, true, 1, 3)]
    [InlineData(10, false, 3, 4)]
    [InlineData(25, false, 7, 7)]
    public void A_player_settles_in_the_league_that_fits_him(int levels, bool withDaily, int lowest, int highest)
    {
        var (solved, leagues) = (0, new List<int>());
        // A Monday, one second after midnight. Whole days are added to it, so each result is taken
        // just after the week has turned.
        Game.Time.Now = new DateTimeOffset(2026, 3, 9, 0, 0, 1, TimeSpan.Zero);
        TakeResult();
        for (var day = 1; day <= Days; day++)
        {
            for (var level = 0; level < levels; level++)
                Earn(StarsOf(solved++));
            if (withDaily)
                Earn(StarsOfDailyChallenge);
            Game.Time.Advance(24 * 3600);
            if (day % 7 == 0)
                leagues.Add(TakeResult());
            CheckThatNobodyFallsBack(isNewWeek: day % 7 == 0);
        }

        // Only the last two weeks count, as the earlier ones are spent on the way to the fitting
        // league.
        Assert.All(leagues[^2..], league => Assert.InRange(league, lowest, highest));
    }

    /// <summary>
    /// Levels are numbered from 0 through all the days. At 25 a day the first two days give 26
    /// stars a level, and the third begins with 38.
    /// </summary>
    private static int StarsOf(int level) => level switch { < 50 => 26, < 200 => 38, _ => 47 };

    private static void Earn(int stars) => Get<LeaguesLeaderboardGameManager>().Earn(stars);

    private static int TakeResult()
    {
        Leagues.RefreshLeaderboardState();
        // Reports the rewards as granted, without which a finished week would stay in its rewards
        // state. The league is read after that.
        if (Leagues.CurrentState == LeaderboardState.Rewards)
            Get<SignalBus>().Fire(default(WeeklyBotLeaderboardPendingRewardsGrantedSignal));
        return Leagues.GetCurrentLeagueIndex();
    }

    private void CheckThatNobodyFallsBack(bool isNewWeek)
    {
        // Scores begin again with each week, so the old ones would fail the comparison.
        if (isNewWeek)
            _scores.Clear();
        foreach (var row in Leagues.GetCurrentPlayerPanels().Select(row => row.PlayerProfileData!))
        {
            // A name not seen this week is compared with 0.
            Assert.True(row.PlayerScore >= _scores.GetValueOrDefault(row.PlayerName));
            _scores[row.PlayerName] = row.PlayerScore;
        }
    }
}
