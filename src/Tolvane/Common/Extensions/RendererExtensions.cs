using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Scene;

namespace Tolvane.Common.Extensions;

/// <summary>What of a rectangle can be seen, and what lies over what. The canvas takes the place of a camera.</summary>
public static class RendererExtensions
{
    /// <summary>0 to 4.</summary>
    public static int CountCornersVisibleFrom(this Rect2D rect)
    {
        var canvas = GameHost.Require().Stage.Size;
        return Corners(rect).Count(corner => corner.X >= 0 && corner.X < canvas.X && corner.Y >= 0 && corner.Y < canvas.Y);
    }

    public static bool IsFullyVisibleFrom(this Rect2D rect) => rect.CountCornersVisibleFrom() == 4;

    public static bool IsVisibleFrom(this Rect2D rect) => rect.CountCornersVisibleFrom() > 0;

    /// <summary>Whether no part of it lies outside the other; false where either is missing.</summary>
    public static bool IsFullyVisibleInRect(this Rect2D? rect, Rect2D? container) =>
        rect != null && container != null && Corners(rect).All(container.Contains);

    /// <summary>Whether the boxes around two pictures overlap or touch on the stage.</summary>
    public static bool IsBoundOverlapping(this Graphic? a, Graphic? b)
    {
        if (a == null || b == null)
        {
            Dudodu.LogError("Sprite null!");
            return false;
        }

        var (minA, maxA) = Bounds(a.Node.Rect);
        var (minB, maxB) = Bounds(b.Node.Rect);
        return minA.X <= maxB.X && maxA.X >= minB.X && minA.Y <= maxB.Y && maxA.Y >= minB.Y;
    }

    private static (Vector2 Min, Vector2 Max) Bounds(Rect2D rect)
    {
        var corners = Corners(rect);
        return (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
    }

    private static Vector2[] Corners(Rect2D rect)
    {
        var corners = new Vector3[4];
        rect.GetWorldCorners(corners);
        return Array.ConvertAll(corners, corner => corner.AsVector2());
    }
}
