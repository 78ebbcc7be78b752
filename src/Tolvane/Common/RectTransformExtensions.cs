using System.Numerics;
using Engine.Hosting;
using Engine.Layout;

namespace Tolvane.Common;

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

    /// <summary>Whether no part of it lies outside the other; false where either is missing.</summary>
    public static bool IsFullyVisibleInRect(this Rect2D? rect, Rect2D? container)
    {
        if (rect == null || container == null) return false;

        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        foreach (var corner in corners)
            if (!container.Contains(new Vector2(corner.X, corner.Y))) return false;
        return true;
    }
}
