/*
 * Plays whole weeks of the bot leaderboard against a clock that the tests move by hand. Begin
 * sends the signals that open a week, Earn adds stars, and after the clock has moved
 * RefreshLeaderboardState lets the manager notice that the week is over. It then stays in the
 * Rewards state until the signal for granted rewards arrives, which settles the league and opens
 * the next week. Restart saves and builds a second manager on the same run, to show that the state
 * outlives the game.
 */
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Downloads;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Players;
using Tolvane.Profiles;
using Tolvane.Timing;

namespace Tolvane.Tests.Leaderboards;

/// <summary>Ten players from Monday to Monday, three leagues.</summary>
public sealed class WeeklyLeaguesTests : IDisposable
{
    private const int DaySeconds = 24 * 3600;

    private static readonly LeaderboardTime Monday = new(DayOfWeek.Monday, 0);

    private readonly AssetRun _run;
    private readonly List<string> _told = [];
    private WeeklyBotLeaguesLeaderboardManager _leagues;

    public WeeklyLeaguesTests()
    {
        // The clock starts one second after Monday 0, so advancing 3.5 days less a second lands
        // exactly on the middle of the week.
        _run = new AssetRun(new GameRun("2026-03-02T00:00:01+00:00"), Settings);
        DependencyProvider.BindInstance<TimeManager>(new Ticking());
        var device = _run.Start(new DeviceDetails());
        _run.Start(new PlayerProfileManager(), device, _run.Start(new DownloadManager()));
        // The listeners are in place before the manager starts, so that no signal it sends is
        // missed.
        _run.Bus.Register<WeeklyBotLeaderboardStarted>(_ => _told.Add("started"));
        _run.Bus.Register<WeeklyBotLeaderboardEnded>(_ => _told.Add("ended"));
        _leagues = Start();
    }

    /// <summary>
    /// Weeks from Monday to Monday follow each other without a pause, which is why a new one can
    /// begin as soon as rewards are granted.
    /// </summary>
    private static WeeklyBotLeaguesLeaderboardAsset Settings => new()
    {
        LastPositionPlayTime = 10,
        MinDesiredPlayTime = 40,
        LeaguesConfig = [new("Low", 80, 0), new("Middle", 80, 20), new("High", 100, 20)],
        Config =
        [
            new BotLeaderboardConfig
            {
                StartTime = Monday,
                EndTime = Monday,
                NearestMultipleRangeMin = 1,
                NearestMultipleRangeMax = 2,
                BotScoreRefreshIntervalInSeconds = 900,
                RewardsMap = new() { [1] = new([new(50, "Coins")]) },
            },
        ],
    };

    /// <summary>
    /// Read through the manager on each use, so that it follows the one that Restart puts in place.
    /// </summary>
    private BotLeaderboardDataObject Record => _leagues.Record;

    /// <summary>
    /// In the order of the rows, best first, with the player's own score among those of the nine
    /// bots.
    /// </summary>
    private long[] Scores => _leagues.GetCurrentPlayerPanels().Select(row => row.PlayerProfileData!.PlayerScore).ToArray();

    [Fact]
    public void Final_scores_lie_on_a_curve_through_the_player_s_place()
    {
        Begin();
        // Sorted, the bots leave a gap between 257 and 172. That is the fourth place, which the
        // curve keeps for the player.
        Assert.Equal([390, 70, 82, 98, 117, 142, 172, 257, 316], Record.CurrentLb!.BotIdToFinalScoreDict.Values);

        _run.Game.Time.Advance(3.5 * DaySeconds - 1);
        // Half of the week has passed and each bot has half of its final score: 390 gives 195, and
        // 257 gives 128. The player has earned nothing and stands last.
        Assert.Equal([195, 158, 128, 86, 71, 58, 49, 41, 35, 0], Scores);
    }

    [Fact]
    public void Who_joins_late_begins_with_what_was_to_be_expected()
    {
        _run.Game.Time.Advance(3.5 * DaySeconds - 1);
        Begin();
        // Half of 210, a final score that would fit the gap between 172 and 257.
        Assert.Equal(105, Record.CurrentLb!.PlayerCurrentScore);
    }

    [Fact]
    public void Stars_count_at_once_and_a_tie_favours_the_player()
    {
        Begin();
        _run.Game.Time.Advance(3.5 * DaySeconds);
        var bots = Scores;
        // The fifth row has 71 stars. With as many the player takes that place and the bot moves
        // down to the sixth.
        Earn(bots[4]);
        var row = _leagues.GetCurrentPlayerPanels().Find(one => one.IsCurrentPlayer)!;
        Assert.Equal((5, bots[4]), (row.Position, row.PlayerProfileData!.PlayerScore));
    }

    [Fact]
    public void Nothing_runs_before_the_unlock_and_the_metrics()
    {
        Unlock();
        Assert.Equal(LeaderboardState.NotStarted, _leagues.CurrentState);
        // Metrics whose second number is 0 do not open a week even after the unlock; Begin sends
        // 20 there.
        _run.Bus.Fire(new WeeklyBotLeaderboardUpdateMetricsSignal(20, 0));
        Assert.Empty(_leagues.GetCurrentPlayerPanels());
        Assert.Equal(DateTime.MinValue, _leagues.EndTime);
        Assert.Empty(_told);
    }

    /// <param name="restart">The week ended while the game was closed.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_week_that_is_over_waits_with_its_last_rows_until_they_were_taken(bool restart)
    {
        Begin();
        Earn(400);
        _run.Game.Time.Advance(20 * DaySeconds);
        if (restart)
            _leagues = Restart();
        _leagues.RefreshLeaderboardState();

        // The end is told once, though the state may be refreshed by a second manager after it.
        Assert.Equal(["started", "ended"], _told);
        Assert.Equal(LeaderboardState.Rewards, _leagues.CurrentState);
        Assert.Equal([400, 390, 316, 257, 172, 142, 117, 98, 82, 70], _leagues.GetPendingRewards()!.Select(row => row.PlayerProfileData!.PlayerScore));
        Assert.Equal("Coins", _leagues.GetPendingRewards()![0].RewardsToShowOnPanel![0].Item);
        Earn(5);
        // Stars that come while rewards are pending are not added, so the rows shown and the
        // stored score stay the same.
        Assert.Equal(400, Record.CurrentLb!.PlayerCurrentScore);

        _run.Bus.Fire(default(WeeklyBotLeaderboardPendingRewardsGrantedSignal));
        // After 20 days two more Mondays have passed, yet the id goes from 1 to 2: it counts weeks
        // that were opened, not weeks of the calendar.
        Assert.Equal((LeaderboardState.InProgress, 2, 1), (_leagues.CurrentState, _leagues.CurrentLeaderboardId, _leagues.GetCurrentLeagueIndex()));
        Assert.Null(_leagues.GetPendingRewards());
        Assert.Equal(["started", "ended", "started"], _told);
    }

    /// <summary>The last hours of a week that is over would count as one that the player has lost. Nobody waits longer than a day.</summary>
    /// <param name="ahead">Seconds after the end at which the result came.</param>
    /// <param name="back">Seconds by which the clock is put back then.</param>
    /// <param name="next">The second week begins at once.</param>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 1, false)]
    [InlineData(0, 24 * 60, false)]
    [InlineData(0, DaySeconds, false)]
    [InlineData(0, 2 * DaySeconds, true)]
    [InlineData(365 * DaySeconds, 367 * DaySeconds, true)]
    public void A_week_that_is_over_does_not_begin_again_when_the_clock_is_put_back_by_hours(int ahead, int back, bool next)
    {
        Begin();
        _run.Game.Time.Advance(7 * DaySeconds + ahead);
        _leagues.RefreshLeaderboardState();
        _run.Game.Time.Advance(-back);
        // The clock is already back when the rewards are granted, so at this moment the old week
        // seems to be running still. Up to a day back the manager waits in NotStarted; two days
        // back it begins anew.
        _run.Bus.Fire(default(WeeklyBotLeaderboardPendingRewardsGrantedSignal));
        _leagues = Restart();
        Assert.Equal(next ? (LeaderboardState.InProgress, 2) : (LeaderboardState.NotStarted, 1), (_leagues.CurrentState, _leagues.CurrentLeaderboardId));

        _run.Game.Time.Advance(back);
        _leagues.RefreshLeaderboardState();
        // Ruling out NotStarted is enough here. Where the second week began two days before the
        // end, it may itself be over by now.
        Assert.NotEqual(LeaderboardState.NotStarted, _leagues.CurrentState);
    }

    /// <param name="state">No leaderboard that runs can have it.</param>
    [Theory]
    [InlineData(-7)]
    [InlineData((int)LeaderboardState.NotStarted)]
    public void A_week_ends_though_its_record_is_damaged(int state)
    {
        Begin();
        Record.State = (LeaderboardState)state;
        _leagues = Restart();
        _run.Game.Time.Advance(8 * DaySeconds);
        _leagues.RefreshLeaderboardState();
        Assert.Equal(LeaderboardState.Rewards, _leagues.CurrentState);
    }

    /// <param name="league">Before the week.</param>
    /// <param name="stars">Of the player; those of the bots end at 390 and 70.</param>
    /// <param name="after">The league after it.</param>
    [Theory]
    [InlineData(0, 400, 1)]
    [InlineData(0, 0, 0)]
    [InlineData(1, 316, 2)]
    [InlineData(1, 300, 1)]
    [InlineData(1, 98, 1)]
    [InlineData(1, 75, 0)]
    [InlineData(2, 400, 2)]
    [InlineData(9, 400, 2)]
    public void The_first_climb_and_the_last_fall(int league, int stars, int after)
    {
        // Set before the week begins, as the league index has to be there when it opens. 9 lies
        // past the last league and counts as the highest, 2.
        Record.CurrentLeagueIndex = league;
        Begin();
        Earn(stars);
        _run.Game.Time.Advance(7 * DaySeconds + 10);
        _leagues.RefreshLeaderboardState();
        _run.Bus.Fire(default(WeeklyBotLeaderboardPendingRewardsGrantedSignal));
        // In the middle league 316 stars tie for place 2 and climb, 300 give place 3 and stay, 98
        // give place 7 and stay, and 75 give place 9 and fall.
        Assert.Equal(after, _leagues.GetCurrentLeagueIndex());
    }

    [Fact]
    public void The_file_is_the_same_after_it_was_read_and_written()
    {
        Begin();
        Earn(400);
        var running = Saved();
        _leagues = Restart();
        // Marks the record as changed so that the next save writes it anew; otherwise the text
        // could be compared with itself.
        Record.DirtyBit = true;
        Assert.Equal(running, Saved());

        _run.Game.Time.Advance(8 * DaySeconds);
        _leagues.RefreshLeaderboardState();
        var over = Saved();
        _leagues = Restart();
        Record.DirtyBit = true;
        Assert.Equal(over, Saved());
    }

    public void Dispose() => _run.Dispose();

    private void Begin()
    {
        // Both signals are needed before a week opens, and the unlock comes last here, so the
        // metrics are known by then.
        _run.Bus.Fire(new WeeklyBotLeaderboardUpdateMetricsSignal(20, 20));
        Unlock();
    }

    private void Unlock() => _run.Bus.Fire(default(WeeklyBotLeaderboardLifetimeUnlockSignal));

    private void Earn(long stars) => _run.Bus.Fire(new WeeklyBotLeaderboardIncrementPlayerScoreSignal(stars));

    private string Saved()
    {
        _run.Game.Wait(_run.Files.SaveAllFileData());
        return File.ReadAllText(Path.Combine(DataFolders.Saves, "botLb.txt"));
    }

    private WeeklyBotLeaguesLeaderboardManager Start()
    {
        var leagues = new WeeklyBotLeaguesLeaderboardManager();
        _run.Game.Wait(leagues.Initialize());
        return leagues;
    }

    /// <summary>
    /// The record is saved before the old manager goes. The result must be assigned to _leagues, or
    /// Record and Scores go on reading the disposed one.
    /// </summary>
    private WeeklyBotLeaguesLeaderboardManager Restart()
    {
        Saved();
        _leagues.Dispose();
        return Start();
    }
}
