namespace Engine.Input;

/// <summary>Keys and typing.</summary>
public sealed partial class InputSystem
{
    /// <summary>Given by the window; in memory without one.</summary>
    public IClipboard Clipboard { get; set; } = new MemoryClipboard();

    /// <summary>Given by the window; null without one.</summary>
    public ITextInput? TextInput { get; set; }

    /// <summary>Escape, or the back key: the listener added last gets it first and answers whether it took it.</summary>
    public List<Func<bool>> BackHandlers { get; } = [];

    /// <summary>Shortcuts, asked before the keys that move the focus; the listener added last is asked first.</summary>
    public List<Func<KeyPress, bool>> KeyHandlers { get; } = [];

    private void HandleKeys(in RawInput input)
    {
        if (!_enabled || input.Kind != RawKind.KeyDown)
            return;

        var key = input.Key;
        if (Ask(KeyHandlers, key))
            return;
        if (key is { Key: Key.Escape, IsRepeat: false })
            GoBack();
    }

    private void GoBack()
    {
        for (var i = BackHandlers.Count - 1; i >= 0; i--)
            if (i < BackHandlers.Count && Guard(BackHandlers[i]))
                return;
    }

    private static bool Ask(List<Func<KeyPress, bool>> handlers, KeyPress key)
    {
        for (var i = handlers.Count - 1; i >= 0; i--)
        {
            var handler = handlers[i];
            if (Guard(() => handler(key)))
                return true;
        }

        return false;
    }

    private static bool Guard(Func<bool> handler)
    {
        try
        {
            return handler();
        }
        catch (Exception exception)
        {
            Hosting.GameHost.Report(exception, handler.Target);
            return true;
        }
    }
}
