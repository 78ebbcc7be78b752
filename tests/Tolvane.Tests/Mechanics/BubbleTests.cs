/*
 * Covers who owns a bubble and how its button ends. BubblePopManager initialises the bubbles it is
 * given and disposes them with itself, and a periodic event asks a bubble to show itself. Floating
 * writes these calls into one shared log, so their order across bubbles can be read. The container
 * shows its button on a signal and then pops by press or by itself, unless it is disabled.
 */
using Engine.Scene;
using Tolvane.Mechanics.Bubbles;
using Tolvane.UI.Buttons;

namespace Tolvane.Tests.Mechanics;

public sealed class BubbleTests() : MechanicRun(new BubblePopConfigAsset { BubbleLimitPerGame = 2 })
{
    [Fact]
    public void Bubbles_live_as_long_as_their_holder()
    {
        var (log, bubbles) = (new List<string>(), new BubblePopManager());
        Game.Finish(bubbles.Construct());
        bubbles.InitializeNewBubble(new Floating("a", log));
        bubbles.InitializeNewBubble(new Floating("b", log));
        var asking = new BubblePopEvaluatorPeriodicEvent(0, new Floating("c", log), secondsPerPeriod: 3);
        // Seven ticks of a second with a period of 3 ask twice, at 3 and at 6. The bubble c was
        // not given to the manager, so it is neither initialised nor disposed.
        for (var second = 0; second < 7; second++)
            asking.OnTimeTick(1);
        bubbles.Dispose();
        Assert.Equal("+a +b c? c? -a -b", string.Join(' ', log));
        Assert.Equal(2, bubbles.Config?.BubbleLimitPerGame);
    }

    /// <param name="what">The player's answer after half a second.</param>
    [Theory]
    [InlineData("", 0, 1)]
    [InlineData("press", 1, 1)]
    [InlineData("disable", 0, 0)]
    public void A_bubble_pops_once(string what, int soon, int atLast)
    {
        var pops = 0;
        Bus.Register<BubblePopButtonPressedSignal>(_ => pops++);
        var node = new Node("Bubble", Game.Host.Stage.ActiveScene!.Node);
        var button = new Node("Button", node).Add<VelkoButton>();
        // Hidden first, so that the check below proves that the signal shows it.
        button.Node.SetActive(false);
        node.Add(new BubblePopContainerBehaviour { Button = button });
        Bus.Fire(default(BubblePopWaitForButtonPressSignal));
        Assert.True(button.Node.ActiveSelf);

        Game.Advance(0.5);
        if (what == "press")
            button.Click();
        if (what == "disable")
            Bus.Fire(default(BubblePopDisabledSignal));
        Assert.Equal(soon, pops);
        Game.Advance(2);
        // Unpressed, it pops by itself within these two seconds; pressed, it must not do so a
        // second time.
        Assert.Equal((atLast, false), (pops, button.Node.ActiveSelf));
    }

    private sealed class Floating(string name, List<string> log) : IBubble
    {
        public void Initialize() => log.Add($"+{name}");

        public void AttemptPeriodicShow() => log.Add($"{name}?");

        public void Dispose() => log.Add($"-{name}");
    }
}
