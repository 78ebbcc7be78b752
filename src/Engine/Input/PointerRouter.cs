/*
 * Drives a pointer through press, drag, release and cancel. Press records who takes the press and
 * the click in the pointer's Pressed and Clicked lists; Move fills Dragged once the pointer has
 * gone far enough; Release and Cancel send the endings and let go through EndDrag. Each step
 * refreshes the hit with Look, so hovering follows along. The captures are kept in the Pointer,
 * not here, and DropLost takes out those whose components are no longer active.
 */
using System.Numerics;
using Engine.Scene;

namespace Engine.Input;

/// <summary>Turns what a pointer does into events for the components under it and for those that caught it.</summary>
internal sealed partial class PointerRouter(HitTester hits)
{
    /// <summary>Canvas units between a press and a drag.</summary>
    public const float DragThreshold = 10;

    public void Move(Pointer pointer, Vector2 position)
    {
        var delta = position - pointer.Position;
        pointer.Position = position;
        Look(pointer);
        if (!pointer.IsDown)
            return;

        var e = Event(pointer, delta);
        // Measured from the press, not from the last move: pressed at (0, 0), a pointer at (6, 8)
        // is exactly 10 away and starts a drag. If nobody takes it, Dragged stays empty and the
        // next move asks again with the new direction.
        if (pointer.Dragged.Count == 0 && Vector2.Distance(position, pointer.PressPosition) >= DragThreshold)
            BeginDrag(pointer, e);
        Send<IDrag>(pointer.Dragged, e, static (target, e) => target.OnDrag(e));
    }

    public void Press(Pointer pointer, Vector2 position)
    {
        pointer.Position = pointer.PressPosition = position;
        pointer.IsPresent = true;
        // Looks while IsDown is still false, so that everything under the pointer can be entered;
        // afterwards only what it holds can.
        Look(pointer);
        pointer.IsDown = true;
        pointer.IsDragTaken = false;
        pointer.PressHit = pointer.Hit;
        // A caught press reaches no down or click handler, but PressHit is already set, so a drag
        // can still start from it.
        if (IsPressCaught(pointer.Hit))
            return;

        Catch<IPointerDown>(pointer.Hit, pointer.Pressed);
        Catch<IPointerClick>(pointer.Hit, pointer.Clicked);
        // A press belongs to the nearest that takes it: its click must not reach somebody behind.
        if (pointer.Pressed.Count > 0 && pointer.Clicked.Count > 0 && pointer.Pressed[0].Node.IsChildOf(pointer.Clicked[0].Node))
            pointer.Clicked.Clear();
        Send<IPointerDown>(pointer.Pressed, Event(pointer), static (target, e) => target.OnPointerDown(e));
    }

    public void Release(Pointer pointer, Vector2 position)
    {
        // Brings the hit and any drag up to the final position before the endings are sent.
        if (position != pointer.Position)
            Move(pointer, position);

        var e = Event(pointer);
        Send<IPointerUp>(pointer.Pressed, e, static (target, e) => target.OnPointerUp(e));
        // A click needs the release to find the same click node as the press did. The list is
        // looked at after the up handlers, so a click they cancelled is not sent.
        if (pointer.Clicked.Count > 0 && FindNode<IPointerClick>(pointer.Hit) == pointer.Clicked[0].Node)
            Send<IPointerClick>(pointer.Clicked, e, static (target, e) => target.OnPointerClick(e));
        EndDrag(pointer, e);
    }

    /// <summary>The press ends without a click.</summary>
    public void Cancel(Pointer pointer)
    {
        var e = Event(pointer);
        CancelPress(pointer, e);
        EndDrag(pointer, e);
    }

    /// <summary>Who was disabled or destroyed loses the pointer.</summary>
    public void DropLost(Pointer pointer)
    {
        // Losing a pressed or dragged component ends the whole capture, while losing a clicked one
        // only costs the click.
        if (HasLost(pointer.Pressed) || HasLost(pointer.Dragged))
            Cancel(pointer);
        if (HasLost(pointer.Clicked))
            pointer.Clicked.Clear();
        // Dropped without an exit event, as Leave would not call a disabled component either.
        if (HasLost(pointer.Hovered))
            pointer.Hovered.RemoveAll(static component => !component.IsActiveAndEnabled);
        if (pointer.Hit is { IsDestroyed: true })
            pointer.Hit = null;
        if (pointer.PressHit is { IsDestroyed: true })
            pointer.PressHit = null;
    }

    /// <summary>To the nearest above the node that wants it.</summary>
    public void Wheel(Node? node, PointerEvent e)
    {
        // Each round serves one node. A handler that sets IsPassedOn sends the wheel on to the
        // next scrolling node above; the flag is reset first so that an earlier round's answer
        // does not count.
        while ((node = FindNode<IScroll>(node)) != null)
        {
            e.IsPassedOn = false;
            Catch<IScroll>(node, _found);
            Send<IScroll>(_found, e, static (target, e) => target.OnScroll(e));
            _found.Clear();
            if (!e.IsPassedOn)
                return;

            node = node.Parent;
        }
    }

    public static PointerEvent Event(Pointer pointer, Vector2 delta = default, Vector2 scroll = default) => new()
    {
        PointerId = pointer.Id,
        IsMouse = pointer.IsMouse,
        Position = pointer.Position,
        PressPosition = pointer.PressPosition,
        Delta = delta,
        Scroll = scroll,
    };

    private static void BeginDrag(Pointer pointer, PointerEvent e)
    {
        // Searches from where the press began, not from what is under the pointer now.
        CatchDrag(pointer.PressHit, e.Position - e.PressPosition, pointer.Dragged);
        if (pointer.Dragged.Count == 0)
            return;

        pointer.IsDragTaken = true;
        // A drag taken by another node than the press costs that node its press and click. On the
        // same node both go on, and a click may still follow the drag.
        if (!HoldsPress(pointer, pointer.Dragged[0].Node))
            CancelPress(pointer, e);
        Send<IBeginDrag>(pointer.Dragged, e, static (target, e) => target.OnBeginDrag(e));
    }

    private void EndDrag(Pointer pointer, PointerEvent e)
    {
        Send<IEndDrag>(pointer.Dragged, e, static (target, e) => target.OnEndDrag(e));
        pointer.LetGo();
        // A touch is gone once lifted, so the Look below makes it leave everything; a mouse stays
        // and goes on hovering.
        pointer.IsPresent &= pointer.IsMouse;
        Look(pointer);
    }

    private static void CancelPress(Pointer pointer, PointerEvent e)
    {
        // Copied and cleared first, so handlers already find the press gone and cannot disturb
        // this loop. Each component gets one ending: cancel if it knows it, otherwise up.
        var held = pointer.Pressed.ToArray();
        pointer.Pressed.Clear();
        pointer.Clicked.Clear();
        foreach (var component in held)
        {
            // Even a destroyed one is told, or whoever works with it would think it held for ever.
            if (component is IPointerCancel cancelled)
                component.Guard(() => cancelled.OnPointerCancel(e));
            else if (component is IPointerUp released && component.IsActiveAndEnabled)
                component.Guard(() => released.OnPointerUp(e));
        }
    }

    private static bool HoldsPress(Pointer pointer, Node node)
    {
        // Without any holder there is nothing to cancel, so the answer is true.
        var holders = pointer.Pressed.Count > 0 ? pointer.Pressed : pointer.Clicked;
        return holders.Count == 0 || holders[0].Node == node;
    }
}
