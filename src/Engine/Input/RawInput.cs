using System.Numerics;

namespace Engine.Input;

/// <param name="Kind">Which of the feed's calls it was.</param>
/// <param name="Id">The pointer, or the caret of a composition.</param>
/// <param name="Position">On the canvas.</param>
/// <param name="IsMouse">Hovers without being pressed.</param>
internal readonly record struct RawInput(RawKind Kind, int Id = 0, Vector2 Position = default, bool IsMouse = false)
{
    public Vector2 Turn { get; init; }

    public KeyPress Key { get; init; }

    public string? Text { get; init; }
}

internal enum RawKind
{
    Moved,
    Pressed,
    Released,
    Cancelled,
    MouseLeft,
    Wheel,
    KeyDown,
    KeyUp,
    Text,
    Composition,
}
