using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Hosting;
using SDL;
using static SDL.SDL3;

namespace Engine.Windowing;

/// <summary>The window of a game: makes it, steps the game frame by frame and closes with it.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const int SmallestWidth = 300;
    private const int SmallestHeight = 360;

    private readonly GameHost _host;
    private readonly SDL_Window* _window;
    private readonly EventPump _events;
    private readonly FramePacer _pacer;
    private readonly SdlDesktop _desktop;
    private readonly GCHandle _self;
    private readonly PlacementKeeper _place;
    private IPresenter _presenter;
    private long _shown;
    private bool _exposed = true;
    private bool _inFrame;
    private bool _works;
    private volatile bool _isResting;
    private bool _hasRested;
    private bool? _pacedByDisplay;

    private GameWindow(GameHost host, WindowOptions options)
    {
        _host = host;
        var reference = host.Stage.Reference;
        var place = WindowPlacement.Find(host.DataFolder, options.FirstShape ?? reference.X / reference.Y);
        _window = Open(options, place);
        _place = new PlacementKeeper(_window, place);
        _presenter = FindPresenter();
        _desktop = new SdlDesktop(_window, host, options);
        _pacer = new FramePacer(host);
        _events = new EventPump(_window, host);
        _events.Exposed += () => _exposed = true;
        _events.ContextLost += ReplacePresenter;
        _events.FullScreenAsked += SwitchFullScreen;
        host.Desktop = _desktop;
        host.Input.Clipboard = _desktop;
        host.Input.TextInput = _desktop;
        host.Called += WakeFromRest;
        _self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&DrawWhileResizing, GCHandle.ToIntPtr(_self));
    }

    /// <summary>Runs the game until it is closed. Answers false, with a line in the log, where no window can be opened.</summary>
    /// <param name="host">The game.</param>
    /// <param name="options">What the window is like.</param>
    /// <param name="begin">Called once the window is open and the stage has its size, before the first frame.</param>
    public static bool Run(GameHost host, WindowOptions options, Action? begin = null)
    {
        SDL_SetAppMetadata(options.Title, null, options.AppId);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            host.Errors.Log($"No window can be opened: {SDL_GetError()}");
            return false;
        }

        // A puzzle that lies open must not keep the screen awake.
        SDL_EnableScreenSaver();
        try
        {
            using var window = new GameWindow(host, options);
            using var ended = QuitOn(PosixSignal.SIGTERM, host);
            using var interrupted = QuitOn(PosixSignal.SIGINT, host);
            using var hungUp = QuitOn(PosixSignal.SIGHUP, host);
            window.FollowSize();
            begin?.Invoke();
            window.Show();
            window.RunFrames();
            window.Close();
            return true;
        }
        catch (WindowException exception)
        {
            host.Errors.Log(exception.Message);
            return false;
        }
        finally
        {
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        }
    }

    /// <summary>Tells the player something without a game, and waits until it was read.</summary>
    public static void Tell(string title, string message)
    {
        // The plain boxes of some desktops have no other apostrophe.
        message = message.Replace('’', '\'');
        Console.Error.WriteLine(message);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, message, null);
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&DrawWhileResizing, GCHandle.ToIntPtr(_self));
        _self.Free();
        _host.Called -= WakeFromRest;
        _host.Renderer.UseContext(null);
        _desktop.Dispose();
        _presenter.Dispose();
        SDL_DestroyWindow(_window);
    }

    /// <summary>The end of the player's session closes the game as its window does: with everything saved.</summary>
    private static PosixSignalRegistration QuitOn(PosixSignal signal, GameHost host) =>
        PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = true;
            host.Life.RequestQuit();
        });

    /// <summary>Only with its first picture, so that no black window greets the player.</summary>
    private void Show()
    {
        _host.Step(_pacer.BeginFrame());
        // Not earlier: finding a way to draw may have made the window anew.
        var place = _place.Latest;
        var room = place.FirstRoom();
        SDL_SetWindowPosition(_window, room.x, room.y);
        if (place.Maximised)
            SDL_MaximizeWindow(_window);
        SDL_ShowWindow(_window);
        // Some desktops open it no larger than the main screen, wherever it stands.
        SDL_SetWindowSize(_window, room.w, room.h);
        // Some systems hang where a hidden window is asked for it.
        if (place.FullScreen)
            SDL_SetWindowFullscreen(_window, true);
        // Seen once it leaves full screen.
        SDL_SetWindowBordered(_window, true);
        Present();
    }

    private void RunFrames()
    {
        while (!_host.Life.QuitRequested)
        {
            _events.Run();
            _host.Life.Pause(IsAway);
            if (_host.Life.IsPaused)
            {
                _events.WaitAndRun(FramePacer.PausedInterval);
                if (!IsAway)
                    _events.Return();
                _pacer.Skip();
                _host.Step(0);
                continue;
            }

            Frame();
            if (_host.Rest > 0)
            {
                Rest();
                continue;
            }

            if (_pacer.TimeLeft > 0)
                _events.WaitAndRun(_pacer.TimeLeft);
            if (_pacer.LeastTimeLeft is > 0 and var rest)
                SDL_DelayNS((ulong)(rest * 1e9));
        }
    }

    /// <summary>
    /// Sleeps while nothing happens. The time slept has a frame of its own, before the game hears what the player did: what that
    /// sets in motion begins at its beginning.
    /// </summary>
    private void Rest()
    {
        MemoryAtStart.End();
        _isResting = true;
        _hasRested = true;
        // Asked again: another thread may have called just before the flag was set.
        if (_host.Rest is > 0 and var seconds)
            EventPump.Wait(seconds);
        _isResting = false;
        Frame();
        _hasRested = false;
    }

    private void WakeFromRest()
    {
        if (_isResting)
            EventPump.Wake();
    }

    /// <summary>Minimised or hidden; a window that merely lies behind others goes on.</summary>
    private bool IsAway =>
        (SDL_GetWindowFlags(_window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) != 0;

    private void Frame()
    {
        _inFrame = true;
        FollowSize();
        _place.Follow();
        PaceBy(display: !_host.RunsFree);
        _host.Renderer.IsHeld = _host.RunsFree && !_pacer.IsPictureDue;
        _host.Step(_pacer.BeginFrame(), _hasRested);
        if (_exposed || _shown != _host.Renderer.DrawCount)
            Present();
        _inFrame = false;
    }

    private void PaceBy(bool display)
    {
        if (_pacedByDisplay == display)
            return;

        _pacedByDisplay = display;
        _presenter.WaitForDisplay(display);
    }

    private void Present()
    {
        _exposed = false;
        _shown = _host.Renderer.DrawCount;
        _pacer.BeginPicture();
        if (_presenter.Present(_host.Renderer, (int)_host.Stage.PixelSize.X, (int)_host.Stage.PixelSize.Y))
            _works = true;
        else
            ReplacePresenter();
        _pacer.EndPicture();
    }

    /// <summary>The game saves and ends; whoever hangs is not waited for longer than a few seconds.</summary>
    private void Close()
    {
        _place.Follow();
        _place.Latest.Write(_host.DataFolder);
        SDL_HideWindow(_window);
        var work = Task.WhenAll(_host.Life.Quit());
        for (var left = 5.0; left > 0 && !work.IsCompleted; left -= FramePacer.PausedInterval / 10)
        {
            _host.Step(0);
            _events.WaitAndRun(FramePacer.PausedInterval / 10);
        }
    }

    private void SwitchFullScreen()
    {
        var isFull = (SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        SDL_SetWindowFullscreen(_window, !isFull);
        if (!isFull)
            return;

        var place = _place.Latest;
        SDL_SetWindowPosition(_window, place.X, place.Y);
        SDL_SetWindowSize(_window, place.Width, place.Height);
    }

    private static SDL_Window* Open(WindowOptions options, WindowPlacement place)
    {
        GlPresenter.AskForContext();
        var room = place.FirstRoom();
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        // A frame around the whole screen would be seen for a moment, and some systems take that for full screen already.
        if (place.FullScreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_BORDERLESS;
        var window = SDL_CreateWindow(options.Title, room.w, room.h, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null)
            window = SDL_CreateWindow(options.Title, room.w, room.h, flags);
        if (window == null)
            throw new WindowException($"No window can be opened: {SDL_GetError()}");

        SDL_SetWindowMinimumSize(window, SmallestWidth, SmallestHeight);
        if (options.Icon != null)
            WindowIcon.Set(window, options.Icon);
        return window;
    }

    private IPresenter FindPresenter(bool useCard = true)
    {
        var onCard = useCard ? GlPresenter.TryCreate(_window) : null;
        var presenter = onCard ?? (IPresenter?)MemoryPresenter.TryCreate(_window) ??
            throw new WindowException($"The window cannot be drawn on: {SDL_GetError()}");
        _host.Renderer.UseContext(onCard?.Context);
        _host.Errors.Log($"Drawing with {presenter.Name}.");
        return presenter;
    }

    /// <summary>
    /// Pictures and texts are kept in memory, so a new start on the graphics card is all it takes. A card that fails at
    /// its first picture is not asked again.
    /// </summary>
    private void ReplacePresenter()
    {
        _host.Renderer.UseContext(null);
        _presenter.Dispose();
        _presenter = FindPresenter(useCard: _works);
        _works = false;
        _pacedByDisplay = null;
        _exposed = true;
        _host.RequestDraw();
    }

    private void FollowSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        var size = new Vector2(width, height);
        if (_host.Stage.PixelSize != size && width > 0 && height > 0)
            _host.Stage.PixelSize = size;
    }

    /// <summary>Some systems hold the program while the window's edge is dragged; frames go on from in here.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool DrawWhileResizing(nint self, SDL_Event* e)
    {
        const int live = 1;
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == live &&
            GCHandle.FromIntPtr(self).Target is GameWindow { _inFrame: false } window && window._host.MainThread.IsCurrent)
        {
            window.Frame();
        }

        return true;
    }
}

/// <summary>The system gives no window, or none that can be drawn on.</summary>
internal sealed class WindowException(string message) : Exception(message);
