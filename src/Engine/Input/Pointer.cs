using System.Numerics;
using Engine.Scene;

namespace Engine.Input;

/// <summary>One mouse or finger, and who has caught it. Captures follow the components, wherever they are moved.</summary>
internal sealed class Pointer(int id, bool isMouse)
{
    public int Id => id;

    public bool IsMouse => isMouse;

    public bool IsDown { get; set; }

    /// <summary>The mouse is in the window, or the finger on the screen.</summary>
    public bool IsPresent { get; set; }

    public Vector2 Position { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>The topmost node under the pointer.</summary>
    public Node? Hit { get; set; }

    public Node? PressHit { get; set; }

    /// <summary>Who got the down and waits for the up.</summary>
    public List<Component> Pressed { get; } = [];

    /// <summary>Who gets a click if the up comes over it.</summary>
    public List<Component> Clicked { get; } = [];

    public List<Component> Dragged { get; } = [];

    /// <summary>Since it went down; still known when it is lifted.</summary>
    public bool IsDragTaken { get; set; }

    public List<Component> Hovered { get; } = [];

    public bool Holds(Component component) =>
        Pressed.Contains(component) || Clicked.Contains(component) || Hovered.Contains(component);

    public void LetGo()
    {
        IsDown = false;
        PressHit = null;
        Pressed.Clear();
        Clicked.Clear();
        Dragged.Clear();
    }
}
