/*
 * Translates SDL's key codes and modifier masks into the engine's Key and KeyModifiers. Find asks
 * the table of named keys first, then tries letters, digits and function keys as ranges through
 * Within, and ends at Key.None.
 */
using Engine.Input;
using SDL;

namespace Engine.Windowing;

/// <summary>Names the system's keys as the stage does.</summary>
internal static class KeyMap
{
    private static readonly Dictionary<SDL_Keycode, Key> Named = new()
    {
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_SPACE] = Key.Space,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
    };

    public static Key Find(SDL_Keycode code)
    {
        if (Named.TryGetValue(code, out var key))
            return key;

        // Counts on Key listing its letters, digits and function keys in the same unbroken order
        // as SDL: SDLK_C lies 2 after SDLK_A and so becomes Key.A + 2.
        return Within(code, SDL_Keycode.SDLK_A, SDL_Keycode.SDLK_Z, Key.A)
            ?? Within(code, SDL_Keycode.SDLK_0, SDL_Keycode.SDLK_9, Key.D0)
            ?? Within(code, SDL_Keycode.SDLK_F1, SDL_Keycode.SDLK_F12, Key.F1)
            ?? Key.None;
    }

    public static KeyModifiers Modifiers(SDL_Keymod pressed)
    {
        // On macOS the Command key is reported as Control, and the key labelled Control is not
        // reported.
        var command = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        return ((pressed & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0) |
            ((pressed & command) != 0 ? KeyModifiers.Control : 0) |
            ((pressed & SDL_Keymod.SDL_KMOD_ALT) != 0 ? KeyModifiers.Alt : 0);
    }

    /// <summary>
    /// Both ends belong to the range. Outside it the answer is null, not Key.None, so that Find's
    /// chain goes on.
    /// </summary>
    private static Key? Within(SDL_Keycode code, SDL_Keycode first, SDL_Keycode last, Key start) =>
        code >= first && code <= last ? start + (int)(code - first) : null;
}
