/*
 * Checks scrolling by drag, throw, wheel and keyboard on a list built anew for each test. The
 * content is 2000 high in a window of 500, so VerticalPosition spans 1500, from 1 at the beginning
 * to 0 at the end. Most tests compare the position of a row with Middle, where the centre of the
 * window lies.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Scene;
using Engine.Widgets;
using Tests.Shared;

namespace Engine.Tests;

public sealed class ScrollViewTests : GameTest
{
    private readonly ScrollView _view;
    private readonly List<Node> _rows = [];

    /// <summary>Twenty rows of 100 in a window of 500.</summary>
    public ScrollViewTests()
    {
        var window = new Node("Window", Scene);
        window.Rect.Centre(0, 0, 400, 500);
        var content = new Node("Content", window);
        content.Rect.TopStrip(0, 0);
        content.Add<VerticalGroup>(group => group.ControlWidth = group.ExpandWidth = true);
        content.Add<SizeFitter>(fitter => fitter.FitWidth = false);
        _view = window.Add<ScrollView>(view => view.Content = content);
        for (var i = 0; i < 20; i++)
        {
            var row = new Node($"Row {i}", content);
            row.Add<Image>();
            _rows.Add(row);
        }

        // Lets the layout settle, so that the tests start from a view at rest.
        Advance(0.1);
    }

    [Fact]
    public void It_opens_at_the_beginning_and_rests()
    {
        Assert.Equal(1, _view.VerticalPosition);
        // The window reaches 250 above the middle and half a row is 50, which leaves 200.
        Assert.Equal(Middle.Y + 200, _rows[0].Rect.Position.Y);

        var layouts = Game.Host.Layout.LayoutCount;
        var draws = Game.Host.Renderer.DrawCount;
        Advance(1);
        Assert.Equal((layouts, draws), (Game.Host.Layout.LayoutCount, Game.Host.Renderer.DrawCount));
    }

    /// <summary>
    /// The middle of the window shows the depth (1 - position) * 1500 + 250. Position 0 gives 1750,
    /// the centre of row 17, and 1 gives 250, the centre of row 2. At 0.5 it is 1000, the edge
    /// between rows 9 and 10, so row 10 is off by 50 and the range allows 51.
    /// </summary>
    [Theory]
    [InlineData(0, 17)]
    [InlineData(1, 2)]
    [InlineData(0.5f, 10)]
    public void A_position_shows_its_part(float position, int rowInTheMiddle)
    {
        _view.VerticalPosition = position;

        Assert.Equal(position, _view.VerticalPosition, 0.001);
        Assert.InRange(_rows[rowInTheMiddle].Rect.Position.Y, Middle.Y - 51, Middle.Y + 51);
    }

    [Fact]
    public void A_thrown_content_glides_on_slows_down_and_stops()
    {
        Game.Press(Middle);
        Game.MoveTo(Middle, Middle + new Vector2(0, 200), 0.1);
        var released = _view.VerticalPosition;
        Game.Release(Middle + new Vector2(0, 200));
        Advance(0.3);
        var later = _view.VerticalPosition;
        Advance(5);

        // Going down the list lowers the position; 0.05 of it is 75 units of gliding after the
        // release.
        Assert.True(later < released - 0.05f, $"{released} -> {later}");
        var rest = _view.VerticalPosition;
        Advance(1);
        Assert.Equal(rest, _view.VerticalPosition);
        Assert.InRange(rest, 0, later);
    }

    [Fact]
    public void A_press_on_a_gliding_content_stops_it_and_clicks_nothing()
    {
        var clicks = 0;
        foreach (var row in _rows)
            row.Add<Button>().Clicked += () => clicks++;
        Game.Drag(Middle, Middle + new Vector2(0, 200), 0.1);

        // This tap lands on a row's button while the content glides. It may only stop the
        // movement; the same tap at rest then clicks.
        Game.Tap(Middle);
        var stopped = _view.VerticalPosition;
        Advance(1);
        Assert.Equal((stopped, 0), (_view.VerticalPosition, clicks));

        Game.Tap(Middle);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Pulled_over_its_end_it_gives_way_and_swings_back()
    {
        Game.Press(Middle);
        Game.MoveTo(Middle, Middle - new Vector2(0, 200), 0.2);
        var pulled = Middle.Y + 200 - _rows[0].Rect.Position.Y;
        // The pointer moved by 200, but beyond the end the content follows only in part.
        Assert.InRange(pulled, 40, 150);

        Game.Release(Middle - new Vector2(0, 200));
        Advance(1);
        Assert.Equal(Middle.Y + 200, _rows[0].Rect.Position.Y, 0.01);
    }

    [Fact]
    public void The_wheel_scrolls_and_is_passed_on_at_the_end()
    {
        Game.Feed.Wheel(Middle, new Vector2(0, -2));
        Advance(1);
        // Two notches down move the content by 320, which is 160 for each.
        Assert.Equal(Middle.Y + 200 + 320, _rows[0].Rect.Position.Y, 0.1);

        var page = Scene.Add<Page>();
        // Five notches back would be 800 where only 320 are left. The view stops at the beginning
        // and keeps the event to itself; the next one, which cannot move it at all, goes on to
        // Page.
        Game.Feed.Wheel(Middle, new Vector2(0, 5));
        Advance(1);
        Assert.Equal(1, _view.VerticalPosition, 0.001);
        Assert.Equal(0, page.Turns);
        Game.Feed.Wheel(Middle, new Vector2(0, 5));
        Advance(0.1);
        Assert.Equal(1, page.Turns);
    }

    [Fact]
    public void The_keyboard_brings_hidden_rows_into_view()
    {
        foreach (var row in _rows)
            row.Add<Button>();

        // The first press focuses row 0, so twelve end at row 11, which must be brought to the
        // middle of the window.
        for (var i = 0; i < 12; i++)
            Game.Press(Key.Down);

        Assert.Equal(_rows[11], Game.Host.Input.Focus.Current!.Node);
        Assert.Equal(Middle.Y, _rows[11].Rect.Position.Y, 0.01);
    }

    [Fact]
    public void A_bar_over_the_end_hides_no_row_from_the_keyboard()
    {
        foreach (var row in _rows)
            row.Add<Button>();
        var bar = new Node("Bar", Scene);
        // The bar covers the lowest 100 of the window. Row 5 begins just below the window, so
        // scrolling it barely into view would leave it under the bar.
        bar.Rect.Centre(0, -200, 400, 100);
        bar.Add<InputBlocker>();

        for (var i = 0; i < 6; i++)
            Game.Press(Key.Down);

        Assert.Equal(_rows[5], Game.Host.Input.Focus.Current!.Node);
        Assert.True(Game.IsReachable(_rows[5]));
    }

    private Vector2 Middle => Game.Host.Stage.Size / 2;

    private sealed class Page : Component, IScroll
    {
        public int Turns { get; private set; }

        public void OnScroll(PointerEvent e) => Turns++;
    }
}
