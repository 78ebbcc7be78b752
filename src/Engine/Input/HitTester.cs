using System.Numerics;
using Engine.Drawing;
using Engine.Running;
using Engine.Scene;

namespace Engine.Input;

/// <summary>
/// Finds the topmost graphic that catches the pointer. Walks the stage against the drawing order: the last child first,
/// children before their parents; a graphic on a higher canvas beats all below.
/// </summary>
internal sealed class HitTester(Stage stage)
{
    private const long HalfLayer = 1L << 31;

    private Vector2 _point;
    private Node? _found;
    private long _foundLayer;

    /// <summary>What a parent hands down. The layer is the canvas's order, then the one inside it.</summary>
    private record struct Inherited(long Layer, bool Catches, bool Masked);

    public Node? Find(Vector2 point)
    {
        _point = point;
        _found = null;
        Walk(stage.Root, new Inherited(0, Catches: true, Masked: false));
        var found = _found;
        _found = null;
        return found;
    }

    private void Walk(Node node, Inherited above)
    {
        if (!node.ActiveSelf || node.Rect.CurrentWorld.GetDeterminant() == 0)
            return;

        var components = (List<Component>)node.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i].Enabled)
                TakeOver(components[i], ref above);

        var children = (List<Node>)node.Children;
        for (var i = children.Count - 1; i >= 0; i--)
            Walk(children[i], above);

        if (above.Catches && IsAboveFound(above.Layer) && Catches(node, components, above.Masked))
            (_found, _foundLayer) = (node, above.Layer);
    }

    private void TakeOver(Component component, ref Inherited above)
    {
        if (component is Mask mask)
            above.Masked |= !mask.Contains(_point);
        else if (component is CanvasGroup group)
            above.Catches = group.BlocksRaycasts && (above.Catches || group.IgnoreParentGroups);
        else if (component is Canvas canvas)
            above.Layer = canvas.Local
                ? (above.Layer + HalfLayer >> 32 << 32) + canvas.SortingOrder
                : (long)canvas.SortingOrder << 32;
    }

    private bool IsAboveFound(long layer) => _found == null || layer > _foundLayer;

    private bool Catches(Node node, List<Component> components, bool masked)
    {
        var caught = false;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled)
                continue;
            if (components[i] is IHitFilter filter && !Catches(filter, components[i]))
                return false;
            if (components[i] is Graphic { RaycastTarget: true } graphic && !(masked && graphic.Maskable))
                caught |= IsInside(node, graphic.HitPadding, graphic.CoversSides ? stage.Sides : 0);
        }

        return caught;
    }

    /// <summary>A filter that fails is asked no more: it would take the pointer from everybody.</summary>
    private bool Catches(IHitFilter filter, Component component)
    {
        try
        {
            return filter.Catches(_point);
        }
        catch (Exception exception)
        {
            component.Enabled = false;
            Guarded.Report(exception, component);
            return true;
        }
    }

    /// <param name="node">Where the graphic lies.</param>
    /// <param name="padding">Room around it that counts as well.</param>
    /// <param name="sides">More such room left and right, beside the canvas.</param>
    private bool IsInside(Node node, float padding, float sides)
    {
        var size = node.Rect.CurrentSize;
        var fromCorner = ToLocal(node.Rect.CurrentWorld) + node.Rect.Pivot * size;
        return fromCorner.X >= -padding - sides && fromCorner.Y >= -padding &&
            fromCorner.X <= size.X + padding + sides && fromCorner.Y <= size.Y + padding;
    }

    private Vector2 ToLocal(in Matrix3x2 world)
    {
        // Most nodes are neither turned nor skewed.
        if (world.M12 == 0 && world.M21 == 0)
            return new Vector2((_point.X - world.M31) / world.M11, (_point.Y - world.M32) / world.M22);

        Matrix3x2.Invert(world, out var back);
        return Vector2.Transform(_point, back);
    }
}
