/*
 * Pins down how ScreenManager opens, hides, replaces and closes screens and popups. Each test
 * creates its own ScreenRun first, because the static calls on ScreenManager need a started
 * manager. Opening and closing take game time, so the tests advance the clock before they look at
 * the signals, the tracking rows, the open popups and the containers left on the stage.
 */
using Engine.Input;
using Tolvane.Screens;
using Tolvane.Screens.Host;

namespace Tolvane.Tests.Screens;

public sealed class ScreenManagerTests
{
    [Fact]
    public void Popups_make_way_for_another_and_come_back_one_by_one()
    {
        using var run = new ScreenRun();
        run.Open<Home>();
        run.Popup<A>();
        run.Popup<B>();
        var c = run.Popup<C>();
        Assert.Equal("A B C", run.Popups);

        // Minimising hides the three open popups without closing them; brackets mark the hidden
        // ones.
        var d = run.Popup<D>(minimise: true);
        Assert.Equal("(A) (B) (C) D", run.Popups);

        // The second call must do nothing: "closed D over Home" appears once in the signals below.
        d.Close();
        d.Close();
        run.Game.Advance(1);
        // Closing the top popup brings back only the one directly beneath it.
        Assert.Equal("(A) (B) C", run.Popups);
        c.Close();
        run.Game.Advance(1);
        Assert.Equal("(A) B", run.Popups);
        ScreenManager.CloseAllPopups();
        run.Game.Advance(1);

        Assert.Equal("", run.Popups);
        // Home's container is the one left, so closed popups leave none behind.
        Assert.Single(run.Containers);
        Assert.Equal(
            ["changed Home", "closed D over Home", "closed C over Home", "closed B over Home", "closed A over Home"], run.Signals);
        // C came back after D closed, but returning from hidden does not count as being shown
        // anew.
        Assert.Equal(1, TestScreen.Log.Count(line => line == "shown C"));
        Assert.Contains("screen Home view D popup", run.Rows);
        Assert.Contains("screen Home close D popup", run.Rows);
    }

    [Fact]
    public void Screens_asked_for_at_once_open_one_after_the_other_and_the_last_one_remains()
    {
        using var run = new ScreenRun();
        run.Open<Home>();
        // No time passes between the three requests. The repeated Level leaves no signal of its
        // own, and Shop waits until Level has come and gone.
        ScreenManager.OpenScreen<Level>();
        ScreenManager.OpenScreen<Level>();
        ScreenManager.OpenScreen<Shop>();
        run.Game.Advance(1);

        Assert.Equal(["changed Home", "closed Home", "changed Level", "closed Level", "changed Shop"], run.Signals);
        Assert.Equal("Shop_container", Assert.Single(run.Containers).Node.Name);
        Assert.Equal("Shop", ScreenManager.GetCurrentScreen());
    }

    [Fact]
    public void A_screen_fades_over_the_next_one_and_leaves_nothing()
    {
        using var run = new ScreenRun();
        run.Open<Home>();
        var change = run.Game.Host.Stage.Root.GetInChildren<ScreenManagerBehaviour>()!.ChangeContainer;
        Assert.Equal(0, change.ChildCount);

        ScreenManager.OpenScreen<Level>();
        // Stops at the moment the leaving screen lies in the change container. The new one is
        // already current by then, and 0.3 seconds later the container is empty again.
        run.Game.Headless.AdvanceUntil(() => change.ChildCount == 1);
        Assert.Equal("Level", ScreenManager.GetCurrentScreen());
        run.Game.Advance(0.3);
        Assert.Equal(0, change.ChildCount);
    }

    [Fact]
    public void A_kept_screen_is_shown_again_even_over_itself()
    {
        using var run = new ScreenRun();
        var home = run.Open<Home>();
        // Home is registered as kept, so opening it over itself gives the same instance.
        Assert.Same(home, run.Open<Home>());
        run.Open<Level>();
        Assert.False(home.Node.ActiveInHierarchy);
        Assert.Same(home, run.Open<Home>());
        // Level is not kept, so its container is gone once Home is back.
        Assert.Single(run.Containers);

        run.Open<Level>();
        // Home is hidden behind Level at this point. Clearing drops the kept instance, and the
        // next opening has to build another.
        run.Manager.ClearMemory();
        Assert.NotSame(home, run.Open<Home>());
    }

    [Fact]
    public void The_same_data_calls_back_at_every_closing()
    {
        using var run = new ScreenRun();
        run.Open<Home>();
        var calls = 0;
        // One data object serves two popups in turn, so the first closing must not use up its
        // callback.
        var data = new ZumScreenData { OnCloseCallback = () => calls++ };
        run.Popup<A>(data).Close();
        run.Popup<A>(data).Close();

        Assert.Equal(2, calls);
    }

    [Fact]
    public void What_cannot_be_set_up_does_not_stay()
    {
        using var run = new ScreenRun();
        // Level is opened first so that the return to Home below can be told from merely staying
        // on the previous screen.
        run.Open<Level>();
        // Initialize throws, yet the opening still returns a screen, and whoever awaits its
        // closing is released.
        run.Game.Finish(run.Popup<Broken>().AwaitableZumScreenClose());
        Assert.Equal("", run.Popups);

        ScreenManager.OpenScreen<Broken>();
        run.Game.Advance(1);
        Assert.Equal("Home", ScreenManager.GetCurrentScreen());
        Assert.Single(run.Containers);
        // The exception goes to the crash reporter instead of the caller.
        Assert.Contains("no data", run.Game.Reports.Exceptions());
    }

    [Fact]
    public void A_close_ends_after_half_a_second_though_its_outro_does_not()
    {
        using var run = new ScreenRun();
        run.Open<Home>();
        var endless = run.Popup<Endless>();
        endless.Close();
        // The outro never calls back, so the time limit has to end the closing: it is still open
        // after 0.48 seconds and closed after 0.54.
        run.Game.Advance(0.48);
        Assert.False(endless.AwaitableZumScreenClose().IsCompleted);
        run.Game.Advance(0.06);
        Assert.True(endless.AwaitableZumScreenClose().IsCompleted);
        Assert.False(ScreenManager.IsAnyPopupOpen());

        run.Game.Advance(2);
        Assert.Equal("Home_container", Assert.Single(run.Containers).Node.Name);
    }

    [Fact]
    public void Important_popups_lie_above_all_and_need_no_screen()
    {
        using var run = new ScreenRun();
        Assert.Equal("loading", ScreenManager.GetCurrentScreen());
        var urgent = run.Popup<Urgent>();
        // No screen is open yet, and still this popup opens and can be closed after Home has come.
        var early = run.Popup<A>();
        run.Open<Home>();
        run.Popup<B>();

        // B was opened later, but Urgent is listed as important and stays on top.
        Assert.Same(urgent, ScreenManager.GetTopScreenOrPopup());
        urgent.Close();
        early.Close();
        run.Game.Advance(1);
        Assert.Equal(typeof(B), ScreenManager.GetTopScreenOrPopupType());
        // The line has no "over Home" because an important popup closes with the signal of a
        // screen, which names no parent.
        Assert.Contains("closed Urgent", run.Signals);
    }

    [Fact]
    public void A_popup_opened_while_its_screen_leaves_waits_for_the_next_one()
    {
        using var run = new ScreenRun();
        // The callback runs while Level is leaving. A must not vanish with it but open over Home,
        // and it goes with the next change of screen.
        run.Open<Level>(new ZumScreenData { OnCloseCallback = () => ScreenManager.OpenPopup<A>() });
        run.Open<Home>();
        Assert.Equal("A", run.Popups);

        run.Open<Level>();
        Assert.False(ScreenManager.IsAnyPopupOpen());
    }

    [Fact]
    public void A_popup_opened_from_a_closing_one_leaves_both_whole()
    {
        using var run = new ScreenRun();
        run.Open<Home>();
        // B asks for the others to be hidden just when A is closing. A must still be removed
        // rather than kept as hidden, which leaves the containers of Home and B.
        var first = run.Popup<A>(new ZumScreenData { OnCloseCallback = () => ScreenManager.OpenPopup<B>(minimizeRest: true) });
        first.Close();
        run.Game.Advance(1);

        Assert.Equal("B", run.Popups);
        Assert.Equal(2, run.Containers.Count);
    }

    [Fact]
    public void What_a_popup_leads_on_to_does_not_follow_who_leaves_its_screen()
    {
        using var run = new ScreenRun();
        var home = run.Open<Home>();
        // Leaving Home closes A too, but the B its callback asks for must not appear over Level.
        run.Popup<A>(new ZumScreenData { OnCloseCallback = () => ScreenManager.OpenPopup<B>() });
        run.Open<Level>();
        // The popup is tied to Home, which is no longer current, so its task is cancelled.
        var late = ScreenManager.OpenPopupAsync<C>(over: home);
        run.Game.Advance(1);

        Assert.True(late.IsCanceled);
        Assert.False(ScreenManager.IsAnyPopupOpen());
    }

    [Fact]
    public void Escape_closes_the_uppermost_popup_but_none_that_needs_an_answer()
    {
        using var run = new ScreenRun();
        run.Open<Home>();
        run.Popup<A>();
        run.Popup<B>();
        run.Game.Headless.Press(Key.Escape);
        run.Game.Advance(1);
        Assert.Equal("A", run.Popups);

        run.Popup<Urgent>();
        run.Game.Headless.Press(Key.Escape);
        run.Game.Advance(1);
        Assert.True(ScreenManager.IsPopupOpen(typeof(Urgent)));
    }

    [Fact]
    public void Openings_are_counted_over_starts_of_the_program()
    {
        var folder = Directory.CreateTempSubdirectory("numora-").FullName;
        using (var run = new ScreenRun(folder))
        {
            run.Open<Home>();
            run.Popup<Urgent>();
            // Opening Home again while it is current counts as another opening.
            run.Open<Home>();
            run.Library.Files.SaveAllFileData();
            // The file may not exist yet when the save call returns, so the run is kept alive
            // until it does.
            run.Game.Wait(() => Directory.GetFiles(folder, "sm.txt", SearchOption.AllDirectories).Length > 0);
        }

        using (var next = new ScreenRun(folder))
        {
            next.Open<Home>();
            // Two openings in the first run and one in this make 3, while the session count starts
            // afresh.
            Assert.Equal(3, next.Manager.GetLifetimeScreenSeenCount(typeof(Home)));
            Assert.Equal(1, next.Manager.GetSessionScreenSeenCount(typeof(Home)));
            Assert.Equal(1, next.Manager.GetLifetimeScreenSeenCount(typeof(Urgent)));
        }

        Directory.Delete(folder, recursive: true);
    }
}
