/*
 * Starts a set of managers by hand, without the whole game, so that tests can work on progress and
 * saves. The constructor starts them one after another, and each receives those already running.
 * Restart pauses the game, drops the managers and builds new ones, so state comes back through
 * what was saved.
 */
using Engine.Hosting.Headless;
using Numora.Board;
using Numora.Chapters;
using Tests.Shared;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.Data;
using Tolvane.Metrics;
using Tolvane.Players;
using Tolvane.Preferences;

namespace Numora.Tests.Progress;

/// <summary>The managers that remember the player, on real save files and content. A restart keeps the files.</summary>
public abstract class ProgressRun : GameTest
{
    private readonly Dictionary<Type, IManager> _managers = [];

    protected ProgressRun(HeadlessOptions? options = null)
        : base(options)
    {
        JsonDefaults.Apply();
        StartAll();
    }

    /// <summary>
    /// These properties look the manager up at each call, so they give the new one after a restart.
    /// An object kept from before Restart belongs to the old set.
    /// </summary>
    internal SignalBus Signals => Get<SignalBus>();

    internal PlayerProgressManager Player => Get<PlayerProgressManager>();

    internal LevelDataObject Boards => Get<LevelProgressManager>().LevelDataObject;

    internal ChaptersProgressManager Chapters => Get<ChaptersProgressManager>();

    private protected T Get<T>()
        where T : IManager =>
        (T)_managers[typeof(T)];

    /// <summary>Goes to the background, is ended there, and starts again.</summary>
    protected void Restart()
    {
        // The pause must come while the managers are still bound and running, as it stands for the
        // moment the player leaves the game.
        Get<OrrinLifeCycleHandler>().DoOnApplicationPause(true);
        StopAll();
        StartAll();
    }

    public override void Dispose()
    {
        Get<CommonDataHandler>().Freeze();
        StopAll();
        base.Dispose();
    }

    private void StartAll()
    {
        // The order matters: a manager finds in its dependencies just those started above it.
        Start(new SignalBus());
        Start(new OrrinLifeCycleHandler());
        Start(new CommonDataHandler());
        Start(new UserDataHandler());
        Start(new CommonPrefsManager());
        Start(new PeriodicMetricsManager());
        Start(new AssetProvider(new BootloaderConfigProvider()));
        Start(new PlayerProgressManager());
        Start(new LevelProgressManager());
        Start(new ChaptersProgressManager());
        Start(new TileRegistry());
        Start(new CellFontSizeManager());
    }

    private void Start<T>(T manager)
        where T : class, IManager
    {
        manager.SetDependencies(_managers);
        // Initialisation is run to its end before the manager is bound, so the next one never
        // meets a half-started one.
        Game.Finish(manager.Initialize());
        DependencyProvider.BindInstance(manager);
        _managers[typeof(T)] = manager;
    }

    private void StopAll()
    {
        DependencyProvider.UnBindAllInstances();
        _managers.Clear();
    }
}
