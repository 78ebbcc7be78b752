using Engine.Audio;
using Engine.Drawing;
using Engine.Input;
using Engine.Running;
using Engine.Scene;
using Engine.Timing;
using Engine.Typography;

namespace Engine.Hosting;

/// <summary>
/// One game: everything process-wide hangs here and dies with it. There is one at a time in a process. The window
/// loop or a test steps it frame by frame.
/// </summary>
public sealed partial class GameHost : IDisposable
{
    private readonly HostOptions _options;
    private readonly SynchronizationContext? _formerContext;

    public GameHost(HostOptions? options = null)
    {
        if (Current != null)
            throw new InvalidOperationException("A game is already running in this process.");

        Current = this;
        _options = options ?? new HostOptions();
        _formerContext = SynchronizationContext.Current;
        Errors = _options.Errors;
        Clock = Part<GameClock>.Set(new GameClock(_options.Time));
        Life = new LifeCycle(Clock);
        Layout = Part<LayoutManager>.Set(new LayoutManager());
        Components = Part<ComponentLoop>.Set(new ComponentLoop());
        Stage = Part<Stage>.Set(new Stage());
        Renderer = Part<Renderer>.Set(new Renderer());
        Audio = Part<AudioMixer>.Set(new AudioMixer());
        Input = Part<InputSystem>.Set(new InputSystem(Stage, Layout, Clock, Renderer));
        Part<Fonts>.Set(new Fonts(Path.Combine(ContentFolder, "font"), Path.Combine(ContentFolder, "art")));
        // Places of waiting clicks and held pointers are those of the former canvas.
        Stage.Reshaped += Input.Interrupt;
        BeginRun();
    }

    /// <summary>The game ends, also where <see cref="Life"/> did not say so: what was kept for the whole process is cleared now.</summary>
    public event Action? Ending;

    public static GameHost? Current { get; private set; }

    public IErrorSink Errors
    {
        get;
        set => field = Part<IErrorSink>.Set(value);
    }

    public GameClock Clock { get; }

    /// <summary>Pause, resume, focus and quit.</summary>
    public LifeCycle Life { get; }

    public Stage Stage { get; }

    public LayoutManager Layout { get; }

    public RoutineRunner Routines { get; private set; } = null!;

    public MainThread MainThread { get; private set; } = null!;

    /// <summary>Cancelled when this run of the game ends, by a restart or the end of the program.</summary>
    public CancellationToken RunToken => _run.Token;

    /// <summary>Root folder of the program's content.</summary>
    public string ContentFolder => _options.ContentFolder;

    /// <summary>Folder for everything that is the player's.</summary>
    public string DataFolder => _options.DataFolder;

    /// <summary>Folder for what the maker's games share.</summary>
    public string FamilyFolder => _options.FamilyFolder;

    /// <summary>Where the game is played, if that is not for the system to say.</summary>
    public string? Country => _options.Country;

    public static GameHost Require() => Current ?? throw new InvalidOperationException("No game is running.");

    public static void Report(Exception exception, object? source) => Guarded.Report(exception, source);

    /// <summary>
    /// Ends this run and begins the next in the same process: every scene that does not persist, every routine, tween
    /// and pending await goes; then <paramref name="boot"/> starts the new run. Takes effect at the end of the frame.
    /// </summary>
    public void Restart(Action boot) => _restart = boot;

    public void Dispose()
    {
        if (Current != this)
            return;

        Ending?.Invoke();
        EndRun();
        Stage.Clear(includingPersistent: true);
        DisposeServices();
        Current = null;
        Parts.Forget();
        SynchronizationContext.SetSynchronizationContext(_formerContext);
    }
}
