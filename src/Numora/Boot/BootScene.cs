using Engine.Hosting;
using Tolvane.Assets;

namespace Numora.Boot;

/// <summary>The scene with which every run begins: the splash, the configuration, and what starts the rest.</summary>
internal static class BootScene
{
    public static void Open()
    {
        var host = GameHost.Require();
        var scene = host.Stage.AddScene("Boot").Node;
        var splash = SplashScreen.Make(scene);
        var configuration = scene.Add(new BootloaderConfigProvider { Assets = BootAssets.Make(host.Content) });
        scene.Add(new NumoraBootloader(splash)
        {
            BootloaderConfigProvider = configuration,
            LoadingBar = splash.LoadingBar,
            ReloadBootScene = Open,
        });
    }
}
