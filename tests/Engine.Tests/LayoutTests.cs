/*
 * Checks the layout groups against sizes worked out by hand, and checks how often layout runs. A
 * headless host with a recorder for errors is made for the tests; Group, Column and Child build
 * small trees in its scene, and Spans turns the children's places into a short text to compare.
 * Reading a size or position brings the layout up to date, so most checks need no step. Those that
 * count layouts or look for a reported error step the host first.
 */
using System.Numerics;
using Engine.Hosting;
using Engine.Hosting.Headless;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly RecordedErrors _errors = new();
    private readonly GameHost _host;
    private readonly Node _scene;

    public LayoutTests()
    {
        _host = new GameHost(new HostOptions { Headless = true, Errors = _errors });
        _scene = _host.Stage.AddScene("Test").Node;
    }

    public void Dispose() => _host.Dispose();

    /// <summary>Two children, least 50 and 100, preferred 100 and 300, spacing 10, padding 20 left and right.</summary>
    [Theory]
    [InlineData(100, 0, 0, false, Alignment.TopLeft, "20+50 80+100")]
    [InlineData(325, 0, 0, false, Alignment.TopLeft, "20+75 105+200")]
    [InlineData(450, 0, 0, false, Alignment.TopLeft, "20+100 130+300")]
    [InlineData(650, 0, 0, false, Alignment.TopLeft, "20+100 130+300")]
    [InlineData(650, 0, 0, false, Alignment.TopCentre, "120+100 230+300")]
    [InlineData(650, 0, 0, false, Alignment.BottomRight, "220+100 330+300")]
    [InlineData(650, 1, 3, false, Alignment.TopCentre, "20+150 180+450")]
    [InlineData(650, 0, 0, true, Alignment.TopLeft, "20+200 230+400")]
    public void A_row_shares_its_width(float width, float flexibleA, float flexibleB, bool expand, Alignment alignment, string expected)
    {
        var row = Group<HorizontalGroup>(width, 80, group =>
        {
            group.ControlWidth = true;
            group.ExpandWidth = expand;
            group.ChildAlignment = alignment;
            group.Spacing = 10;
            group.Padding = new Margins(20, 0);
        });
        // At 325 the children share 325 - 40 - 10 = 275. The least sizes take 150 and the
        // preferred ones want 250 more, so each child gets half of its own wish: 50 + 25 = 75 and
        // 100 + 100 = 200. At 100 there is too little even for the least sizes, and the children
        // run over the edge.
        Child(row, element => (element.MinWidth, element.PreferredWidth, element.FlexibleWidth) = (50, 100, flexibleA));
        Child(row, element => (element.MinWidth, element.PreferredWidth, element.FlexibleWidth) = (100, 300, flexibleB));

        // At 650 there are 200 left over after the preferred sizes. Flexible shares 1 and 3 split
        // them into 50 and 150, expanding splits them evenly, and otherwise the alignment places
        // them: the first child moves by 0, 100 or 200.
        Assert.Equal(expected, Spans(row, Axis.Horizontal));
    }

    /// <summary>The same child across a column of width 200.</summary>
    [Theory]
    [InlineData(0, 120, 0, "40+120")]
    [InlineData(0, 500, 0, "0+200")]
    [InlineData(300, 500, 0, "-50+300")]
    [InlineData(0, 120, 1, "0+200")]
    public void A_column_fits_children_across(float min, float preferred, float flexible, string expected)
    {
        var column = Group<VerticalGroup>(200, 500, group =>
        {
            group.ControlWidth = true;
            group.ChildAlignment = Alignment.TopCentre;
        });
        Child(column, element => (element.MinWidth, element.PreferredWidth, element.FlexibleWidth) = (min, preferred, flexible));

        // A preferred 120 is centred with 40 on either side, and 500 is cut to the column's 200. A
        // least size of 300 is kept, so the child starts at (200 - 300) / 2 = -50. A flexible
        // child fills the width.
        Assert.Equal(expected, Spans(column, Axis.Horizontal));
    }

    [Fact]
    public void Children_keep_their_sizes_and_inactive_ones_leave_no_gap()
    {
        var column = Group<VerticalGroup>(200, 500, group => group.Spacing = 10);
        var first = Child(column, null);
        Child(column, null);
        // This child stands before the last one, so if it were counted the last would start at 330
        // and not at 220.
        var ignored = Child(column, element => element.IgnoreLayout = true);
        Child(column, null);
        Assert.Equal("0+100 110+100 220+100", Spans(column, Axis.Vertical, except: ignored));

        first.SetActive(false);
        Assert.Equal("0+100 110+100", Spans(column, Axis.Vertical, except: ignored));
    }

    [Fact]
    public void Cells_fill_a_grid_row_by_row()
    {
        var grid = Group<GridGroup>(340, 500, group =>
        {
            group.CellSize = new Vector2(100, 50);
            group.Spacing = new Vector2(20, 10);
            group.ChildAlignment = Alignment.TopCentre;
        });
        for (var i = 0; i < 5; i++)
            Child(grid, null);
        // Three cells and two gaps take 3 * 100 + 2 * 20 = 340, which just fits, so the fourth
        // begins a new row at 50 + 10 = 60.
        Assert.Equal("0+100 120+100 240+100 0+100 120+100", Spans(grid, Axis.Horizontal));
        Assert.Equal("0+50 0+50 0+50 60+50 60+50", Spans(grid, Axis.Vertical));

        grid.Get<GridGroup>()!.Columns = 2;
        // Two columns take 220, and centring them in 340 leaves 60 at the left. Five cells now
        // need three rows: 3 * 50 + 2 * 10 = 170.
        Assert.Equal("60+100 180+100 60+100 180+100 60+100", Spans(grid, Axis.Horizontal));
        Assert.Equal(170, LayoutSize.Preferred(grid, Axis.Vertical));
    }

    [Theory]
    [InlineData(false, "100+40 0+40 100+40")]
    [InlineData(true, "0+40 100+40 0+40")]
    public void An_arc_lifts_its_children(bool inverted, string expected)
    {
        var arc = Group<ArcGroup>(500, 300, group =>
        {
            // The curve gives 0, 1 and 0 for the shares 0, 0.5 and 1 of the three children, so the
            // middle one is lifted by the full 100 and the outer ones not at all. Inverting swaps
            // this. The preferred height is that 100, the cell's 40 and the padding of 50.
            group.Curve = share => 4 * share * (1 - share);
            group.CellSize = new Vector2(60, 40);
            group.Padding = new Margins(0, 50, 0, 0);
            group.InvertArc = inverted;
        });
        for (var i = 0; i < 3; i++)
            Child(arc, null);

        Assert.Equal("0+60 70+60 140+60", Spans(arc, Axis.Horizontal));
        Assert.Equal(expected, Spans(arc, Axis.Vertical));
        Assert.Equal(190, LayoutSize.Preferred(arc, Axis.Vertical));
    }

    /// <summary>A text panel in a column in a card, all sized by what is inside, read in the frame that builds them.</summary>
    [Fact]
    public void Sizes_three_deep_are_right_when_they_are_read_at_once()
    {
        var card = Group<VerticalGroup>(600, 0, group => group.Padding = new Margins(10));
        card.Add<SizeFitter>(fitter => fitter.FitWidth = false);
        var column = Column(card);
        var panel = Column(column);
        var text = panel.Add<FoldingText>(text => text.Area = 30_000);
        var after = Child(card, null);

        // Nothing has stepped yet, so this read has to settle the whole tree. The panel's height
        // is 30,000 / 300 = 100.
        Assert.Equal(new Vector2(300, 100), panel.Rect.Size);
        // Padding 10, column 100, the plain child's 100 and padding 10 again.
        Assert.Equal(220, card.Rect.Height);
        // Y grows upwards: from the card's centre up 110 to its top, then down past the padding,
        // the column and half of the child.
        Assert.Equal(card.Rect.Position.Y + 110 - 10 - 100 - 50, after.Rect.Position.Y);

        // Twice the area makes the panel 200 high, and the change must pass through column and
        // card by the next read.
        text.Area = 60_000;
        Assert.Equal(320, card.Rect.Height);
        Assert.Empty(_errors.Reports);
    }

    [Fact]
    public void An_idle_stage_lays_out_nothing()
    {
        // A width that does not divide evenly by seven leaves fractions in the children's sizes,
        // and rounding them must not pass for a change that calls for another layout.
        var row = Group<HorizontalGroup>(333.3333f, 80, group => group.ControlWidth = group.ExpandWidth = true);
        for (var i = 0; i < 7; i++)
            Child(row, null);
        _host.Step(0.1);
        var before = _host.Layout.LayoutCount;

        for (var i = 0; i < 10; i++)
            _host.Step(0.1);
        // Moving the row changes no size, so this must not cause a layout either.
        row.Rect.AnchoredPosition += Vector2.One;
        _host.Step(0.1);

        Assert.Equal(before, _host.Layout.LayoutCount);
    }

    [Fact]
    public void Layout_that_never_settles_is_named_and_ends()
    {
        var row = Group<HorizontalGroup>(300, 80, _ => { });
        Child(row, null).Add<Restless>();

        _host.Step(0.1);

        // The step must return at all, and leave one report that carries the name of the group's
        // node.
        Assert.Contains("Group", Assert.Single(_errors.Reports).Exception.Message);
    }

    [Fact]
    public void A_board_that_is_read_after_every_cell_lays_out_its_group_once()
    {
        var board = Group<GridGroup>(1000, 1000, group => group.Columns = 11);
        for (var i = 0; i < 121; i++)
        {
            new Node("Cell", board).Rect.Centre(0, 0, 50, 50);
            // The board has no fitter, so its own width does not depend on its cells, and reading
            // it must not lay out the cells. Otherwise the count would grow with each of the 121.
            Assert.Equal(1000, board.Rect.Width);
        }

        _host.Step(0.1);
        Assert.Equal(1, _host.Layout.LayoutCount);
    }

    /// <summary>
    /// The node's name is fixed, and the test for layout that never settles looks for it in the
    /// error message.
    /// </summary>
    private Node Group<T>(float width, float height, Action<T> setup) where T : Component, new()
    {
        var node = new Node("Group", _scene);
        node.Rect.Centre(0, 0, width, height);
        node.Add(setup);
        return node;
    }

    /// <summary>
    /// Keeps a width of 300 and takes its height from what is inside, which gives a FoldingText a
    /// known width to divide by.
    /// </summary>
    private static Node Column(Node parent)
    {
        var node = new Node("Column", parent);
        node.Rect.Centre(0, 0, 300, 0);
        node.Add<VerticalGroup>();
        node.Add<SizeFitter>(fitter => fitter.FitWidth = false);
        return node;
    }

    /// <summary>
    /// Without a setup the child is a bare node with its default rectangle, 100 on a side. With
    /// one, a LayoutElement is added and set up.
    /// </summary>
    private static Node Child(Node parent, Action<LayoutElement>? setup)
    {
        var child = new Node("Child", parent);
        if (setup != null)
            child.Add(setup);
        return child;
    }

    /// <summary>Start and length of each active child, from the group's left or upper edge.</summary>
    private static string Spans(Node group, Axis axis, Node? except = null)
    {
        var places = group.Children.Where(child => child.ActiveSelf && child != except).Select(child =>
        {
            // Y grows upwards, so the distance down from the upper edge is the negated upper
            // offset.
            var offset = axis == Axis.Horizontal ? child.Rect.OffsetMin.X : -child.Rect.OffsetMax.Y;
            var length = axis == Axis.Horizontal ? child.Rect.Width : child.Rect.Height;
            // Adding 0f turns a negative zero, which the negation above can give, into a plain
            // one, so the text reads "0" and not "-0".
            return $"{MathF.Round(offset, 1) + 0f}+{MathF.Round(length, 1)}";
        });
        return string.Join(' ', places);
    }

    /// <summary>Needs the same area whatever its width, as a text does.</summary>
    private sealed class FoldingText : LayoutComponent, ILayoutElement
    {
        private float _area;

        public float Area
        {
            get => _area;
            set => SetProperty(ref _area, value);
        }

        public int LayoutPriority => 1;

        public float MinSize(Axis axis) => -1;

        /// <summary>
        /// The height depends on the width, so the width must be settled first; a height worked out
        /// from an old width would be wrong all the way up to the card.
        /// </summary>
        public float PreferredSize(Axis axis) => axis == Axis.Vertical ? _area / Node.Rect.Width : -1;

        public float FlexibleSize(Axis axis) => -1;
    }

    private sealed class Restless : Component
    {
        /// <summary>
        /// Changes the rectangle in answer to a change of the rectangle, so each notice gives rise
        /// to another.
        /// </summary>
        protected internal override void OnRectChanged() => Node.Rect.SizeDelta += Vector2.One;
    }
}
