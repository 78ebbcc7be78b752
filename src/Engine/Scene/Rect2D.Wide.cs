using System.Numerics;

namespace Engine.Scene;

/// <summary>The second place of a part, which it takes in a wide window. Who has none keeps the first.</summary>
public sealed partial class Rect2D
{
    private WidePlace? _wide;

    internal Placement Placed => new(_anchorMin, _anchorMax, _pivot, _anchoredPosition, _sizeDelta);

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

    /// <summary>In a wide window the centre stands here, as <see cref="Top"/> counts; the size stays.</summary>
    public Rect2D Wide(float x, float y) => Wide((rect, _) => rect.MoveTo(x, y));

    /// <summary>As <see cref="Top"/>, for a wide window.</summary>
    public Rect2D Wide(float x, float y, float width, float height) => Wide((rect, _) => rect.Top(x, y, width, height));

    /// <summary>
    /// In a wide window the centre stands <paramref name="x"/> right of the frame's left edge, <paramref name="y"/> below the
    /// parent's upper edge. The parent stands in the canvas' middle.
    /// </summary>
    public Rect2D WideLeft(float x, float y) => Wide((rect, frame) => rect.MoveTo(x - frame / 2, y));

    /// <summary>As <see cref="WideLeft"/>, from the frame's right edge: x is negative inside.</summary>
    public Rect2D WideRight(float x, float y) => Wide((rect, frame) => rect.MoveTo(x + frame / 2, y));

    /// <summary>The second place holds under the present parent too: the part has come to stay, as that of another one had.</summary>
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

    private void MoveTo(float x, float y) => Place(new Vector2(0.5f, 1), new Vector2(x, -y), _sizeDelta);

    /// <summary>A place that was given anew is the first one; the second stays where it is.</summary>
    private Rect2D TakeAsFirst()
    {
        if (_wide == null)
            return this;

        _wide.SetFirst(Placed);
        Resized();
        return this;
    }
}

/// <summary>The second place of a part, said at the end of the line that makes it.</summary>
public static class WidePlacing
{
    /// <inheritdoc cref="Rect2D.Wide(float, float)"/>
    public static T Wide<T>(this T part, float x, float y)
        where T : Component
    {
        part.Node.Rect.Wide(x, y);
        return part;
    }

    /// <inheritdoc cref="Rect2D.Wide(float, float, float, float)"/>
    public static T Wide<T>(this T part, float x, float y, float width, float height)
        where T : Component
    {
        part.Node.Rect.Wide(x, y, width, height);
        return part;
    }

    /// <inheritdoc cref="Rect2D.Wide(Action{Rect2D, float})"/>
    public static T Wide<T>(this T part, Action<Rect2D, float> place)
        where T : Component
    {
        part.Node.Rect.Wide(place);
        return part;
    }

    /// <inheritdoc cref="Rect2D.WideLeft"/>
    public static T WideLeft<T>(this T part, float x, float y)
        where T : Component
    {
        part.Node.Rect.WideLeft(x, y);
        return part;
    }

    /// <inheritdoc cref="Rect2D.WideRight"/>
    public static T WideRight<T>(this T part, float x, float y)
        where T : Component
    {
        part.Node.Rect.WideRight(x, y);
        return part;
    }
}
