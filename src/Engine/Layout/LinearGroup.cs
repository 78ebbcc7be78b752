/*
 * Lays children out one after another along one axis and side by side with the group's edges
 * across it. Sizes are asked through MinOf, PreferredOf and FlexibleOf, which decide per axis
 * whether a child's wishes or its present length count. Total adds these up for the group's own
 * wishes, and PlaceAlong and PlaceAcross use the same values to divide the room, so asking and
 * placing agree.
 */
using Engine.Scene;

namespace Engine.Layout;

/// <summary>Children in a row or column.</summary>
public abstract class LinearGroup : LayoutGroup
{
    private protected LinearGroup(Axis along) => Along = along;

    public float Spacing { get; set => SetProperty(ref field, value); }

    /// <summary>Sizes the children by what they want; otherwise each keeps the width it has.</summary>
    public bool ControlWidth { get; set => SetProperty(ref field, value); }

    public bool ControlHeight { get; set => SetProperty(ref field, value); }

    /// <summary>Shares all room left over among the children.</summary>
    public bool ExpandWidth { get; set => SetProperty(ref field, value); }

    public bool ExpandHeight { get; set => SetProperty(ref field, value); }

    private Axis Along { get; }

    public override float MinSize(Axis axis) => Total(axis, static (group, child, axis) => group.MinOf(child, axis));

    public override float PreferredSize(Axis axis) => Total(axis, static (group, child, axis) => group.PreferredOf(child, axis));

    public override float FlexibleSize(Axis axis)
    {
        // Shares add up along the row, while across it the greediest child decides. Spacing and
        // padding are lengths, not shares, and stay out.
        var flexible = 0f;
        foreach (var child in (List<Node>)Node.Children)
            if (TakesPart(child))
                flexible = axis == Along ? flexible + FlexibleOf(child, axis) : Math.Max(flexible, FlexibleOf(child, axis));
        return flexible;
    }

    protected override void Place(Axis axis)
    {
        if (axis == Along)
            PlaceAlong(axis);
        else
            PlaceAcross(axis);
    }

    private void PlaceAlong(Axis axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var child in Laid)
        {
            min += MinOf(child, axis);
            preferred += PreferredOf(child, axis);
            flexible += FlexibleOf(child, axis);
        }

        var available = Available(axis) - Spacing * (Laid.Count - 1);
        // How far all children grow from least to preferred. Two with least 50 and preferred 100
        // in a room of 150 give (150 - 100) / (200 - 100) = 0.5, so 75 each. In too little room it
        // is 0 and they overflow at their least size; with nothing to grow it is 1, which avoids
        // dividing by zero.
        var growth = preferred > min ? Math.Clamp((available - min) / (preferred - min), 0, 1) : 1;
        var surplus = Math.Max(0, available - preferred);
        // Room beyond the preferred sizes goes out by share: 60 left over for shares 1 and 2 makes
        // 20 and 40.
        var unit = flexible > 0 ? surplus / flexible : 0;
        // Without flexible children this can be less than the room, and StartOffset then aligns
        // the whole row in it.
        var content = min + (preferred - min) * growth + unit * flexible + Spacing * (Laid.Count - 1);
        var offset = StartOffset(axis, content);
        foreach (var child in Laid)
        {
            var least = MinOf(child, axis);
            var slot = least + (PreferredOf(child, axis) - least) * growth + unit * FlexibleOf(child, axis);
            PlaceInSlot(child, axis, offset, slot, slot);
            offset += slot + Spacing;
        }
    }

    private void PlaceAcross(Axis axis)
    {
        var available = Available(axis);
        foreach (var child in Laid)
        {
            var wanted = FlexibleOf(child, axis) > 0 ? available : PreferredOf(child, axis);
            // Capped at the room but never below the least size: with 100 available, a child that
            // wants 140 and needs 120 gets 120 and sticks out.
            PlaceInSlot(child, axis, Padding.Before(axis), available, Math.Max(MinOf(child, axis), Math.Min(available, wanted)));
        }
    }

    private void PlaceInSlot(Node child, Axis axis, float offset, float slot, float length)
    {
        // A child whose size is not controlled keeps its length and is only aligned: 100 long in a
        // slot of 200, centred, it moves in by 50.
        if (!Controls(axis))
            length = Length(child, axis);
        SetChild(child, axis, offset + (slot - length) * AlignmentShare(axis), length);
    }

    private float Total(Axis axis, Func<LinearGroup, Node, Axis, float> read)
    {
        float total = 0, count = 0;
        foreach (var child in (List<Node>)Node.Children)
        {
            if (!TakesPart(child))
                continue;

            count++;
            // Along the row the lengths add up; across it the largest one counts.
            total = axis == Along ? total + read(this, child, axis) : Math.Max(total, read(this, child, axis));
        }

        var gaps = axis == Along && count > 1 ? Spacing * (count - 1) : 0;
        return total + gaps + Padding.Sum(axis);
    }

    private bool Controls(Axis axis) => axis == Axis.Horizontal ? ControlWidth : ControlHeight;

    private bool Expands(Axis axis) => axis == Axis.Horizontal ? ExpandWidth : ExpandHeight;

    /// <summary>
    /// An uncontrolled child has the same least and preferred size, so it neither shrinks nor grows
    /// in PlaceAlong.
    /// </summary>
    private float MinOf(Node child, Axis axis) => Controls(axis) ? LayoutSize.Min(child, axis) : Length(child, axis);

    private float PreferredOf(Node child, Axis axis) => Controls(axis) ? LayoutSize.Preferred(child, axis) : Length(child, axis);

    private float FlexibleOf(Node child, Axis axis)
    {
        var flexible = Controls(axis) ? LayoutSize.Flexible(child, axis) : 0;
        // Expanding gives every child a share of at least 1, and larger shares of controlled
        // children still count. An uncontrolled child then gets a wider slot, not a larger size.
        return Expands(axis) ? Math.Max(1, flexible) : flexible;
    }
}

/// <summary>Children from left to right.</summary>
public sealed class HorizontalGroup() : LinearGroup(Axis.Horizontal);

/// <summary>Children from top to bottom.</summary>
public sealed class VerticalGroup() : LinearGroup(Axis.Vertical);
