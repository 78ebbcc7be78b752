/*
 * Runs SessionTimeManager on a headless game whose clock and pauses the tests control. They cover
 * when a session ends, what a killed run leaves in time.txt, which clock is believed after a jump,
 * and how timed events tick. The constructor starts a first manager; Restart replaces it with a
 * new one that reads the saved file, which stands for a new start of the program. Time passes only
 * through Advance, Frame and Away, so the expected seconds are sums of those calls.
 */
using Engine.Hosting;
using Newtonsoft.Json.Linq;
using Tolvane.Core;
using Tolvane.Players;
using Tolvane.Sessions;
using Tolvane.Tests.Data;
using Tolvane.Timing;

namespace Tolvane.Tests.Sessions;

public sealed class SessionTimeManagerTests : IDisposable
{
    /// <summary>
    /// Hours of play would take very many frames of normal length, so long spans advance in half
    /// seconds.
    /// </summary>
    private const double LongFrame = 0.5;

    /// <summary>
    /// The run begins at 22:00, exactly 7200 seconds before midnight, and the day test counts on
    /// that.
    /// </summary>
    private readonly SaveRun _run = new(new GameRun("2026-03-05T22:00:00+00:00"));
    private readonly RecordedTracks _tracks = new();
    private readonly UserDataHandler _user = DependencyProvider.BindInstance(new UserDataHandler());
    private SessionTimeManager _time;

    public SessionTimeManagerTests()
    {
        _run.Game.Finish(_user.Initialize());
        _time = Start();
        // Drops the rows of the first start, so each test sees only what it causes.
        _tracks.Rows.Clear();
    }

    /// <summary>
    /// The limit is inclusive: 60 seconds away resume the session, 61 end it and count a second
    /// one.
    /// </summary>
    [Theory]
    [InlineData(60, new[] { "session_immediate length 100", "session resume 60" }, 1)]
    [InlineData(61, new[] { "session_immediate length 100", "session end", "session length 100", "session start" }, 2)]
    public void A_session_survives_a_minute_in_the_background(int away, string[] rows, long sessions)
    {
        _run.Game.Advance(100, LongFrame);
        Away(away);
        Assert.Equal(rows, _tracks.Rows);
        Assert.Equal(sessions, _user.SessionCount);
        Assert.Equal(sessions, _user.GetSessionCountToday());
    }

    [Fact]
    public void The_next_start_reports_how_long_a_killed_run_lasted()
    {
        _run.Game.Advance(47.5, LongFrame);
        _run.Files.SaveAllFileData();
        // Of 47.5 seconds played, 40 are in the file, because the saved figure moves in coarse
        // steps. The next start can report no more than that.
        _run.Game.Wait(() => Saved("tsig") == 40);

        Restart();

        Assert.Equal(["session end", "session length 40", "session start"], _tracks.Rows);
        Assert.Equal(40, _time.GetTimeSpentInGame());
    }

    [Fact]
    public void A_return_that_restarts_the_game_ends_the_session_once()
    {
        _run.Game.Advance(100, LongFrame);
        BootDependencyEvents.ShouldRestartGame = true;
        Away(4000);
        // Both the return after 4000 seconds and the new start have reason to end the session; the
        // rows must show one end.
        Restart();
        Assert.Equal(["session_immediate length 100", "session end", "session length 100", "session start"], _tracks.Rows);
    }

    [Fact]
    public void A_run_that_was_killed_in_the_background_lasted_until_it_went_there()
    {
        _run.Game.Advance(47, LongFrame);
        _run.Pause();
        // Going to the background stores the exact moment, unlike the coarse length above.
        Assert.Equal(_time.GetSessionStartTime() + 47, Saved("lpt"));
    }

    [Fact]
    public void A_clock_that_is_put_right_while_the_game_runs_is_believed_at_the_next_start()
    {
        var right = Now.AddYears(-5);
        // The jump of five years happens in a running game and is saved, so the next start has no
        // reason to doubt it.
        _run.Game.Headless.SkipTo(right);
        _run.Game.Finish(_run.Files.SaveAllFileData());
        Restart();
        Assert.InRange(Now, right, right.AddSeconds(10));
    }

    [Fact]
    public void A_clock_that_stays_behind_is_believed_after_ten_minutes_of_play()
    {
        _run.Game.Advance(20, LongFrame);
        _run.Pause();
        Write("sid", long.MinValue);
        var right = _run.Game.Time.Now;
        var wrong = right.AddYears(-6);
        _run.Game.Time.Now = wrong;
        for (var start = 1; start <= 2; start++)
        {
            // The game's clock first goes on from the old time, at the second start about 305
            // seconds later. After two rounds, 610 seconds of play are reached and the clock of
            // the device is taken.
            Restart();
            Assert.InRange(Now, right.AddSeconds(-1), right.AddSeconds(310));
            _run.Game.Advance(305, LongFrame);
            _run.Pause();
        }

        Assert.InRange(Now, wrong, wrong.AddSeconds(620));

        // A window takes the jump for a pause that began at the last moment before it.
        Write("lpt", right.AddSeconds(600).ToUnixTimeSeconds());
        Restart();
        Assert.InRange(Now, wrong, wrong.AddSeconds(620));
    }

    [Fact]
    public void A_clock_counts_again_as_soon_as_it_is_right()
    {
        _run.Pause();
        var right = _run.Game.Time.Now;
        _run.Game.Time.Now = right.AddHours(-1);
        Restart();
        _run.Game.Advance(500, LongFrame);
        // While the device is an hour behind, the game's clock keeps counting from the last known
        // time: 500 seconds played are 500 seconds more.
        Assert.InRange(Now, right.AddSeconds(490), right.AddSeconds(510));

        _run.Game.Time.Now = right.AddDays(1);
        // As soon as the device is ahead of that time it is followed exactly, without a restart.
        Assert.Equal(right.AddDays(1), Now);
    }

    [Fact]
    public void A_day_is_ticked_through_to_the_next()
    {
        var days = 0;
        var ended = 0;
        var reported = new List<long>();
        _time.DayChangedDuringSessionAction += () => days++;
        _time.AttachTimedEvent(new CountDownTimer(3, false, reported.Add, () => ended++));
        _time.AttachTimedEvent(new CountDownTimer(10000, true, null, () => ended++));
        _run.Game.Advance(5, LongFrame);
        // A timer of 3 reports what is left after each second, down to 0, and ends once.
        Assert.Equal([2, 1, 0], reported);
        Assert.Equal(1, ended);

        _run.Game.Advance(7000, LongFrame);
        // 7005 seconds are played, still short of midnight at 7200; the next 200 cross it.
        Assert.Equal(0, days);
        _run.Game.Advance(200, LongFrame);
        Assert.InRange(days, 1, 2);

        // With 7205 seconds played, 2800 away bring the second timer past its 10000, so time in
        // the background counts for it.
        Away(2800);
        _run.Game.Advance(3, LongFrame);
        Assert.Equal(2, ended);
        // Time away is not time in the game: 7208 seconds were played, again stored in coarse
        // steps.
        Assert.Equal(7200, _time.GetTimeSpentInGame());
    }

    [Fact]
    public void A_long_frame_counts_one_second_at_a_time()
    {
        var left = new List<long>();
        _time.AttachTimedEvent(new CountDownTimer(10, false, left.Add, null));
        _run.Game.Frame(0.01);
        // The long frame holds three whole seconds but ticks once. The other two ticks follow in
        // the next short frames, and the third of those finds nothing left to catch up.
        _run.Game.Frame(3.5);
        Assert.Equal([9], left);
        _run.Game.Frame(0.01);
        _run.Game.Frame(0.01);
        _run.Game.Frame(0.01);
        Assert.Equal([9, 8, 7], left);
    }

    [Fact]
    public void Who_joins_or_leaves_during_a_tick_does_so_after_it()
    {
        var log = new List<string>();
        var late = new Probe(() => log.Add("late"), () => log.Add("late gone"));
        var first = new Probe(
            () =>
            {
                log.Add("first");
                // "late" is detached before its turn in the same tick, so it gets its Dispose but
                // no tick.
                _time.DetachTimedEvent(late);
            },
            () => log.Add("first gone"));
        _time.AttachTimedEvent(first);
        _time.AttachTimedEvent(late);
        _run.Game.Frame();
        _run.Game.Frame();
        // Two frames give "first" a single tick, as the first frame only takes in what was
        // attached.
        Assert.Equal(["first", "late gone"], log);
    }

    [Fact]
    public void Who_was_attached_twice_still_leaves_at_once()
    {
        var ticks = 0;
        var timed = new Probe(() => ticks++, () => { });
        _time.AttachTimedEvent(timed);
        _run.Game.Frame();
        _time.AttachTimedEvent(timed);
        // One detach has to undo both the active attachment and the one still waiting to join.
        _time.DetachTimedEvent(timed);
        _run.Game.Frame();
        _run.Game.Frame();
        Assert.Equal(0, ticks);
    }

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// The clock the game believes, which may differ from the device clock that tests set through
    /// Game.Time.
    /// </summary>
    private DateTimeOffset Now => _run.Game.Host.Clock.Now;

    private static long Saved(string key)
    {
        var text = SaveRun.ReadNow(SaveRun.PathOf("time.txt"));
        // Nothing written yet counts as 0, so a test can poll this while the save is under way.
        return text.Length > 0 ? JObject.Parse(text).Value<long>(key) : 0;
    }

    private void Write(string key, long value)
    {
        var file = JObject.Parse(File.ReadAllText(SaveRun.PathOf("time.txt")));
        file[key] = value;
        // Switched off before the edit, so that values still held in memory are not saved over it.
        _run.Files.DisableFileHandlerForGameRestart();
        SafeFile.WriteAllText(SaveRun.PathOf("time.txt"), file.ToString());
    }

    private SessionTimeManager Start()
    {
        // The user data is handed over before Initialize, and one frame runs before the test goes
        // on.
        var time = DependencyManager.CreateSingletonComponent<SessionTimeManager>().With(_user);
        _run.Game.Finish(time.Initialize());
        _run.Game.Frame();
        return time;
    }

    private void Restart()
    {
        // The old manager must not save any more and has to be gone before Start creates the
        // singleton anew. _user stays, so session counts carry on.
        _run.Files.DisableFileHandlerForGameRestart();
        _time.Dispose();
        _time.Destroy();
        _time = Start();
    }

    private void Away(int seconds) => _run.Game.Headless.Minimise(seconds);

    /// <summary>
    /// It reports itself as not completed, so it leaves only when it is detached or its manager
    /// goes.
    /// </summary>
    private sealed class Probe(Action tick, Action dispose) : ITimedEvent
    {
        public void OnTimeTick(float deltaTime) => tick();

        public bool IsTimeCompleted() => false;

        public void OnApplicationPaused(bool paused)
        {
        }

        public void IncrementTimeViaCheats(long seconds)
        {
        }

        public void Dispose() => dispose();
    }
}
