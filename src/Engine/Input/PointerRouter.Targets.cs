/*
 * Works out which components a pointer event goes to, and delivers it. Look finds the hit node,
 * gathers the components on it and its ancestors, and compares them with the pointer's Hovered
 * list to send exits and enters. FindNode, Catch and CatchDrag walk from a node towards the root
 * and stop at the nearest that qualifies; what they append to a list is later served by Send. The
 * hover state lives in the Pointer, while the lists here are only scratch space.
 */
using System.Numerics;
using Engine.Running;
using Engine.Scene;

namespace Engine.Input;

internal sealed partial class PointerRouter
{
    private readonly List<Component> _found = [];
    private readonly List<Component> _entered = [];

    /// <summary>False while nothing reacts to the pointer.</summary>
    public bool IsOn { get; set; } = true;

    /// <summary>Finds what is under the pointer now, and tells who was entered and left.</summary>
    public void Look(Pointer pointer)
    {
        // A pointer that is absent, or a router that is off, hits nothing, so the steps below make
        // it leave all it hovered.
        pointer.Hit = IsOn && pointer.IsPresent ? hits.Find(pointer.Position) : null;
        _entered.Clear();
        for (var node = pointer.Hit; node != null; node = node.Parent)
            AddEntered(pointer, (List<Component>)node.Components);
        if (_entered.Count == 0 && pointer.Hovered.Count == 0)
            return;

        var e = Event(pointer);
        // Leaves come before enters. A handler may shorten the list while it runs, hence the
        // second check of the index.
        for (var i = pointer.Hovered.Count - 1; i >= 0; i--)
            if (i < pointer.Hovered.Count && !_entered.Contains(pointer.Hovered[i]))
                Leave(pointer, pointer.Hovered[i], e);
        for (var i = 0; i < _entered.Count; i++)
            if (!pointer.Hovered.Contains(_entered[i]))
                Enter(pointer, _entered[i], e);
    }

    // A held pointer enters only what it holds: nothing else lights up on the way of a drag.
    private void AddEntered(Pointer pointer, List<Component> components)
    {
        // A component with only an exit handler is gathered too, since it must be in Hovered to be
        // told later. What is left out here gets left by Look, even if it was hovered before the
        // press.
        foreach (var component in components)
            if (component is IPointerEnter or IPointerExit && component.IsActiveAndEnabled &&
                (!pointer.IsDown || pointer.Holds(component)))
                _entered.Add(component);
    }

    private static void Enter(Pointer pointer, Component component, PointerEvent e)
    {
        pointer.Hovered.Add(component);
        if (component is IPointerEnter entered)
            component.Guard(() => entered.OnPointerEnter(e));
    }

    private static void Leave(Pointer pointer, Component component, PointerEvent e)
    {
        // Removed even when disabled; only the call is skipped then.
        pointer.Hovered.Remove(component);
        if (component is IPointerExit left && component.IsActiveAndEnabled)
            component.Guard(() => left.OnPointerExit(e));
    }

    /// <summary>All are asked, also behind one that catches it.</summary>
    private static bool IsPressCaught(Node? node)
    {
        var isCaught = false;
        for (; node != null; node = node.Parent)
            foreach (var component in (List<Component>)node.Components)
                if (component is IPressCatcher catcher && component.IsActiveAndEnabled)
                    isCaught |= catcher.CatchesPress();

        return isCaught;
    }

    private static Node? FindNode<T>(Node? node)
    {
        for (; node != null; node = node.Parent)
            foreach (var component in (List<Component>)node.Components)
                if (component is T && component.IsActiveAndEnabled)
                    return node;

        return null;
    }

    /// <summary>
    /// Takes every enabled T on the nearest node that has one, and none from further up. It appends
    /// without clearing, so the caller hands in an empty list.
    /// </summary>
    private static void Catch<T>(Node? from, List<Component> into)
    {
        if (FindNode<T>(from) is not { } node)
            return;

        foreach (var component in (List<Component>)node.Components)
            if (component is T && component.IsActiveAndEnabled)
                into.Add(component);
    }

    /// <summary>
    /// Unlike Catch, a node whose components refuse this direction is passed over and its parent is
    /// asked. The walk ends once a node has added something, so the list must start empty.
    /// </summary>
    private static void CatchDrag(Node? from, Vector2 way, List<Component> into)
    {
        for (var node = from; node != null && into.Count == 0; node = node.Parent)
            foreach (var component in (List<Component>)node.Components)
                if (component is IDrag or IBeginDrag && component.IsActiveAndEnabled &&
                    (component is not IDragChoice choice || choice.TakesDrag(way)))
                    into.Add(component);
    }

    private static bool HasLost(List<Component> components)
    {
        foreach (var component in components)
            if (!component.IsActiveAndEnabled)
                return true;

        return false;
    }

    // A handler may end the capture that is being served: the list is read anew for each.
    private static void Send<T>(List<Component> targets, PointerEvent e, Action<T, PointerEvent> deliver)
    {
        for (var i = 0; i < targets.Count; i++)
        {
            var component = targets[i];
            // Checked just before each delivery, because an earlier handler may have disabled this
            // one.
            if (component is not T target || !component.IsActiveAndEnabled)
                continue;

            try
            {
                deliver(target, e);
            }
            catch (Exception exception)
            {
                // One failing handler does not keep the event from the rest.
                Guarded.Report(exception, component);
            }
        }
    }
}
