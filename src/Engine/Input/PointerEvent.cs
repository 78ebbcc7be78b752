using System.Numerics;

namespace Engine.Input;

/// <summary>What happened with one pointer; positions are canvas units from the lower left corner, y up.</summary>
public sealed class PointerEvent
{
    /// <summary>0 is the mouse or the first finger.</summary>
    public int PointerId { get; init; }

    public bool IsMouse { get; init; }

    public Vector2 Position { get; init; }

    /// <summary>Movement since the last event of this pointer.</summary>
    public Vector2 Delta { get; init; }

    /// <summary>Where the pointer went down.</summary>
    public Vector2 PressPosition { get; init; }

    /// <summary>Wheel turn, y up, for scroll events.</summary>
    public Vector2 Scroll { get; init; }

    internal bool IsPassedOn { get; set; }

    /// <summary>A scroll event that is of no use here goes to the next handler above.</summary>
    public void PassOn() => IsPassedOn = true;
}

/// <summary>The pointer went down on this node or a child that does not handle it.</summary>
public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>Always reaches who got the down, wherever the pointer is now.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>
/// Down and up on the same handler, without a drag taken by somebody else in between. Where a child has taken the down,
/// its parents get no click.
/// </summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>
/// The press ended without an up: the node was disabled or destroyed, or a drag was taken by somebody else. Reaches
/// destroyed components too.
/// </summary>
public interface IPointerCancel
{
    void OnPointerCancel(PointerEvent e);
}

/// <summary>
/// Asked before the nodes below it hear of a press. Who catches it keeps them from being pressed or clicked; a drag can
/// still follow.
/// </summary>
public interface IPressCatcher
{
    bool CatchesPress();
}

public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>The pointer has moved 10 units since it went down.</summary>
public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

/// <summary>Every movement of a drag, and the one that began it.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent e);
}

/// <summary>Refuses drags, so that a row inside a page leaves the other direction to the page.</summary>
public interface IDragChoice
{
    /// <param name="way">From the press to the pointer.</param>
    bool TakesDrag(Vector2 way);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

public interface IScroll
{
    void OnScroll(PointerEvent e);
}
