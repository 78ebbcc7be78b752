using System.Numerics;
using Engine.Running;

namespace Engine.Scene;

/// <summary>
/// Where a part stands in a wide window, kept as a difference to its first place: whoever moves, resizes or restores the
/// part goes on in the measures of the first place, and is right in both. It holds under the parent for which it was given.
/// </summary>
internal sealed class WidePlace(Node owner, Action<Rect2D, float> place)
{
    private readonly Rect2D _spare = new(new Node("Wide"));
    private Node? _parent = owner.Parent;
    private Placement _first;
    private Vector2 _room;
    private bool _isFresh;

    /// <summary>To be added to the first place.</summary>
    public Vector2 Shift { get; private set; }

    /// <summary>To be added to the first size.</summary>
    public Vector2 Growth { get; private set; }

    /// <summary>Times the first scale.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The same for another part under the same parent.</summary>
    public WidePlace For(Node other) => new(other, place);

    /// <summary>It holds under this parent from now on.</summary>
    public void MoveTo(Node? parent) => _parent = parent;

    /// <summary>The part has another first place from now on; the second one stays where it is.</summary>
    public void SetFirst(Placement first)
    {
        _first = first;
        _isFresh = false;
    }

    /// <summary>The window has another size.</summary>
    public void Forget() => _isFresh = false;

    /// <param name="parent">The part's present parent.</param>
    /// <param name="room">Its size.</param>
    /// <returns>Whether the second place holds now.</returns>
    public bool Find(Node? parent, Vector2 room)
    {
        _parent ??= parent;
        if (parent == null || parent != _parent || Part<Stage>.Current is not { IsWide: true } stage)
            return false;
        if (_isFresh && _room == room)
            return true;

        (_isFresh, _room) = (true, room);
        _spare.Take(_first);
        _spare.Scale = 1;
        place(_spare, stage.Frame);
        var second = _spare.Placed;
        Growth = second.SizeIn(room) - _first.SizeIn(room);
        Shift = second.CornerIn(room) + _first.Pivot * second.SizeIn(room) - _first.PivotIn(room);
        Scale = _spare.Scale;
        return true;
    }
}

/// <summary>The values that place a rectangle in its parent.</summary>
internal readonly record struct Placement(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 SizeDelta)
{
    public Vector2 SizeIn(Vector2 room) => (AnchorMax - AnchorMin) * room + SizeDelta;

    /// <summary>The place of the pivot, from the parent's lower left corner.</summary>
    public Vector2 PivotIn(Vector2 room) => room * (AnchorMin + (AnchorMax - AnchorMin) * Pivot) + Position;

    public Vector2 CornerIn(Vector2 room) => PivotIn(room) - Pivot * SizeIn(room);
}
