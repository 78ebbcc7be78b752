/*
 * Joins two answers into one: whether the config asset wants a prompt, and whether the store has a
 * newer build. Initialize loads the asset and fills the checker, so until it has done so
 * ShouldShowStoreUpdate answers false. ShowNativeUpdatePromptAsync depends on neither and goes
 * straight to the handler.
 */
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Updates;

/// <summary>Knows whether the store has a newer build, and leads the player to it.</summary>
/// <param name="handler">The platform's way; its own when not given.</param>
internal sealed class StoreUpdateManager(INativeUpdateHandler? handler = null) : BaseManager
{
    private readonly INativeUpdateHandler _handler = handler ?? NativeUpdateHandlerFactory.Create();
    private ForceUpdateAsset? _asset;
    private StoreVersionChecker? _checker;

    public override List<Type> Dependencies { get; } = [typeof(GameCallbacksHandler), typeof(AssetProvider)];

    private GameCallbacksHandler Game => Needed<GameCallbacksHandler>();

    public override async Task Initialize()
    {
        _asset = Needed<AssetProvider>().LoadConfigAssetAsync<ForceUpdateAsset>();
        // A missing asset and a feature that is switched off end alike: no checker is made, and
        // ShouldShowStoreUpdate stays false.
        if (_asset is not { EnableForceUpdateFeatureOnAndroid: true })
            return;

        _checker = new StoreVersionChecker(_handler);
        await _checker.FetchLatestVersionAsync(Game.GetBundleId());
    }

    public bool ShouldShowStoreUpdate()
    {
        if (_checker == null || _asset == null)
            return false;

        // Both sides are evaluated before they are joined, so the log shows the two values even
        // when the first alone decides.
        var (isWanted, isAvailable) = (_asset.Func.Evaluate(), _checker.IsUpdateAvailable());
        Dudodu.Log(
            $"[StoreUpdateManager] ShouldShowStoreUpdate — shouldPrompt={isWanted}, isUpdateAvailable={isAvailable} → {isWanted && isAvailable}");
        return isWanted && isAvailable;
    }

    public Task ShowNativeUpdatePromptAsync()
    {
        Dudodu.Log("[StoreUpdateManager] ShowNativeUpdatePromptAsync — initiating native update prompt.");
        return _handler.ShowNativeUpdatePromptAsync(Game.GetStoreUrl(), Game.GetAppStoreId());
    }
}
