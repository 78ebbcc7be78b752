/*
 * Plays whole runs of the bonus puzzle in a headless game and checks what they leave behind:
 * score, rewards, the way back and the count to the next run. Do carries out scripted steps such
 * as taps, keys and waits, while the handler and the leaderboard are asked directly for the
 * outcome. Most tests go through StartRun, which ends when answers can be given, and AwaitEnd,
 * which stops when the clock shows 0. A run's points reach the leaderboard only after that.
 */
using Engine.Hosting.Headless;
using Engine.Scene;
using Numora.Board;
using Numora.BonusPuzzle;
using Numora.BonusPuzzle.Run;
using Numora.BonusPuzzle.Standings;
using Numora.Economy;
using Numora.LevelComplete;
using Numora.Unlocks;
using Playtest;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Leaderboards;
using Tolvane.Screens;

namespace Numora.Tests.BonusPuzzle;

/// <summary>Whole runs, with all that can come between. The clock stands at noon.</summary>
public sealed class RunTests : PlayedGame
{
    /// <summary>
    /// Runs before each test, on top of what the base class sets up. The window starts tall, which
    /// the test that turns it relies on.
    /// </summary>
    public RunTests()
        : base("bonus-puzzle") =>
        Do("levels 35", "size 295 639", "wait 3");

    /// <summary>
    /// Looked up at each use and not kept, so that after a kill or restart the tests ask the
    /// handler registered then.
    /// </summary>
    private static BonusPuzzleHandler Handler => DependencyProvider.Get<BonusPuzzleHandler>();

    private static BonusPuzzleLeaderboardManager Leaderboard => DependencyProvider.Get<BonusPuzzleLeaderboardManager>();

    /// <summary>
    /// Gives -1 when the player has no row, so a missing row cannot pass for a score of 0.
    /// </summary>
    private static long Score => Leaderboard.GetCurrentPlayerPanels().Find(row => row.IsCurrentPlayer)?.PlayerProfileData!.PlayerScore ?? -1;

    private static bool IsOnBoard => ScreenManager.GetTopScreen() is BonusPuzzleGameBoardScreen;

    [Fact]
    public void Seven_right_answers_earn_27_points_and_one_after_a_mistake_earns_one()
    {
        StartRun();
        // Points grow along a streak: the tests here expect 6 after three right answers, 10 after
        // four and 27 after seven. The mistake ends the streak, so the next right answer earns 1
        // again, which makes 28.
        Do("answer right 7", "answer wrong", "answer right", "wait 2", "expect \"28\"");
        // The screen already shows 28 while the leaderboard still has nothing, since the time is
        // not up.
        Assert.Equal(0, Score);
        AwaitEnd();
        Assert.Equal(28, Score);
        Do("wait 1.5", "expect \"Time is up!\"", "expect \"28\"");
        Assert.Equal((false, 0, 3), (Handler.ShouldResurfaceBonusPuzzle(), Handler.GetLevelCompletedCount(), Handler.GetActiveResurfaceFreq()));
        Assert.True(Session.EndsWell());
    }

    [Fact]
    public void A_run_that_is_left_counts_nothing_and_its_clock_stands_while_the_player_decides()
    {
        StartRun();
        Do("answer right 3", "wait 1", "key Escape", "wait 1");
        var left = Find().Clock.TimerText.Text;
        // Together longer than a whole run, so a clock that went on in the background would show
        // it.
        Do("wait 30", "minimise 5", "wait 40");
        Assert.Equal(left, Find().Clock.TimerText.Text);
        // The right answer between the two Escapes proves that the run went on after the first
        // pause.
        Do("key Escape", "wait 1", "answer right", "key Escape", "wait 1", "tap Quit", "wait 2");
        Assert.False(IsOnBoard);
        Assert.Equal((0, 3), (Score, Handler.GetLevelCountToResurfaceBonusPuzzle()));
        // Long enough for the abandoned run's clock to have run out, had it not been stopped by
        // leaving.
        Do("wait 70");
        Assert.Equal(0, Score);
        Assert.True(Session.EndsWell());
    }

    /// <summary>Nothing counts before the time is up, and everything once from then on.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(0, true, "wait 3", "tap TapArea", "wait 1")]
    [InlineData(0, false, "wait 3", "tap TapArea", "wait 3.2", "answer right 3")]
    [InlineData(0, false, "wait 3", "tap TapArea", "wait 3.2", "answer right 3", "key Escape", "wait 1")]
    [InlineData(6, false, "wait 3", "tap TapArea", "wait 3.2", "answer right 3", "end", "wait 0.05")]
    [InlineData(6, false, "wait 3", "tap TapArea", "wait 3.2", "answer right 3", "end", "wait 2")]
    [InlineData(6, false, "wait 3", "tap TapArea", "wait 3.2", "answer right 3", "end", "wait 2", "key Enter", "wait 2")]
    public void A_killed_run_counts_once_or_never(int score, bool isStillThere, params string[] steps)
    {
        Do("films watched");
        // Opened without StartRun, because the rows decide how far into the run the game is
        // killed.
        ScreenManager.OpenScreen<BonusPuzzleGameBoardScreen>();
        foreach (var step in steps)
            if (step == "end")
                AwaitEnd();
            else
                Do(step);
        Do("kill", "wait 3");
        // The run is still on offer if killed during the opening, even a second after the tap, but
        // used up once answers can be given. The 6 points are those of three right answers.
        Assert.Equal((score, isStillThere), (Score, Handler.ShouldResurfaceBonusPuzzle()));
        Do("restart", "wait 3");
        // A further restart must not add a result that has already been counted.
        Assert.Equal(score, Score);
    }

    [Fact]
    public void The_first_run_is_explained_until_all_of_it_could_be_read()
    {
        DependencyProvider.Get<FtueProgressManager>().SetBonusPuzzleFtueSeen(false);
        Explain();
        // Killed with the explanation still on its first words, so it has to appear again at the
        // next start.
        Do("wait 2", "kill", "wait 3");
        Explain();
        // This time the last words have been up for 1.5 seconds before the kill, and that is
        // enough for the explanation not to return.
        Do("tap Beside", "wait 1", "tap Target", "expect \"Answer fast!\"", "wait 1.5", "kill", "wait 3");
        ScreenManager.OpenScreen<BonusPuzzleGameBoardScreen>();
        Do("wait 4", "expect-gone \"Find the missing result.\"");
    }

    [Fact]
    public void Fingers_answer_too_and_of_two_at_once_the_first_counts()
    {
        StartRun();
        for (var answer = 0; answer < 3; answer++)
            Touch(QuizPlayer.AwaitOption(Session.Game, isRight: true).Node);
        // Both go down in the same frame, the right one first. It brings the 6 points to 10; had
        // the wrong one counted instead, the score would stay at 6.
        Touch(QuizPlayer.AwaitOption(Session.Game, isRight: true).Node, QuizPlayer.AwaitOption(Session.Game, isRight: false).Node);
        AwaitEnd();
        Assert.Equal(10, Score);
        Assert.True(Session.EndsWell());
    }

    [Fact]
    public void A_whole_run_is_played_by_keys()
    {
        Do("films watched");
        StartRun();
        for (var answer = 0; answer < 3; answer++)
        {
            var right = QuizPlayer.AwaitOption(Session.Game, isRight: true).OptionButton;
            // Tab is pressed until the right answer has the focus. After some twenty tries the
            // step expects words that the screen does not show, so the test fails with a message
            // and does not loop for ever.
            for (var way = 0; Session.Game.Host.Input.Focus.Current != right; way++)
                Do(way > 20 ? "expect \"the focus on the answer\"" : "key Tab");
            Do("key Enter");
        }

        AwaitEnd();
        Do("wait 2", "key Enter");
        Session.Game.AdvanceUntil(() => !IsOnBoard, 30);
        Assert.Equal(6, Score);
        Assert.True(Session.EndsWell());
    }

    [Fact]
    public void The_flying_words_of_a_streak_stay_on_their_way_when_the_window_turns()
    {
        StartRun();
        Do("answer right 2");
        var gems = Find().Gems;
        // Waits for the moment when the words are half faded, so that the window turns in the
        // middle of their flight.
        Session.Game.AdvanceUntil(() => gems.StreakLabel.Alpha is > 0 and < 1);
        Do("size 640 400");
        // An alpha still between the ends shows that the turn neither finished the flight nor hid
        // the words; the line after it checks that they are level with their resting place in the
        // new layout.
        Assert.InRange(gems.StreakLabel.Alpha, 0.01f, 0.99f);
        Assert.Equal(gems.StreakLabelStatic.Node.Rect.WorldCentre.X, gems.StreakLabel.Node.Rect.WorldCentre.X, 1f);
    }

    [Fact]
    public void A_run_over_midnight_counts_for_the_new_day()
    {
        // The run starts seconds after 23:59, so its clock runs out on the next day.
        Do("date 2026-03-05 23:59", "wait 3");
        StartRun();
        Do("answer right 3");
        // Read before midnight, as the leaderboard moves on to the new day's end by the time the
        // run is over.
        var id = Leaderboard.EndTime;
        AwaitEnd();
        Assert.Equal(id.AddDays(1), Leaderboard.EndTime);
        Assert.Equal(6, Score);
        Assert.True(Session.EndsWell());
    }

    [Fact]
    public void Who_wins_a_day_is_paid_once_and_a_run_meanwhile_counts_for_the_next()
    {
        // A score high enough to win the day without playing for it.
        Handler.UpdateBonusPuzzleScore(100_000);
        Do("date 2026-03-06 00:05", "wait 2");
        Assert.Equal((true, LeaderboardState.Rewards), (Handler.IsRewardGrantPending(), Leaderboard.CurrentState));
        // Counted while the old day still waits to be paid, so these 7 points must neither join
        // the old score nor be lost. The restart after it checks that both the reward and the
        // points were saved.
        Handler.CountRun(7);
        Do("minimise 1", "restart", "wait 3");
        var grant = Assert.Single(Handler.ClaimRewards());
        Assert.Equal((60, "Coins"), (grant.Quantity, grant.Item));
        // The first claim has used the reward up, so a second one finds nothing.
        Assert.Empty(Handler.ClaimRewards());
        Assert.Equal((7, LeaderboardState.InProgress), (Score, Leaderboard.CurrentState));
        Do("date 2026-03-07 00:05", "wait 2");
        // Seven points win nothing, so the leaderboard goes straight into the next day without a
        // stop for rewards.
        Assert.Equal((0, LeaderboardState.InProgress), (Score, Leaderboard.CurrentState));
    }

    [Theory]
    [InlineData(LevelMode.Relax)]
    [InlineData(LevelMode.Expert)]
    internal void After_the_show_the_player_is_back_where_the_run_began(LevelMode mode)
    {
        Do("films watched");
        var from = mode == LevelMode.Relax ? typeof(RelaxLevelCompleteScreen) : typeof(ExpertLevelCompleteScreen);
        // Starts from the button on the level's closing screen, not with StartRun, since the way
        // back depends on where the run was opened.
        Do($"screen {from.Name}", "wait 1", "tap \"Bonus Puzzle 1\"", "wait 3", "tap TapArea", "wait 3.2", "answer right 9");
        AwaitEnd();
        Do("wait 3", "key Enter");
        Session.Game.AdvanceUntil(() => ScreenManager.IsPopupOpen(typeof(BonusPuzzleGameOverLeaderBoardPopup)));
        // The standings have to close and the board has to go within 20 seconds, with no further
        // key pressed. The "0/3" then shows that the count to the next run has begun anew.
        Session.Game.AdvanceUntil(() => ScreenManager.IsTopScreenOfType(from), 20);
        Do("wait 1", "expect \"0/3\"");
        Assert.True(Session.EndsWell());
    }

    [Fact]
    public void A_day_that_ends_during_the_show_is_paid_there()
    {
        Do("films watched", "date 2026-03-05 23:58", "wait 3");
        Handler.UpdateBonusPuzzleScore(100_000);
        // Taken before the run, so that the payment can be told from coins the player already had.
        var coins = DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);
        StartRun();
        Do("answer right 3");
        AwaitEnd();
        Do("wait 2");
        // Goes on in quarter seconds until at most 2.5 are left of the day, so that midnight falls
        // into the show which the next key starts. A single long wait would depend on how long the
        // run took.
        while (Leaderboard.EndTime - Session.Game.Time.Now.DateTime > TimeSpan.FromSeconds(2.5))
            Do("wait 0.25");
        Do("key Enter", "wait 8");
        // Nobody claims the reward in this test, so the 60 coins must have come from the show
        // itself.
        Assert.Equal(coins + 60, DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins));
        Assert.Equal((false, LeaderboardState.InProgress), (Handler.IsRewardGrantPending(), Leaderboard.CurrentState));
        Session.Game.AdvanceUntil(() => !IsOnBoard);
        Assert.True(Session.EndsWell());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100_000)]
    public void A_day_that_ended_over_the_result_has_no_time_left(int score)
    {
        Do("films watched", "date 2026-03-05 23:58", "wait 3");
        Handler.UpdateBonusPuzzleScore(score);
        StartRun();
        Do("answer right 3");
        AwaitEnd();
        // The run starts soon after 23:58, and the long stay on the result takes the clock past
        // midnight before the standings open. The timer must be hidden whether the day was won or
        // not.
        Do("wait 90", "key Enter", "wait 2");
        var standings = (BonusPuzzleGameOverLeaderBoardPopup)ScreenManager.GetPopupIfOpen(typeof(BonusPuzzleGameOverLeaderBoardPopup))!;
        Assert.False(standings.TimerText.Node.ActiveInHierarchy);
        Assert.True(Session.EndsWell());
    }

    /// <summary>All fingers come down in one frame and leave in one.</summary>
    private void Touch(params Node[] places)
    {
        // Fingers are pressed in the order of the places given, and the test with two fingers
        // depends on that order.
        for (var finger = 0; finger < places.Length; finger++)
            Session.Game.Feed.PointerPressed(finger, HeadlessGame.Centre(places[finger]), isMouse: false);
        // Lets the game take in the presses before the fingers are lifted.
        Do("wait 0.05");
        for (var finger = 0; finger < places.Length; finger++)
            Session.Game.Feed.PointerReleased(finger, HeadlessGame.Centre(places[finger]), isMouse: false);
        Do("wait 0.05");
    }

    /// <summary>
    /// Opens the board and fails unless the explanation is showing, so it serves as a check as well
    /// as a step.
    /// </summary>
    private void Explain()
    {
        ScreenManager.OpenScreen<BonusPuzzleGameBoardScreen>();
        Do("wait 3", "expect \"Find the missing result.\"", "wait 1");
    }

    private void StartRun()
    {
        ScreenManager.OpenScreen<BonusPuzzleGameBoardScreen>();
        // The tap begins the run, and answers can be given about 3.2 seconds later. The tests that
        // write these steps out themselves use the same waits.
        Do("wait 3", "tap TapArea", "wait 3.2");
    }

    /// <summary>
    /// Returns as soon as the clock shows 0, when the result may not be on the screen yet; tests
    /// that need it wait a little longer. The run has at most 70 seconds to get there.
    /// </summary>
    private void AwaitEnd() => Session.Game.AdvanceUntil(() => Find().Clock.TimerText.Text == "0", 70);

    /// <summary>
    /// The cast throws if another screen is on top, so this may be called only while the board is.
    /// </summary>
    private static BonusPuzzleGameBoardScreen Find() => (BonusPuzzleGameBoardScreen)ScreenManager.GetTopScreen()!;
}
