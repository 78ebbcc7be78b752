/*
 * Draws a scroll indicator beside a list; Make builds track and thumb, and the late update follows
 * the ScrollView without ever moving it.
 */
using Engine.Scene;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;

namespace Numora.DeveloperTools;

/// <summary>Shows how long a list is, and which part of it is in view.</summary>
internal sealed class ListBar(ScrollView list, Node thumb) : Component
{
    private const float Width = 14;

    public static ListBar Make(Node parent, ScrollView list, float x, float top)
    {
        var track = new Node("Bar", parent);
        // Fill sets the vertical insets, which the next two lines keep while they pin the track to
        // the middle and give it its width.
        track.Rect.Fill(top: top, bottom: 30);
        (track.Rect.AnchorMin, track.Rect.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        (track.Rect.SizeDelta, track.Rect.AnchoredPosition) = (track.Rect.SizeDelta with { X = Width }, track.Rect.AnchoredPosition with { X = x });
        Surfaces.On(track, new FlatPart(Theme.Style.Tint.PlumOnLight));
        var thumb = Node.Filling("Thumb", track);
        Surfaces.On(thumb, new FlatPart(Theme.Style.Colour.Lilac));
        return track.Add(new ListBar(list, thumb));
    }

    protected override void OnLateUpdate()
    {
        // A window of 600 over content of 2400 gives 0.25, so at position 1 the thumb covers 0.75
        // to 1, the top quarter. The inner Max avoids dividing by zero for an empty list.
        var share = Math.Min(1, list.Node.Rect.Height / Math.Max(1, list.Content.Rect.Height));
        thumb.SetActive(share < 1);
        var low = (1 - share) * Math.Clamp(list.VerticalPosition, 0, 1);
        (thumb.Rect.AnchorMin, thumb.Rect.AnchorMax) = (new(0, low), new(1, low + share));
    }
}
