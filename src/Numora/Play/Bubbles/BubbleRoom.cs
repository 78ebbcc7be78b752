using System.Numerics;
using Engine.Scene;
using Numora.Board;
using Numora.Look;

namespace Numora.Play.Bubbles;

/// <summary>The room of the cells, and what lies in it: says where a bubble hides none of them.</summary>
internal sealed class BubbleRoom
{
    /// <summary>Places are tried this far apart, in cells.</summary>
    private const float Step = 0.25f;

    /// <summary>Free around the room.</summary>
    private const float Margin = 12;

    /// <summary>Half of a sign, in cells. The strip around it may be hidden.</summary>
    private const float Sign = 0.25f;

    private readonly Vector2 _middle;
    private readonly Vector2 _half;
    private readonly float _cell;
    private readonly List<(Vector2 Middle, Vector2 Half)> _faces;

    /// <param name="container">Holds the cells, and nothing else lies over it.</param>
    public BubbleRoom(Node container)
    {
        var views = container.GetAllInChildren<BaseCellView>();
        _middle = Middle(container);
        _half = container.Rect.Size / 2 - new Vector2(Margin);
        _cell = views[0].Node.Rect.Width;
        _faces = views.FindAll(view => view is not EmptyCellView).ConvertAll(view => (Middle(view.Node), HalfOf(view)));
    }

    public static Vector2 Middle(Node node) => node.Rect.WorldCentre.AsVector2();

    /// <summary>The nearest free place for something round, none where it is too large for this board.</summary>
    /// <param name="rise">How far it moves up and down.</param>
    public Vector2? FindNearest(Vector2 wanted, float radius, float rise)
    {
        var room = Vector2.Max(Vector2.Zero, _half - new Vector2(radius, radius + rise));
        var nearest = Vector2.Clamp(wanted, _middle - room, _middle + room);
        if (IsFree(nearest, radius, rise))
            return nearest;

        var (step, shortest) = (Step * _cell, float.MaxValue);
        var (columns, rows) = ((int)(room.X / step), (int)(room.Y / step));
        for (var column = -columns; column <= columns; column++)
            for (var row = -rows; row <= rows; row++)
            {
                var place = _middle + step * new Vector2(column, row);
                if (Vector2.Distance(place, wanted) is var distance && distance < shortest && IsFree(place, radius, rise))
                    (nearest, shortest) = (place, distance);
            }

        return shortest < float.MaxValue ? nearest : null;
    }

    public bool IsFree(Vector2 place, float radius, float rise = 0) => !_faces.Exists(face =>
        Vector2.Max(Vector2.Zero, Vector2.Abs(place - face.Middle) - face.Half - new Vector2(0, rise)).Length() < radius);

    private Vector2 HalfOf(BaseCellView view) =>
        new(_cell * (view is FixedCellView { Link: not null } ? Sign : 0.5f - Theme.Style.Cell.Inset));
}
