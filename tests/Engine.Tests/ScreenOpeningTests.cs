/*
 * Plays the change from one screen to another and checks the log, the positions and the pixel in
 * the middle at each stage. A click runs Replace, which opens the next screen, slides it in from
 * the right and starts Close on the former one without waiting for it. The screens and the test
 * write to the same _log, so its order shows how hooks, layout and awaits interleave. A second
 * test opens, uses and closes ten trees and checks that the garbage collector can take them.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Layout;
using Engine.Motion;
using Engine.Scene;
using Engine.Typography;
using Engine.Widgets;
using SkiaSharp;
using Tests.Shared;

namespace Engine.Tests;

/// <summary>One screen replaced by another, frame by frame, with everything that takes part in it.</summary>
public sealed class ScreenOpeningTests : GameTest
{
    private readonly List<string> _log = [];

    [Fact]
    public void A_screen_opens_without_a_flash_and_the_former_one_goes_with_its_outro()
    {
        var former = Open(SKColors.Red);
        Screen? next = null;
        former.Node.Add<Button>().Clicked += () => next = Replace(former);
        Advance(0.1);
        // Drops the entries of the former screen, so that what follows belongs to the next one.
        _log.Clear();

        Game.Press(Middle);
        Game.Release(Middle);
        // The size is already right before the first frame of the new screen: the stage's full
        // width, and a height of 100 from the one row. "started" is missing because OnStart waits
        // for the next step.
        Assert.Equal(["created", "enabled", "initialised 1179 x 100", "clicked"], _log);
        Assert.Equal(SKColors.Red, Pixel());
        Assert.Equal(1179, next!.Node.Rect.AnchoredPosition.X);

        // Counted in full, 5 s would finish the slide of 0.3, but the screen must be seen on its
        // way.
        Game.Step(5);
        Assert.Equal("started", _log[^1]);
        Assert.InRange(next.Node.Rect.AnchoredPosition.X, 100, 1100);
        Assert.NotEqual(SKColors.Red, Pixel());

        Game.Step(0.1);
        // The fade's callback destroys the former screen before the await in Close goes on, so
        // both are done once this entry appears.
        Assert.Equal("outro awaited", _log[^1]);
        Assert.False(former.Node.Alive());
        Assert.Equal([next.Node], Scene.Children);

        Advance(0.2);
        Assert.Equal(0, next.Node.Rect.AnchoredPosition.X);
        Assert.Equal(SKColors.Blue, Pixel());
    }

    [Fact]
    public void Ten_opened_and_closed_trees_leave_nothing_alive()
    {
        var closed = Enumerable.Range(0, 10).Select(_ => OpenUseAndClose()).ToArray();
        Advance(0.5);
        // Objects with finalizers survive the collection that finds them, so more than one round
        // is needed.
        for (var i = 0; i < 3; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }

        Assert.Equal(0, closed.Count(tree => tree.IsAlive));
    }

    private Vector2 Middle => Game.Host.Stage.Size / 2;

    private Screen Replace(Screen former)
    {
        var next = Open(SKColors.Blue);
        next.Initialise();
        // Placed outside the stage before any frame is drawn; otherwise the new screen would flash
        // in its final place. The slide then starts from here.
        next.Node.Rect.AnchoredPosition = new Vector2(Game.Host.Stage.Size.X, 0);
        Tween.AnchoredX(next.Node.Rect, 0, 0.3f);
        _ = Close(former);
        _log.Add("clicked");
        return next;
    }

    private async Task Close(Screen screen)
    {
        await Tween.Alpha(screen.Node.GetOrAdd<CanvasGroup>(), 0, 0.2f).OnComplete(() => screen.Node.Destroy());
        _log.Add("outro awaited");
    }

    private Screen Open(SKColor colour) => new Template<Screen>(() => Build(colour)).Create(Scene);

    private Screen Build(SKColor colour)
    {
        // The root has no parent while it is built, so no hook runs until Panel and Log are set at
        // the end.
        var node = new Node("Screen");
        node.Rect.Fill();
        node.Add<Image>(image => image.Colour = colour);
        var panel = new Node("Panel", node);
        panel.Rect.TopStrip(0, 0);
        panel.Add<VerticalGroup>(group => group.ControlWidth = group.ExpandWidth = true);
        panel.Add<SizeFitter>(fitter => fitter.FitWidth = false);
        _ = new Node("Row", panel);
        return node.Add<Screen>(screen => (screen.Panel, screen.Log) = (panel, _log));
    }

    private SKColor Pixel()
    {
        using var picture = Game.Host.Renderer.Capture();
        using var pixels = SKBitmap.FromImage(picture);
        return pixels.GetPixel(pixels.Width / 2, pixels.Height / 2);
    }

    // In a method of its own, so that no local keeps the tree.
    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private WeakReference OpenUseAndClose()
    {
        var screen = Open(SKColors.Green);
        var content = new Node("Content", screen.Node);
        content.Rect.TopStrip(0, 3000);
        var button = new Node("Button", content);
        button.Rect.Fill();
        button.Add<Image>();
        button.Add<TextLabel>(label => label.Text = "Play");
        // The tween lasts 10 s and its handler holds the button, so closing the screen has to
        // release a movement still under way.
        button.Add<Button>().Clicked += () => Tween.Scale(button.Rect, 1.2f, 10).Loop(-1);
        screen.Node.Add<ScrollView>(view => view.Content = content);

        Advance(0.1);
        Game.Tap(Middle);
        Game.Drag(Middle, Middle + new Vector2(0, 300), 0.1);
        Game.Press(Input.Key.Tab);
        _ = Close(screen);
        // Outlasts the fade of 0.2, after which Close destroys the screen.
        Advance(0.3);
        Assert.False(screen.Alive());
        return new WeakReference(button);
    }

    private sealed class Screen : Component
    {
        public Node Panel { get; set; } = null!;

        public List<string> Log { get; set; } = null!;

        public void Initialise() => Log.Add($"initialised {Panel.Rect.Width} x {Panel.Rect.Height}");

        protected override void OnCreated() => Log.Add("created");

        protected override void OnEnabled() => Log.Add("enabled");

        protected internal override void OnStart() => Log.Add("started");
    }
}
