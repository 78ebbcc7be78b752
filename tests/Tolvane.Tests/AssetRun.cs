using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.Data;

namespace Tolvane.Tests;

/// <summary>A game whose signals, save files and content are there for managers to start on.</summary>
internal sealed class AssetRun : IDisposable
{
    /// <param name="game">The game to use; a new one when not given.</param>
    /// <param name="settings">The boot's configuration assets.</param>
    public AssetRun(GameRun? game = null, params object[] settings)
    {
        Game = game ?? new GameRun();
        Tracks = new RecordedTracks();
        ThreadDispatcher.TryCreateInstance();
        Bus = DependencyProvider.BindInstance(new SignalBus());
        Files = DependencyProvider.BindInstance(new CommonDataHandler().With(new OrrinLifeCycleHandler()));
        var provider = new BootloaderConfigProvider { Assets = settings };
        Game.Host.Stage.AddScene("Boot").Node.Add(provider);
        Assets = DependencyProvider.BindInstance(new AssetProvider(provider));
        Game.Wait(Assets.Initialize());
    }

    public GameRun Game { get; }

    public SignalBus Bus { get; }

    public CommonDataHandler Files { get; }

    public AssetProvider Assets { get; }

    public RecordedTracks Tracks { get; }

    /// <summary>Hands a manager what is there, starts it and binds it.</summary>
    public T Start<T>(T manager, params IManager[] others)
        where T : class, IManager
    {
        Game.Wait(manager.With(others).Initialize());
        return DependencyProvider.BindInstance(manager);
    }

    public void Dispose() => Game.Dispose();
}
