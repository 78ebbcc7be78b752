/*
 * Builds a row of equally wide tabs over one shared plate and keeps track of the chosen one. Make
 * lays the track and runs Build, which creates the plate, then the tabs, then selects the first. A
 * click goes through Choose, which calls Select and then raises Changed; code that calls Select
 * directly moves the plate without the event.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Tolvane.Localisation;

namespace Numora.Look.Widgets;

/// <summary>Two or more tabs on a light card; a plum plate slides under the chosen one.</summary>
internal sealed class TabSwitch : Component
{
    private const float Height = 124;
    private const float Inset = 8;
    private const float Foot = 10;
    private const float PictureSize = 72;

    private readonly List<VelkoText> _labels = [];
    private Node _plate = null!;
    private float _tabWidth;

    /// <summary>The index of the tab that the player chose.</summary>
    public event Action<int>? Changed;

    public int Selected { get; private set; }

    /// <param name="tabs">Picture and text of each; the picture may be empty.</param>
    public static TabSwitch Make(Node parent, float x, float y, float width, params (string Art, string Text)[] tabs)
    {
        var node = Surfaces.Part(parent, Parts.TabTrack, x, y, width, Height).Node;
        node.Name = "Tabs";
        return node.Add<TabSwitch>(control => control.Build(tabs, width));
    }

    /// <summary>Shows another tab without telling <see cref="Changed"/>.</summary>
    public void Select(int index, bool instant = false)
    {
        Selected = index;
        var x = Place(index);
        // A control that is not active gets its plate moved at once instead of by a tween. The
        // label colours below change immediately in both cases.
        if (instant || !IsActiveAndEnabled)
            _plate.Rect.AnchoredPosition = _plate.Rect.AnchoredPosition with { X = x };
        else
            Tween.AnchoredX(_plate.Rect, x, 0.25f, Theme.Style.Motion.Ease.InOut);
        for (var i = 0; i < _labels.Count; i++)
            _labels[i].Colour = i == index ? Theme.Style.Colour.Porcelain : Theme.Style.Colour.Plum;
    }

    private void Build((string Art, string Text)[] tabs, float width)
    {
        // Must be set before AddTab and Select, which both measure with it. A width of 616 with
        // three tabs gives (616 - 16) / 3 = 200 each.
        _tabWidth = (width - 2 * Inset) / tabs.Length;
        _plate = Surfaces.Part(Node, Parts.Plaque with { Radius = 38, FootHeight = Foot }, 0, Height / 2, _tabWidth, Height - 2 * Inset).Node;
        for (var i = 0; i < tabs.Length; i++)
            AddTab(i, tabs.Length, tabs[i].Art, tabs[i].Text);
        // Comes after the loop because Place counts the labels, and Select colours them.
        Select(0, instant: true);
    }

    private void AddTab(int index, int count, string art, string text)
    {
        var tab = new Node(text, Node);
        // The tab leaves out the plate's foot: it is 98 high around 57, so its content is centred
        // on the plate's upper face.
        tab.Rect.Top((index - (count - 1) / 2f) * _tabWidth, Height / 2 - Foot / 2, _tabWidth, Height - 2 * Inset - Foot);
        tab.Add<Image>(image => image.Alpha = 0);
        Plates.Line(tab, 16, 14);
        if (art.Length > 0)
            Plates.Keep(Surfaces.Art(tab, art, 0, 0, PictureSize).Node, PictureSize);
        _labels.Add(Texts.Centred(tab, text, Lettering.Display(44), 0, 0, _tabWidth));
        Buttons.On(tab).DoOnClick += () => Choose(index);
    }

    private void Choose(int index)
    {
        if (index == Selected)
            return;

        // Selected is already the new index when the listeners of Changed run.
        Select(index);
        Changed?.Invoke(index);
    }

    /// <summary>
    /// Offset of a tab's middle from the control's middle: three tabs of 200 lie at -200, 0 and
    /// 200, two at -100 and 100.
    /// </summary>
    private float Place(int index) => (index - (_labels.Count - 1) / 2f) * _tabWidth;
}
