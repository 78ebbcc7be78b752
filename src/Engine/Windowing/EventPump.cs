/*
 * Takes events from SDL's queue and turns them into calls on the game's life cycle and input feed,
 * or into its own events for the window. Run and WaitAndRun pass each one to Handle, which deals
 * with the window's and leaves the rest to HandleInput; fingers go on to Touch. Places are
 * converted to stage coordinates before the feed sees them. Run empties the queue before it lets
 * the mouse button have its look, so that look comes after all waiting input. Fingers keep their
 * numbers in _fingers between events.
 */
using System.Numerics;
using Engine.Hosting;
using Engine.Input;
using SDL;
using static SDL.SDL3;

namespace Engine.Windowing;

/// <summary>Hands the window's events to the game.</summary>
internal sealed unsafe class EventPump(SDL_Window* window, GameHost host)
{
    /// <summary>
    /// The index is the pointer number given to the feed, and a default entry is a free number.
    /// Entries are not removed, since that would renumber fingers still down.
    /// </summary>
    private readonly List<SDL_FingerID> _fingers = [];

    /// <summary>The window shows something else now: the picture has to be handed over again.</summary>
    public event Action? Exposed;

    /// <summary>Everything on the graphics card is gone.</summary>
    public event Action? ContextLost;

    /// <summary>The player wants full screen, or out of it.</summary>
    public event Action? FullScreenAsked;

    /// <summary>
    /// Made on first use, because an initialiser could not refer to Feed and Place of this
    /// instance.
    /// </summary>
    private MouseButton Mouse => field ??= new MouseButton(Feed, place => Place(place.X, place.Y));

    private IInputFeed Feed => host.Input.Feed;

    public void Run()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Handle(e);
        Mouse.Look();
    }

    /// <summary>The window was minimised or hidden, and is no more.</summary>
    public void Return() => Mouse.Return();

    /// <summary>Waits until something happens, so many seconds at most, and leaves it for later.</summary>
    public static void Wait(double seconds) => SDL_WaitEventTimeout(null, (int)Math.Ceiling(seconds * 1000));

    /// <summary>Ends a wait, from any thread.</summary>
    public static void Wake()
    {
        // Carries nothing: no case in Handle or HandleInput matches it, so its arrival is its
        // whole effect.
        var call = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_USER };
        // SDL copies the event into its queue, so a local variable is enough, and it allows this
        // call from any thread.
        SDL_PushEvent(&call);
    }

    /// <summary>Waits until something happens, so many seconds at most, and handles it.</summary>
    public void WaitAndRun(double seconds)
    {
        SDL_Event e;
        // The cast cuts off fractions, so 0.0004 s would become 0; at least one millisecond is
        // waited. The event is taken out of the queue here and has to be handled before Run goes
        // on to those behind it.
        if (SDL_WaitEventTimeout(&e, Math.Max(1, (int)(seconds * 1000))))
            Handle(e);
        // Also after a wait in vain, so that the mouse button gets its look.
        Run();
    }

    private void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                // Only a request: the window stays until the game's loop sees it.
                host.Life.RequestQuit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                host.Life.Focus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                host.Life.Focus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                Exposed?.Invoke();
                break;
            // Whichever of these comes, the listener is told the same, even if only the render
            // targets were lost.
            case SDL_EventType.SDL_EVENT_RENDER_DEVICE_RESET:
            case SDL_EventType.SDL_EVENT_RENDER_DEVICE_LOST:
            case SDL_EventType.SDL_EVENT_RENDER_TARGETS_RESET:
                ContextLost?.Invoke();
                break;
            default:
                HandleInput(e);
                break;
        }
    }

    private void HandleInput(in SDL_Event e)
    {
        switch (e.Type)
        {
            // SDL also makes mouse events out of touches. They are left out here, as the same
            // touch arrives as a finger event and would count twice. Number 0 can belong to the
            // first finger too; isMouse tells them apart.
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when e.motion.which != SDL_TOUCH_MOUSEID:
                Feed.PointerMoved(0, Place(e.motion.x, e.motion.y), isMouse: true);
                break;
            // The condition holds for both down and up. Other buttons match no case and are
            // dropped.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP
                when e.button.Button == SDLButton.SDL_BUTTON_LEFT && e.button.which != SDL_TOUCH_MOUSEID:
                Mouse.Handle(e.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Feed.Wheel(Place(e.wheel.mouse_x, e.wheel.mouse_y), new Vector2(e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                Feed.MouseLeft();
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION or
                SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(e.tfinger);
                break;
            // Not for the game: Enter would also press the main button.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when SwitchesFullScreen(e.key):
                // A held key repeats, which would switch back and forth. The repeats still end
                // here and do not reach the feed as key presses.
                if (!e.key.repeat)
                    FullScreenAsked?.Invoke();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Feed.KeyDown(KeyMap.Find(e.key.key), KeyMap.Modifiers(e.key.mod), e.key.repeat);
                break;
            // Releases are not filtered, so the feed also hears one for a key whose press switched
            // full screen.
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Feed.KeyUp(KeyMap.Find(e.key.key), KeyMap.Modifiers(e.key.mod));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Feed.TextEntered(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                // SDL gives a start of -1 where none is set, which becomes 0.
                Feed.TextComposed(e.edit.GetText() ?? "", Math.Max(0, e.edit.start));
                break;
        }
    }

    private static bool SwitchesFullScreen(in SDL_KeyboardEvent e) =>
        KeyMap.Find(e.key) is var key &&
        (key == Key.F11 || (key == Key.Enter && KeyMap.Modifiers(e.mod).HasFlag(KeyModifiers.Alt)));

    private void Touch(in SDL_TouchFingerEvent e)
    {
        // Looked up before the entry is freed below, so that a finger going up still has its
        // number.
        var id = NumberOf(e);
        if (id < 0)
            return;

        // SDL gives fingers as a share of the window, 0 to 1, so the size in pixels is the factor
        // and not the density: 0.5 across 1200 pixels is 600.
        var place = host.Stage.FromPixel(new Vector2(e.x, e.y) * host.Stage.PixelSize);
        switch (e.type)
        {
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Feed.PointerPressed(id, place, isMouse: false);
                return;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Feed.PointerMoved(id, place, isMouse: false);
                return;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Feed.PointerReleased(id, place, isMouse: false);
                break;
            default:
                Feed.PointerCancelled(id, isMouse: false);
                break;
        }

        // Reached only when a finger has gone up or was cancelled; down and motion return above
        // and keep their number.
        _fingers[id] = default;
    }

    /// <summary>Fingers are numbered from 0 in the order in which they came down; -1 for one that never did.</summary>
    private int NumberOf(in SDL_TouchFingerEvent e)
    {
        var known = _fingers.IndexOf(e.fingerID);
        if (known >= 0 || e.type != SDL_EventType.SDL_EVENT_FINGER_DOWN)
            return known;

        // Freed numbers are used first. With fingers 0 and 1 down, lifting 0 leaves the other at
        // 1, and the next finger becomes 0. SDL uses no finger ID of 0, so default cannot be a
        // real finger.
        var free = _fingers.IndexOf(default);
        if (free < 0)
        {
            _fingers.Add(e.fingerID);
            return _fingers.Count - 1;
        }

        _fingers[free] = e.fingerID;
        return free;
    }

    /// <summary>
    /// The mouse comes in window coordinates, which differ from pixels on dense screens: at a
    /// density of 2, x 100 is pixel 200.
    /// </summary>
    private Vector2 Place(float x, float y) => host.Stage.FromPixel(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));
}
