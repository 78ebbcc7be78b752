/*
 * Places children in equal cells, with a column count that is either set or worked out from the
 * present width. The wanted height and both passes of Place go through FindColumns, so they agree
 * as long as the width does. The height therefore depends on the width being settled first.
 */
using System.Numerics;
using Engine.Scene;

namespace Engine.Layout;

/// <summary>Children in cells of one size, row by row from the upper left.</summary>
public sealed class GridGroup : LayoutGroup
{
    public Vector2 CellSize { get; set => SetProperty(ref field, value); } = new(100, 100);

    public Vector2 Spacing { get; set => SetProperty(ref field, value); }

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    public int Columns { get; set => SetProperty(ref field, value); }

    public override float MinSize(Axis axis) =>
        axis == Axis.Vertical ? PreferredSize(axis) : Span(axis, Math.Max(1, Columns)) + Padding.Sum(axis);

    public override float PreferredSize(Axis axis)
    {
        var count = CountChildren();
        if (axis == Axis.Horizontal)
            return Span(axis, Columns > 0 ? Columns : count) + Padding.Sum(axis);

        var columns = FindColumns();
        // Rounds up: 7 children in 3 columns give 9 / 3 = 3 rows. No children give 0 rows and only
        // the padding.
        return Span(axis, (count + columns - 1) / columns) + Padding.Sum(axis);
    }

    protected override void Place(Axis axis)
    {
        var columns = FindColumns();
        // Counts the cells really used, so that a short single row is aligned by its own width.
        var used = axis == Axis.Horizontal ? Math.Min(columns, Laid.Count) : (Laid.Count + columns - 1) / columns;
        var start = StartOffset(axis, Span(axis, used));
        for (var i = 0; i < Laid.Count; i++)
        {
            // With 3 columns, child 4 goes to column 1 of row 1, counted from 0.
            var place = axis == Axis.Horizontal ? i % columns : i / columns;
            SetChild(Laid[i], axis, start + place * Pitch(axis), Cell(axis));
        }
    }

    private int FindColumns()
    {
        if (Columns > 0)
            return Columns;

        // The last cell needs no gap after it, so one is added to the room: 320 wide with cells of
        // 100 and gaps of 10 gives 330 / 110 = 3. The 0.01 keeps rounding errors from losing a
        // column.
        var fitting = (Available(Axis.Horizontal) + Spacing.X + 0.01f) / Math.Max(1, Pitch(Axis.Horizontal));
        return Math.Max(1, (int)fitting);
    }

    private int CountChildren()
    {
        var count = 0;
        foreach (var child in (List<Node>)Node.Children)
            if (TakesPart(child))
                count++;
        return count;
    }

    /// <summary>
    /// Three cells of 100 with gaps of 10 span 320; zero cells must not yield a negative gap.
    /// </summary>
    private float Span(Axis axis, int cells) => cells == 0 ? 0 : cells * Pitch(axis) - Gap(axis);

    private float Pitch(Axis axis) => Cell(axis) + Gap(axis);

    private float Cell(Axis axis) => axis == Axis.Horizontal ? CellSize.X : CellSize.Y;

    private float Gap(Axis axis) => axis == Axis.Horizontal ? Spacing.X : Spacing.Y;
}
