/*
 * Draws a gift as two pictures, body and lid, which Show changes together by putting the rank into
 * the art's name: rank 2 takes week-gift-2-body and week-gift-2-lid.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;

namespace Numora.Leaderboard;

/// <summary>The gift that waits for one of the first three ranks.</summary>
internal sealed class WeekGift : Component
{
    public required Image Body { get; init; }

    public required Image Lid { get; init; }

    public static WeekGift Make(Node parent, float x, float y, float size)
    {
        var node = new Node("Gift", parent);
        node.Rect.Top(x, y, size, size);
        // Both pictures have the same place and size, and hold the art of rank 1 until Show is
        // called.
        return node.Add(new WeekGift
        {
            Body = Surfaces.Art(node, "week-gift-1-body", 0, size / 2, size),
            Lid = Surfaces.Art(node, "week-gift-1-lid", 0, size / 2, size),
        });
    }

    /// <param name="rank">1 to 3.</param>
    public void Show(int rank) => (Body.Sprite, Lid.Sprite) = (Theme.Art($"week-gift-{rank}-body"), Theme.Art($"week-gift-{rank}-lid"));
}
