using System.Numerics;
using Engine.Hosting;
using Engine.Scene;

namespace Tolvane.Common;

/// <summary>Row by row from the top left, as in <see cref="Alignment"/>.</summary>
public enum RectAlignment
{
    TopLeft,
    TopCenter,
    TopRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    BottomLeft,
    BottomCenter,
    BottomRight,
}

public static class RectTransformExtensions
{
    /// <summary>Keeps a rectangle that spans the screen clear of notches and bars.</summary>
    public static void AdjustToNotch(this Rect2D rect)
    {
        var insets = GameHost.Require().Stage.SafeInsets;
        rect.AnchorMin = Vector2.Zero;
        rect.AnchorMax = Vector2.One;
        rect.OffsetMin = new Vector2(insets.X, insets.W);
        rect.OffsetMax = new Vector2(-insets.Z, -insets.Y);
    }

    /// <summary>The rectangle stays where it is, also when turned or scaled.</summary>
    public static void SetPivotWithoutChangingPosition(this Rect2D? rect, Vector2 pivot)
    {
        if (rect == null)
            return;
        var place = rect.LocalToWorld(new Vector3(rect.Size * (pivot - rect.Pivot), rect.LocalPosition.Z));
        rect.Pivot = pivot;
        rect.Position = place;
    }

    /// <summary>Puts the rectangle into a corner, on an edge or in the middle of its parent.</summary>
    public static void SetAlignment(this Rect2D rect, RectAlignment alignment)
    {
        if (Enum.IsDefined(alignment))
        {
            var point = Rect2D.Point((Alignment)alignment);
            rect.Set(point, point, point);
        }

        rect.AnchoredPosition = Vector2.Zero;
    }

    public static void Set(this Rect2D rect, Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot)
    {
        rect.AnchorMin = anchorMin;
        rect.AnchorMax = anchorMax;
        rect.Pivot = pivot;
    }
}
