using System.Numerics;

namespace Engine.Input;

/// <summary>Raw events of one kind or another, kept until the frame takes them.</summary>
internal sealed class InputQueue : IInputFeed
{
    private List<RawInput> _filling = [];
    private List<RawInput> _taken = [];

    /// <summary>Everything since the last call; valid until the next one.</summary>
    public List<RawInput> Take()
    {
        (_filling, _taken) = (_taken, _filling);
        _filling.Clear();
        return _taken;
    }

    public void PointerMoved(int id, Vector2 position, bool isMouse) =>
        _filling.Add(new RawInput(RawKind.Moved, id, position, isMouse));

    public void PointerPressed(int id, Vector2 position, bool isMouse) =>
        _filling.Add(new RawInput(RawKind.Pressed, id, position, isMouse));

    public void PointerReleased(int id, Vector2 position, bool isMouse) =>
        _filling.Add(new RawInput(RawKind.Released, id, position, isMouse));

    public void PointerCancelled(int id) => _filling.Add(new RawInput(RawKind.Cancelled, id));

    public void MouseLeft() => _filling.Add(new RawInput(RawKind.MouseLeft, IsMouse: true));

    public void Wheel(Vector2 position, Vector2 turn) =>
        _filling.Add(new RawInput(RawKind.Wheel, 0, position, true) { Turn = turn });

    public void KeyDown(Key key, KeyModifiers modifiers, bool isRepeat) =>
        _filling.Add(new RawInput(RawKind.KeyDown) { Key = new KeyPress(key, modifiers, isRepeat) });

    public void KeyUp(Key key, KeyModifiers modifiers) =>
        _filling.Add(new RawInput(RawKind.KeyUp) { Key = new KeyPress(key, modifiers) });

    public void TextEntered(string text) => _filling.Add(new RawInput(RawKind.Text) { Text = text });

    public void TextComposed(string text, int caret) => _filling.Add(new RawInput(RawKind.Composition, caret) { Text = text });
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

/// <param name="Kind">Which of the feed's calls it was.</param>
/// <param name="Id">The pointer, or the caret of a composition.</param>
/// <param name="Position">On the canvas.</param>
/// <param name="IsMouse">Hovers, and is released only by its button.</param>
internal readonly record struct RawInput(RawKind Kind, int Id = 0, Vector2 Position = default, bool IsMouse = false)
{
    public Vector2 Turn { get; init; }

    public KeyPress Key { get; init; }

    public string Text { get; init; } = "";
}
