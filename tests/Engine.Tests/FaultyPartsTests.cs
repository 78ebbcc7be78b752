/*
 * Plants one part that throws in a node and checks that a healthy button beside it still works.
 * Faults maps the name of a case to the action that plants it, and the test runs once for each
 * name. Frames, a tap and a new window size then give the different faults their occasion, as some
 * strike in layout or drawing and others only on input. The small classes at the end are
 * components that throw when the engine asks them something. Another kind of fault needs only
 * another entry.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Widgets;
using SkiaSharp;
using Tests.Shared;

namespace Engine.Tests;

/// <summary>Whatever fails is reported, and the frame goes on for everybody else.</summary>
public sealed class FaultyPartsTests : GameTest
{
    private static readonly Dictionary<string, Action<Node>> Faults = new()
    {
        ["a layout element"] = node => node.Add<FaultyElement>(),
        ["an ignorer"] = node => node.Add<FaultyIgnorer>(),
        ["a hit filter"] = node => node.Add<FaultyFilter>(),
        ["a press catcher"] = node => node.Add<FaultyCatcher>(),
        ["a mask's picture"] = node => node.Add<SpriteMask>(mask => mask.Sprite = FaultySprite),
        ["a picture"] = node => node.Get<Image>()!.Sprite = FaultySprite,
        ["an effect"] = node => node.Add<FaultyEffect>(),
        ["a movement"] = node => Tween.To(node, () => 0, _ => throw new Fault(), 1, 1),
        ["a movement's start"] = node => Tween.To(node, () => throw new Fault(), _ => { }, 1, 1),
        ["a feedback step"] = node => node.Add<FeedbackPlayer>().With(new CallStep { Call = () => throw new Fault() }).Play(),
        ["a listener to a new size"] = _ => Hosting.GameHost.Require().Stage.Resized += () => throw new Fault(),
        ["a button's listener"] = node => node.Add<Button>().Clicked += () => throw new Fault(),
        ["a button's look"] = node => node.Add<Button>().StateChanged += (_, _) => throw new Fault(),
    };

    /// <summary>
    /// Only the names go to xUnit, because an action cannot be written out as test data. The test
    /// looks the action up again by its name.
    /// </summary>
    public static TheoryData<string> Names => [.. Faults.Keys];

    /// <summary>
    /// Making the sprite does not fail; the fault comes when its picture is painted.
    /// </summary>
    private static Sprite FaultySprite => Sprite.Painted("", new(50, 50), (_, _) => throw new Fault());

    [Theory]
    [MemberData(nameof(Names))]
    public void One_faulty_part_stops_nobody_else(string name)
    {
        var row = new Node("Row", Scene);
        row.Rect.Centre(0, 0, 400, 400);
        // To set the widths of its children the group has to ask for them, which brings the faulty
        // layout element into play.
        row.Add<HorizontalGroup>(group => group.ControlWidth = true);
        var node = new Node("Faulty", row);
        node.Rect.Centre(0, 0, 100, 100);
        // Must come before the fault is planted, since one of the actions replaces the sprite of
        // this very image.
        node.Add<Image>(image => image.Sprite = Sprite.Painted("", new(50, 50), (_, _) => { }));
        Faults[name](node);
        // Comes after the faulty row in the scene, so a frame that broke off at the fault would
        // not get to it.
        var other = new Node("Other", Scene);
        other.Rect.Centre(300, 300, 100, 100);
        other.Add<Image>(image => image.Colour = SKColors.Red);
        var clicks = 0;
        other.Add<Button>().Clicked += () => clicks++;

        Advance(0.1);
        // Brings out the faults that wait for input: the hit filter, the press catcher and the
        // button's listeners.
        Game.Tap(node);
        // Raises the event for the listener to a new size, and makes layout and pictures due
        // again.
        Game.Resize(900, 1900);
        Advance(0.3);
        // Tapped last, after the fault has had all its chances to do harm.
        Game.Tap(other);

        Assert.Equal(1, clicks);
        // None would mean that the fault was swallowed; more than four, that it is reported again
        // and again as frames go by.
        Assert.InRange(Game.Errors.Reports.Count, 1, 4);
        Game.Errors.Clear();
    }

    private sealed class Fault : Exception;

    private sealed class FaultyElement : Component, ILayoutElement
    {
        /// <summary>
        /// Answers properly, so that the layout gets as far as asking for the sizes, which throw.
        /// </summary>
        public int LayoutPriority => 5;

        public float MinSize(Axis axis) => throw new Fault();

        public float PreferredSize(Axis axis) => throw new Fault();

        public float FlexibleSize(Axis axis) => throw new Fault();
    }

    private sealed class FaultyIgnorer : Component, ILayoutIgnorer
    {
        public bool IgnoreLayout => throw new Fault();
    }

    private sealed class FaultyFilter : Component, IHitFilter
    {
        public bool Catches(Vector2 point) => throw new Fault();
    }

    private sealed class FaultyCatcher : Component, IPressCatcher
    {
        public bool CatchesPress() => throw new Fault();
    }

    private sealed class FaultyEffect : GraphicEffect
    {
        /// <summary>
        /// Throws like Apply, so the effect fails whichever of the two is asked first.
        /// </summary>
        public override float Reach => throw new Fault();

        protected internal override void Apply(SKCanvas canvas, SKImage picture, float scale) => throw new Fault();
    }
}
