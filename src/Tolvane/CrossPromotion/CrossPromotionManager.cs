/*
 * Brings together two downloaded files, the details of all games and this game's recommendations,
 * with the shared record, and then activates the cross promotion. SetSoftDependencies asks for the
 * record and starts the downloads; each answer runs TryActivateCrossPromo, which waits for all
 * three. Activate stores the details and tells the subscribers. Opening a game and counting views
 * and clicks need those details, so they work only after activation.
 */
using Newtonsoft.Json;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.CrossPromotion.Data;
using Tolvane.Downloads;
using Tolvane.Network;
using Tolvane.Players;

namespace Tolvane.CrossPromotion;

/// <summary>Knows the maker's other games: those there are, and through a shared record those on this device.</summary>
internal sealed partial class CrossPromotionManager(ICrossPromotionBridge bridge) : BaseManager
{
    /// <summary>
    /// Part of both the address and the local name, so a file kept under v1 is not read once this
    /// is 2.
    /// </summary>
    private const int GAME_DETAILS_SCHEMA_VERSION = 1;
    private const int XPROMO_DATA_SCHEMA_VERSION = 1;
    /// <summary>
    /// Must equal the number of files that DownloadXpromoFiles requests.
    /// </summary>
    private const int Files = 2;

    private readonly HashSet<string> _checkedFiles = [];
    private AdwallManager? _adwallManager;
    private CrossPromotionFeaturesAsset? _crossPromotionFeaturesAsset;
    private GameDetails? _gameDetails;
    private bool _isCrossPromoActivated;

    public override List<Type> Dependencies { get; } =
    [
        typeof(UserDataHandler), typeof(GameCallbacksHandler), typeof(DownloadManager), typeof(AssetProvider),
    ];

    public override List<Type> SoftDependencies { get; } = [typeof(AdwallManager)];

    /// <summary>All games and this game's recommendations are known; told once.</summary>
    public Action<GameDetails, CrossPromoQuestData>? OnCrossPromoActivated { get; set; }

    public Uri XPROMO_GAME_DETAILS_FILE_URL => Address($"GameDetails/v{GAME_DETAILS_SCHEMA_VERSION}/game_details.json");

    public Uri XPROMO_DATA_DETAILS_FILE_URL => Address($"XpromoData/v{XPROMO_DATA_SCHEMA_VERSION}/{GameId}.json");

    private static string GameDetailsFile => $"Xpromo/v{GAME_DETAILS_SCHEMA_VERSION}/game_details.json";

    private string QuestDataFile => $"Xpromo/v{XPROMO_DATA_SCHEMA_VERSION}/{GameId}.json";

    private string GameId => Needed<GameCallbacksHandler>().GetGameId();

    private DownloadManager Downloads => Needed<DownloadManager>();

    public override Task Initialize()
    {
        BootDependencyEvents.OnApplicationPauseEvent += OnApplicationPause;
        _crossPromotionFeaturesAsset = Needed<AssetProvider>().LoadConfigAssetAsync<CrossPromotionFeaturesAsset>();
        return Task.CompletedTask;
    }

    public override void SetSoftDependencies(Dictionary<Type, IManager> dependencies)
    {
        _adwallManager = dependencies.Get<AdwallManager>();
        bridge.GettingSharedData();
        DownloadXpromoFiles();
    }

    /// <summary>
    /// The event is static and would go on calling a manager that has been disposed of.
    /// </summary>
    public override void Dispose() => BootDependencyEvents.OnApplicationPauseEvent -= OnApplicationPause;

    public CrossPromotionFeaturesAsset? GetCrossPromotionFeaturesAsset() => _crossPromotionFeaturesAsset;

    public void ProcessCrossPromotionData() => _adwallManager?.ProcessAdwallData();

    /// <summary>A game of the details was shown to the player.</summary>
    public void OnGameViewed(string gameId, string featureName) =>
        AttributionLinks.Send(ServiceSettings.Current.ImpressionLinks, Link(gameId, featureName));

    /// <summary>Opens a game of the details, or its page; answers whether there is one.</summary>
    public bool OnGameClicked(string gameId, string featureName)
    {
        // Sent before the game opens, which may put this one in the background. An id that is not
        // in the details throws here.
        AttributionLinks.Send(ServiceSettings.Current.ClickLinks, Link(gameId, featureName));
        var game = _gameDetails!.Games[gameId];
        return CommonUtil.OpenApp(game.PackageId, game.AppStoreId);
    }

    private static Uri Address(string file) => ServiceSettings.Current.ContentUrl(
        $"DownloadableContent/{CommonConstants.EnvironmentString}/Xpromo/{CommonConstants.Platform}/{file}");

    private string Link(string gameId, string featureName) =>
        AttributionLinks.Build(_gameDetails!.Games[gameId].AttributionId, GameId, _crossPromotionData?.CrossPromoId ?? "", featureName);

    private void DownloadXpromoFiles()
    {
        // Without the asset no file is requested, so nothing is activated, though the record is
        // still exchanged.
        if (_crossPromotionFeaturesAsset == null)
            return;

        Download(GameDetailsFile, XPROMO_GAME_DETAILS_FILE_URL);
        Download(QuestDataFile, XPROMO_DATA_DETAILS_FILE_URL);
    }

    private void Download(string file, Uri address) =>
        Downloads.DownloadObject(new DownloadableObject(file, address.AbsoluteUri, OnFileChecked, null, useEtag: true));

    private void OnFileChecked(DownloadableObject file)
    {
        // A set, so the same file reported twice counts once.
        _checkedFiles.Add(file.SavedFileName);
        TryActivateCrossPromo();
    }

    /// <summary>Whichever comes last, one of the files or the shared record, brings the others to life.</summary>
    private void TryActivateCrossPromo()
    {
        if (_isCrossPromoActivated || _crossPromotionData == null || _checkedFiles.Count < Files)
            return;

        // A missing file leaves the activation open, and the next answer from the device tries
        // again. Both texts are read before Activate runs, so one that cannot be read changes
        // nothing here.
        if (Downloads.GetDownloadedJson(GameDetailsFile) is { } details && Downloads.GetDownloadedJson(QuestDataFile) is { } data)
            Guard.Run(() => Activate(GameDetails.Read(details), JsonConvert.DeserializeObject<CrossPromoQuestData>(data)!));
    }

    private void Activate(GameDetails details, CrossPromoQuestData data)
    {
        _gameDetails = details;
        // Set before the subscribers are told, so that one that throws does not cause a second
        // telling.
        _isCrossPromoActivated = true;
        OnCrossPromoActivated?.Invoke(details, data);
        // Comes after the event, from which AdwallManager gets the details; without them
        // ProcessAdwallData returns at once.
        ProcessCrossPromotionData();
    }
}
