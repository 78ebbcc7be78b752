using Engine.Hosting;
using Engine.Scene;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Screens.Host;

namespace Tolvane.Screens;

/// <summary>Start and end, and the neighbours.</summary>
public sealed partial class ScreenManager
{
    private const string ImportantPopupsSceneName = "ImportantPopupsScene";

    private AssetProvider? _assetProvider;
    private SignalBus? _signalBus;
    private ScreenManagerAsset? _asset;
    private ScreenManagerBehaviour? _screenManagerBehaviour;
    private ImportantPopupSceneBehaviour? _importantPopupSceneBehaviour;
    private ScreenManagerFileHandler? _screenManagerFileHandler;
    private Task? _footerCreation;

    public override List<Type> Dependencies { get; } =
        [typeof(AssetProvider), typeof(SignalBus), typeof(GameCallbacksHandler), typeof(CommonDataHandler)];

    /// <summary>The tab bar, set by its manager.</summary>
    public IScreenFooter? Footer { get; set; }

    public BannerAlternative? CurrentBannerAlternative { get; private set; }

    /// <summary>Where the ad banner lies, as large as it may be.</summary>
    public Node? BannerStrip => _screenManagerBehaviour?.BannerBgRectNode;

    private ScreenManagerBehaviour Host =>
        _screenManagerBehaviour ?? throw new InvalidOperationException("The screens have no place to live yet.");

    public override void SetDependencies(Dictionary<Type, IManager> dependencies)
    {
        _assetProvider = dependencies.Get<AssetProvider>();
        _signalBus = dependencies.Get<SignalBus>();
    }

    public override async Task Initialize()
    {
        _instance = this;
        try
        {
            _asset = _assetProvider!.LoadConfigAssetAsync<ScreenManagerAsset>() ?? new ScreenManagerAsset();
            Dudodu.Log($"Screen map count : {_asset.ScreenManagerDictionary.Count}");
            PreloadPriorityScreens();
            BuildHost();
            _screenManagerFileHandler = new ScreenManagerFileHandler();
            await _screenManagerFileHandler.AsyncLoadDataAndRegisterHandler();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }

    public override void Dispose()
    {
        GameHost.Current?.Input.BackHandlers.Remove(GoBack);
        _screenManagerBehaviour?.Dispose();
        _screenManagerFileHandler?.Dispose();
        if (_instance == this)
            _instance = null;
    }

    public bool ShouldLeaveBannerSpace() => _asset?.LeaveBannerSpace == true;

    public Template<BannerAlternative>? GetBannerAlternative() => _asset?.BannerAlternative;

    public void SetCurrentBannerAlternative(BannerAlternative bannerAlternative) => CurrentBannerAlternative = bannerAlternative;

    /// <summary>Forgets every parked screen; the next open of its type builds a new one.</summary>
    public void ClearMemory() => _screenManagerBehaviour?.ClearMemory();

    internal void Park(ZumScreen screen) => Host.Park(screen);

    internal void ForgetImportant(ZumScreen screen) => _importantPopupSceneBehaviour?.DoOnImportantPopupClosed(screen);

    private void PreloadPriorityScreens()
    {
        foreach (var template in _asset!.PriorityScreens)
            _assetProvider!.LoadAssetAsync<ITemplate>(template, useCache: true).FireAndForgetSafeAsync(Dudodu.Instance);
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
        if (_asset?.ScreenManagerDictionary.TryGetValue(type, out var key) != true)
            throw new InvalidOperationException($"No layout is known for {type.Name}");

        var template = await _assetProvider!.LoadAssetAsync<ITemplate>(key!, useCache: true);
        return template?.ComponentType == type
            ? template
            : throw new InvalidOperationException($"The layout of {type.Name} is missing or belongs to another screen");
    }

    /// <summary>As Escape does.</summary>
    internal static bool GoBack() => GetTopScreenOrPopup() is { } top && (top.IsClosing || top.GoBack());
}
