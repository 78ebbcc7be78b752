/*
 * Checks the Velko sequencer: repeats, pauses, loops, waits for screens, and above all that a
 * stopped or failing sequence completes its task and clears the screen. Play builds the game on
 * first use, swaps in the given steps, initialises the one sequencer named "test" and returns the
 * task of that round. Beat is a step that logs its text and can fail in a chosen hook; Layers
 * makes steps that put a screen and an overlay on the stage. Results are read from _log, the
 * stage, the input state and the reports.
 */
using Engine.Input;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;
using Tolvane.Sequences.Velko.Steps;
using Tolvane.Tests.Screens;
using Tolvane.Tracking;

namespace Tolvane.Tests.Sequences;

public sealed class VelkoSequenceTests : IDisposable
{
    private readonly List<string> _log = [];
    /// <summary>
    /// The config's MakeActions reads this field when it is called, so Play must set it before it
    /// initialises the sequencer.
    /// </summary>
    private VelkoAction[] _steps = [];
    private ScreenRun? _run;
    private VelkoSequenceRunner _runner = null!;

    private GameRun Game => _run!.Game;

    private string Log => string.Join(' ', _log);

    public void Dispose() => _run?.Dispose();

    /// <summary>
    /// Repeats come on top of the first play, so 2 gives three times "a". They take 0.4 seconds,
    /// and the pause holds "b" back until the last one.
    /// </summary>
    [Theory]
    [InlineData(0, "a b")]
    [InlineData(2, "a a a b")]
    public void A_holding_pause_waits_for_all_repeats(int repeats, string played)
    {
        var playing = Play(Step("a", new() { NumberOfRepeats = repeats, DelayBetweenRepeats = 0.2f }), Await, Step("b"));
        Game.Advance(1);
        Assert.Equal(played, Log);
        Assert.True(playing.IsCompleted);
    }

    [Fact]
    public void An_endless_step_ends_when_the_sequence_is_stopped()
    {
        var playing = Play(Step("a", new() { RepeatForever = true, DelayBetweenRepeats = 0.5f }), Await, Step("b"));
        // "a" plays at 0, 0.5 and 1.0 seconds, which makes three by now.
        Game.Advance(1.2);
        Assert.Equal("a a a", Log);
        // Stopping also completes the task that Play returned, and "b" is not played on the way
        // out.
        _runner.GetVelkoSequencer("test")!.StopSequencer();
        Game.Advance(1);
        Assert.Equal("a a a", Log);
        Assert.True(playing.IsCompleted);
    }

    /// <summary>
    /// The loop goes round once more. With the mark, only "b" lies between it and the looper; an
    /// inactive mark is passed over, so the way back leads to "first".
    /// </summary>
    [Theory]
    [InlineData(true, "first a b b c")]
    [InlineData(false, "first a b first a b c")]
    public void A_looper_leads_back_to_its_mark_or_to_the_first_step(bool hasMark, string played)
    {
        var mark = new LooperStartVelkoAction { Active = hasMark };
        Play(Step("first"), Step("a"), mark, Step("b"), new LooperVelkoAction { PauseDuration = 0.1f }, Step("c"));
        Game.Advance(1);
        Assert.Equal(played, Log);
    }

    /// <summary>
    /// Each name is one that Beat hands to Pass in the hook of that kind. Renaming one there
    /// without changing it here would leave a case in which nothing fails.
    /// </summary>
    [Theory]
    [InlineData("play")]
    [InlineData("later")]
    [InlineData("prepare")]
    [InlineData("initialise")]
    [InlineData("reset")]
    [InlineData("complete")]
    [InlineData("stop")]
    [InlineData("destroy")]
    public void A_step_that_fails_anywhere_keeps_nobody_waiting(string hook)
    {
        // Two steps fail in the same hook, so cleaning up after the first failure runs into the
        // second. The input toggle comes first to give the clean-up something to undo.
        var playing = Play(new ToggleEventSystemVelkoAction(), new Beat("x", _log) { FailsAt = hook }, new Beat("y", _log) { FailsAt = hook }, Await);
        Game.Advance(1);
        Assert.True(playing.IsCompleted);
        Assert.False(_runner.IsAnyVelkoSequenceRunning());
        Assert.True(Game.Host.Input.Enabled);
        // The failure has to be reported, not only survived.
        Assert.NotEmpty(Game.Reports.Exceptions());
    }

    /// <summary>
    /// Finds the concrete step types by reflection, so a new one is tested without being listed. It
    /// needs a public constructor without parameters, or CreateInstance throws.
    /// </summary>
    public static TheoryData<Type> Kinds =>
        [.. new[] { typeof(VelkoAction), typeof(LogVelkoAction) }.SelectMany(type => type.Assembly.GetTypes()).Where(type => type.IsSubclassOf(typeof(VelkoAction)) && !type.IsAbstract)];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_step_of_any_kind_that_fails_leaves_nothing_behind(Type kind)
    {
        var layers = new Layers();
        var broken = (VelkoAction)Activator.CreateInstance(kind)!;
        // The step is made from its Type, which leaves no object initialiser to set this in. The
        // key makes tracking fail, a fault that can be given to a step of any kind.
        kind.GetProperty(nameof(VelkoAction.TrackData))!.SetValue(broken, new SerializedTrackData(K: RecordedTracks.Broken));
        var playing = Play(layers.Open, layers.Toggle(), new ToggleEventSystemVelkoAction(), broken, Await, Step("never"));
        Game.Advance(1);
        Assert.True(playing.IsCompleted);
        // Nothing logged means "never" was not reached. The rest says that no overlay is left, one
        // container remains and input is on.
        Assert.Equal(("", 0, 1, true), (Log, Shown, _run!.Containers.Count, Game.Host.Input.Enabled));
    }

    [Fact]
    public void Each_request_plays_anew()
    {
        // Both rounds use the same sequencer and write to the same log, so a sequencer that could
        // not start over would leave a single "a".
        for (var i = 0; i < 2; i++)
        {
            Play(Step("a"), Await);
            Game.Advance(0.5);
        }

        Assert.Equal("a a", Log);
        Assert.Null(_runner.GetVelkoSequencer("unknown"));
    }

    [Fact]
    public void A_stop_takes_everything_off_the_screen()
    {
        var layers = new Layers();
        // The endless step keeps the sequence in play, so that the stop below is what ends it.
        Play(layers.Open, layers.Toggle(), new ToggleEventSystemVelkoAction(), Step("a", new() { RepeatForever = true }));
        Game.Advance(0.3);
        Assert.Equal(1, Shown);
        _runner.GetVelkoSequencer("test")!.StopSequencer();
        // Longer than the 0.5 second fade that Make gives a layer, which still counts as shown
        // while it fades.
        Game.Advance(0.6);
        Assert.Equal((0, 1, true), (Shown, _run!.Containers.Count, Game.Host.Input.Enabled));
    }

    [Fact]
    public void What_is_shown_while_the_former_one_fades_out_stays()
    {
        var layers = new Layers();
        // The second layer is shown while the first still fades, hence two at 0.2 seconds. When
        // the fade ends it must remove its own layer and not the new one.
        Play(layers.Open, layers.Toggle(), Await, layers.Toggle(DisplayMode.Hide), layers.Toggle(), Step("a", new() { RepeatForever = true }));
        Game.Advance(0.2);
        Assert.Equal(2, Shown);
        Game.Advance(1);
        Assert.Equal(1, Shown);
    }

    [Fact]
    public void A_wait_for_a_screen_ends_with_it_or_with_the_sequence()
    {
        var found = Play(new WaitForScreenOpenAction { ZumScreen = typeof(Level) }, Await, Step("a"));
        _run!.Open<Level>();
        Assert.Equal("a", Log);
        var lost = Play(new WaitForScreenOpenAction { ZumScreen = typeof(Shop) }, Await, Step("b"));
        // Home opens where Shop was awaited. That ends the sequence: "b" is not played, but the
        // task completes all the same.
        _run.Open<Home>();
        Assert.Equal("a", Log);
        Assert.True(found.IsCompleted && lost.IsCompleted);
    }

    /// <summary>
    /// "a" is at index 0 and "b" at 4, with pauses between and after them. From 3, Closest picks
    /// "b", one step away against three. First and Last don't depend on the place, so even 99 is
    /// accepted.
    /// </summary>
    [Theory]
    [InlineData(AccessMethods.First, 3, "a")]
    [InlineData(AccessMethods.Previous, 2, "a")]
    [InlineData(AccessMethods.Closest, 3, "b")]
    [InlineData(AccessMethods.Next, 1, "b")]
    [InlineData(AccessMethods.Last, 99, "b")]
    public void Steps_are_found_from_a_place(AccessMethods method, int place, string label)
    {
        Play(new LogVelkoAction { Label = "a", Message = "" }, Await, Await, Await, new LogVelkoAction { Label = "b", Message = "" }, Await);
        Assert.Equal(label, _runner.GetVelkoSequencer("test")!.GetActionOfType<LogVelkoAction>(method, place)?.Label);
    }

    /// <summary>
    /// Adds no time of its own and only waits for the steps before it. Each read gives a new
    /// object, since a list may hold several.
    /// </summary>
    private static VelkoAction Await => new HoldingPauseVelkoAction { PauseDuration = 0 };

    /// <summary>
    /// Searches the whole stage, so layers that are fading out are counted too.
    /// </summary>
    private int Shown => Game.Host.Stage.Root.GetAllInChildren<VelkoActionElement>().Count;

    private Beat Step(string text, VelkoActionTiming? timing = null) => new(text, _log) { Timing = timing ?? new() };

    private Task Play(params VelkoAction[] steps)
    {
        if (_run == null)
        {
            var config = new VelkoSequencerConfigAsset { SequencerName = "test", MakeActions = () => _steps };
            _run = new ScreenRun(null, new VelkoSequenceRunnerConfigAsset { Configs = [config] });
            _run.Open<Home>();
            _runner = _run.Library.Start(new VelkoSequenceRunner());
        }

        _steps = steps;
        // The order matters: the steps are set above, initialisation makes the sequencer take them
        // over, and only then can it play.
        var sequencer = _runner.GetVelkoSequencer("test")!;
        Game.Finish(sequencer.Initialization());
        return sequencer.PlaySequence();
    }

    /// <summary>Over at once.</summary>
    private sealed class Beat(string text, List<string> log) : VelkoAction
    {
        public string FailsAt { get; init; } = "";

        protected override void CustomPreInitialization() => Pass("prepare");

        protected override Task CustomInitialization(VelkoSequencer owner)
        {
            Pass("initialise");
            return Task.CompletedTask;
        }

        protected override void CustomPlayAction()
        {
            log.Add(text);
            Pass("play");
            // Here the step returns without being marked as completed and throws one frame later,
            // so nothing but the handling of that failure can end it.
            if (FailsAt == "later")
                Run(async () =>
                {
                    await Engine.Timing.Delay.Frame(Life);
                    Pass("later");
                });
            else
                MarkAsCompleted();
        }

        protected override void CustomReset() => Pass("reset");

        protected override void CustomOnPlayerComplete()
        {
            Pass("complete");
            // A normal end would not reach the stop hook, so the step stops its own sequencer to
            // get there.
            if (FailsAt == "stop")
                Owner?.StopSequencer();
        }

        protected override void CustomStopAction() => Pass("stop");

        protected override void OnDestroy() => Pass("destroy");

        private void Pass(string hook)
        {
            if (hook == FailsAt)
                throw new InvalidOperationException($"A step fails: {hook}.");
        }
    }

    /// <summary>
    /// Its steps share one pair of channels, through which the overlay finds the screen that Open
    /// brought up. Steps from two Layers objects would not belong together.
    /// </summary>
    private sealed class Layers
    {
        private readonly ZumScreenActionChannel _screen = new();
        private readonly BlackOverlayActionChannel _overlay;

        public Layers() => _overlay = new() { ZumScreenActionChannel = _screen };

        public VelkoAction Open => new ZumScreenVelkoAction { Channel = _screen, ZumScreenTemplate = ScreenTemplate.Of<A>((_, _, _) => { }) };

        public VelkoAction Toggle(DisplayMode mode = DisplayMode.Show) =>
            new ToggleBlackOverlayVelkoAction { Channel = _overlay, DisplayMode = mode, BlockInput = true, Template = new(Make) };

        private static VelkoActionElement Make()
        {
            var node = Node.Filling("Layer");
            node.Add<HitArea>();
            // Alpha runs from 1 to 0 in half a second, which the waiting times of the tests rely
            // on.
            var fade = node.Add<FeedbackPlayer>().With(new GroupAlphaStep { RemapZero = 1, RemapOne = 0, Duration = 0.5f });
            return node.Add(new VelkoActionElement { HideAnimPlayer = fade });
        }
    }
}
