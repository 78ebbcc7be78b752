using Engine.Scene;

namespace Engine.Layout;

/// <summary>What a node wants of its parent's group, in canvas units.</summary>
public static class LayoutSize
{
    public static float Min(Node node, Axis axis) =>
        Find(node, axis, static (source, axis) => source.MinSize(axis));

    /// <summary>Never less than the least size.</summary>
    public static float Preferred(Node node, Axis axis) =>
        Math.Max(Min(node, axis), Find(node, axis, static (source, axis) => source.PreferredSize(axis)));

    public static float Flexible(Node node, Axis axis) =>
        Find(node, axis, static (source, axis) => source.FlexibleSize(axis));

    // The highest priority that gives a value holds, of equals the largest.
    private static float Find(Node node, Axis axis, Func<ILayoutElement, Axis, float> read)
    {
        var found = 0f;
        var priority = int.MinValue;
        foreach (var component in (List<Component>)node.Components)
        {
            if (component is not ILayoutElement source || !component.Enabled || source.LayoutPriority < priority)
                continue;

            var value = read(source, axis);
            if (value < 0)
                continue;

            found = source.LayoutPriority > priority ? value : Math.Max(found, value);
            priority = source.LayoutPriority;
        }

        return found;
    }
}
