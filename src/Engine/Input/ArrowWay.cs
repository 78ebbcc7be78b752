using System.Numerics;
using Engine.Scene;

namespace Engine.Input;

/// <summary>
/// Where an arrow key may go from a node, the best first. To the side it follows a row; up and down it may also go to the row
/// above or below. What scrolls together, or lies in a <see cref="FocusArea"/>, comes before all else; then the next such area.
/// In a <see cref="FocusArea"/> there is a way for as long as anything lies on that side.
/// </summary>
internal sealed class ArrowWay(Node from, Vector2 direction)
{
    /// <summary>What lies aside is this much further away.</summary>
    private const float Aside = 3;

    /// <summary>Of two that are equally near, the one nearer to the middle.</summary>
    private const float OffMiddle = 0.1f;

    /// <summary>How far aside the next row may begin, as a share of the way to it.</summary>
    private const float Widest = 3;

    private readonly Component? _area = AreaOf(from);

    /// <summary>The direction without its sign.</summary>
    private readonly Vector2 _along = Vector2.Abs(direction);

    private enum Rank
    {
        Near,
        NextRow,
        NextArea,
        Outside,
        OtherRow,
        None,
    }

    public IEnumerable<Component> Order(IEnumerable<Component> targets) => targets
        .Select(target => (Target: target, Rank: Judge(target.Node)))
        .Where(way => way.Rank != Rank.None)
        .OrderBy(way => way.Rank)
        .ThenBy(way => Distance(way.Target.Node))
        .Select(way => way.Target);

    private Rank Judge(Node target)
    {
        var area = AreaOf(target);
        if (!IsAhead(from, target))
            return Rank.None;
        if (_area != null && area != _area)
            return JudgeOutside(target, area);

        var goal = area == _area ? target : area!.Node;
        if (!IsAhead(from, goal))
            return Rank.None;
        if (IsInLine(from, goal))
            return Rank.Near;

        if (_area is FocusArea)
            return direction.X == 0 ? Rank.NextRow : Rank.OtherRow;

        return IsInNextRow(target) ? Rank.Near : Rank.None;
    }

    /// <summary>An area is left over its edge. Only bars lie over the end of a list.</summary>
    private Rank JudgeOutside(Node target, Component? area)
    {
        var (start, goal) = (_area!.Node, area?.Node ?? target);
        if (IsAhead(start, goal) && IsInLine(start, goal))
            return area != null ? Rank.NextArea : Rank.Outside;

        return area == null && IsInLine(from, target) ? Rank.Outside : Rank.None;
    }

    /// <summary>Beyond the edge, or in that half of it: a bar may hold a button of its own.</summary>
    private bool IsAhead(Node start, Node target) =>
        Vector2.Dot(Middle(target) - Middle(start), direction) > (start.Rect.Contains(Middle(target)) ? 0 : Along(Half(start)));

    private bool IsInLine(Node start, Node target) => Across(Gap(start, target)) == 0;

    private bool IsInNextRow(Node target)
    {
        var way = Vector2.Abs(Middle(target) - Middle(from));
        return direction.X == 0 && Across(way) <= Widest * Along(way);
    }

    private float Distance(Node target)
    {
        var (way, gap) = (Vector2.Abs(Middle(target) - Middle(from)), Gap(from, target));
        return Along(gap) + Aside * Across(gap) + OffMiddle * Across(way);
    }

    private float Along(Vector2 way) => Vector2.Dot(way, _along);

    private float Across(Vector2 way) => Vector2.Dot(way, Vector2.One - _along);

    private static Component? AreaOf(Node node) => (Component?)node.GetInParents<IReveals>();

    /// <summary>Free between the two, across and up.</summary>
    private static Vector2 Gap(Node start, Node target) =>
        Vector2.Max(Vector2.Zero, Vector2.Abs(Middle(target) - Middle(start)) - Half(start) - Half(target));

    private static Vector2 Middle(Node node) => node.Rect.WorldCentre.AsVector2();

    private static Vector2 Half(Node node)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        node.Rect.GetWorldCorners(corners);
        return new Vector2(corners[2].X - corners[0].X, corners[2].Y - corners[0].Y) / 2;
    }
}
