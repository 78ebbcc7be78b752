/*
 * Tests widgets, text and movement on a scene inside a running GameRun. Each test builds its nodes
 * by hand, acts on them, advances game time where something takes time, and reads the resulting
 * state. The scene is made in the constructor, and the framework creates a new instance per test,
 * so nodes do not leak from one test to another. Errors gathered by the run surface in Dispose.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Widgets;
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;
using Tolvane.UI.Feedbacks;
using Tolvane.UI.Layout;
using Tolvane.UI.Widgets;

namespace Tolvane.Tests.UI;

public sealed class WidgetTests : IDisposable
{
    private readonly GameRun _run = new();
    private readonly Node _scene;

    public WidgetTests() => _scene = _run.Host.Stage.AddScene("Widgets").Node;

    [Fact]
    public void A_click_runs_the_layout_s_handler_then_the_code_s_and_locks_the_panel()
    {
        var calls = "";
        var panel = new Node("Panel", _scene);
        var (first, second, free) = (Button(panel), Button(panel), Button(panel));
        // Sits on the parent and acts on the buttons below it. The excluded button stays usable
        // throughout.
        panel.Add(new ButtonsInHierarchyDisabler { Delay = 0.5f, ExclusionList = [free] });
        first.AuthoredClick = () => calls += "layout ";
        first.DoOnClick += () => calls += "code ";
        _run.Advance(0.1);

        first.Click();
        // The first click has already locked the button, so this one must run neither handler.
        first.Click();
        Assert.Equal("layout code ", calls);
        Assert.Equal([false, false, true], new[] { first, second, free }.Select(button => button.Interactable));
        // Just past the delay of 0.5, after which the lock has to be lifted.
        _run.Advance(0.52);
        Assert.True(first.Interactable && second.Interactable);
    }

    [Fact]
    public void A_ring_fills_by_the_amount_and_every_animation_ends()
    {
        var (end, start) = (new Node("End", _scene), new Node("Start", _scene));
        var ring = _scene.Add(new CircularSlider { FillImage = Image(), EndContainer = end, StartEdge = start, AnimationDuration = 0.5f });
        // A quarter of the ring turns the end by a quarter of a circle, clockwise, hence -90.
        ring.SetValue(0.25f);
        Assert.Equal((-90f, true, true), (end.Rect.RotationZ, end.ActiveSelf, start.ActiveSelf));

        var ended = 0;
        ring.AnimateToValue(0.5f, () => ended++);
        // AnimateToValue adds its amount to the current value. The second call finishes the first
        // at once: its callback runs and the fill jumps to 0.25 + 0.5 = 0.75. The second then goes
        // on to 1, where the start edge is hidden because the ring is closed.
        ring.AnimateToValue(0.5f, () => ended++);
        Assert.Equal((1, 0.75f), (ended, ring.FillImage.FillAmount));
        _run.Advance(0.6);
        Assert.Equal((2, 1f, false), (ended, ring.FillImage.FillAmount, start.ActiveSelf));

        ring.SetValue(0.2f);
        ring.AnimateToValue(0.5f);
        // Setting a value ends the running animation. Otherwise the fill would go on towards 0.2 +
        // 0.5 = 0.7.
        ring.SetValue(0.1f);
        _run.Advance(0.6);
        Assert.Equal(0.1f, ring.FillImage.FillAmount);
    }

    [Fact]
    public void A_button_is_pressed_on_its_picture_and_not_in_its_hole()
    {
        var place = new Node("Place", _scene);
        place.Rect.Centre(0, 0, 400, 400);
        place.Add<HitArea>();
        var shape = place.Add<SpriteShape>();
        // Canvas coordinates run downwards, so the painted rectangle from 0 to half the height is
        // the upper half of the picture.
        var picture = Sprite.Painted("Upper half", new Vector2(40, 40), (canvas, size) =>
            canvas.DrawRect(0, 0, size.X, size.Y / 2, new SKPaint { Color = SKColors.White }));
        shape.UpdateShapeToSprite(picture);
        var hole = new Node("Hole", place);
        // The hole lies in the painted upper half, left of the middle. A click there can thus be
        // turned down only because of the hole, not for lack of picture.
        hole.Rect.Centre(-100, 100, 100, 100);
        var clicks = 0;
        place.Add(new ReverseMaskedButton { MaskingImage = hole }).OnButtonClick += () => clicks++;

        var (middle, up) = (place.Rect.WorldCentre, new Vector2(0, 100));
        var centre = new Vector2(middle.X, middle.Y);
        // In world space y grows upwards: 100 above the centre meets paint, 100 below meets the
        // empty half and hits nothing.
        Assert.Equal((place, null), (_run.Host.Input.HitTest(centre + up), _run.Host.Input.HitTest(centre - up)));
        // The clicks go straight to the button, past the hit test, so the button itself must
        // refuse the one in the hole.
        foreach (var point in new[] { centre + up, new Vector2(hole.Rect.WorldCentre.X, hole.Rect.WorldCentre.Y) })
            place.Get<ReverseMaskedButton>()!.OnPointerClick(new PointerEvent { Position = point });
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Markers_stand_at_their_share_of_the_bar()
    {
        var parent = new Node("Markers", _scene);
        parent.Rect.Centre(0, 0, 500, 40);
        var bar = _scene.Add(new CheckpointProgressBar
        {
            Slider = _scene.Add<Slider>(),
            CheckpointsParent = parent,
            CheckpointTemplate = new Template<ProgressBarCheckpointTemplate>(() =>
            {
                var node = new Node("Marker");
                return node.Add(new ProgressBarCheckpointTemplate { RewardIcon = node.Add<Image>() });
            }),
        });

        // Set up twice on purpose: the second time must not leave extra markers, so two children
        // are expected at the end.
        for (var i = 0; i < 2; i++)
            bar.SetupUsingData(new CheckpointProgressBarData(0.4f, [new(0.2f), new(1)]));

        // The bar is 500 wide, so its left edge is 250 from the centre. Shares of 0.2 and 1 then
        // stand at 100 and 500.
        var left = parent.Rect.WorldCentre.X - 250;
        Assert.Equal([100, 500], bar.Checkpoints.Select(marker => (int)MathF.Round(marker.Node.Rect.Position.X - left)));
        Assert.Equal(2, parent.ChildCount);
    }

    [Fact]
    public void Dots_show_the_page_whatever_their_number_was_before()
    {
        var row = _scene.Add(new NavigationDotHandler { NavigationDotTemplate = new Template<NavigationDot>(BuildDot) });
        row.Initialize(5, interactive: true, activeDotIndex: 4);
        // Goes from five dots to three while the old active index, 4, lies beyond the new count.
        row.Initialize(3, interactive: true, activeDotIndex: 1);
        row.Initialize(3, interactive: true, activeDotIndex: 2);
        // Out of range for three dots: the call is reported as an exception but does not throw
        // here, and dot 2 stays the active one.
        row.ActivateDot(5);

        Assert.Equal("001", string.Concat(_scene.GetAllInChildren<NavigationDot>().Select(dot => dot.Image.Colour == dot.ActiveColor ? 1 : 0)));
        Assert.Contains("DotIndex 5 is out of range(0-2)", _run.Reports.Exceptions());
    }

    [Fact]
    public void Letters_follow_the_curve()
    {
        var text = new Node("Title", _scene);
        text.Rect.Centre(0, 0, 800, 100);
        var label = text.Add<VelkoText>(title => title.Text = "OOO");
        var curved = text.Add(new VelkoCurvedText { CurveScale = 100 });
        // Without a curve of its own the text stays flat, whatever the scale.
        Assert.All(label.Characters, letter => Assert.Equal(Vector2.Zero, letter.Offset));

        // The curve rises from 0 to 1 in the middle and falls back. With a scale of 100 the middle
        // letter is lifted by 100 and stays level, while the outer ones lean along the slopes in
        // opposite directions.
        curved.VertexCurve = new Curve(new CurveKey(0, 0, 0, 2), new CurveKey(0.5f, 1), new CurveKey(1, 0, -2, 0));
        // The text changes as well, so the new letters must be bent too, not just the old ones.
        label.Text = "OIO";
        _run.Advance(0.1);

        // The last argument is a tolerance, not a number of decimals.
        Assert.Equal(100, label.Characters[1].Offset.Y, 0.5);
        Assert.Equal(0, label.Characters[1].Turn, 3.0);
        Assert.True(label.Characters[0].Turn > 10 && label.Characters[2].Turn < -10);
    }

    [Fact]
    public void A_curved_move_ends_at_its_destination()
    {
        var (mover, goal) = (new Node("Mover", _scene), new Node("Goal", _scene));
        goal.Rect.AnchoredPosition = new Vector2(300, -200);
        var player = mover.Add<FeedbackPlayer>();
        player.With(new CurvedPositionFeedback
        {
            Duration = 0.4f,
            DestinationPositionTransform = goal,
            X = new CurvedAxis { Course = Curve.Straight },
            Y = new CurvedAxis { Course = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 1.4f), new CurveKey(1, 1)) },
        });

        player.Play();
        // A frame of no length comes between Play and the time to be measured, so the 0.2 seconds
        // that follow are half of the move.
        _run.Frame(0);
        _run.Advance(0.2);
        // Halfway, x is at 0.5 of 300. The y curve peaks at 1.4, which makes about -280, so y must
        // have swung past the goal's -200.
        Assert.Equal(150, mover.Rect.AnchoredPosition.X, 5.0);
        Assert.True(mover.Rect.AnchoredPosition.Y < -220);
        // 0.5 seconds in all exceed the duration of 0.4. In spite of the swing, the mover must
        // stand exactly on the goal.
        _run.Advance(0.3);
        Assert.Equal(goal.Rect.Position, mover.Rect.Position);
    }

    /// <summary>
    /// The second play comes halfway, after 0.2 of 0.4 seconds. Ignored, it lets the first move
    /// finish at 300; allowed, it starts again from 0 and is at 150 after another 0.2.
    /// </summary>
    [Theory]
    [InlineData(false, 300)]
    [InlineData(true, 150)]
    public void A_curved_move_goes_on_through_another_play_unless_it_may_begin_anew(bool mayBeginAnew, float expected)
    {
        var mover = new Node("Mover", _scene);
        var player = mover.Add<FeedbackPlayer>();
        player.With(new CurvedPositionFeedback
        {
            Duration = 0.4f,
            AllowAdditivePlays = mayBeginAnew,
            Space = MoveSpace.Anchored,
            X = new CurvedAxis { Course = Curve.Straight, RemapCurve = new Vector2(0, 300) },
        });

        player.Play();
        _run.Frame(0);
        _run.Advance(0.2);
        player.Play();
        _run.Frame(0);
        _run.Advance(0.2);
        Assert.Equal(expected, mover.Rect.AnchoredPosition.X, 8.0);
    }

    public void Dispose()
    {
        // Makes a test fail for errors the run has gathered, even if its own assertions held.
        _run.Errors.ThrowIfAny();
        _run.Dispose();
    }

    private static VelkoButton Button(Node parent) => new Node("Button", parent).Add<VelkoButton>();

    private static NavigationDot BuildDot()
    {
        var node = new Node("Dot");
        return node.Add(new NavigationDot { Image = node.Add<Image>(), Button = node.Add<VelkoButton>() });
    }

    private Image Image() => new Node("Image", _scene).Add<Image>();
}
