/*
 * Starts the game and answers with an exit code: 0 after a run, 1 if the window did not run, 2 if
 * the game is already running, 3 if the save folder can't be written. The folder's lock is taken
 * before the crash log and the window begin.
 */
using Engine.Hosting;
using Engine.Windowing;
using Numora;
using Numora.Boot;
using Tolvane.Data;
using Tolvane.Services;

MemoryAtStart.Begin();
var options = new HostOptions();
CompiledBefore.Use(options.DataFolder);
Headstart.Begin(options.ContentFolder);
using var host = new GameHost(options);
SaveFolderLock? taken;
try
{
    taken = SaveFolderLock.TryTake(host.DataFolder);
    if (taken != null)
        CrashLog.Begin(DataFolders.Logs);
}
catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
{
    GameWindow.Tell("Numora", $"Numora keeps your progress in this folder, but can’t write there:\n\n{host.DataFolder}");
    return 3;
}

// Holds the lock until the program ends, past the last message about unsaved progress.
using var folder = taken;
if (folder == null)
{
    GameWindow.Tell("Numora", "Numora is already running.");
    return 2;
}

var icon = Path.Combine(host.ContentFolder, "art", "app-icon.svg");
const float firstShape = 16 / 10f;
var hasRun = GameWindow.Run(host, new WindowOptions("Numora", "numora", icon, firstShape), () => NumoraGame.Start(host));
UnsavedProgress.TellBeforeEnd(message => GameWindow.Tell("Numora", message));
return hasRun ? 0 : 1;
