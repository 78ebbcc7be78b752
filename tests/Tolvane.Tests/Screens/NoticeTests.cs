/*
 * Tests toaster notices and the loading bar by advancing game time and reading the widgets in
 * between. The toaster comes from a template that must be registered before the first notice is
 * shown. The loading bar is driven through the delegates of BootDependencyEvents, which need the
 * subscription of an initialised bar before they are invoked.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Widgets;
using Tolvane.Boot;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Screens.Notices;

namespace Tolvane.Tests.Screens;

public sealed class NoticeTests : IDisposable
{
    private readonly ScreenRun _run = new();

    [Fact]
    public void Two_notices_share_a_toaster_which_a_change_of_screens_clears()
    {
        _run.Game.Host.Content.Register(ScreenManagerConstants.GenericToaster, new Template<GenericToaster>(BuildToaster));
        _run.Open<Home>();
        var first = _run.Manager.ShowToaster("One");
        var second = _run.Manager.ShowToaster("Two", toasterStayDuration: 2);
        _run.Game.Advance(0.5);
        // The second notice took over the toaster of the first and replaced its text, so a single
        // one exists.
        var toaster = Assert.Single(_run.Game.Host.Stage.Root.GetAllInChildren<GenericToaster>());
        Assert.Equal(("Two", 1f), (toaster.ToasterText.Text, toaster.CanvasGroup.Alpha));

        // 2.5 seconds after both were shown, the second has used up its stay of 2 and its fades.
        _run.Game.Advance(2);
        Assert.Equal((true, 0f), (second.IsCompleted, toaster.CanvasGroup.Alpha));
        // The first notice keeps its own, longer time although its text is gone: it is unfinished
        // after 5.3 seconds and finished after 5.5.
        _run.Game.Advance(2.8);
        Assert.False(first.IsCompleted);
        _run.Game.Advance(0.2);
        Assert.True(first.IsCompleted);

        _ = _run.Manager.ShowToaster("Three");
        _run.Game.Advance(0.3);
        _run.Open<Level>();
        Assert.Equal(0, toaster.CanvasGroup.Alpha);
        // There is one row for each notice, including the one that took over a visible toaster.
        Assert.Equal(3, _run.Rows.Count(row => row.StartsWith("dialog toaster view", StringComparison.Ordinal)));
    }

    [Fact]
    public void The_loading_bar_rises_through_its_targets_and_a_restart_waits_for_it_only_while_it_is_seen()
    {
        var (completed, back) = (0, 0);
        var node = new Node("Bar", _run.Game.Host.Stage.AddScene("Splash").Node);
        // The rates are in percent per second: rising from empty to full takes 2 seconds, falling
        // back takes 1.
        var bar = node.Add(new LoadingBar { Slider = node.Add<Slider>(), ProgressText = node.Add<VelkoText>(), RateOfChange = 50, RestartRateOfChange = 100 });
        BootDependencyEvents.OnLoadingBarUiCompleted += () => completed++;
        BootDependencyEvents.OnLoadingBarUiRestartComplete += () => back++;
        bar.Initialize();
        // The 10 comes after a higher target and must not pull the bar back.
        foreach (var progress in new[] { 20, 10, 50 })
            BootDependencyEvents.OnLoadingBarProgressChanged!(progress);

        // 0.3 seconds at 50 give 15 percent. After 0.55 more it is at about 42, and then it stops
        // at the target of 50.
        AssertShown(0.3, 0.15f, "Loading");
        AssertShown(0.55, 0.42f, "Fetching Saved Game Data");
        AssertShown(1, 0.5f, "Fetching Saved Game Data");
        BootDependencyEvents.OnLoadingBarProgressChanged!(100);
        AssertShown(1.5, 1, "Done!");
        Assert.Equal(1, completed);

        BootDependencyEvents.OnLoadingBarUiRestart!();
        // Half a second at 100 takes the full bar down to one half. The restart is reported only
        // once it is empty.
        AssertShown(0.5, 0.5f, "Restarting! Hold On!");
        Assert.Equal(0, back);
        AssertShown(1, 0, "Restarting! Hold On!");
        Assert.Equal(1, back);

        BootDependencyEvents.OnLoadingBarProgressChanged!(100);
        AssertShown(1, 0.5f, "Fetching Saved Game Data");
        // The bar stands at one half, but hiding it completes the restart at once, with no time
        // passing.
        BootDependencyEvents.OnLoadingBarUiRestart!();
        node.SetActive(false);
        Assert.Equal(2, back);

        void AssertShown(double seconds, float share, string text)
        {
            _run.Game.Advance(seconds);
            // The tolerance allows for the bar moving in whole frames.
            Assert.Equal(share, bar.Slider.Value, 0.03);
            Assert.Equal(text, bar.ProgressText.Text);
        }
    }

    public void Dispose() => _run.Dispose();

    private static GenericToaster BuildToaster()
    {
        var node = new Node("Toaster");
        return node.Add(new GenericToaster { ToasterText = node.Add<VelkoText>(), CanvasGroup = node.Add<CanvasGroup>() });
    }
}
