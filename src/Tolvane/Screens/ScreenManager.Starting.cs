/*
 * Starts and stops the screen manager and supplies what opening a screen needs: the configuration,
 * two host scenes and the templates. Initialize reads the configuration first, since the preload
 * takes its keys from it, then builds the hosts and at last loads the saved counts. Until
 * BuildHost has run, Host throws, so no screen can be placed. LoadTemplate finds the template for
 * a type when GetInstance has no parked instance to reuse.
 */
using Engine.Hosting;
using Engine.Scene;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Screens.Host;

namespace Tolvane.Screens;

public sealed partial class ScreenManager
{
    private const string ImportantPopupsSceneName = "ImportantPopupsScene";

    private readonly ScreenManagerFileHandler _screenManagerFileHandler = new();
    private ScreenManagerAsset _asset = new();
    private ScreenManagerBehaviour? _screenManagerBehaviour;
    private ImportantPopupSceneBehaviour? _importantPopupSceneBehaviour;
    /// <summary>
    /// Shared by the ShowFooter calls, so that they await one creation; CreateFooter sets it back
    /// to null on failure, and the next footer screen tries again.
    /// </summary>
    private Task? _footerCreation;

    public override List<Type> Dependencies { get; } =
        [typeof(AssetProvider), typeof(SignalBus), typeof(GameCallbacksHandler), typeof(CommonDataHandler)];

    /// <summary>The tab bar, set by its manager.</summary>
    public IScreenFooter? Footer { get; set; }

    public BannerAlternative? CurrentBannerAlternative { get; private set; }

    /// <summary>Where the ad banner lies, as large as it may be.</summary>
    public Node? BannerStrip => _screenManagerBehaviour?.BannerBgRectNode;

    private AssetProvider Assets => Needed<AssetProvider>();

    private ScreenManagerBehaviour Host =>
        _screenManagerBehaviour ?? throw new InvalidOperationException("The screens have no place to live yet.");

    public override async Task Initialize()
    {
        _instance = this;
        // Without a configuration the empty default stays: nothing is preloaded, and LoadTemplate
        // throws for every type.
        _asset = Assets.LoadConfigAssetAsync<ScreenManagerAsset>() ?? _asset;
        Dudodu.Log($"Screen map count : {_asset.ScreenManagerDictionary.Count}");
        PreloadPriorityScreens();
        BuildHost();
        await _screenManagerFileHandler.AsyncLoadDataAndRegisterHandler();
    }

    public override void Dispose()
    {
        GameHost.Current?.Input.BackHandlers.Remove(GoBack);
        _screenManagerBehaviour?.Dispose();
        _screenManagerFileHandler.Dispose();
        // Another manager may have taken the place by then, and the static calls must keep finding
        // it.
        if (_instance == this)
            _instance = null;
    }

    public bool ShouldLeaveBannerSpace() => _asset.LeaveBannerSpace;

    public Template<BannerAlternative>? GetBannerAlternative() => _asset.BannerAlternative;

    public void SetCurrentBannerAlternative(BannerAlternative bannerAlternative) => CurrentBannerAlternative = bannerAlternative;

    /// <summary>Forgets every parked screen; the next open of its type builds a new one.</summary>
    public void ClearMemory() => _screenManagerBehaviour?.ClearMemory();

    internal void Park(ZumScreen screen) => Host.Park(screen);

    /// <summary>
    /// ZumScreen calls this on each close without a living parent, so ordinary screens come here as
    /// well as important popups.
    /// </summary>
    internal void ForgetImportant(ZumScreen screen) => _importantPopupSceneBehaviour?.DoOnImportantPopupClosed(screen);

    private void PreloadPriorityScreens()
    {
        // Not awaited, so start-up goes on while the templates load.
        foreach (var template in _asset.PriorityScreens)
            Assets.LoadAssetAsync<ITemplate>(template, useCache: true).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private void BuildHost()
    {
        var stage = GameHost.Require().Stage;
        _screenManagerBehaviour = ScreenManagerBehaviour.Build();
        _screenManagerBehaviour.Node.SetParent(stage.AddScene(ScreenManagerConstants.ScreenManager).Node);
        _importantPopupSceneBehaviour = ImportantPopupSceneBehaviour.Build();
        _importantPopupSceneBehaviour.Node.SetParent(stage.AddScene(ImportantPopupsSceneName).Node);
        GameHost.Require().Input.BackHandlers.Add(GoBack);
    }

    private async Task<ITemplate> LoadTemplate(Type type)
    {
        if (!_asset.ScreenManagerDictionary.TryGetValue(type, out var key))
            throw new InvalidOperationException($"No layout is known for {type.Name}");

        var template = await Assets.LoadAssetAsync<ITemplate>(key, useCache: true);
        // The types must be equal, and a subclass does not pass: GetInstance looks for a parked
        // screen by the requested type, while Create stores it by its own. A null template fails
        // the same test.
        return template?.ComponentType == type
            ? template
            : throw new InvalidOperationException($"The layout of {type.Name} is missing or belongs to another screen");
    }

    /// <summary>As Escape does.</summary>
    internal static bool GoBack() => GetTopScreenOrPopup() is { } top && (top.IsClosing || top.GoBack());
}
