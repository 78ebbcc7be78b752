/*
 * Closes the panel and opens the haptic demo scene over the game, preloading the clips first
 * because the scene fetches them synchronously while it is built.
 */
using Engine.Hosting;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Haptics;

namespace Numora.DeveloperTools;

internal sealed partial class CheatsPopup
{
    public void OnHapticsClicked()
    {
        Close();
        OpenHaptics().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private static async Task OpenHaptics()
    {
        var assets = DependencyProvider.Get<AssetProvider>();
        await assets.PreloadAssetsAsync<HapticClip>(HapticDemoScene.ClipsLabel);
        // The token stays in the callback, so closing unloads this very scene.
        if (await assets.LoadSceneAsync(HapticDemoScene.Key) is { } token)
            GameHost.Require().Stage.FindAnywhere<HapticDemoManager>()!.CloseClicked = () => assets.UnloadSceneAsync(token);
    }
}
