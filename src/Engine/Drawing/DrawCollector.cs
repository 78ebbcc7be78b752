/*
 * Flattens the node tree into the frame's draw list, back to front. Collect sets the fields that
 * the walk reads, then Walk goes down depth first and hands layer, opacity and clip from parent to
 * child by value, so siblings do not see each other's changes. Graphics gather in the list of
 * their layer, while masks go straight into the frame's list, because items refer to them by
 * index. At the end the layers are appended in their order and emptied for the next frame.
 */
using System.Numerics;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Walks the stage and lists what it shows, canvases in their order.</summary>
internal sealed class DrawCollector
{
    /// <summary>
    /// Sorted by order, then by local order, with no pair twice; FindLayer relies on this. The
    /// layers outlive the frame, only their items are cleared.
    /// </summary>
    private readonly List<Layer> _layers = [];
    private DrawList _list = null!;
    private Stage _stage = null!;
    private SKRectI _surface;

    /// <summary>What the walk hands down from parent to child.</summary>
    private record struct Inherited(Layer Layer, float Alpha, int Clip, int ClipKey, SKRectI Area);

    public void Collect(Stage stage, DrawList list)
    {
        _stage = stage;
        _list = list;
        _surface = new SKRectI(0, 0, (int)stage.PixelSize.X, (int)stage.PixelSize.Y);
        var ground = FindLayer(0, 0);
        Walk(stage.Root, new Inherited(ground, 1, -1, 0, _surface));
        foreach (var layer in _layers)
        {
            list.Append(layer.Items);
            layer.Items.Clear();
        }
    }

    private void Walk(Node node, Inherited above)
    {
        if (!node.ActiveSelf)
            return;

        var components = (List<Component>)node.Components;
        // Groups, canvases and masks are read before a graphic is added, so they also govern
        // graphics on their own node, wherever they stand among the components.
        for (var i = 0; i < components.Count; i++)
            if (components[i].Enabled)
                TakeOver(components[i], ref above);
        if (above.Alpha <= 0)
            return;

        for (var i = 0; i < components.Count; i++)
            if (components[i] is Graphic { Enabled: true } graphic)
                Add(graphic, above);
        var children = (List<Node>)node.Children;
        for (var i = 0; i < children.Count; i++)
            Walk(children[i], above);
    }

    private void TakeOver(Component component, ref Inherited above)
    {
        switch (component)
        {
            case Graphic:
                break;
            case CanvasGroup group:
                above.Alpha = group.IgnoreParentGroups ? group.Alpha : above.Alpha * group.Alpha;
                break;
            case Canvas canvas:
                // A local canvas stays within the order above it: 5 under order 50 gives (50, 5),
                // which is drawn after (50, 0) and before (100, 0).
                above.Layer = canvas.Local
                    ? FindLayer(above.Layer.Order, canvas.SortingOrder)
                    : FindLayer(canvas.SortingOrder, 0);
                break;
            case Mask mask:
                Add(mask, ref above);
                break;
        }
    }

    private void Add(Mask mask, ref Inherited above)
    {
        var matrix = ToPixels(mask.Node);
        var bounds = LocalBounds(mask.Node);
        var area = mask.Reach(bounds) is { } reach ? Intersect(PixelArea(matrix, reach), above.Area) : above.Area;
        // Built on the key of the mask above, so a change in an outer mask also changes the keys
        // of those within it, and LooksLike then sees the items below as different.
        above.ClipKey = HashCode.Combine(above.ClipKey, mask, mask.Version, matrix, bounds);
        above.Area = area;
        above.Clip = _list.Add(new DrawClip
        {
            Mask = mask,
            Matrix = matrix,
            Bounds = bounds,
            Parent = above.Clip,
            Key = above.ClipKey,
            Area = area,
        });
    }

    private void Add(Graphic graphic, in Inherited above)
    {
        var alpha = above.Alpha * graphic.Alpha;
        if (alpha <= 0)
            return;

        var matrix = ToPixels(graphic.Node);
        // A determinant of zero means the node is squashed to a line or a point, so there is
        // nothing to draw.
        if (matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY == 0)
            return;

        var bounds = LocalBounds(graphic.Node);
        var reach = SKRect.Inflate(bounds, graphic.Overhang, graphic.Overhang);
        var masked = graphic.Maskable;
        // A graphic that is not maskable may leave its masks, but not the surface.
        var area = Intersect(PixelArea(matrix, reach), masked ? above.Area : _surface);
        if (area.IsEmpty)
            return;

        above.Layer.Items.Add(new DrawItem
        {
            Graphic = graphic,
            Matrix = matrix,
            Bounds = bounds,
            Alpha = alpha,
            Version = graphic.Version,
            Clip = masked ? above.Clip : -1,
            ClipKey = masked ? above.ClipKey : 0,
            Area = area,
        });
    }

    /// <summary>Turns the local space with y down into pixels from the upper left corner.</summary>
    private SKMatrix ToPixels(Node node)
    {
        var world = node.Rect.CurrentWorld;
        var scale = _stage.PixelScale;
        // World y runs up, local and pixel y run down. M12 and M21 each cross one flip and change
        // sign, M22 crosses both and keeps it. With a stage 1000 high, a scale of 2 and M32 at
        // 300, the pivot lies at pixel row 1400.
        return new SKMatrix(
            scale * world.M11, -scale * world.M21, scale * world.M31,
            -scale * world.M12, scale * world.M22, scale * (_stage.Size.Y - world.M32),
            0, 0, 1);
    }

    private static SKRect LocalBounds(Node node)
    {
        var size = node.Rect.CurrentSize;
        var pivot = node.Rect.Pivot;
        // The pivot's y counts from the bottom: size 200 by 100 with pivot (0.5, 0.25) gives left
        // -100, top -75, right 100 and bottom 25.
        var left = -pivot.X * size.X;
        var top = -(1 - pivot.Y) * size.Y;
        return new SKRect(left, top, left + size.X, top + size.Y);
    }

    private static SKRectI PixelArea(in SKMatrix matrix, SKRect rect)
    {
        var area = matrix.MapRect(rect);
        // Rounds outwards and adds a pixel on each side: 10.2 to 20.7 becomes 9 to 22.
        return new SKRectI(
            Pixel(MathF.Floor(area.Left) - 1), Pixel(MathF.Floor(area.Top) - 1),
            Pixel(MathF.Ceiling(area.Right) + 1), Pixel(MathF.Ceiling(area.Bottom) + 1));
    }

    /// <summary>
    /// Limited before the cast, so that huge coordinates still fit an int and widths cannot
    /// overflow.
    /// </summary>
    private static int Pixel(float value) => (int)Math.Clamp(value, -1e6f, 1e6f);

    private static SKRectI Intersect(SKRectI a, SKRectI b)
    {
        var both = new SKRectI(
            Math.Max(a.Left, b.Left), Math.Max(a.Top, b.Top), Math.Min(a.Right, b.Right), Math.Min(a.Bottom, b.Bottom));
        // Areas that do not meet would get a negative width or height; they become empty instead,
        // which Add checks for.
        return both.Width <= 0 || both.Height <= 0 ? SKRectI.Empty : both;
    }

    private Layer FindLayer(int order, int local)
    {
        var index = 0;
        while (index < _layers.Count && _layers[index].CompareTo(order, local) < 0)
            index++;
        if (index == _layers.Count || _layers[index].CompareTo(order, local) != 0)
            _layers.Insert(index, new Layer(order, local));
        return _layers[index];
    }

    private sealed class Layer(int order, int local)
    {
        public int Order => order;

        public DrawList Items { get; } = new();

        public int CompareTo(int otherOrder, int otherLocal) =>
            order != otherOrder ? order.CompareTo(otherOrder) : local.CompareTo(otherLocal);
    }
}
