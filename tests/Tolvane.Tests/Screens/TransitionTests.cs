/*
 * Measures what the animation types do to a screen's position, scale and alphas. Each test opens
 * Level first, so that it rests in its final state, and then calls the intro or outro directly
 * with the type under test. Comes and Goes sample the timed animations on their way, and the last
 * test covers those that end at once or in the next frame. Describe turns the state into five
 * numbers in one text.
 */
using Tolvane.Screens;

namespace Tolvane.Tests.Screens;

public sealed class TransitionTests
{
    private const ScreenAnimationType Right = ScreenAnimationType.RightToLeft;
    private const ScreenAnimationType Left = ScreenAnimationType.LeftToRight;
    private const ScreenAnimationType Screen = ScreenAnimationType.FadeScreen;
    private const ScreenAnimationType Popup = ScreenAnimationType.FadePopup;
    private const ScreenAnimationType Rise = ScreenAnimationType.BottomToTopFadeInSlow;
    private const ScreenAnimationType Scale = ScreenAnimationType.FadeAndScalePopup;

    /// <summary>x and y of the content in screens, its scale, and the alphas of background and content.</summary>
    [Theory]
    [InlineData(Left, 0.3, "-1 0 1 0 1", "-0.5 0 1 0.75 1")]
    [InlineData(Right, 0.3, "1 0 1 0 1", "0.5 0 1 0.75 1")]
    [InlineData(Screen, 0.3, "0 0 1 1 0", "0 0 1 1 0.75")]
    [InlineData(Popup, 0.3, "0 0 1 0 0", "0 0 1 0.75 0.75")]
    [InlineData(Rise, 0.6, "0 -1 1 1 0", "0 -0.25 1 1 0.75")]
    [InlineData(Scale, 0.3, "0 0 0 0 0", "0 0 0.75 0.75 0.75")]
    public void Comes(ScreenAnimationType type, float seconds, string atStart, string halfway)
    {
        using var run = new ScreenRun();
        var screen = run.Open<Level>();
        var ended = false;

        screen.IntroAnimation(() => ended = true, type);

        Assert.Equal(atStart, Describe(run, screen));
        // A frame of no length lets the animation begin, so the time that follows counts from its
        // start.
        run.Game.Frame(0);
        run.Game.Advance(seconds / 2);
        // At half time the fades, the rise and the scale have covered 1 - 0.5 * 0.5 = 0.75 of
        // their way, but the sideways slides only half.
        Assert.Equal(halfway, Describe(run, screen));
        Assert.False(ended);
        // The extra 0.01 carries the clock safely past the end despite rounding.
        run.Game.Advance(seconds / 2 + 0.01);
        Assert.Equal("0 0 1 1 1", Describe(run, screen));
        Assert.True(ended);
    }

    [Theory]
    [InlineData(Left, "-0.22 0 1 1 1")]
    [InlineData(Right, "0.22 0 1 1 1")]
    [InlineData(Screen, "0 0 1 1 0.25")]
    [InlineData(Popup, "0 0 1 0.25 0.25")]
    [InlineData(Scale, "0 0 0.44 0.25 0.25")]
    public void Goes(ScreenAnimationType type, string halfway)
    {
        using var run = new ScreenRun();
        var screen = run.Open<Level>();
        var ended = false;

        screen.OutroAnimation(() => ended = true, type);

        Assert.Equal("0 0 1 1 1", Describe(run, screen));
        run.Game.Frame(0);
        run.Game.Advance(0.1);
        // After 0.1 seconds, 0.25 is what an ease-out over 0.2 seconds leaves, 0.5 squared. 0.44
        // fits one over 0.3 seconds, two thirds squared, and the slide's 0.22 is 2 * (1/3)
        // squared.
        Assert.Equal(halfway, Describe(run, screen));
        Assert.False(ended);
        // 0.31 seconds in total, just beyond the longest outro.
        run.Game.Advance(0.21);
        Assert.True(ended);
    }

    [Theory]
    [InlineData(ScreenAnimationType.None)]
    [InlineData(ScreenAnimationType.Custom)]
    [InlineData(Rise)]
    public void Goes_at_once_and_comes_in_the_next_frame(ScreenAnimationType type)
    {
        using var run = new ScreenRun();
        var screen = run.Open<Level>();
        var ends = 0;
        screen.OutroAnimation(() => ends++, type);
        // The callback has run inside the call, before any frame.
        Assert.Equal(1, ends);
        // Rise has a timed intro, which Comes covers.
        if (type == Rise)
            return;

        screen.IntroAnimation(() => ends++, type);
        // Unlike the outro, the intro does not call back inside the call but in the frame after
        // it.
        Assert.Equal(1, ends);
        run.Game.Frame();
        Assert.Equal(2, ends);
    }

    private static string Describe(ScreenRun run, Level screen)
    {
        // Dividing by the stage size gives the place in screens: -1 is one full width to the left.
        var place = screen.ContentToReParent!.Rect.AnchoredPosition / run.Game.Host.Stage.Size;
        var (background, content) = (screen.Container!.BgCanvasGroup, screen.Container.ContentCanvasGroup);
        float[] values =
        [
            place.X, place.Y, content.Node.Rect.Scale,
            background.Enabled ? background.Alpha : 1, content.Enabled ? content.Alpha : 1,
        ];
        // The small addition keeps a value just below zero from being printed as "-0".
        return string.Join(' ', values.Select(value => Math.Round(value + 0.0001f, 2)));
    }
}
