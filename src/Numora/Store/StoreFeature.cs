/*
 * Gives the footer the handler of the store's tab, and listens for screen changes to call
 * GrantedPurchases.Show when the home screen comes up. Initialize and Dispose belong together: the
 * one registers the listener, the other takes it off the bus.
 */
using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Footer;
using Tolvane.Screens;
using Tolvane.Store;

namespace Numora.Store;

/// <summary>The tab of the store. It also shows, at home, what was bought where nobody could show it.</summary>
internal sealed class StoreFeature : BaseManager, IFooterFeature
{
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    public IFooterFeatureHandler FooterFeatureHandler { get; set; } = new StoreFeatureHandler();

    /// <summary>
    /// Looked up at each signal; null if the asset is not found.
    /// </summary>
    private static Type? HomeScreen => DependencyProvider.Get<AssetProvider>().LoadConfigAssetAsync<ScreenManagerAsset>()?.HomeScreen;

    public override Task Initialize()
    {
        _signalBus.Register<ScreenChangedSignal>(OnScreenChanged);
        return Task.CompletedTask;
    }

    public override void Dispose() => _signalBus.Unregister<ScreenChangedSignal>(OnScreenChanged);

    private static void OnScreenChanged(ScreenChangedSignal signal)
    {
        if (signal.NewScreen == HomeScreen)
            GrantedPurchases.Show();
    }
}
