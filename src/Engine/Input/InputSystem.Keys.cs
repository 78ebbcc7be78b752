using System.Numerics;
using Engine.Running;
using Engine.Scene;

namespace Engine.Input;

public sealed partial class InputSystem
{
    private const int PageNotches = 6;

    /// <summary>Given by the window; in memory without one.</summary>
    public IClipboard Clipboard { get; set; } = new MemoryClipboard();

    /// <summary>Given by the window; null without one.</summary>
    public ITextInput? TextInput { get; set; }

    /// <summary>Escape, or the back key: the listener added last gets it first and answers whether it took it.</summary>
    public List<Func<bool>> BackHandlers { get; } = [];

    /// <summary>
    /// Shortcuts, asked after who has the focus and before the keys that move it; the listener added last is asked first.
    /// </summary>
    public List<Func<KeyPress, bool>> KeyHandlers { get; } = [];

    public KeyboardFocus Focus => field ??= new KeyboardFocus(this, _stage);

    private void HandleKeys(in RawInput input)
    {
        if (!Enabled)
            return;

        if (input.Kind == RawKind.KeyDown)
            Press(input.Key);
        else if (Focus.Current is ITextTarget target && input.Text is { } text)
            Type(target, input.Kind, text, input.Id);
    }

    private void Press(KeyPress press)
    {
        if (Focus.Press(press) || Ask(KeyHandlers, press))
            return;

        switch (press.Key)
        {
            case Key.Escape when !press.IsRepeat:
                if (!LetGoOfDragged())
                    GoBack();
                break;
            case Key.Tab:
                Focus.MoveInOrder(press.Modifiers.HasFlag(KeyModifiers.Shift));
                break;
            default:
                Steer(press.Key);
                break;
        }
    }

    private void Steer(Key key)
    {
        var (direction, isPage) = key switch
        {
            Key.Left => (-Vector2.UnitX, false),
            Key.Right => (Vector2.UnitX, false),
            Key.Up => (Vector2.UnitY, false),
            Key.Down => (-Vector2.UnitY, false),
            Key.PageUp => (Vector2.UnitY, true),
            Key.PageDown => (-Vector2.UnitY, true),
            _ => default,
        };
        // To the side there are buttons that leaf; a key at the end of a row must not.
        if (direction != default && (isPage || !Focus.MoveTowards(direction) && direction.X == 0))
            Scroll(direction * (isPage ? PageNotches : 1));
    }

    private void Scroll(Vector2 turn)
    {
        var from = Focus.Current?.Node ?? HitTest(_stage.Size / 2);
        _router.Wheel(from, new PointerEvent { Position = _stage.Size / 2, Scroll = turn });
    }

    private static void Type(ITextTarget target, RawKind kind, string text, int caret)
    {
        var component = (Component)target;
        if (kind == RawKind.Text)
            component.Guard(() => target.OnText(text));
        else if (kind == RawKind.Composition)
            component.Guard(() => target.OnComposition(text, caret));
    }

    /// <summary>What hangs on a pointer goes back to where it was.</summary>
    private bool LetGoOfDragged()
    {
        var dragging = _pointers.FindAll(pointer => pointer is { IsDown: true, IsDragTaken: true });
        dragging.ForEach(_router.Cancel);
        return dragging.Count > 0;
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
            if (i >= handlers.Count)
                continue;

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
            Guarded.Report(exception, handler.Target);
            return true;
        }
    }
}
