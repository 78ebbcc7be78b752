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

/// <summary>A pointer that is down, or was lifted in this frame; the held mouse counts as a touch.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, bool IsMouse);
