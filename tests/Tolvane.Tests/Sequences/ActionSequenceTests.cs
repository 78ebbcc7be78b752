/*
 * Plays small hand-written sequences through ActionSequenceManager and checks the order of steps,
 * their tracking rows and how a sequence ends. Most tests build a SequenceRun from sequences,
 * start one by name, then move the game on by frames, seconds or a named player action. Note steps
 * write into one static log that run.Log joins with spaces, so an expected text such as "1 -1 b"
 * is a trace of what ran, was cleaned up and followed. The last test needs no game and works on
 * the saved record alone.
 */
using Tolvane.Sequences.Actions;
using Tolvane.Tests.Screens;
using static Tolvane.Tests.Sequences.SequenceRun;

namespace Tolvane.Tests.Sequences;

public sealed class ActionSequenceTests
{
    /// <summary>
    /// Each read makes a new step, so two sequences don't share one object. It holds its sequence
    /// until run.Do("go").
    /// </summary>
    private static WaitForNextGameAction Wait => new() { ActionName = "go" };

    [Fact]
    public void Steps_that_end_at_once_are_over_when_the_call_returns()
    {
        using var run = new SequenceRun(Write("a", new Note("1"), new Note("2")), Write("empty"));
        run.Play("a");
        run.Play("empty");
        Assert.Equal("1 2", run.Log);
        Assert.False(run.Manager.IsPlaying);
        // Write switches ShouldSaveStatus off, so a normal end leaves NONE behind and the same
        // name can be played again.
        Assert.Equal(ActionExecutionStatus.NONE, run.Manager.GetSequenceStatus("a"));
    }

    [Fact]
    public void A_second_request_waits_and_keeps_its_own_tracking()
    {
        using var run = new SequenceRun(
            Write("a", new WaitForNextGameAction { ActionName = "go", FireTracking = true, TrackStepNumber = 1, TrackAction = "tap" }),
            Write("b", new Note("b") { FireTracking = true, TrackStepNumber = 2, TrackAction = "done" }));
        run.Play("a", new SequenceTrackData("k1", "p1", "c1", "o1"));
        // "b" is requested while "a" still waits, so its track data has to be kept with the
        // request until its turn comes.
        run.Play("b", new SequenceTrackData("k2", "p2", "c2", "o2"));
        // An action with another name must not end the wait, even after a frame.
        run.Do("something else");
        run.Game.Frame();
        Assert.Equal("", run.Log);

        run.Do("go");
        run.Game.Frame();
        Assert.Equal("b", run.Log);
        // The order is part of the check: eligible, triggered and view come when a step begins,
        // its own TrackAction when it ends, and all rows of "a" come before those of "b".
        Assert.Equal(
            [
                "eligibility p1 c1 o1 eligible step_1", "eligibility p1 c1 o1 triggered step_1", "k1 p1 c1 o1 view step_1", "k1 p1 c1 o1 tap step_1",
                "eligibility p2 c2 o2 eligible step_2", "eligibility p2 c2 o2 triggered step_2", "k2 p2 c2 o2 view step_2", "k2 p2 c2 o2 done step_2",
            ],
            run.Rows);
    }

    [Fact]
    public void A_kill_cleans_up_after_every_step_and_begins_the_next_request()
    {
        using var run = new SequenceRun(Write("a", new Note("1"), Wait, new Note("2")), Write("b", new Note("b")));
        run.Play("a");
        run.Play("b");
        run.Manager.KillCurrentSequence();
        // "1" had already ended when the kill came, yet it is cleaned up ("-1"). "2" had not begun
        // and leaves no trace, and "b" starts within the kill call itself, without a frame.
        Assert.Equal("1 -1 b", run.Log);
        Assert.Equal(ActionExecutionStatus.KILLED, run.Manager.GetSequenceStatus("a"));
        // The action that the killed wait was listening for must not bring "2" back.
        run.Do("go");
        run.Game.Advance(1);
        Assert.Equal("1 -1 b", run.Log);
    }

    /// <summary>
    /// IsNew is true in a new SequenceRun, so no requirement and the plain name both let "1" play.
    /// The "!" turns the condition round, with the space before it ignored, and a name nobody
    /// registered counts as not met.
    /// </summary>
    [Theory]
    [InlineData("", "1 2")]
    [InlineData("Player.IsNew", "1 2")]
    [InlineData(" !Player.IsNew", "2")]
    [InlineData("System.Environment.Exit", "2")]
    public void A_step_whose_requirement_is_not_met_is_left_out(string requirement, string played)
    {
        using var run = new SequenceRun(Write("a", new Note("1") { Requirement = requirement }, new Note("2")));
        run.Play("a");
        Assert.Equal(played, run.Log);
    }

    /// <summary>
    /// LoopCount is the total number of rounds, not the repeats after the first: 3 gives three, 1
    /// gives one.
    /// </summary>
    [Theory]
    [InlineData(3, "round round round")]
    [InlineData(1, "round")]
    public void A_sub_sequence_loops_as_often_as_written(int count, string played)
    {
        using var run = new SequenceRun(
            Write("main", new ExecuteNestedSequenceAction { SequenceName = "sub" }),
            new GameActionSequenceAsset { SequenceName = "sub", Loop = true, LoopCount = count, ActionsList = [new Note("round")] });
        run.Play("main");
        run.Game.Advance(0.2);
        // Whole words are compared, so a clean-up entry "-round" would not be counted as a round.
        Assert.Equal(played, string.Join(' ', run.Log.Split(' ').Where(word => word == "round")));
    }

    [Fact]
    public void An_endless_loop_of_short_steps_plays_one_round_a_frame_until_it_is_killed()
    {
        // No LoopCount is set here, which makes the loop endless. Since its step takes no time,
        // the loop has to yield once a round or Play would not return.
        using var run = new SequenceRun(
            Write("main", new ExecuteNestedSequenceAction { SequenceName = "sub" }),
            new GameActionSequenceAsset { SequenceName = "sub", Loop = true, ShouldSaveStatus = false, ActionsList = [new Note("x")] });
        run.Play("main");
        for (var i = 0; i < 9; i++)
            run.Game.Frame();
        // One round is played inside Play and one in each of the nine frames.
        Assert.Equal(10, Note.Log.Count);

        run.Manager.KillCurrentSequence();
        // Cleared after the kill, because the kill itself may log clean-up entries.
        Note.Log.Clear();
        run.Game.Advance(1);
        Assert.Empty(Note.Log);
    }

    [Fact]
    public void What_has_ended_for_good_never_begins_again_as_a_main_sequence()
    {
        // Built without Write, so ShouldSaveStatus keeps its default and the end is recorded. That
        // record is what makes the second Play do nothing.
        using var run = new SequenceRun(new GameActionSequenceAsset { SequenceName = "once", ActionsList = [new Note("once")] });
        run.Play("once");
        run.Play("once");
        Assert.Equal("once", run.Log);
        Assert.True(run.Manager.IsSequenceCompleted("once"));
    }

    [Fact]
    public void Waits_end_with_their_time_or_with_the_player()
    {
        // The first wait takes its length by name from the 0.5 seconds registered in SequenceRun,
        // so it is still on at 0.45 and over at 0.55.
        using var run = new SequenceRun(
            Write("a", new WaitForTimeGameAction { RuntimeDuration = "Player.Patience" }, new Note("time")),
            Write("b", new WaitForTimeOrNextGameAction { ActionName = "go", DurationInSeconds = 2 }, new Note("either")));
        run.Play("a");
        run.Game.Advance(0.45);
        Assert.Equal("", run.Log);
        run.Game.Advance(0.1);
        Assert.Equal("time", run.Log);

        run.Play("b");
        run.Game.Advance(1.9);
        Assert.Equal("time", run.Log);
        run.Game.Advance(0.2);
        // The second round of "b" is ended by the action long before its 2 seconds are up.
        run.Play("b");
        run.Do("go");
        run.Game.Frame();
        Assert.Equal("time either either", run.Log);
    }

    [Fact]
    public void A_skip_ends_the_step_and_leaves_out_others_of_its_kind()
    {
        using var run = new SequenceRun(
            Write("a", new WaitForNextGameAction { ActionName = "go", IsSkippable = true }, new Note("words") { IsSkippable = true }, new Note("end")));
        run.Play("a");
        // The event ends the wait, passes over "words" because it is skippable too, and plays
        // "end", all before the call returns. The flag must be down again afterwards.
        GameActionEvents.RaiseOnSkipSkippableActionsInCurrentSequence();
        Assert.Equal("end", run.Log);
        Assert.False(run.Manager.GlobalSkipActionsFlag);
    }

    [Theory]
    [InlineData(typeof(Broken))]
    [InlineData(typeof(string))]
    [InlineData(null)]
    public void A_step_that_cannot_do_its_work_ends_the_sequence(Type? screen)
    {
        // A null screen picks a Note that throws. The other cases ask for a screen of the given
        // type, and string is no screen at all.
        GameAction broken = screen == null ? new Note("broken") : new ZumScreenAction { ScreenType = screen, ShowScreen = true, IgnoreScreenManager = true };
        using var run = new SequenceRun(Write("a", broken, new Note("never")));
        run.Play("a");
        run.Game.Advance(0.2);
        Assert.False(run.Manager.IsPlaying);
        Assert.Null(run.Manager.CurrentlyActiveScreen);
        // Only the end is compared, since the throwing Note logs its own text before it fails.
        Assert.EndsWith("failed a", run.Log);
        Assert.DoesNotContain("never", run.Log);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_killed_sequence_takes_its_screen_along(bool ignoresManager)
    {
        // Wait keeps the sequence in play once the shop is open, so the kill finds something to
        // take down.
        using var run = new SequenceRun(Write("a", new ZumScreenAction { ScreenType = typeof(Shop), ShowScreen = true, IgnoreScreenManager = ignoresManager }, Wait));
        run.Play("a");
        run.Game.Advance(0.2);
        var screen = run.Manager.CurrentlyActiveScreen;
        Assert.IsType<Shop>(screen);

        run.Manager.KillCurrentSequence();
        run.Game.Advance(1);
        // Inactive nodes are searched as well, so a shop that was merely hidden would fail the
        // test.
        Assert.Null(run.Game.Host.Stage.FindAnywhere<Shop>(inactive: true));
    }

    [Fact]
    public void A_sequence_cut_short_by_the_end_of_the_program_can_begin_again()
    {
        var record = new ActionSequencesFileHandler();
        record.DataModifier["a"] = ActionExecutionStatus.IN_PLAY;
        record.DataModifier["b"] = ActionExecutionStatus.COMPLETE;
        // PreSave has to run before the snapshot is taken. The text is compared exactly, so the
        // key, the order and the status numbers of the saved form are fixed here.
        record.PreSave();
        Assert.Equal("""{"seq":{"a":3,"b":1}}""", record.DataModifier.ToSnapshot());
    }
}
