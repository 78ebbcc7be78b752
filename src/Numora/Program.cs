using Engine.Hosting;
using Engine.Windowing;
using Numora;
using Numora.Boot;
using Tolvane.Data;
using Tolvane.Services;

var options = new HostOptions();
Headstart.Begin(options.ContentFolder);
using var host = new GameHost(options);
using var folder = SaveFolderLock.TryTake(host.DataFolder);
if (folder == null)
{
    GameWindow.Tell("Numora", "Numora is already running.");
    return 2;
}

CrashLog.Begin(DataFolders.Logs);
var icon = Path.Combine(host.ContentFolder, "art", "app-icon.svg");
var hasRun = GameWindow.Run(host, new WindowOptions("Numora", "numora", icon), () => NumoraGame.Start(host));
UnsavedProgress.TellBeforeEnd(message => GameWindow.Tell("Numora", message));
return hasRun ? 0 : 1;
