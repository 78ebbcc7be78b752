using System.Numerics;
using Engine.Input;
using SDL;
using static SDL.SDL3;

namespace Engine.Windowing;

/// <summary>The main button of the mouse, told to the game as the player's hand moved it.</summary>
internal sealed unsafe class MouseButton(IInputFeed feed, Func<Vector2, Vector2> toCanvas)
{
    /// <summary>Nanoseconds between a release and the next press.</summary>
    private const ulong FastestClick = 30_000_000;

    private ulong _lastRelease;
    private bool _echoes;
    private bool _isStuck;

    public void Handle(in SDL_MouseButtonEvent e)
    {
        if (IsEcho(e))
            return;

        var place = toCanvas(new Vector2(e.x, e.y));
        if (e.down || _isStuck)
            feed.PointerPressed(0, place, isMouse: true);
        if (!e.down)
            feed.PointerReleased(0, place, isMouse: true);
        _isStuck = false;
    }

    /// <summary>
    /// The window is seen again. A button that was let go meanwhile still counts as held there, and its next press would not be
    /// told.
    /// </summary>
    public void Return() => _isStuck = IsHeld(SDL_GetMouseState(null, null)) && !IsHeld(SDL_GetGlobalMouseState(null, null));

    /// <summary>Tells the game of a press that the system keeps to itself after <see cref="Return"/>.</summary>
    public void Look()
    {
        if (!_isStuck || !IsHeld(SDL_GetGlobalMouseState(null, null)))
            return;

        float x, y;
        SDL_GetMouseState(&x, &y);
        _isStuck = false;
        feed.PointerPressed(0, toCanvas(new Vector2(x, y)), isMouse: true);
    }

    private static bool IsHeld(SDL_MouseButtonFlags buttons) => (buttons & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;

    /// <summary>Some window managers hand a click through twice, the second time faster than any hand.</summary>
    private bool IsEcho(in SDL_MouseButtonEvent e)
    {
        if (e.down)
            _echoes = e.timestamp - _lastRelease < FastestClick;
        else if (!_echoes)
            _lastRelease = e.timestamp;
        return _echoes;
    }
}
