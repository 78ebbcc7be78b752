using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Scene;

namespace Engine.Widgets;

/// <summary>
/// Shows a part of a larger content, moved by drag, wheel and keys. Its own node is the window and gets a mask. Hang a
/// content that grows on the edge where it begins: <c>TopStrip</c> for a column.
/// </summary>
public sealed partial class ScrollView : Component, IPressCatcher, IBeginDrag, IDrag, IEndDrag, IDragChoice, IScroll, IReveals
{
    private const float WheelStep = 160;

    private Vector2 _grabbed;
    private Vector2 _dragStart;
    private Vector2 _reported = new(float.NaN, float.NaN);

    /// <summary>A child of this node.</summary>
    public Node Content { get; set; } = null!;

    public bool Vertical { get; set; } = true;

    public bool Horizontal { get; set; }

    /// <summary>The content glides on when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The content can be pulled over its ends and swings back.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>The content has moved, by whomever; gives <see cref="Position"/>.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>0 to 1 in each direction, from left and from <b>below</b>; a content that fits stands at 0, 1.</summary>
    public Vector2 Position
    {
        get => new(ShareOf(Offset.X, Room.X, 0), ShareOf(Offset.Y, Room.Y, 1));
        set
        {
            StopMovement();
            var offset = Offset;
            MoveTo(offset + (-Vector2.Clamp(value, Vector2.Zero, Vector2.One) * Room - offset) * Directions);
        }
    }

    /// <summary>0 is the lower end.</summary>
    public float VerticalPosition
    {
        get => Position.Y;
        set => Position = new Vector2(Position.X, value);
    }

    public bool IsDragging { get; private set; }

    /// <summary>As near to the middle as the content goes: bars may lie over the edges.</summary>
    public void Reveal(Node node)
    {
        if (!TryToView(node.Rect.WorldCentre, out var place))
            return;

        StopMovement();
        MoveTo(Offset + (Node.Rect.Size / 2 - place) * Directions);
    }

    /// <summary>A press stops the content; while that rushes by, nobody can mean what happens to be under the pointer.</summary>
    public bool CatchesPress()
    {
        var isFast = _speed.Length() > FastestReadable;
        StopMovement();
        return isFast;
    }

    public bool TakesDrag(Vector2 way)
    {
        var across = Math.Abs(way.X) > Math.Abs(way.Y);
        return (Horizontal && Room.X > 0 && (across || !Vertical && Math.Abs(way.X) == Math.Abs(way.Y))) ||
            (Vertical && Room.Y > 0 && !across);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        StopMovement();
        IsDragging = true;
        _dragStart = _former = Offset;
        TryToView(new Vector3(e.Position, 0), out _grabbed);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!TryToView(new Vector3(e.Position, 0), out var now))
            return;

        var wanted = _dragStart + (now - _grabbed) * Directions;
        var inside = Inside(wanted);
        SetOffset(Elastic ? inside + Stretch(wanted - inside) : inside);
    }

    public void OnEndDrag(PointerEvent e)
    {
        IsDragging = false;
        if (!Inertia)
            _speed = Vector2.Zero;
    }

    public void OnScroll(PointerEvent e)
    {
        var way = new Vector2(-e.Scroll.X, -e.Scroll.Y) * WheelStep * Directions;
        var from = Offset + _glide;
        var reached = Inside(from + way);
        if (reached == from)
        {
            e.PassOn();
            return;
        }

        _speed = Vector2.Zero;
        _glide = reached - Offset;
    }

    protected override void OnCreated()
    {
        Node.GetOrAdd<RectMask>();
        if (Node.Get<Graphic>() == null)
            Node.Add<HitArea>();
    }

    protected override void OnDisabled()
    {
        IsDragging = false;
        StopMovement();
    }

    /// <summary>Before the first picture, and when the window has another size.</summary>
    protected internal override void OnRectChanged()
    {
        if (!IsDragging)
            MoveTo(Offset);
    }

    private static float ShareOf(float offset, float room, float fitting) => room > 0 ? -offset / room : fitting;
}
