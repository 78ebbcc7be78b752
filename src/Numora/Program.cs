using Engine.Hosting;
using Engine.Windowing;
using Numora;

using var host = new GameHost();
NumoraGame.Start(host);
var icon = Path.Combine(host.ContentFolder, "art", "app-icon.svg");
return GameWindow.Run(host, new WindowOptions("Numora", "numora", icon)) ? 0 : 1;
