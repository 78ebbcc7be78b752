using System.Numerics;

namespace Engine.Input;

/// <summary>
/// Where raw events come in, from the window as from a script. They wait for the next frame and are handled there in
/// the order in which they came; a press lasts one frame at least. Positions are canvas units from the lower left corner,
/// y up.
/// </summary>
/// <remarks>Pointer 0 is the mouse or the first finger.</remarks>
public interface IInputFeed
{
    /// <summary>Moved, pressed or not; a finger only moves while it is down.</summary>
    void PointerMoved(int id, Vector2 position, bool isMouse);

    /// <summary>The finger came down, or the main mouse button.</summary>
    void PointerPressed(int id, Vector2 position, bool isMouse);

    void PointerReleased(int id, Vector2 position, bool isMouse);

    /// <summary>The system has taken the pointer away: the press ends without a click.</summary>
    void PointerCancelled(int id, bool isMouse);

    /// <summary>The mouse has left the window: nothing is hovered any more. A held button stays held.</summary>
    void MouseLeft();

    /// <param name="position">Where the mouse is.</param>
    /// <param name="turn">Notches: y up (away from the player), x right.</param>
    void Wheel(Vector2 position, Vector2 turn);

    void KeyDown(Key key, KeyModifiers modifiers = KeyModifiers.None, bool isRepeat = false);

    void KeyUp(Key key, KeyModifiers modifiers = KeyModifiers.None);

    /// <summary>Finished text, of a key or an input method.</summary>
    void TextEntered(string text);

    /// <summary>Unfinished text of an input method; empty ends it.</summary>
    /// <param name="text">What is being composed.</param>
    /// <param name="caret">Place of the input method's caret in it, in characters.</param>
    void TextComposed(string text, int caret);
}
