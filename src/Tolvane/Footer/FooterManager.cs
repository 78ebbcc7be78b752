/*
 * Sets up the tab bar and decides when it shows and what a click or swipe does. Construct comes
 * first: it loads the config, ties each tab to its feature and starts listening for screen changes
 * and closed popups. CreateFooter later builds the visible bar and keeps it in _baseFooter, to
 * which showing and selecting are passed on. Swipes do not open screens themselves but fire a
 * signal that names a tab.
 */
using Engine.Scene;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Screens.Host;

namespace Tolvane.Footer;

/// <summary>The tab bar's memory and rules: which screen belongs to which tab, when the bar shows, and its badges.</summary>
public sealed partial class FooterManager : IScreenFooter, IDisposable
{
    private readonly FooterFileHandler _fileHandler = new();
    private readonly AssetProvider _assetProvider = DependencyProvider.Get<AssetProvider>();
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    /// <summary>
    /// Null until CreateFooter has finished; until then showing, hiding and toggling do nothing.
    /// </summary>
    private BaseFooter? _baseFooter;

    public FooterConfigAsset? FooterConfig { get; private set; }

    public bool ShouldInstantiateFooter => FooterConfig is { FooterEnabled: true, Screens.Count: > 0 };

    public float FooterHeight => FooterConfig?.FooterHeight ?? 0;

    /// <summary>Called once the features of the tabs are bound.</summary>
    public async Task Construct()
    {
        FooterConfig = _assetProvider.LoadConfigAssetAsync<FooterConfigAsset>();
        // FindFeature also fills in tab.Feature, which tab.Handler reads without a null check, so
        // this must run before any lookup by screen. Tab indices count only the tabs that are
        // left.
        FooterConfig?.Screens.RemoveAll(tab => !FindFeature(tab));
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        _signalBus.Register<ScreenChangedSignal>(OnScreenChanged);
        _signalBus.Register<PopupClosedSignal>(OnPopupClosed);
        var screens = DependencyProvider.Get<ScreenManager>();
        if (screens.BannerStrip == null)
            throw new InvalidOperationException("There is no place for screens: the game has nothing to show.");
        screens.Footer = this;
    }

    public void Dispose()
    {
        _signalBus.Unregister<ScreenChangedSignal>(OnScreenChanged);
        _signalBus.Unregister<PopupClosedSignal>(OnPopupClosed);
        _fileHandler.Dispose();
    }

    public async Task CreateFooter(ScreenManagerBehaviour host)
    {
        var template = await _assetProvider.LoadAssetAsync<ITemplate>(ScreenManagerConstants.GameFooter);
        if (template?.Create(null) is not BaseFooter footer)
            throw new InvalidOperationException("The tab bar has no layout");

        host.HoldFooter(footer.Node, footer.BgToReParent, footer.ContentToReParent);
        _baseFooter = footer.Initialize(this, host.FooterObjectContainer);
    }

    /// <summary>Opens the screen of the first tab; the bar follows what opens.</summary>
    public Task DoAfterFooterInitialization() =>
        FooterConfig?.Screens.ElementAtOrDefault(FooterConfig.HomeScreen)?.Feature?.FooterFeatureHandler.OnLoadAsHomeScreen() ?? Task.CompletedTask;

    public void SetFooterState(bool shown) => _baseFooter?.SetFooterState(shown);

    public void ToggleFeatureByScreen(ZumScreen screen) => _baseFooter?.ToggleFeatureByScreen(screen);

    /// <summary>A click on a tab that is not selected.</summary>
    internal void OnFooterFeatureClicked(IFooterFeature feature)
    {
        // The handler is asked before anything is selected, so a refusal leaves the bar as it was.
        var handler = feature.FooterFeatureHandler;
        if (!handler.ChangeNavigationOnClick())
        {
            handler.AlternativeNavigationOnClick();
            return;
        }

        _baseFooter?.OnFeatureToggleBySelection(feature);
        handler.OnFooterClicked();
    }

    /// <summary>Over a tab screen, while no popup lies over it.</summary>
    internal bool IsSwipeHeard() => ScreenManager.HasTabs && !ScreenManager.IsAnyPopupOpen();

    internal void OnDrag(bool towardsNext)
    {
        if (!IsSwipeHeard())
            return;

        var index = GetIndexForFooterScreen(ScreenManager.GetTopScreenType()!);
        // With three tabs, a swipe onwards from index 2 gives 3 and is dropped; the tabs do not
        // wrap around.
        var target = towardsNext ? index + 1 : index - 1;
        if (target >= 0 && target < FooterConfig!.Screens.Count)
            _signalBus.Fire(new FooterAutoClickSignal(target));
    }

    private static bool FindFeature(FooterScreenConfig tab)
    {
        // A failed lookup is logged and costs only this tab. An instance that is no IFooterFeature
        // becomes null and drops the tab too, without a log.
        try
        {
            tab.Feature = DependencyProvider.TryGetInstance(tab.FeatureType) as IFooterFeature;
        }
        catch (InvalidOperationException exception)
        {
            Dudodu.LogException(exception);
        }

        return tab.Feature != null;
    }

    private void OnScreenChanged(ScreenChangedSignal signal) => SetFooterState(IsFooterScreen(signal.NewScreen));

    /// <summary>
    /// What lay under the popup decides, since closing it may uncover a screen that is no tab.
    /// </summary>
    private void OnPopupClosed(PopupClosedSignal signal) => SetFooterState(IsFooterScreen(signal.ParentScreen));
}
