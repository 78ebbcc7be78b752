/*
 * Checks which node a pointer hits and who is told about presses, drags, clicks and cancellations.
 * Some tests ask HitTest directly; the others send events through the input feed with Do, which
 * runs a frame after each one, because the outcome depends on the sequence of events over frames.
 * Panel builds centred nodes that overlap at Middle, so what catches there is decided by order,
 * canvas, group or mask. Tile and Page record the calls they receive.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Input;
using Engine.Scene;
using Engine.Widgets;

namespace Engine.Tests;

public sealed class PointerTests : IDisposable
{
    private readonly GameHost _host = new(new HostOptions { Headless = true });
    private readonly Node _scene;

    public PointerTests() => _scene = _host.Stage.AddScene("Test").Node;

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Unturned, the bar reaches 100 to each side and 20 up and down, and its edge counts as a hit.
    /// Turned by 90 it is hit at (0, 90) but not at (90, 0). At 45 the point (70, 70) lies 99 along
    /// its length. Scale 0.5 shrinks the reach to 50, so 60 misses; scale 3 raises the 20 to 60, so
    /// 55 hits. With scale 0 even its own middle misses.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 100, 0, true)]
    [InlineData(0, 1, 0, 30, false)]
    [InlineData(90, 1, 0, 90, true)]
    [InlineData(90, 1, 90, 0, false)]
    [InlineData(45, 1, 70, 70, true)]
    [InlineData(0, 0.5f, 60, 0, false)]
    [InlineData(0, 3, 0, 55, true)]
    [InlineData(0, 0, 0, 0, false)]
    public void A_turned_and_scaled_node_is_hit_where_it_shows(float turn, float scale, float x, float y, bool hit)
    {
        var bar = Panel("Bar", 200, 40);
        bar.Rect.RotationZ = turn;
        bar.Rect.Scale = scale;

        Assert.Equal(hit ? bar : null, _host.Input.HitTest(Middle + new Vector2(x, y)));
    }

    [Fact]
    public void The_topmost_catches_by_canvas_then_by_order_of_siblings()
    {
        var below = Panel("Below", 100, 100);
        var above = Panel("Above", 100, 100);
        var child = Panel("Child", 50, 50, above);
        Assert.Equal(child, Hit());

        child.SetActive(false);
        Assert.Equal(above, Hit());
        above.Add<CanvasGroup>(group => group.BlocksRaycasts = false);
        Assert.Equal(below, Hit());

        // Disabling the group makes above catch again, so below can win the next check only
        // through the sorting order of its canvas.
        above.Get<CanvasGroup>()!.Enabled = false;
        below.Add<Canvas>(canvas => canvas.SortingOrder = 1);
        Assert.Equal(below, Hit());
        below.Add<RectMask>();
        var outside = Panel("Outside", 40, 40, below);
        // Being 40 wide, the node spans 60 to 100 from the middle, wholly beyond the mask's edge
        // at 50. It can be hit there only once its image ignores the mask.
        outside.Rect.AnchoredPosition = new Vector2(80, 0);
        Assert.Null(_host.Input.HitTest(Middle + new Vector2(80, 0)));
        outside.Get<Image>()!.Maskable = false;
        Assert.Equal(outside, _host.Input.HitTest(Middle + new Vector2(80, 0)));
    }

    [Fact]
    public void A_held_tile_keeps_the_pointer_when_it_changes_its_parent()
    {
        var cell = Panel("Cell", 100, 100);
        var clicks = 0;
        cell.Add<Button>().Clicked += () => clicks++;
        var tile = Panel("Tile", 100, 100, cell).Add<Tile>();

        Do(feed => feed.PointerPressed(0, Middle, true));
        Assert.Equal(TouchPhase.Began, Assert.Single(_host.Input.Touches).Phase);
        Do(feed => feed.PointerMoved(0, Middle + new Vector2(5, 0), true));
        tile.Node.SetParent(_scene);
        // The tile now lies behind the cell, and the next move leaves both panels. It must still
        // receive the drag and the release, since the press began on it, and the cell must not
        // take that release for a click.
        tile.Node.SetFirst();
        Do(feed => feed.PointerMoved(0, Middle + new Vector2(400, 0), true));
        Do(feed => feed.PointerReleased(0, Middle + new Vector2(400, 0), true));

        Assert.Equal(["down", "drag", "up"], tile.Calls);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void Escape_puts_back_what_is_dragged_before_it_goes_back_itself()
    {
        var tile = Panel("Tile", 100, 100).Add<Tile>();
        var back = 0;
        _host.Input.BackHandlers.Add(() => ++back > 0);
        Do(feed => feed.PointerPressed(0, Middle, true));
        Do(feed => feed.PointerMoved(0, Middle + new Vector2(50, 0), true));

        // The first Escape is used up by cancelling the drag, so the back handler is not asked.
        // The release after it must not add an "up" to the "cancel" already sent.
        Do(feed => feed.KeyDown(Key.Escape, default, false));
        Assert.Equal(0, back);
        Do(feed => feed.PointerReleased(0, Middle, true));
        Assert.Equal(["down", "drag", "cancel"], tile.Calls);

        Do(feed => feed.KeyDown(Key.Escape, default, false));
        Assert.Equal(1, back);
    }

    [Fact]
    public void A_tap_on_a_tile_is_not_a_click_on_the_cell_behind()
    {
        var cell = Panel("Cell", 100, 100);
        var clicks = 0;
        cell.Add<Button>().Clicked += () => clicks++;
        var tile = Panel("Tile", 100, 100, cell).Add<Tile>();
        // The tile takes the press and has no click of its own, yet the press does not fall
        // through to the button on its parent.
        Tap();
        Assert.Equal(0, clicks);

        tile.Node.Destroy();
        Tap();
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData("destroy")]
    [InlineData("deactivate")]
    [InlineData("switch input off")]
    [InlineData("minimise the game")]
    public void Who_holds_the_pointer_is_told_when_the_press_ends_early(string how)
    {
        var tile = Panel("Tile", 100, 100).Add<Tile>();
        Do(feed => feed.PointerPressed(0, Middle, true));

        if (how == "destroy")
            tile.Node.Destroy();
        else if (how == "deactivate")
            tile.Node.SetActive(false);
        else if (how == "switch input off")
            _host.Input.Enabled = false;
        else
            Minimise();
        // The release comes after the press has already ended, so it must add neither an "up" nor
        // a second "cancel".
        Do(feed => feed.PointerReleased(0, Middle, true));

        Assert.Equal(["down", "cancel"], tile.Calls);
    }

    [Fact]
    public void A_drag_taken_by_the_page_cancels_the_button()
    {
        var page = Panel("Page", 500, 500).Add<Page>();
        var button = Panel("Button", 100, 100, page.Node).Add<Button>();
        var clicks = 0;
        button.Clicked += () => clicks++;

        Do(feed => feed.PointerPressed(0, Middle, true));
        Assert.Equal(ButtonState.Pressed, button.State);
        // The pointer is still over the button, which reaches 50 down and up, hence Highlighted.
        // The press now belongs to the page, so releasing there is no click.
        Do(feed => feed.PointerMoved(0, Middle + new Vector2(0, 20), true));
        Assert.Equal(ButtonState.Highlighted, button.State);
        Do(feed => feed.PointerReleased(0, Middle + new Vector2(0, 20), true));

        Assert.Equal(1, page.Drags);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void A_button_under_a_closed_group_is_disabled_and_still_catches()
    {
        var behind = Panel("Behind", 500, 500);
        var clicks = 0;
        behind.Add<Button>().Clicked += () => clicks++;
        var group = Panel("Group", 10, 10).Add<CanvasGroup>();
        var button = Panel("Button", 100, 100, group.Node).Add<Button>();
        button.Clicked += () => clicks++;

        group.Interactable = false;
        Assert.Equal(ButtonState.Disabled, button.State);
        // Neither counter moves: the disabled button does not click, but it still keeps the tap
        // from the button behind it. Disabling the group lifts its effect, and the next tap clicks
        // exactly one of the two.
        Tap();
        Assert.Equal(0, clicks);

        group.Enabled = false;
        Tap();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void One_failing_listener_stops_no_other()
    {
        var clicks = 0;
        var button = Panel("Button", 100, 100).Add<Button>();
        // The failing listener is registered first, because a plain delegate call would stop at
        // its exception and never reach the second.
        button.Clicked += () => throw new InvalidOperationException();
        button.Clicked += () => clicks++;
        var errors = new Hosting.Headless.RecordedErrors();
        _host.Errors = errors;

        Tap();

        Assert.Equal(1, clicks);
        Assert.Single(errors.Reports);
    }

    private void Minimise()
    {
        _host.Life.Pause(true);
        // A frame has to pass while the game is paused, so that the pause takes effect before it
        // is lifted.
        _host.Step(1);
        _host.Life.Pause(false);
    }

    private Vector2 Middle => _host.Stage.Size / 2;

    private Node? Hit() => _host.Input.HitTest(Middle);

    /// <summary>
    /// Without a parent the panel goes under the scene. Later siblings lie in front of earlier
    /// ones, so the order of calls in a test matters.
    /// </summary>
    private Node Panel(string name, float width, float height, Node? parent = null)
    {
        var node = new Node(name, parent ?? _scene);
        node.Rect.Centre(0, 0, width, height);
        node.Add<Image>();
        return node;
    }

    private void Do(Action<IInputFeed> act)
    {
        act(_host.Input.Feed);
        _host.Step(1 / 60.0);
    }

    private void Tap()
    {
        Do(feed => feed.PointerPressed(0, Middle, true));
        Do(feed => feed.PointerReleased(0, Middle, true));
    }

    private sealed class Tile : Component, IPointerDown, IPointerUp, IPointerCancel, IDrag
    {
        public List<string> Calls { get; } = [];

        public void OnPointerDown(PointerEvent e) => Calls.Add("down");

        public void OnPointerUp(PointerEvent e) => Calls.Add("up");

        public void OnPointerCancel(PointerEvent e) => Calls.Add("cancel");

        public void OnDrag(PointerEvent e) => Calls.Add("drag");
    }

    private sealed class Page : Component, IDrag
    {
        public int Drags { get; private set; }

        public void OnDrag(PointerEvent e) => Drags++;
    }
}
