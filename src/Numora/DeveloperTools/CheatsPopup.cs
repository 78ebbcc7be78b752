using Engine.Hosting;
using Numora.Screens;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Haptics;

namespace Numora.DeveloperTools;

/// <summary>The makers' tools.</summary>
internal sealed class CheatsPopup : QuorrelPopup, IFeatureToCome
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
        if (await assets.LoadSceneAsync(HapticDemoScene.Key) is { } token)
            GameHost.Require().Stage.FindAnywhere<HapticDemoManager>()!.CloseClicked = () => assets.UnloadSceneAsync(token);
    }
}
