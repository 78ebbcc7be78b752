/*
 * Checks how the keyboard moves the focus among buttons and what Enter and Escape then do. Tests
 * build buttons, popups and areas with the Make helpers, press keys, and read the focus back as
 * button names through Walk. Where a button stands matters, as the order of Tab and the choice of
 * an arrow are judged by it, with larger y higher up. A popup made later lies over what was made
 * before it, which is how covering is brought about.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Scene;
using Engine.Widgets;
using Tests.Shared;

namespace Engine.Tests;

public sealed class KeyboardTests : GameTest
{
    [Fact]
    public void Tab_walks_what_can_be_pressed_and_passes_over_what_is_covered()
    {
        // The buttons stand one below another, with B switched off in the middle. Three presses
        // give A, C and A again, so the walk skips B and wraps at the end.
        var (a, b, c) = (MakeButton("A", 0, 400), MakeButton("B", 0, 200), MakeButton("C", 0, 0));
        b.Interactable = false;
        Assert.Equal("ACA", Walk(Key.Tab, 3));

        // With the blocker over the scene only OK can be reached, so Tab comes back to it on the
        // second press.
        var dim = MakePopup("OK");
        Assert.Equal("OKOK", Walk(Key.Tab, 2));

        dim.Destroy();
        Assert.Equal("A", Walk(Key.Tab, 1));
        _ = (a, c);
    }

    [Theory]
    [InlineData(Key.Up)]
    [InlineData(Key.Down)]
    [InlineData(Key.Left)]
    [InlineData(Key.Right)]
    public void Every_arrow_leads_into_a_popup_that_opens_over_the_focused_one(Key key)
    {
        // OK opens below Cell, so only Down points at it by place. The other three arrows must
        // lead there too, because the focused button is covered.
        MakeButton("Cell", 0, 200);
        Game.Press(Key.Tab);
        MakePopup("OK");

        Assert.Equal("OK", Walk(key, 1));
    }

    [Fact]
    public void The_ring_comes_back_when_a_popup_over_it_closes()
    {
        MakeButton("Open", 0, 0);
        Game.Press(Key.Tab);
        var ring = Game.Host.Stage.Root.Find("Focus ring")!;
        Assert.True(ring.ActiveSelf);

        // This button has the same place and size as the first and is made later, so it hides the
        // focused one. Time must advance before the ring follows.
        var popup = MakeButton("Popup", 0, 0).Node;
        Game.Advance(0.1);
        Assert.False(ring.ActiveSelf);

        popup.Destroy();
        Game.Advance(0.1);
        Assert.True(ring.ActiveSelf);
    }

    [Theory]
    [InlineData(Key.Right, "B")]
    [InlineData(Key.Down, "C")]
    [InlineData(Key.Left, "A")]
    public void Arrows_go_to_the_nearest_in_their_direction(Key key, string expected)
    {
        MakeButton("A", -200, 200);
        MakeButton("B", 200, 200);
        MakeButton("C", -200, -200);
        MakeButton("D", 200, -200);
        // Tab puts the focus on A, the upper left one. Left finds nothing further and stays on A,
        // and the diagonal D is not chosen by Right or Down.
        Game.Press(Key.Tab);

        Assert.Equal(expected, Walk(key, 1));
    }

    [Fact]
    public void Arrows_begin_in_an_area_follow_a_row_to_its_end_and_go_on_to_the_next_area()
    {
        // The first press has no focus to move from and takes A inside an area, although "bar" is
        // higher. The second passes over "slanting", which is in A's area but on a lower row, and
        // "in line", which is level with A but in no area, and reaches T in the next area.
        MakeButton("bar", 0, 300);
        var (cells, tray) = (MakeArea(-200, 0), MakeArea(300, -100));
        MakeButton("A", -100, 100, cells);
        MakeButton("slanting", 100, -100, cells);
        MakeButton("in line", 500, 100);
        MakeButton("T", 0, 0, tray);

        Assert.Equal("AT", Walk(Key.Right, 2));
    }

    [Fact]
    public void The_ring_around_a_bar_on_the_edge_is_wholly_seen()
    {
        var stage = Game.Host.Stage;
        var bar = MakeButton("Bar", 0, 0).Node;
        bar.Rect.BottomStrip(0, 100);
        Game.Press(Key.Tab);

        var ring = stage.Root.Find("Focus ring")!;
        // The ring's graphic draws beyond its rectangle by the overhang, so that is added on both
        // axes before the edges are compared with the stage.
        var reach = new Vector2(ring.Get<Graphic>()!.Overhang);
        var middle = new Vector2(ring.Rect.WorldCentre.X, ring.Rect.WorldCentre.Y);
        // The smaller of corner and zero equals zero only if neither coordinate is negative. The
        // next check does the same against the stage's far corner.
        Assert.True(Vector2.Min(middle - ring.Rect.Size / 2 - reach, Vector2.Zero) == Vector2.Zero);
        Assert.True(Vector2.Max(middle + ring.Rect.Size / 2 + reach, stage.Size) == stage.Size);
    }

    [Fact]
    public void Enter_presses_the_focused_button_unless_it_is_covered_or_else_the_default_one_where_arrows_begin()
    {
        var log = new List<string>();
        MakeButton("Close", 0, 200).Clicked += () => log.Add("close");
        var claim = MakeButton("Claim", 0, 0);
        claim.IsDefault = true;
        claim.Clicked += () => log.Add("claim");

        // Nothing has the focus yet, so Enter goes to the default button. After Tab the focus is
        // on Close, the upper one, and Enter presses that instead.
        Game.Press(Key.Enter);
        Game.Press(Key.Tab);
        Game.Press(Key.Enter);
        Assert.Equal(["claim", "close"], log);

        var popup = MakePopup("OK");
        // The focused button is covered now, so neither it nor the default one may add to the log.
        Game.Press(Key.Enter);
        Assert.Equal(2, log.Count);

        popup.Destroy();
        Game.Host.Input.Focus.Clear();
        // With the focus cleared, an arrow does not move but begins, and it begins at the default
        // button even though Close is higher.
        Game.Press(Key.Up);
        Assert.Same(claim, Game.Host.Input.Focus.Current);
    }

    [Fact]
    public void Escape_goes_to_the_newest_listener_that_takes_it()
    {
        var log = new List<string>();
        // The list is asked from its end. "toast" declines, so "popup" is asked and takes the key,
        // and "screen" hears nothing.
        Game.Host.Input.BackHandlers.AddRange([() => Log("screen", true), () => Log("popup", true), () => Log("toast", false)]);

        Game.Press(Key.Escape);

        Assert.Equal(["toast", "popup"], log);
        bool Log(string name, bool taken)
        {
            log.Add(name);
            return taken;
        }
    }

    /// <summary>
    /// Joins the name focused after each press without a separator, so two presses on OK read
    /// "OKOK". A press that leaves no focus adds nothing.
    /// </summary>
    private string Walk(Key key, int times)
    {
        var names = "";
        for (var i = 0; i < times; i++)
        {
            Game.Press(key);
            names += Game.Host.Input.Focus.Current?.Node.Name;
        }

        return names;
    }

    /// <summary>
    /// Returns the blocking node, which is the button's parent, so destroying it takes away the
    /// whole popup.
    /// </summary>
    private Node MakePopup(string button)
    {
        var dim = Node.Filling("Dim", Scene);
        dim.Add<InputBlocker>();
        MakeButton(button, 0, 0, dim);
        return dim;
    }

    private Node MakeArea(float x, float y)
    {
        var node = new Node("Area", Scene);
        node.Rect.Centre(x, y, 400, 400);
        node.Add<FocusArea>();
        return node;
    }

    private Button MakeButton(string name, float x, float y, Node? parent = null)
    {
        var node = new Node(name, parent ?? Scene);
        node.Rect.Centre(x, y, 150, 100);
        node.Add<Image>();
        return node.Add<Button>();
    }
}
