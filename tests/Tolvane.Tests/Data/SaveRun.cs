using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.Data;

namespace Tolvane.Tests.Data;

/// <summary>A game whose save files are open for business.</summary>
internal sealed class SaveRun : IDisposable
{
    public SaveRun(GameRun? game = null)
    {
        Game = game ?? new GameRun();
        Life = DependencyProvider.BindInstance(new OrrinLifeCycleHandler());
        Files = DependencyProvider.BindInstance(new CommonDataHandler().With());
        Game.Finish(Life.Initialize());
        Game.Finish(Files.Initialize());
        Directory.CreateDirectory(DataFolders.Saves);
    }

    public GameRun Game { get; }

    public OrrinLifeCycleHandler Life { get; }

    public CommonDataHandler Files { get; }

    public static string PathOf(string name) => Path.Combine(DataFolders.Saves, name);

    /// <summary>A file that may be replaced at this very moment: empty where it is not there yet, or kept from being read.</summary>
    public static string ReadNow(string path)
    {
        try
        {
            using var text = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
            return text.ReadToEnd();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    /// <summary>As the window does when it is minimised or closed: everything is on disk afterwards.</summary>
    public void Pause() => Life.DoOnApplicationPause(true);

    public void Dispose() => Game.Dispose();
}
