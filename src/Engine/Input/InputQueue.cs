/*
 * Holds raw input in a single list, so feeding an event runs no handler. InputSystem.Dispatch
 * reads events by index from the front, then removes as many as it handled. Those that must wait
 * stay first in line for the next frame.
 */
using System.Numerics;

namespace Engine.Input;

/// <summary>Raw events in the order in which they came, until the frame takes them.</summary>
internal sealed class InputQueue : IInputFeed
{
    private readonly List<RawInput> _events = [];

    public int Count => _events.Count;

    public RawInput this[int index] => _events[index];

    /// <summary>
    /// Drops the oldest events; a count above Count throws.
    /// </summary>
    public void Remove(int count) => _events.RemoveRange(0, count);

    /// <summary>A fast mouse reports many places a frame; only the last one counts.</summary>
    public void PointerMoved(int id, Vector2 position, bool isMouse)
    {
        var moved = new RawInput(RawKind.Moved, id, position, isMouse);
        // Only the newest entry is replaced, so order against presses holds: move, press, move
        // stays three events, while two moves of one id in a row become one.
        if (_events.Count > 0 && _events[^1].Kind == RawKind.Moved && _events[^1].Id == id)
            _events[^1] = moved;
        else
            _events.Add(moved);
    }

    public void PointerPressed(int id, Vector2 position, bool isMouse) =>
        _events.Add(new RawInput(RawKind.Pressed, id, position, isMouse));

    public void PointerReleased(int id, Vector2 position, bool isMouse) =>
        _events.Add(new RawInput(RawKind.Released, id, position, isMouse));

    /// <summary>
    /// Carries no position; InputSystem uses the pointer's last one instead.
    /// </summary>
    public void PointerCancelled(int id, bool isMouse) =>
        _events.Add(new RawInput(RawKind.Cancelled, id, IsMouse: isMouse));

    public void MouseLeft() => _events.Add(new RawInput(RawKind.MouseLeft, IsMouse: true));

    public void Wheel(Vector2 position, Vector2 turn) =>
        _events.Add(new RawInput(RawKind.Wheel, 0, position, true) { Turn = turn });

    public void KeyDown(Key key, KeyModifiers modifiers, bool isRepeat) =>
        _events.Add(new RawInput(RawKind.KeyDown) { Key = new KeyPress(key, modifiers, isRepeat) });

    public void KeyUp(Key key, KeyModifiers modifiers) =>
        _events.Add(new RawInput(RawKind.KeyUp) { Key = new KeyPress(key, modifiers) });

    public void TextEntered(string text) => _events.Add(new RawInput(RawKind.Text) { Text = text });

    /// <summary>
    /// The caret travels in the Id field, and HandleKeys reads it back from there.
    /// </summary>
    public void TextComposed(string text, int caret) => _events.Add(new RawInput(RawKind.Composition, caret) { Text = text });
}
