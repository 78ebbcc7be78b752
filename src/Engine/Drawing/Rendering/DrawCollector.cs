/*
 * Turns the node tree into a flat list of draw items, from back to front. In `Walk`, the enabled
 * components of a node first alter the inherited state, then its graphics are added, then the
 * children get a copy of that state. Items gather in layers sorted by canvas order and are
 * appended at the end, while clips go straight into the list. Stage, list and layers are fields,
 * so an instance can do only one collection at a time.
 */
using Engine.Running;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>Walks the stage and lists what it shows, canvases in their order.</summary>
internal sealed class DrawCollector
{
    /// <summary>
    /// In stage units, not pixels: a left edge at 0.4 still counts as lying on the edge of the
    /// canvas.
    /// </summary>
    private const float EdgeTolerance = 0.5f;

    /// <summary>
    /// Sorted by order, then by local order. Layers stay for later frames; only their items are
    /// cleared.
    /// </summary>
    private readonly List<Layer> _layers = [];
    private DrawList _list = null!;
    private Stage _stage = null!;
    /// <summary>
    /// The state at the root, without masks. Graphics that are not maskable take their clip and
    /// area from it.
    /// </summary>
    private Inherited _ground;

    /// <summary>Scales for which the graphics keep their pictures.</summary>
    public PictureScale Scales { get; } = new();

    /// <summary>What the walk hands down from parent to child.</summary>
    /// <param name="ReachesSides">No mask above ends at the edge of the canvas.</param>
    private record struct Inherited(Layer Layer, float Alpha, int Clip, int ClipKey, SKRectI Area, bool ReachesSides);

    /// <summary>
    /// Adds to what the list already holds, so clearing it between frames is left to the caller.
    /// </summary>
    public void Collect(Stage stage, DrawList list)
    {
        _stage = stage;
        _list = list;
        _ground = new Inherited(FindLayer(0, 0), 1, -1, 0, new SKRectI(0, 0, (int)stage.PixelSize.X, (int)stage.PixelSize.Y), ReachesSides: true);
        Walk(stage.Root, _ground);
        foreach (var layer in _layers)
        {
            // Appending copies the items, so the layer can be emptied at once and holds no
            // graphics until the next frame.
            list.Append(layer.Items);
            layer.Items.Clear();
        }
    }

    /// <summary>
    /// `above` is a copy: what a node changes in it reaches its own graphics and its subtree, but
    /// not its siblings.
    /// </summary>
    private void Walk(Node node, Inherited above)
    {
        if (!node.ActiveSelf)
            return;

        var components = (List<Component>)node.Components;
        var effects = 0;
        // This pass must end before graphics are added, so that a mask or group also holds for a
        // graphic listed before it on the same node.
        for (var i = 0; i < components.Count; i++)
            if (components[i].Enabled)
                TakeOver(components[i], ref above, ref effects);
        if (above.Alpha <= 0)
            return;

        for (var i = 0; i < components.Count; i++)
            if (components[i] is Graphic { Enabled: true } graphic)
                Add(graphic, above, effects);
        var children = (List<Node>)node.Children;
        for (var i = 0; i < children.Count; i++)
            Walk(children[i], above);
    }

    private void TakeOver(Component component, ref Inherited above, ref int effects)
    {
        switch (component)
        {
            case Graphic:
                break;
            case CanvasGroup group:
                // A group of 0.5 under 0.5 gives 0.25, or 0.5 if it ignores its parents.
                above.Alpha = group.IgnoreParentGroups ? group.Alpha : above.Alpha * group.Alpha;
                break;
            case Canvas canvas:
                // A local canvas sorts only within the order of the canvas above: local 2 under
                // layer (5, 1) goes to (5, 2), still behind all of order 6.
                above.Layer = canvas.Local
                    ? FindLayer(above.Layer.Order, canvas.SortingOrder)
                    : FindLayer(canvas.SortingOrder, 0);
                break;
            case Mask mask:
                AddClip(mask, mask.Node, ref above);
                break;
            case GraphicEffect effect:
                // The version is part of the hash, so a changed effect makes the item differ from
                // that of the former frame.
                effects = HashCode.Combine(effects, effect, effect.Version);
                break;
        }
    }

    private void AddClip(Mask mask, Node node, ref Inherited above)
    {
        above.ReachesSides &= mask.CoversSides;
        var matrix = ToPixels(node);
        var bounds = LocalBounds(node);
        // A mask without a known reach leaves the area as it was, but its clip is still recorded.
        var area = mask.Reach(bounds) is { } reach ? Intersect(PixelArea(matrix, reach), above.Area) : above.Area;
        // Indices of clips can shift between frames, so items are compared by this key, which also
        // covers the masks further out.
        above.ClipKey = HashCode.Combine(above.ClipKey, mask, mask.Version, Hash(matrix), bounds);
        above.Area = area;
        // The parent was added earlier and so has the lower index; `MaskStack` relies on this when
        // it climbs from inner to outer masks.
        above.Clip = _list.Add(new DrawClip { Mask = mask, Matrix = matrix, Bounds = bounds, Parent = above.Clip });
    }

    private void Add(Graphic graphic, in Inherited above, int effects)
    {
        var alpha = above.Alpha * graphic.Alpha;
        if (alpha <= 0)
            return;

        var matrix = ToPixels(graphic.Node);
        // Root of the determinant, so rotation does not matter: a stretch of 2 by 8 counts as 4.
        // Zero means flattened to nothing.
        var scale = MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        if (scale == 0)
            return;

        var core = LocalBounds(graphic.Node);
        var (frame, bounds) = FrameOf(graphic, above, core, matrix);
        var reach = ReachOf(graphic, effects);
        // The reach is in local units, so it is added before the matrix scales it to pixels.
        var area = Intersect(PixelArea(matrix, SKRect.Inflate(bounds, reach, reach)), frame.Area);
        if (area.IsEmpty)
            return;

        above.Layer.Items.Add(new DrawItem
        {
            Graphic = graphic,
            Matrix = matrix,
            Bounds = bounds,
            Core = core,
            Alpha = alpha,
            Version = graphic.Version,
            PictureScale = Scales.Choose(graphic, scale, _stage.PixelScale),
            Effects = effects,
            Clip = frame.Clip,
            ClipKey = frame.ClipKey,
            Area = area,
        });
    }

    /// <summary>Graphics may leave the masks above them, and some fill the sides of the canvas.</summary>
    private (Inherited Frame, SKRect Bounds) FrameOf(Graphic graphic, in Inherited above, SKRect core, in SKMatrix matrix)
    {
        // Leaving the masks affects clip and area only; alpha and layer still come from above.
        var frame = graphic.Maskable ? above : _ground;
        return (frame, graphic.CoversSides && _stage.Sides > 0 && frame.ReachesSides ? StretchOverSides(core, matrix) : core);
    }

    /// <summary>A graphic that cannot even tell its reach is reported once and left out until it changes.</summary>
    private static float ReachOf(Graphic graphic, int effects)
    {
        try
        {
            return graphic.Overhang + (effects == 0 ? 0 : KeptEffects.ReachOf(graphic));
        }
        catch (Exception exception)
        {
            // Comparing versions lets a graphic be reported again if it fails after a change.
            if (graphic.Shown.FailedVersion != graphic.Version)
                Guarded.Report(exception, graphic);
            graphic.Shown.FailedVersion = graphic.Version;
            return 0;
        }
    }

    /// <summary>Widens the rectangle on those sides on which it reaches the edge of the canvas.</summary>
    private SKRect StretchOverSides(SKRect core, in SKMatrix matrix)
    {
        // The matrix has the side strip added, so it is taken off again: 0 is the canvas's left
        // edge.
        var left = matrix.MapPoint(core.Left, core.MidY).X / _stage.PixelScale - _stage.Sides;
        var right = matrix.MapPoint(core.Right, core.MidY).X / _stage.PixelScale - _stage.Sides;
        var unit = matrix.ScaleX / _stage.PixelScale;
        // Widening needs an upright, unmirrored graphic; this also keeps the divisions below from
        // a zero unit.
        if (matrix.SkewX != 0 || unit <= 0)
            return core;
        // Goes one unit past the window's edge: with left 0, sides of 100 and a unit of 2, the
        // local edge moves out by 50.5.
        if (left <= EdgeTolerance)
            core.Left -= (left + _stage.Sides + 1) / unit;
        if (right >= _stage.Size.X - EdgeTolerance)
            core.Right += (_stage.Size.X + _stage.Sides + 1 - right) / unit;
        return core;
    }

    /// <summary>Turns the local space with y down into pixels from the upper left corner.</summary>
    private SKMatrix ToPixels(Node node)
    {
        var world = node.Rect.CurrentWorld;
        var scale = _stage.PixelScale;
        // Both spaces are flipped, so only the mixed terms change sign. World height 0 lands at
        // the bottom, the stage's height times the scale.
        return new SKMatrix(
            scale * world.M11, -scale * world.M21, scale * (world.M31 + _stage.Sides),
            -scale * world.M12, scale * world.M22, scale * (_stage.Size.Y - world.M32),
            0, 0, 1);
    }

    private static SKRect LocalBounds(Node node)
    {
        var size = node.Rect.CurrentSize;
        var pivot = node.Rect.Pivot;
        var left = -pivot.X * size.X;
        var top = -(1 - pivot.Y) * size.Y;
        return new SKRect(left, top, left + size.X, top + size.Y);
    }

    private static int Hash(in SKMatrix matrix) =>
        HashCode.Combine(matrix.ScaleX, matrix.SkewX, matrix.TransX, matrix.SkewY, matrix.ScaleY, matrix.TransY);

    /// <summary>
    /// Rounds outwards and adds a pixel: 10.2 to 19.5 becomes 9 to 21.
    /// </summary>
    private static SKRectI PixelArea(in SKMatrix matrix, SKRect rect)
    {
        var area = matrix.MapRect(rect);
        return new SKRectI(
            Pixel(MathF.Floor(area.Left) - 1), Pixel(MathF.Floor(area.Top) - 1),
            Pixel(MathF.Ceiling(area.Right) + 1), Pixel(MathF.Ceiling(area.Bottom) + 1));
    }

    /// <summary>
    /// The limit keeps the cast and later widths within the range of an int.
    /// </summary>
    private static int Pixel(float value) => (int)Math.Clamp(value, -1e6f, 1e6f);

    /// <summary>
    /// Areas that only touch, or lie apart, become `Empty`, which callers test for.
    /// </summary>
    private static SKRectI Intersect(SKRectI a, SKRectI b)
    {
        var both = new SKRectI(
            Math.Max(a.Left, b.Left), Math.Max(a.Top, b.Top), Math.Min(a.Right, b.Right), Math.Min(a.Bottom, b.Bottom));
        return both.Width <= 0 || both.Height <= 0 ? SKRectI.Empty : both;
    }

    /// <summary>
    /// Canvases with equal numbers share a layer and so keep the order of the walk.
    /// </summary>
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
