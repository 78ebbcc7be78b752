using Engine.Input;
using Engine.Scene;
using Engine.Widgets;

namespace Numora.Leaderboard;

/// <summary>
/// Ranked rows on a card. They scroll under soft edges. The player's row lies above the others, and waits at the edge where
/// it would leave the window. Places are middles of rows, down from the upper end of the whole list.
/// </summary>
internal sealed class RowList : Component
{
    private const float Gap = 10;
    private const float Rim = 12;
    private const float Foot = 14;
    private const float OwnMargin = 22;

    private List<Node> _rows = [];

    public required ScrollView View { get; init; }

    public required SoftEdge UpperEdge { get; init; }

    public required SoftEdge LowerEdge { get; init; }

    /// <summary>Above the first row, and below the last one.</summary>
    public required float Margin { get; init; }

    public IReadOnlyList<Node> Rows => _rows;

    /// <summary>The player's row as it is seen; null where he has none here.</summary>
    public Node? Own { get; private set; }

    /// <summary>The room that the player's row takes among the others.</summary>
    public Node? OwnRoom { get; private set; }

    /// <summary>Where the player's row is, or would be without the edge that holds it.</summary>
    public float OwnPlace
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>How far the rows are moved up.</summary>
    public float Scrolled
    {
        get => View.Content.Rect.AnchoredPosition.Y;
        set
        {
            if (Room > 0)
                View.VerticalPosition = 1 - Math.Clamp(value / Room, 0, 1);
            Refresh();
        }
    }

    private float Height => Node.Rect.Height;

    private float Room => Math.Max(0, View.Content.Rect.Height - Height);

    /// <summary>A list that fills a card.</summary>
    public static RowList Make(Node card, float margin = 26)
    {
        var node = new Node("List", card);
        node.Rect.Fill(Rim, Rim, Rim, Rim + Foot);
        var window = Node.Filling("Window", node);
        var content = new Node("Rows", window);
        content.Rect.TopStrip(0, 0);
        window.Add<HitArea>();
        return node.Add(new RowList
        {
            View = window.Add<ScrollView>(view => view.Content = content),
            UpperEdge = new SoftEdge(node, isUpper: true),
            LowerEdge = new SoftEdge(node, isUpper: false),
            Margin = margin,
        });
    }

    /// <summary>Another row below those that are there, for the caller to fill.</summary>
    /// <param name="beside">From the card's edge to the row, at both sides.</param>
    public Node Add(float beside, float height)
    {
        var row = new Node($"Row {_rows.Count}", View.Content);
        row.Rect.Across(beside - Rim, beside - Rim, 0, height);
        _rows.Add(row);
        return row;
    }

    /// <summary>The row of the player.</summary>
    /// <inheritdoc cref="Add"/>
    public Node AddOwn(float beside, float height)
    {
        OwnRoom = Add(beside, height);
        Own = new Node("Own", Node);
        Own.Rect.Across(beside - Rim, beside - Rim, 0, height);
        return Own;
    }

    public void Clear()
    {
        _rows.ForEach(row => row.Destroy());
        _rows.Clear();
        Own?.Destroy();
        (Own, OwnRoom) = (null, null);
    }

    /// <summary>Puts all rows in their places, when they are all there or come in another order.</summary>
    public void Arrange(IReadOnlyList<Node>? order = null)
    {
        _rows = [.. order ?? _rows];
        var places = PlacesIn(_rows);
        foreach (var (row, place) in places)
            Put(row, place);
        if (_rows.Count > 0)
            View.Content.Rect.SetSize(Axis.Vertical, places[_rows[^1]] + _rows[^1].Rect.Height / 2 + Margin);
        OwnPlace = OwnRoom == null ? 0 : places[OwnRoom];
    }

    /// <summary>Where rows lie in that order.</summary>
    public Dictionary<Node, float> PlacesIn(IEnumerable<Node> order)
    {
        var places = new Dictionary<Node, float>();
        var top = Margin;
        foreach (var row in order)
        {
            places[row] = top + row.Rect.Height / 2;
            top += row.Rect.Height + Gap;
        }

        return places;
    }

    /// <summary>Moves one row out of the order, for as long as something moves.</summary>
    public static void Put(Node row, float place) => row.Rect.AnchoredPosition = new(0, -place);

    /// <summary>How far the rows have to be moved up for a place to lie at a share of the window.</summary>
    /// <param name="share">0 at the upper edge, 1 at the lower.</param>
    public float ScrollFor(float place, float share) => Math.Clamp(place - share * Height, 0, Room);

    protected override void OnEnabled() => View.Scrolled += OnScrolled;

    protected override void OnDisabled() => View.Scrolled -= OnScrolled;

    /// <summary>In a window that has changed, the edges lie elsewhere.</summary>
    protected override void OnRectChanged() => Refresh();

    private void OnScrolled(System.Numerics.Vector2 position) => Refresh();

    private void Refresh()
    {
        var (above, below) = (0f, 0f);
        if (Own != null)
        {
            var reach = Own.Rect.Height / 2 + OwnMargin;
            var place = OwnPlace - Scrolled;
            (above, below) = (reach - place, place - (Height - reach));
            // While the window changes, the list may be lower than the row.
            Put(Own, Math.Clamp(place, reach, Math.Max(reach, Height - reach)));
        }

        UpperEdge.Show(Scrolled, above);
        LowerEdge.Show(Room - Scrolled, below);
    }
}
