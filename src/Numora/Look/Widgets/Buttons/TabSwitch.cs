/*
 * Lays out equally wide tabs over a sliding plate. OnCard and OnLandscape choose the colours and
 * call Build, which makes the plate, then the tabs, and selects the first. A click goes through
 * Choose, which calls Select and then raises Changed, while a direct Select stays silent. Plate
 * and tabs both take their places from _tabWidth, so it must be up to date before either is moved.
 * _tabs and _labels run in parallel: one index means the same tab in both.
 */
using Engine.Input;
using Engine.Motion;
using Engine.Scene;
using SkiaSharp;
using Tolvane.Localisation;

namespace Numora.Look.Widgets;

/// <summary>Two or more tabs; a plate slides under the chosen one.</summary>
internal sealed class TabSwitch : Component
{
    private const float Inset = 8;
    private const float Foot = 10;
    private const float PictureSize = 72;
    private const float TextSize = 44;
    private const float Margin = 16;
    private const float Gap = 14;
    private const float SlideSeconds = 0.25f;

    private readonly List<VelkoText> _labels = [];
    private SKColor _chosenInk, _otherInk;
    private Node _plate = null!;
    private readonly List<Node> _tabs = [];
    private float _width, _tabWidth;

    /// <summary>The index of the tab that the player chose.</summary>
    public event Action<int>? Changed;

    public int Selected { get; private set; }

    /// <summary>For a light card.</summary>
    /// <param name="tabs">Picture and text of each; the picture may be empty.</param>
    public static TabSwitch OnCard(Node parent, float x, float y, float width, params (string Art, string Text)[] tabs)
    {
        var colour = Theme.Style.Colour;
        var node = Surfaces.Part(parent, Parts.TabTrack, x, y, width, 124).Node;
        return node.Add<TabSwitch>(control =>
        {
            (control._chosenInk, control._otherInk) = (colour.Porcelain, colour.Plum);
            // Build ends by colouring the labels, so both inks must be set before it.
            control.Build(tabs, Parts.Plaque with { Radius = 38, FootHeight = Foot }, width, 124);
        });
    }

    /// <summary>For a landscape: a plum tray under the top bar.</summary>
    /// <param name="tabs">Picture and text of each; the picture may be empty.</param>
    public static TabSwitch OnLandscape(Node parent, float y, params (string Art, string Text)[] tabs)
    {
        const float width = 1080, height = 132, trayFoot = 8;
        var colour = Theme.Style.Colour;
        var node = Surfaces.Part(parent, Parts.Rack with { Radius = 56, FootHeight = trayFoot }, 0, y, width, height).Node;
        return node.Add<TabSwitch>(control =>
        {
            (control._chosenInk, control._otherInk) = (colour.Ink, Theme.Style.Tint.PlumOnLight);
            // The tray's foot is no room for tabs: 132 - 8 leaves 124, and Build centres the plate
            // in that.
            control.Build(tabs, Parts.EventFace with { Radius = 48, Light = null }, width, height - trayFoot);
        });
    }

    /// <summary>Shows another tab without telling <see cref="Changed"/>.</summary>
    public void Select(int index, bool instant = false)
    {
        Selected = index;
        var x = Place(index);
        // An inactive control takes its new look at once, as with an instant call.
        var seconds = instant || !IsActiveAndEnabled ? 0 : SlideSeconds;
        var ease = Theme.Style.Motion.Ease.InOut;
        Tween.AnchoredX(_plate.Rect, x, seconds, ease);
        // The words change with the plate below them: any sooner, and they could not be read for a moment.
        for (var i = 0; i < _labels.Count; i++)
            Tween.Colour(_labels[i], i == index ? _chosenInk : _otherInk, seconds, ease);
    }

    /// <summary>Gives all of it another width in a wide window.</summary>
    public void SpreadInWide(float wide)
    {
        // Kept now because Spread overwrites _width; read later, it could be the wide one, and the
        // control would not find back.
        var usual = _width;
        Node.Add(new ShapeFollower { Follow = stage => Spread(stage.IsWide ? wide : usual) });
    }

    private void Build((string Art, string Text)[] tabs, Painters.Part plate, float width, float height)
    {
        Node.Name = "Tabs";
        _width = width;
        // Three tabs in a width of 940 get (940 - 2 * 8) / 3 = 308 each.
        _tabWidth = (width - 2 * Inset) / tabs.Length;
        _plate = Surfaces.Part(Node, plate, 0, height / 2, _tabWidth, height - 2 * Inset).Node;
        for (var i = 0; i < tabs.Length; i++)
            AddTab(i, tabs.Length, tabs[i].Art, tabs[i].Text, height);
        // Only after all tabs are added, since Place counts the labels to find the middle.
        Select(0, instant: true);
    }

    private void Spread(float width)
    {
        // Nothing to lay out again, and a slide that is under way is not cut short by the instant
        // Select below.
        if (_width == width)
            return;

        _width = width;
        _tabWidth = (width - 2 * Inset) / _tabs.Count;
        Node.Rect.SizeDelta = Node.Rect.SizeDelta with { X = width };
        _plate.Rect.SizeDelta = _plate.Rect.SizeDelta with { X = _tabWidth };
        foreach (var (index, tab) in _tabs.Index())
        {
            tab.Rect.SizeDelta = tab.Rect.SizeDelta with { X = _tabWidth };
            tab.Rect.AnchoredPosition = tab.Rect.AnchoredPosition with { X = Place(index) };
        }

        // Needs the new _tabWidth. The plate then jumps to its tab's new place, as the tabs
        // themselves did.
        ShareTextSize();
        Select(Selected, instant: true);
    }

    /// <summary>When one word must shrink, all do.</summary>
    private void ShareTextSize()
    {
        // Back to full size before measuring, or a text shrunk for a narrow width would never grow
        // again.
        _labels.ForEach(label => label.FontSize = TextSize);
        var widest = _labels.Max(label => label.PreferredSize().X);
        // Room for a picture is taken off even where a tab has none. A tab of 308 leaves 308 - 32
        // - 72 - 14 = 190; if the widest text needs 200, all go to 44 * 0.95 = 41.8.
        var room = _tabWidth - 2 * Margin - PictureSize - Gap;
        _labels.ForEach(label => label.FontSize = TextSize * Math.Min(1, room / widest));
    }

    private void AddTab(int index, int count, string art, string text, float height)
    {
        var tab = new Node(text, Node);
        // Same formula as Place, but with the final count passed in, because _labels is still
        // growing here.
        tab.Rect.Top((index - (count - 1) / 2f) * _tabWidth, (height - Foot) / 2, _tabWidth, height - 2 * Inset - Foot);
        tab.Add<HitArea>();
        _tabs.Add(tab);
        Plates.Line(tab, Margin, Gap);
        if (art.Length > 0)
            Plates.Keep(Surfaces.Art(tab, art, 0, 0, PictureSize).Node, PictureSize);
        _labels.Add(Texts.Centred(tab, text, Lettering.Label(TextSize), 0, 0, _tabWidth));
        Buttons.On(tab).DoOnClick += () => Choose(index);
    }

    private void Choose(int index)
    {
        if (index == Selected)
            return;

        // Before the event, so that listeners already read the new index from Selected.
        Select(index);
        Changed?.Invoke(index);
    }

    /// <summary>
    /// Counts from the middle: three tabs of 308 stand at -308, 0 and 308, two of 462 at -231 and
    /// 231.
    /// </summary>
    private float Place(int index) => (index - (_labels.Count - 1) / 2f) * _tabWidth;
}
