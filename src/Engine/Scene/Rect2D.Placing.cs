using System.Numerics;

namespace Engine.Scene;

/// <summary>The nine points of a rectangle.</summary>
public enum Alignment
{
    TopLeft,
    TopCentre,
    TopRight,
    MiddleLeft,
    MiddleCentre,
    MiddleRight,
    BottomLeft,
    BottomCentre,
    BottomRight,
}

public sealed partial class Rect2D
{
    /// <summary>
    /// Places a part of a fixed size by its centre, as the design gives it: <paramref name="x"/> from the parent's
    /// middle, <paramref name="y"/> down from its upper edge.
    /// </summary>
    public Rect2D Top(float x, float y, float width, float height) =>
        Place(new Vector2(0.5f, 1), new Vector2(x, -y), new Vector2(width, height));

    /// <summary>The same, in the present size.</summary>
    public Rect2D Top(float x, float y) => Top(x, y, _sizeDelta.X, _sizeDelta.Y);

    /// <summary>As <see cref="Top(float, float, float, float)"/>, from the parent's centre; y runs up.</summary>
    public Rect2D Centre(float x, float y, float width, float height) =>
        Place(new Vector2(0.5f, 0.5f), new Vector2(x, y), new Vector2(width, height));

    /// <summary>The same, in the present size.</summary>
    public Rect2D Centre(float x, float y) => Centre(x, y, _sizeDelta.X, _sizeDelta.Y);

    /// <summary>As <see cref="Top(float, float, float, float)"/>, from the middle of the parent's lower edge; y runs up.</summary>
    public Rect2D Bottom(float x, float y, float width, float height) =>
        Place(new Vector2(0.5f, 0), new Vector2(x, y), new Vector2(width, height));

    /// <summary>Keeps its distance to one side of the parent, whatever width that takes.</summary>
    /// <param name="side">0 for the left edge, 1 for the right one.</param>
    /// <param name="width">The parent's, for which the part was placed.</param>
    public Rect2D HangOn(float side, float width) => Place(
        new Vector2(side, _anchorMin.Y), _anchoredPosition + new Vector2((_anchorMin.X - side) * width, 0), _sizeDelta);

    /// <summary>Both anchors at one point of the parent, the pivot in the own centre.</summary>
    public Rect2D Place(Vector2 anchor, Vector2 position, Vector2 size)
    {
        AnchorMin = AnchorMax = anchor;
        Pivot = new Vector2(0.5f, 0.5f);
        SizeDelta = size;
        AnchoredPosition = position;
        return TakeAsFirst();
    }

    /// <summary>Fills the parent, less the margins.</summary>
    public Rect2D Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = new Vector2(-left - right, -top - bottom);
        AnchoredPosition = new Vector2(left, bottom) + _sizeDelta * Pivot;
        LocalScale = Vector3.One;
        RotationZ = 0;
        return TakeAsFirst();
    }

    /// <summary>A strip as wide as the parent, its upper edge <paramref name="top"/> below the parent's.</summary>
    public Rect2D TopStrip(float top, float height, float margin = 0)
    {
        AnchorMin = new Vector2(0, 1);
        AnchorMax = Vector2.One;
        Pivot = new Vector2(0.5f, 1);
        SizeDelta = new Vector2(-2 * margin, height);
        AnchoredPosition = new Vector2(0, -top);
        return TakeAsFirst();
    }

    /// <summary>As wide as the parent, less the margins; its middle <paramref name="y"/> below the parent's upper edge.</summary>
    public Rect2D Across(float left, float right, float y, float height)
    {
        AnchorMin = new Vector2(0, 1);
        AnchorMax = Vector2.One;
        Pivot = new Vector2(0.5f, 0.5f);
        SizeDelta = new Vector2(-left - right, height);
        AnchoredPosition = new Vector2((left - right) / 2, -y);
        return TakeAsFirst();
    }

    /// <summary>A strip as wide as the parent, its lower edge <paramref name="bottom"/> above the parent's.</summary>
    public Rect2D BottomStrip(float bottom, float height, float margin = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = new Vector2(1, 0);
        Pivot = new Vector2(0.5f, 0);
        SizeDelta = new Vector2(-2 * margin, height);
        AnchoredPosition = new Vector2(0, bottom);
        return TakeAsFirst();
    }

    /// <summary>The same anchors, pivot, size and place as another rectangle under the same parent.</summary>
    public void TakePlaceOf(Rect2D other)
    {
        AnchorMin = other.AnchorMin;
        AnchorMax = other.AnchorMax;
        Pivot = other.Pivot;
        SizeDelta = other.SizeDelta;
        AnchoredPosition = other.AnchoredPosition;
        if (other._wide is { } wide)
            _wide = wide.For(node);
        TakeAsFirst();
    }

    /// <summary>Gives one axis a length, whatever the anchors span.</summary>
    public void SetSize(Axis axis, float length)
    {
        var span = (_anchorMax - _anchorMin) * ParentSize + SecondGrowth;
        SizeDelta = axis == Axis.Horizontal
            ? new Vector2(length - span.X, _sizeDelta.Y)
            : new Vector2(_sizeDelta.X, length - span.Y);
    }

    /// <summary>Share of width and height, from the lower left corner.</summary>
    public static Vector2 Point(Alignment alignment) => new((int)alignment % 3 / 2f, 1 - (int)alignment / 3 / 2f);
}
