/*
 * Runs the boot as a chain of tasks. OnCreated sets up the process and starts BindDependencies,
 * which waits for the configuration, builds and runs the graph of managers, then starts the game's
 * own and raises BootDependenciesBoundSignal. OnBootDependenciesBound answers that signal by
 * sending the loading bar to 100 and opening the first scene; the splash goes when both scene and
 * bar are done. Both tasks run under Attempt, which turns an exception into ShowBootFailure. The
 * static BootDependencyEvents link this class with the bar and with the restart.
 */
using System.Globalization;
using Engine.Hosting;
using Engine.Scene;
using Engine.Timing;
using Tolvane.Assets;
using Tolvane.Bridge;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Popups;
using Tolvane.Quests;
using Tolvane.Screens;
using Tolvane.Sessions;
using Tolvane.Telemetry;
using Tolvane.Tracking;

namespace Tolvane.Boot;

/// <summary>
/// Turns an empty stage into the running game: starts the managers in waves behind the splash, opens the first screen,
/// and on request takes everything down and begins again.
/// </summary>
public abstract partial class Bootloader : Component
{
    private const string NoAnswer = "The game’s service does not answer. You can play all the same.";

    /// <summary>
    /// Null until BuildGraph has run; the restart tests for that.
    /// </summary>
    private DependencyManager? _dependencyManager;

    /// <summary>Seconds from the start of the process to the first screen; told once for each process.</summary>
    public static string LoadTimeEnd { get; private set; } = "";

    public required BootloaderConfigProvider BootloaderConfigProvider { get; init; }

    /// <summary>
    /// Without a bar the splash closes as soon as the first scene is ready.
    /// </summary>
    public LoadingBar? LoadingBar { get; init; }

    /// <summary>Builds the boot scene anew on the cleared stage.</summary>
    public required Action ReloadBootScene { get; init; }

    protected abstract BootDependenciesBinder BootDependenciesBinderInstance { get; }

    protected abstract CommonPopupConfigData CommonPopupConfigDataInstance { get; }

    protected abstract GameCallbacks GameCallbacks { get; }

    protected abstract SceneTemplate FirstContentScene { get; }

    protected override void OnCreated()
    {
        // RestartGame raises this, and BindDependencies stops after the waves while it is set, so
        // each boot has to begin with it lowered.
        BootDependencyEvents.ShouldRestartGame = false;
        ApplyProcessSettings();
        GameHost.Require().Life.PauseChanged += TellPause;
        BootDependencyEvents.OnRestartGame += RestartGame;
        ShowSplashAndLoadingScreen();
        // Assigned, not added: this handler becomes the first in the list, before those that are
        // added later.
        BootDependencyEvents.BootDependenciesBoundSignal = OnBootDependenciesBound;
        DependencyProvider.BindInstance(BootDependenciesBinderInstance);
        // BindDependencies is called first and runs up to its first real wait before RunFree
        // raises RunsFree. What it throws is kept in its task and comes out in Attempt.
        Attempt(RunFree(BindDependencies(BootDependenciesBinderInstance)));
    }

    protected override void OnDestroyed() => GameHost.Require().Life.PauseChanged -= TellPause;

    protected virtual void ShowSplashAndLoadingScreen()
    {
        InAppEventsManager.SendLifeTimeOnceEvent("loading", "").FireAndForgetSafeAsync(Dudodu.Instance);
        Track.AddTracking(TrackingConstants.TRACK_DIALOG, o: TrackingConstants.TRACK_SPLASH, f: TrackingConstants.TRACK_VIEW);
    }

    /// <param name="source">What the splash had waited for.</param>
    protected virtual void HideSplashAndLoadingScreen(string source)
    {
        InAppEventsManager.SendLifeTimeOnceEvent("post_loading", "").FireAndForgetSafeAsync(Dudodu.Instance);
        Track.AddTracking(
            TrackingConstants.TRACK_DIALOG, o: TrackingConstants.TRACK_SPLASH, f: TrackingConstants.TRACK_CLOSE, g: source);
    }

    /// <summary>The game opens its first screen.</summary>
    protected virtual Task DoOnFirstSceneLoaded() => Task.CompletedTask;

    /// <summary>The start has failed for good: the player must not be left with a still picture.</summary>
    protected abstract void ShowBootFailure();

    private static void ApplyProcessSettings()
    {
        // The device's country is read from the culture, so it must be asked before that changes.
        CommonUtil.GetCountryCodeFromNative();
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        // CurrentCulture covers only the running flow; threads without a culture of their own take
        // these defaults.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        JsonDefaults.Apply();
        LoggedErrors.PlugIn(GameHost.Require());
    }

    private static void TellPause(bool paused) => BootDependencyEvents.OnApplicationPauseEvent?.Invoke(paused);

    /// <summary>
    /// The step is already running when it arrives here; this only watches how it ends. Nobody can
    /// await an async void, so the exception has to be caught here.
    /// </summary>
    private async void Attempt(Task step)
    {
        try
        {
            await step;
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            ShowBootFailure();
        }
    }

    /// <summary>The managers wait for frames, not for the screen: the loop need not keep its pace.</summary>
    private static async Task RunFree(Task work)
    {
        var host = GameHost.Require();
        host.RunsFree = true;
        try
        {
            await work;
        }
        finally
        {
            // Also on failure, or the host would keep running free behind the failure screen.
            host.RunsFree = false;
        }
    }

    private async Task BindDependencies(BootDependenciesBinder binder)
    {
        // The provider may not have begun yet: the task is looked for once a frame until it is
        // there, and only then awaited.
        while (BootloaderConfigProvider.InitializationTask == null)
            await Delay.Frame();
        await BootloaderConfigProvider.InitializationTask;
        CommonUtil.Initialize();
        binder.CreateStaticElements();
        QuestsUpdater.ClearData();
        LoadingBar?.Initialize();
        await BuildGraph(binder).RunDependencies();
        // A restart asked for during the waves ends the boot here: neither the game's later
        // managers nor the signal follow, and so no first screen opens.
        if (BootDependencyEvents.ShouldRestartGame)
            return;

        await binder.BindGameSideDependencies();
        TrackInit("loading_bar_init");
        // Each listener is run by itself through Guard. Delegates are immutable, so the loop keeps
        // the list it began with, and OnBootDependenciesBound can remove itself meanwhile.
        foreach (var listener in Delegate.EnumerateInvocationList(BootDependencyEvents.BootDependenciesBoundSignal))
            Guard.Run(listener);
    }

    private DependencyManager BuildGraph(BootDependenciesBinder binder)
    {
        ThreadDispatcher.TryCreateInstance();
        NativeCallbackHandler.TryCreateInstance();
        _dependencyManager = new DependencyManager();
        // Hooked up before the graph runs, so that no bound manager is missed in the funnel. The
        // type AssetProvider gives the step "AssetProvider".
        _dependencyManager.ManagerBound += type => TrackInit(type.Name);
        LibraryManagers.AddTo(_dependencyManager, BootloaderConfigProvider, GameCallbacks, CommonPopupConfigDataInstance);
        // The game's additions join the same graph, after those of the library.
        binder.BindGameSideDependenciesForTolvane(_dependencyManager);
        return _dependencyManager;
    }

    private void OnBootDependenciesBound()
    {
        BootDependencyEvents.OnLoadingBarProgressChanged?.Invoke(100);
        BootDependencyEvents.BootDependenciesBoundSignal -= OnBootDependenciesBound;
        // Runs up to its first awaited frame before the next line goes on, so the scene is added
        // and built by then.
        Attempt(OpenFirstScene());
        DependencyProvider.Get<GameCallbacksHandler>().SendDauTracking(false);
        Track.CheckAndSendTracking();
    }

    private async Task OpenFirstScene()
    {
        var stage = GameHost.Require().Stage;
        var scene = stage.AddScene(FirstContentScene.Name);
        FirstContentScene.Build(scene.Node);
        await Delay.Frame();
        // The built scene has had a frame before it becomes the active one.
        stage.SetActiveScene(scene);
        await DoOnFirstSceneLoaded();
        // The first screen has had its frame, and then the banner, for which all makes room: nobody shall see that, or press it.
        await Delay.Frame();
        await Delay.Frame();
        HideSplashWhenBarIsFull();
        TellLoadTime();
        // Left out when the popup about the missing connection is open already.
        if (DependencyProvider.Get<RemoteConfigManager>().HasNoAnswer && !ScreenManager.IsPopupOpen(typeof(NoInternetPopup)))
            DependencyProvider.Get<ScreenManager>().ShowToaster(NoAnswer).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private void HideSplashWhenBarIsFull()
    {
        // Scene and bar may finish in either order. FiredUiEvent is static and tells that the bar
        // came first; otherwise its completion event closes the splash later.
        if (LoadingBar == null || LoadingBar.FiredUiEvent)
            HideSplashAndLoadingScreen("scene_load");
        else
            BootDependencyEvents.OnLoadingBarUiCompleted += HideSplashAfterBar;
    }

    private void HideSplashAfterBar()
    {
        // Removes itself, so that the splash is closed once.
        BootDependencyEvents.OnLoadingBarUiCompleted -= HideSplashAfterBar;
        HideSplashAndLoadingScreen("loading_bar");
    }

    private static void TrackInit(string step) =>
        Track.AddTracking(TrackingConstants.TRACK_INIT, TrackingConstants.TRACK_INIT_FUNNEL, step);

    private static void TellLoadTime()
    {
        // The value is static and outlives a restart: once it is filled, a later boot in the same
        // process reports nothing.
        if (LoadTimeEnd.Length > 0)
            return;
        // Two decimals with a point: 12.5 seconds become "12.50".
        LoadTimeEnd = CommonUtil.Native.GetSecondsSinceStart().ToString("F2", CultureInfo.InvariantCulture);
        Track.AddTracking(TrackingConstants.TRACK_USER, c: TrackingConstants.TRACK_LOAD_TIME, f: LoadTimeEnd);
    }
}
