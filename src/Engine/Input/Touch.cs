using System.Numerics;

namespace Engine.Input;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled,
}

/// <summary>A pointer that is down in this frame; the mouse counts as a touch.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, bool IsMouse);
