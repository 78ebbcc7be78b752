using Engine.Hosting.Headless;
using Engine.Input;
using Engine.Timing;
using Tolvane.CloudSave;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Preferences;
using Tolvane.Tests.Data;

namespace Tolvane.Tests.CloudSave;

/// <summary>A computer with its own save folder, and a folder that a cloud drive carries to others.</summary>
internal sealed class Computer : IDisposable
{
    private readonly string _cloud;

    public Computer(string cloud)
    {
        _cloud = cloud;
        Run = new SaveRun();
        Time = Run.Game.Host.Stage.AddScene("Time").Node.Add(new Ticking());
        Open();
    }

    public SaveRun Run { get; private set; }

    public CommonPrefsManager Prefs { get; private set; } = null!;

    public PlatformGamesManager Cloud { get; private set; } = null!;

    public Ticking Time { get; }

    public string? RestartSource { get; private set; }

    /// <param name="meanwhile">Happens just after the game's first look at the copy.</param>
    public void Start(Action? meanwhile = null)
    {
        RestartSource = null;
        BootDependencyEvents.OnRestartGame = source => RestartSource = source;
        Cloud = new PlatformGamesManager(new FolderSavedGames(_cloud)).With(Time);
        DependencyProvider.BindInstance<CloudSaveManager>(Cloud);
        var start = Cloud.Initialize();
        Settle();
        meanwhile?.Invoke();
        // The game waits some seconds for a drive that is not there, or has not done with its files.
        for (var second = 0; second < 12 && !Cloud.ShouldSaveToCloud() && RestartSource == null; second++)
            StandOpen(1);
        Run.Game.Wait(start);
    }

    /// <summary>The upload is over, too, when the call returns.</summary>
    public void ActAndPause()
    {
        Run.Game.Headless.Press(Key.A);
        Run.Pause();
        HeadlessGame.AwaitWorkers();
    }

    public void StandOpen(double seconds)
    {
        Run.Game.Advance(seconds, frame: 1);
        Settle();
    }

    /// <summary>What was begun on other threads ends, and whatever follows from it.</summary>
    public void Settle()
    {
        for (var quiet = 0; quiet < 4; quiet = Workers.AreBusy ? 0 : quiet + 1)
            Run.Game.Frame(0);
    }

    /// <summary>As the boot does: the old run ends, a new one reads what lies there.</summary>
    public void Restart()
    {
        Run.Files.DisableFileHandlerForGameRestart();
        DependencyProvider.UnBindAllInstances();
        Run = new SaveRun(Run.Game);
        Open();
    }

    public void Dispose() => Run.Dispose();

    private void Open()
    {
        Run.Game.Wait(DependencyProvider.BindInstance(new UserDataHandler().With()).Initialize());
        Prefs = DependencyProvider.BindInstance(new CommonPrefsManager());
        Run.Game.Wait(Prefs.Initialize());
    }
}
