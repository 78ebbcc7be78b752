/*
 * Starts the game under one clock, gives it a league score, quests, boosts, a race, a jigsaw and a
 * season of duels, then changes the clock or zone and checks what is left. StartAt and StartAgain
 * save, set the clock and restart; SetClock alone changes it under a running game.
 * BeInTheMiddleOfEverything puts many features in progress, and Standing turns them into one text
 * that can be compared before and after. The static properties fetch the managers anew on each
 * use, because a restart replaces them.
 */
using Numora.AutoPopups;
using Numora.Board;
using Numora.Daily;
using Numora.Duels;
using Numora.Economy;
using Numora.Jigsaw;
using Numora.Quests;
using Numora.Race;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Economy.RefillingItems;
using Tolvane.Inventory;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Quests;
using Tolvane.Races;

namespace Numora.Tests.Days;

/// <summary>Everything that runs by days and weeks goes on, wherever the clock stood before. All days lie between Thursday and Monday.</summary>
public sealed class ClockJumpTests : RunningGame
{
    private const string Californian = "America/Los_Angeles";
    private const string Japanese = "Asia/Tokyo";
    /// <summary>
    /// In hours, like the remaining times it is compared with.
    /// </summary>
    private const int Week = 7 * 24;

    private static WeeklyBotLeaguesLeaderboardManager Leagues => Get<WeeklyBotLeaguesLeaderboardManager>();

    private static VureRivuroFeatureController Boosts => Get<VureRivuroFeatureController>();

    private static BattleModeProgressManager Duels => Get<BattleModeFeature>().Progress;

    private static QivJigsawController Jigsaw => Get<QivJigsawController>();

    private static DesertRaceController Race => Get<DesertRaceController>();

    /// <summary>
    /// A new list on each call, so the quests can be updated while it is walked through.
    /// </summary>
    private static IEnumerable<SingleQuestDetailedInfo> Quests =>
        [.. QivDailyQuestsMechanic.Current!.GetQuestsDetailedInfo().Quests, .. VureRivuroDailyQuestMechanic.Current!.GetQuestsDetailedInfo().Quests];

    /// <param name="from">Where the game was played before.</param>
    /// <param name="before">Local time there.</param>
    /// <param name="to">Where it starts again.</param>
    /// <param name="after">Local time there.</param>
    /// <param name="hoursOfDay">Left until midnight.</param>
    [Theory]
    [InlineData("UTC", "2026-03-07 12:00", "UTC", "2026-03-06 12:00", 12)]
    [InlineData("UTC", "2026-03-06 12:00", "UTC", "2027-03-06 12:00", 12)]
    [InlineData("UTC", "2027-03-06 12:00", "UTC", "2026-03-06 12:00", 12)]
    [InlineData(Californian, "2026-03-07 20:00", Californian, "2026-03-08 00:30", 22.5)]
    [InlineData(Californian, "2026-10-31 20:00", Californian, "2026-11-01 00:30", 24.5)]
    [InlineData(Californian, "2026-03-06 06:00", Japanese, "2026-03-07 13:00", 11)]
    [InlineData(Japanese, "2026-03-07 13:00", Californian, "2026-03-06 23:00", 1)]
    [InlineData("UTC", "2026-03-06 12:00", "UTC", "9999-12-31 23:59", 24)]
    [InlineData("UTC", "9999-12-31 23:59", "UTC", "2026-03-06 12:00", 12)]
    public void Days_and_weeks_go_on(string from, string before, string to, string after, double hoursOfDay)
    {
        // First half: bring every feature tested here into a state that depends on the time.
        // Second half: start under the other clock and see that none of them is stuck in the old
        // one.
        StartAt(from, before);
        TakeResult();
        Get<PlayerProgressManager>().SetLevelIndex(200, LevelMode.Relax);
        Get<SignalBus>().Fire(new WeeklyBotLeaderboardIncrementPlayerScoreSignal(7));
        foreach (var quest in Quests)
            QuestsUpdater.UpdateProgress(new QuestProgressRequest(quest.QuestType, 1, "test"));
        Boosts.GrantTwoXProgress(15);
        Boosts.GrantHintPowerUpDiscount(15, 50);
        // With tickets missing, the timer that refills them has a reason to run.
        Get<InventoryManager>().TryRemoveFromInventory(NumoraInventory.BattleModeTickets, 2, "test");
        Race.TryStartRace(5);

        StartAt(to, after);
        TakeResult();
        Assert.Equal(LeaderboardState.InProgress, Leagues.CurrentState);
        Assert.InRange(CommonUtil.GetSecondsUntil(Leagues.EndTime) / 3600, 0, Week + 24);
        // The local date differs between the two starts in each case, so yesterday's progress must
        // be gone even if the date went backwards.
        Assert.All(Quests, quest => Assert.Equal(0, quest.CurrentProgress));
        // The hours follow the local day. On 8 March 2026 California skips an hour, so at 00:30
        // there are 22.5 left; on 1 November it repeats one, so there are 24.5. No date follows 31
        // December 9999, and a full 24 hours are expected there.
        Assert.InRange(QivDailyQuestsMechanic.Current!.GetRemainingTime / 3600.0, hoursOfDay - 0.1, hoursOfDay);
        Assert.False(Boosts.IsTwoXProgressActive || Boosts.IsPowerUpDiscountActive(NumoraInventory.HintPowerUp));
        // A ticket takes no more than 30 minutes, so a longer wait would come from the old clock.
        Assert.InRange(Get<RefillingInventoryManager>().GetRemainingTime(NumoraInventory.BattleModeTickets), 0, 30 * 60);
        Assert.Equal(CommonUtil.GetCurrentTimeDateTime().Date, Get<CalendarProgressManager>().GetLastUnPlayedGameDate().Date);
        Assert.InRange(Race.EventRemainingTime / 3600, 1, Week);
        // Either a race is already under way or a new one can be started; an old race must not
        // block both.
        Assert.True(Race.RaceCurrentState != RaceStateEnum.NotStarted || Race.TryStartRace(5));
        // The start lies neither in the future nor more than a week back.
        Assert.InRange(CommonUtil.GetCurrentTimestamp() - Race.RaceStartTime, 0, Week * 3600);
    }

    /// <summary>An empty battery, until the network tells the time: the game's time goes on all the same, and nothing that runs by it ends.</summary>
    [Fact]
    public void A_clock_that_is_behind_for_two_starts_costs_nothing()
    {
        StartAt("UTC", "2026-03-06 11:00");
        BeInTheMiddleOfEverything();
        // Five minutes later the boosts are still running, so the text taken next contains them as
        // active.
        StartAt("UTC", "2026-03-06 11:05");
        // The text includes the id and start time of the race, so a race quietly replaced by a new
        // one would show as well.
        var before = Standing();
        foreach (var behind in new[] { TimeSpan.FromHours(1), TimeSpan.FromDays(1), TimeSpan.FromDays(60), TimeSpan.FromDays(6 * 365) })
            foreach (var step in new[] { -behind, TimeSpan.Zero, behind })
            {
                StartAgain(() => Game.Time.Now += step);
                Assert.Equal(before, Standing());
            }
    }

    /// <summary>What is worked out from the time is there again with the right one.</summary>
    [Fact]
    public void A_clock_that_is_ahead_for_a_start_ends_neither_streak_nor_boost_nor_the_use_of_pieces()
    {
        // Counted before the clock goes to the evening of 6 March, so the streak is carried over
        // from an earlier day.
        QivDailyQuestsMechanic.Current!.IncrementStreak();
        StartAt("UTC", "2026-03-06 20:00");
        Boosts.GrantTwoXProgress(15);
        Jigsaw.SetJigsawPiecesCollected(3);
        // Seven hours after 20:00 it is 03:00 on the next day. That is enough to leave a day
        // without a win, so the streak reads 0 until the clock is right again.
        foreach (var ahead in new[] { TimeSpan.FromHours(7), TimeSpan.FromDays(14), TimeSpan.FromDays(365) })
        {
            StartAgain(() => Game.Time.Now += ahead);
            Assert.Equal((0, false), (QivDailyQuestsMechanic.Current!.GetCurrentStreak(), Boosts.IsTwoXProgressActive));
            StartAgain(() => Game.Time.Now -= ahead);
            Assert.Equal((1, true, 3), (QivDailyQuestsMechanic.Current!.GetCurrentStreak(), Boosts.IsTwoXProgressActive, Jigsaw.GetTotalJigsawPiecesCollected()));
        }
    }

    [Fact]
    public void Countdowns_follow_a_clock_that_is_put_back_by_hours_and_the_game_goes_on()
    {
        StartAt("UTC", "2026-03-06 12:00");
        // The signal bus belongs to one run, so finding the same one later proves that the game
        // was not restarted.
        var (run, jigsaw) = (Get<SignalBus>(), Jigsaw.EventRemainingTime);
        Game.SkipTo(Game.Time.Now.AddHours(-3));
        Settle();
        Assert.Same(run, Get<SignalBus>());
        // Three hours back make the countdown three hours longer, less the few seconds that pass
        // while the screen settles.
        Assert.InRange(Jigsaw.EventRemainingTime - jigsaw, 3 * 3600 - 10, 3 * 3600);
        // At 09:00 there are 15 hours until midnight.
        Assert.InRange(QivDailyQuestsMechanic.Current!.GetRemainingTime, 15 * 3600 - 10, 15 * 3600);
    }

    /// <summary>A window takes any jump of the clock for a pause, so this holds for a game in front as well.</summary>
    [Fact]
    public void A_clock_that_was_years_ahead_is_forgotten_as_soon_as_the_player_is_back()
    {
        StartAt("UTC", "2031-03-07 12:00");
        BeInTheMiddleOfEverything();
        // Unlike the three hours in the test above, a jump of five years is expected to start the
        // game anew.
        Restart(() => Game.SkipTo(Game.Time.Now.AddYears(-5)));
        Assert.InRange(CommonUtil.GetSecondsUntil(Leagues.EndTime) / 3600, 0, Week);
        Assert.InRange(Race.EventRemainingTime / 3600, 1, Week);
        // The race begun in 2031 is still stored as running unless it was dropped, and would then
        // stand in the way of this one.
        Assert.True(Race.TryStartRace(5));
        Assert.Equal(new(2026, 3, 1), Duels.SeasonStart);
    }

    /// <summary>In a month that has begun too early, or only elsewhere, the player comes to the second league.</summary>
    /// <param name="league">Where he stood before.</param>
    /// <param name="expected">Where he stands when the clock is right, or he has arrived.</param>
    /// <param name="isToldAgain">The end of the first month, when it comes.</param>
    [Theory]
    [InlineData(Japanese, "2026-04-10 12:00", Japanese, "2026-03-10 12:00", 4, 4, true)]
    [InlineData(Japanese, "2027-03-10 12:00", Japanese, "2026-03-10 12:00", 0, 1, true)]
    [InlineData(Japanese, "2026-04-01 12:00", Californian, "2026-03-31 20:00", 4, 1, false)]
    public void A_season_of_duels_ends_with_its_month(
        string from, string before, string to, string after, int league, int expected, bool isToldAgain)
    {
        // Both ways must end alike: with a restart at each change of the clock, and with the clock
        // changed under the running game.
        foreach (var restarts in new[] { false, true })
        {
            StartAt(from, "2026-03-06 12:00");
            Get<PlayerProgressManager>().SetLevelIndex(200, LevelMode.Relax);
            // The second pass works on the same saves, so the seasons of the first have to go.
            Duels.Data.SeasonData.Clear();
            Duels.AddToSeasonalData(2026, 3, new() { TotalGamesPlayed = 1, HighestBattleModeLeagueReached = (BattleModeLeague)league });
            Duels.SetStanding(new((BattleModeLeague)league, 10));

            Turn(from, before);
            // Marks the season's end as seen at the wrong time. After the clock is put right, this
            // mark must not hide the real end of the month.
            Get<BattleModeFeature>().SetLastBattleModeSeasonEndPopupSeenTimeStamp(CommonUtil.GetCurrentTimestamp());
            Duels.OpenSeason();
            Duels.AddPoints(110);

            Turn(to, after);
            Duels.OpenSeason();
            // Back in March the higher league counts: 4 against the second league, 1, gives 4, and
            // 0 against 1 gives 1. In the third case both local times are the same instant, so
            // April has really begun and its league stays.
            Assert.Equal(new((BattleModeLeague)expected, 10), Duels.Standing);
            Assert.False(IsSeasonEndDue());

            Turn(to, "2026-04-12 12:00");
            // The end of March is told again only if the player really returned to March; in the
            // third case it is already over.
            Assert.Equal(isToldAgain, IsSeasonEndDue());

            void Turn(string zone, string local)
            {
                if (restarts)
                    StartAt(zone, local);
                else
                    SetClock(zone, local);
            }
        }
    }

    private static void BeInTheMiddleOfEverything()
    {
        // Comes first, so that the league is in progress when the score is fired below.
        TakeResult();
        // A high level unlocks the features used below; the race checks this itself.
        Get<PlayerProgressManager>().SetLevelIndex(200, LevelMode.Relax);
        Get<SignalBus>().Fire(new WeeklyBotLeaderboardIncrementPlayerScoreSignal(420));
        QivDailyQuestsMechanic.Current!.IncrementStreak();
        foreach (var quest in Quests)
            QuestsUpdater.UpdateProgress(new QuestProgressRequest(quest.QuestType, 5, "test"));
        // The event is joined before pieces are set and the doubling is started, since both belong
        // to it.
        Jigsaw.JoinEvent();
        Jigsaw.SetJigsawPiecesCollected(3);
        Jigsaw.StartPowerUp();
        Assert.True(Race.IsFeatureUnlocked() && Race.TryStartRace(5));
        Duels.OpenSeason();
        Duels.AddPoints(110);
        Duels.AddToSeasonalData(2026, 2, new() { TotalGamesPlayed = 3, Wins = 2 });
        Boosts.GrantTwoXProgress(15);
        Boosts.GrantHintPowerUpDiscount(15, 50);
        // The entry is for 6 March 2026, the day on which the comparing test stands.
        Get<CalendarProgressManager>().AddToDictionary(CalendarProgressManager.GetDateKey(6, 3, 2026), DailyChallengePlayState.TwoCrown);
        Get<InventoryManager>().TryRemoveFromInventory(NumoraInventory.BattleModeTickets, 2, "test");
    }

    /// <summary>What the player has, feature by feature.</summary>
    private static string Standing() => string.Join('\n',
        $"league {Leagues.GetCurrentLeagueIndex()}, {Leagues.CurrentState}, {Leagues.GetCurrentPlayerPanels().Find(row => row.IsCurrentPlayer)?.PlayerProfileData?.PlayerScore} stars",
        $"streak {QivDailyQuestsMechanic.Current!.GetCurrentStreak()}",
        $"quests {string.Join(' ', Quests.Select(quest => $"{quest.CurrentProgress}/{quest.TargetProgress} {quest.QuestStatus}"))}",
        $"jigsaw {Jigsaw.EventId}, {Jigsaw.GetTotalJigsawPiecesCollected()} pieces, doubled {Jigsaw.IsJigsawMultiplierPowerUpActive}",
        $"race {Race.RaceId} {Race.RaceCurrentState} {Race.RaceStartTime}",
        $"duels {Duels.Standing}, {string.Join(' ', Duels.Data.SeasonData.SelectMany(year => year.Value.Select(month => $"{month.Key}/{year.Key}")))}",
        $"boosts {Boosts.IsTwoXProgressActive} {Boosts.IsPowerUpDiscountActive(NumoraInventory.HintPowerUp)}",
        $"day {Get<CalendarProgressManager>().GetDailyChallengePlayStateForToday()}",
        $"tickets {Get<InventoryManager>().GetCountForItem(NumoraInventory.BattleModeTickets)}");

    /// <summary>
    /// Asks the popup's own condition directly, without waiting for the popup to be shown.
    /// </summary>
    private static bool IsSeasonEndDue() => new NumoraPopupConfigData().BattleModeSeasonEndPopupRequirements();

    /// <summary>
    /// Brings the league from any waiting state into play. The states are checked one after another
    /// and not as alternatives, because one signal may lead to the state that the next line
    /// handles. A league in progress is left alone.
    /// </summary>
    private static void TakeResult()
    {
        if (Leagues.CurrentState == LeaderboardState.Locked)
            Get<SignalBus>().Fire(default(WeeklyBotLeaderboardLifetimeUnlockSignal));
        if (Leagues.CurrentState == LeaderboardState.NotStarted)
            Get<SignalBus>().Fire(new WeeklyBotLeaderboardUpdateMetricsSignal(100, 20));
        if (Leagues.CurrentState == LeaderboardState.Rewards)
            Get<SignalBus>().Fire(default(WeeklyBotLeaderboardPendingRewardsGrantedSignal));
    }

    private void StartAt(string zone, string local) => StartAgain(() => SetClock(zone, local));

    private void StartAgain(Action setClock)
    {
        // Saved under the old clock, so the files hold what a player would have left behind before
        // the change.
        Game.Finish(Get<CommonDataHandler>().SaveAllFileData());
        setClock();
        Restart(() => BootDependencyEvents.OnRestartGame!("test"));
    }

    private void SetClock(string zone, string local)
    {
        // The zone is set first because the offset of the local time is taken from it.
        Game.Time.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        var date = DateTime.Parse(local);
        // The parsed date carries no zone, so it is read as local time in the new one. 00:30 on 8
        // March 2026 in Los Angeles gets -8 hours, as the change to summer time comes later that
        // night.
        Game.Time.Now = new DateTimeOffset(date, Game.Time.Zone.GetUtcOffset(date));
    }
}
