using System.Numerics;

namespace Engine.Scene;

/// <summary>The second place of a part, which it takes in a wide window. Who has none keeps the first.</summary>
public sealed partial class Rect2D
{
    private WidePlace? _wide;

    internal Placement Placed => new(_anchorMin, _anchorMax, Pivot, _anchoredPosition, _sizeDelta);

    /// <summary>The second place while it holds.</summary>
    private WidePlace? Second =>
        _wide != null && _wide.Find(node.Parent, node.Parent?.Rect.CurrentSize ?? Vector2.Zero) ? _wide : null;

    private Vector2 SecondGrowth => Second?.Growth ?? Vector2.Zero;

    /// <summary>
    /// Says where the part stands in a wide window: the call places a spare rectangle, which begins at the first place, by the
    /// usual methods, and is told the width of the frame. It runs again whenever the window or the parent has another size.
    /// Not for what a group places.
    /// </summary>
    public Rect2D Wide(Action<Rect2D, float> place)
    {
        _wide = new WidePlace(node, place);
        _wide.SetFirst(Placed);
        Resized();
        return this;
    }

    /// <summary>In a wide window the centre stands here, as <see cref="Top(float, float)"/> counts; the size stays.</summary>
    public Rect2D Wide(float x, float y) => Wide((rect, _) => rect.Top(x, y));

    /// <summary>As <see cref="Top(float, float, float, float)"/>, for a wide window.</summary>
    public Rect2D Wide(float x, float y, float width, float height) => Wide((rect, _) => rect.Top(x, y, width, height));

    /// <summary>
    /// In a wide window the centre stands <paramref name="x"/> right of the frame's left edge, <paramref name="y"/> below the
    /// parent's upper edge. The parent stands in the canvas' middle.
    /// </summary>
    public Rect2D WideLeft(float x, float y) => Wide((rect, frame) => rect.Top(x - frame / 2, y));

    /// <summary>As <see cref="WideLeft"/>, from the frame's right edge: x is negative inside.</summary>
    public Rect2D WideRight(float x, float y) => Wide((rect, frame) => rect.Top(x + frame / 2, y));

    /// <summary>Keeps the second place under the present parent too, where the part takes the place of another one for good.</summary>
    public Rect2D TakeWideAlong()
    {
        _wide?.MoveTo(node.Parent);
        return this;
    }

    internal void Take(Placement placement)
    {
        (AnchorMin, AnchorMax, Pivot) = (placement.AnchorMin, placement.AnchorMax, placement.Pivot);
        (SizeDelta, AnchoredPosition) = (placement.SizeDelta, placement.Position);
    }

    /// <summary>The window has another size.</summary>
    internal void FollowWindow()
    {
        if (_wide == null)
            return;

        _wide.Forget();
        Resized();
    }

    /// <summary>Whoever places the part anew means its first place; the second one stays.</summary>
    private Rect2D TakeAsFirst()
    {
        if (_wide == null)
            return this;

        _wide.SetFirst(Placed);
        Resized();
        return this;
    }
}
