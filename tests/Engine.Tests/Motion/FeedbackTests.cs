/*
 * Plays sequences of feedback steps on a node and checks its values at chosen moments. The
 * constructor gives the node a player and logs its completion; a test then adds steps with With,
 * starts the player and advances the game's time. Steps run side by side, each after its own
 * delay, unless a pause holds back those that follow. The shared log shows the order of calls and
 * that a completion comes once, or not at all.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Typography;
using Tests.Shared;

namespace Engine.Tests.Motion;

public sealed class FeedbackTests : GameTest
{
    private readonly Node _node;
    private readonly FeedbackPlayer _player;
    private readonly List<string> _log = [];

    public FeedbackTests()
    {
        _node = new Node("Animated", Scene);
        _player = _node.Add<FeedbackPlayer>();
        _player.Completed += () => _log.Add("completed");
    }

    [Fact]
    public void A_flight_bursts_out_and_then_drives_each_axis_along_its_own_curve()
    {
        _player
            .With(new PositionStep { Label = "Burst", Relative = true, Duration = 0.2f, Course = Curve.Straight })
            .With(new PositionStep { Label = "X", Delay = 0.2f, Duration = 0.4f, X = new AxisCourse { Course = Curve.Straight } })
            .With(new PositionStep { Label = "Y", Delay = 0.2f, Duration = 0.4f, Y = new AxisCourse { Course = new Curve(new CurveKey(0, 0), new CurveKey(1, 1)) } });
        // The start and the goals are set on steps that are already in the player, found by type
        // and label. This must come before Play, as the flight is measured from them.
        _node.Rect.Position = new Vector3(100, 100, 0);
        _player.Step<PositionStep>("Burst")!.Destination = new Vector3(60, -40, 0);
        (_player.Step<PositionStep>("X")!.X!.RemapZero, _player.Step<PositionStep>("X")!.X!.RemapOne) = (160, 600);
        (_player.Step<PositionStep>("Y")!.Y!.RemapZero, _player.Step<PositionStep>("Y")!.Y!.RemapOne) = (60, 900);

        _player.Play();
        Advance(0.1);
        // Half of the relative burst: 100 + 30 and 100 - 20.
        Assert.Equal(new Vector2(130, 80), Place());
        Advance(0.2);
        // Both axes are a quarter through. X is straight, 160 + 440 / 4 = 270, while two keys
        // without slopes ease as 3t² - 2t³, which is 0.15625 at a quarter and puts Y at 191.25.
        Assert.Equal(new Vector2(270, 60 + 840 * (3 * 0.0625f - 2 * 0.015625f)), Place());
        Advance(0.3);
        Assert.Equal(new Vector2(600, 900), Place());
        // The two axes overlap, so the total is the latest end, 0.2 + 0.4, and not the sum of the
        // steps.
        Assert.Equal(0.6f, _player.TotalDuration, 0.0001);
        Assert.Equal(["completed"], _log);
    }

    [Fact]
    public void Skipping_gives_the_final_values_and_completes_once_even_during_the_initial_delay()
    {
        var group = _node.Add<CanvasGroup>();
        _player.InitialDelay = 1;
        _player.With(new GroupAlphaStep { RemapZero = 1, RemapOne = 0.25f }).With(new ScaleStep { Delay = 0.5f, RemapOne = 2 });
        _player.Play();
        Advance(0.2);
        // Only 0.2 of the initial delay of 1 has passed, so no step has begun, yet the final
        // values must be written. The second skip and the time after it must not complete again.
        _player.SkipToEnd();
        _player.SkipToEnd();
        Advance(3);

        Assert.Equal((0.25f, 2f), (group.Alpha, _node.Rect.Scale));
        Assert.Equal(["completed"], _log);
        Assert.False(_player.IsPlaying);
    }

    [Fact]
    public void A_restart_begins_from_the_initial_values()
    {
        _player.With(new ScaleStep { Relative = true, RemapOne = 0.5f, Duration = 0.4f, Course = Curve.Straight });
        for (var i = 0; i < 5; i++)
        {
            _player.Play();
            Advance(0.2);
        }

        // Half of the added 0.5 on top of 1. Had each start gone on from the scale it found, five
        // rounds would have reached 2.25.
        Assert.Equal(1.25f, _node.Rect.Scale, 0.01);
        _player.Stop();
        _player.RestoreInitialValues();
        Assert.Equal(1, _node.Rect.Scale);
        Assert.Empty(_log);
    }

    [Theory]
    [InlineData("0", "35")]
    [InlineData("<sprite=\"4\"> 0", "<sprite=4> 35")]
    [InlineData("0.0", "35.0")]
    public void A_count_ends_at_its_number_in_its_format(string format, string shown)
    {
        var label = _node.Add<TextLabel>();
        // In a .NET number format, quotes mark literal text and are not printed, so the tag comes
        // out as <sprite=4>.
        _player.With(new CountStep { From = 12, To = 35, Format = format }).Play();
        Advance(0.4);

        Assert.Equal(shown, label.Text);
    }

    [Fact]
    public void Pauses_hold_back_what_follows_and_loops_play_it_again()
    {
        _player
            .With(new CallStep { Call = () => _log.Add("a") })
            .With(new PauseStep { Duration = 0.2f })
            .With(new CallStep { Call = () => _log.Add("b") })
            .With(new CallStep { Call = () => _log.Add("never"), Active = false })
            .With(new PauseStep { Duration = 0.2f })
            .With(new LoopStep { Repeats = 1 });
        // The first call runs inside Play, before any time passes. "b" follows at 0.2, the loop
        // starts over at 0.4, "b" comes again at 0.6 and the end at 0.8, so each check falls
        // between two events.
        _player.Play();
        Assert.Equal(["a"], _log);
        Advance(0.25);
        Assert.Equal(["a", "b"], _log);
        Advance(0.25);
        Assert.Equal(["a", "b", "a"], _log);
        Advance(0.35);
        Assert.Equal(["a", "b", "a", "b", "completed"], _log);
    }

    [Fact]
    public void Backwards_the_last_step_comes_first_and_ends_at_its_start()
    {
        _player
            .With(new ScaleStep { RemapZero = 1, RemapOne = 2, Duration = 0.1f, Course = Curve.Straight })
            .With(new RotationStep { RemapZero = 0, RemapOne = 90, Delay = 0.1f, Duration = 0.1f, Course = Curve.Straight });
        _player.PlayReverse();
        Advance(0.05);
        // Backwards from 0.2, this is the moment 0.15: the rotation is half undone at 45. The
        // scale step has not had its turn and has not touched the scale, which is still 1.
        Assert.Equal((45, 1), (Math.Round(_node.Rect.RotationZ), _node.Rect.Scale));
        Advance(0.1);
        // Now at 0.05 of the forward course, with the rotation back at 0 and the scale halfway
        // from 2 to 1.
        Assert.Equal((0, 1.5), (Math.Round(_node.Rect.RotationZ), Math.Round(_node.Rect.Scale, 2)));
    }

    [Fact]
    public void An_endless_player_goes_on_until_its_node_is_switched_off_and_allocates_nothing()
    {
        _player.With(new ScaleStep { RemapOne = 1.1f, Repeats = -1, Duration = 0.5f }).With(new ShakeStep { Turn = 8 });
        _player.Play();
        // Running for a while first gets what is allocated only once out of the way before memory
        // is measured.
        Advance(5);
        Assert.True(_player.IsPlaying);
        // The counter belongs to this thread, so nothing but the motion step may stand between the
        // two readings.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Game.Host.Motion.Step();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        _node.SetActive(false);
        // One step lets the motion system drop the player. Being switched off does not count as
        // completing, so the log stays empty.
        Game.Step();
        Assert.Equal(0, Game.Host.Motion.Count);
        Assert.Empty(_log);
    }

    [Fact]
    public void A_failing_step_and_a_failing_listener_stop_nobody_else()
    {
        // Takes off the constructor's listener too, so "second" is the only entry to expect.
        _player.RemoveCompletionListeners();
        _player.Completed += () => throw new InvalidOperationException("listener");
        _player.Completed += () => _log.Add("second");
        _player.With(new CallStep { Call = () => throw new InvalidOperationException("step") }).With(new ScaleStep { RemapOne = 3 });
        _player.Play();
        Advance(0.4);

        Assert.Equal(3, _node.Rect.Scale);
        Assert.Equal(["second"], _log);
        // One report for the step and one for the listener. Neither kept the scale from reaching 3
        // or the second listener from being called.
        Assert.Equal(2, Game.Errors.Reports.Count);
        Game.Errors.Clear();
    }

    /// <summary>
    /// Rounding to two decimals takes out the float error of many small steps, so positions can be
    /// compared exactly.
    /// </summary>
    private Vector2 Place() => new(MathF.Round(_node.Rect.Position.X, 2), MathF.Round(_node.Rect.Position.Y, 2));
}
