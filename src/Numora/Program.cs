using Engine.Hosting;
using Engine.Windowing;
using Numora;
using Tolvane.Data;
using Tolvane.Services;

using var host = new GameHost();
using var folder = SaveFolderLock.TryTake(host.DataFolder);
if (folder == null)
{
    GameWindow.Tell("Numora", "Numora is already running.");
    return 2;
}

CrashLog.Begin(DataFolders.Logs);
NumoraGame.Start(host);
var icon = Path.Combine(host.ContentFolder, "art", "app-icon.svg");
return GameWindow.Run(host, new WindowOptions("Numora", "numora", icon)) ? 0 : 1;
