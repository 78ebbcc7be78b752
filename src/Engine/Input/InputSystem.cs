using System.Numerics;
using Engine.Scene;

namespace Engine.Input;

/// <summary>
/// Takes raw pointers and keys from the window or a script, finds what they hit, and delivers events in order.
/// </summary>
public sealed class InputSystem
{
    private readonly InputQueue _queue = new();

    /// <summary>Where the window or a script hands in what the player does.</summary>
    public IInputFeed Feed => _queue;

    /// <summary>Given by the window; in memory without one.</summary>
    public IClipboard Clipboard { get; set; } = new MemoryClipboard();

    /// <summary>Given by the window; null without one.</summary>
    public ITextInput? TextInput { get; set; }

    /// <summary>Pointers that are down in this frame, the mouse among them.</summary>
    public IReadOnlyList<Touch> Touches => throw new NotImplementedException();

    /// <summary>False switches all pointer events off; held pointers are cancelled.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Escape, or the back key: the topmost listener added last gets it first and answers whether it took it.</summary>
    public List<Func<bool>> BackHandlers { get; } = [];

    /// <summary>The topmost node that the pointer would hit, or null.</summary>
    public Node? HitTest(Vector2 position) => throw new NotImplementedException();

    internal void Dispatch()
    {
    }
}
