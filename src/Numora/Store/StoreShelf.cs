/*
 * Lays out the store's rows from the top down, filling a line from the left until the next card no
 * longer fits. Arrange places the rows, sets the shelf's height with roomBelow added, then hands
 * the same rows to WideShelf for the wide window. Place decides whether a row jumps or slides.
 */
using System.Numerics;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Numora.Footer;
using Numora.Look;
using Tolvane.Store;

namespace Numora.Store;

/// <summary>Puts rows below one another, and narrow cards side by side. Rows that were there before slide to their new place.</summary>
internal static class StoreShelf
{
    public const float End = 120;
    public const float EndBehindTabs = FooterLayout.Height + 80;
    private const float AcrossGap = 24;
    private const float DownGap = 28;
    private const float SlideSeconds = 0.25f;

    public static void Arrange(Node shelf, IReadOnlyList<StoreConfigBehaviour> rows, float roomBelow)
    {
        var width = Theme.Style.Canvas.ContentWidth;
        var (left, top, line) = (0f, 0f, 0f);
        foreach (var row in rows)
        {
            var size = row.Node.Rect.SizeDelta;
            // The 1 is slack for rounding, so a card that just fits stays in its line. A heading
            // starts without DownGap.
            if (left > 0 && left + size.X > width + 1)
                (left, top) = (0, top + line + (row.Config is StoreHeaderConfig ? 0 : DownGap));
            Place(row.Node, new Vector2(left + size.X / 2 - width / 2, -top - size.Y / 2));
            (left, line) = (left + size.X + AcrossGap, size.Y);
            if (row.Config is StoreHeaderConfig)
                (left, top, line) = (0, top + size.Y, 0);
        }

        shelf.Rect.TopStrip(-shelf.Rect.AnchoredPosition.Y, top + line + roomBelow);
        new WideShelf(rows).Arrange(shelf);
    }

    private static void Place(Node row, Vector2 place)
    {
        // Zero marks a row not yet placed, as a placed row's centre lies half its height below the
        // top.
        var isNew = row.Rect.AnchoredPosition == Vector2.Zero;
        if (isNew || GameHost.Require().Stage.IsWide)
            row.Rect.AnchoredPosition = place;
        else if (row.Rect.AnchoredPosition != place)
            Tween.Anchored(row.Rect, place, SlideSeconds);
    }
}
