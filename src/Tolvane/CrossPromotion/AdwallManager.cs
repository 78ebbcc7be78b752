/*
 * Chooses which games the wall offers and notes in the shared record how each recommendation went.
 * Initialize subscribes to CrossPromotionManager, whose activation delivers the game details and
 * priorities; the progress states are read from its record on demand. Until both have come no game
 * is offered. A click marks a game as started, and ProcessAdwallData later turns a started game
 * that is installed into a completed one.
 */
using Engine.Drawing;
using Tolvane.Common;
using Tolvane.Common.Platform;
using Tolvane.Config.Remote;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.CrossPromotion.Data;
using Tolvane.CrossPromotion.Films;
using Tolvane.Downloads;
using Tolvane.Players;
using Tolvane.Tracking;

namespace Tolvane.CrossPromotion;

/// <summary>A wall of the maker's games that are not on this device. It is there once all of its pictures are.</summary>
public sealed partial class AdwallManager : BaseManager
{
    /// <summary>More could not be told apart by their dots.</summary>
    private const int MostOnWall = 10;

    private CrossPromotionFeaturesAsset? _crossPromotionFeaturesAsset;
    private AdWallRuntime _adWallRuntime = new();
    private GameDetails? _gameDetails;
    private CrossPromoQuestData? _crossPromoQuestData;

    public override List<Type> Dependencies { get; } =
    [
        typeof(CrossPromotionManager), typeof(GameCallbacksHandler), typeof(DownloadManager),
        typeof(UserDataHandler), typeof(RemoteConfigManager),
    ];

    /// <summary>
    /// IsAdwallActive does not look at this, so a caller that needs both must ask both. With
    /// UnlocksAtDay at 3, the wall unlocks once three days are counted since the install.
    /// </summary>
    public bool IsFeatureUnlocked => Needed<UserDataHandler>().GetDaysSinceInstall() >= _adWallRuntime.UnlocksAtDay;

    private CrossPromotionManager Family => Needed<CrossPromotionManager>();

    private string OwnId => Needed<GameCallbacksHandler>().GetGameId();

    private List<string>? Priorities => _crossPromoQuestData?.Features?.Adwall?.Priorities;

    /// <summary>
    /// Null until the device has answered. The states belong to the shared record, so a change made
    /// to them is handed to the other games with it.
    /// </summary>
    private Dictionary<string, AdwallQuestData>? States =>
        Family.GetCrossPromotionProgress()?.CrossPromoProgressData?.AdwallData?.AdwallDict;

    public override Task Initialize()
    {
        // The activation is told only once, so a later subscriber would miss it.
        Family.OnCrossPromoActivated += OnCrossPromoActivation;
        _crossPromotionFeaturesAsset = Family.GetCrossPromotionFeaturesAsset();
        _adWallRuntime = Needed<RemoteConfigManager>().GetRemoteConfigData<AdWallRuntime>();
        return Task.CompletedTask;
    }

    /// <summary>
    /// The pictures are settled once, but the games are counted anew, so the wall closes when the
    /// last one on offer is installed.
    /// </summary>
    public bool IsAdwallActive() => _canActivateAdwall && GetAdwallGamesWithPriorities().Count > 0;

    /// <summary>The games to show, the best first.</summary>
    public List<string> GetAdwallGamesWithPriorities() =>
        States is { } states ? [.. GetPriorityGames().Where(id => IsOnOffer(StateOf(states, id)) && !IsInstalled(id)).Take(MostOnWall)] : [];

    /// <summary>As <see cref="GetAdwallGamesWithPriorities"/>, whatever became of earlier recommendations.</summary>
    public List<string> GetUninstalledPriorityGames() => [.. GetPriorityGames().Where(id => !IsInstalled(id))];

    public GameDetail? GetGameDetail(string gameId) => _gameDetails?.Games.GetValueOrDefault(gameId);

    /// <summary>This game among the others.</summary>
    public GameDetail? GetOwnDetail() => GetGameDetail(OwnId);

    public string GetOwnIconPath() => GetGameIconPath(OwnId);

    public string GetGameIconPath(string gameId) => $"Xpromo/{gameId}/game_icon.png";

    public string GetCarouselPath(string gameId) => TabletUtils.IsTablet ? TabletPath(gameId) : PhonePath(gameId);

    public string GetVelkoLogoPath() => "Xpromo/velko_logo.png";

    /// <summary>Empty where the game has no film.</summary>
    public string GetVideoLink(string gameId)
    {
        if (GetGameDetail(gameId) is { } game)
            return game.Assets.VideoLink;

        // An unknown id gets the film of the first game in the details, or an empty text if there
        // is none.
        Dudodu.LogException($"[AdwallManager] No video found for gameId: {gameId}");
        return _gameDetails?.Games.Values.FirstOrDefault()?.Assets.VideoLink ?? "";
    }

    /// <summary>A downloaded picture, or null.</summary>
    public Sprite? LoadSprite(string fileName) => Needed<DownloadManager>().GetDownloadedTexture(fileName);

    /// <summary>
    /// Without an asset the radius is that of a fresh AdwallFeatureControls, 20.
    /// </summary>
    public int GetAdwallVideoCornerRadius() =>
        (_crossPromotionFeaturesAsset?.AdwallFeatureControls ?? new AdwallFeatureControls()).VideoCornerRadius;

    public void OnGameViewed(string gameId) => Family.OnGameViewed(gameId, TrackingConstants.TRACK_ADWALL);

    /// <summary>Opens the game, or its page; answers whether there is one.</summary>
    public bool OnClickAdwallGame(string gameId)
    {
        if (States is { } states)
        {
            // Must come before the game is opened: that can send this game to the background,
            // where the record is handed back.
            var state = StateOf(states, gameId);
            (state.QuestStatus, state.DonorGame) = (QuestStatus.Started, OwnId);
        }

        return Family.OnGameClicked(gameId, TrackingConstants.TRACK_ADWALL);
    }

    /// <summary>Notices which of the games have been installed.</summary>
    public void ProcessAdwallData()
    {
        if (States is not { } states || _gameDetails == null)
            return;

        // Going through the details and not the states lets StateOf add entries during the loop.
        foreach (var id in _gameDetails.Games.Keys)
        {
            var state = StateOf(states, id);
            if (IsOnOffer(state) && IsInstalled(id))
                Complete(state);
        }
    }

    /// <summary>Loads the film of the first game ahead, where it has one.</summary>
    public void PreloadVideoForFirstPriorityGame()
    {
        if (_canActivateAdwall && GetAdwallGamesWithPriorities() is [var first, ..] && GetVideoLink(first) is { Length: > 0 } film)
            AdwallVideoPreloader.Preload(first, film);
    }

    /// <summary>
    /// An install may have put another game first meanwhile; for the same game the preloader does
    /// nothing.
    /// </summary>
    public void NotifyPopupClosed() => PreloadVideoForFirstPriorityGame();

    private static bool IsOnOffer(AdwallQuestData state) => state.QuestStatus is QuestStatus.NotStarted or QuestStatus.Started;

    /// <summary>
    /// Looking up a game without a state adds one to the shared record, with NotStarted as its
    /// status.
    /// </summary>
    private static AdwallQuestData StateOf(Dictionary<string, AdwallQuestData> states, string gameId) =>
        states.GetValueOrDefault(gameId) ?? (states[gameId] = new AdwallQuestData());

    /// <summary>
    /// Drops duplicates, this game and ids without details, which IsInstalled could not look up.
    /// </summary>
    private IEnumerable<string> GetPriorityGames() =>
        (Priorities ?? []).Distinct().Where(id => id != OwnId && GetGameDetail(id) != null);

    private bool IsInstalled(string gameId) => CommonUtil.IsAppInstalled(_gameDetails!.Games[gameId].PackageId);

    private void Complete(AdwallQuestData state)
    {
        // NotStarted means that no recommendation was followed, so no install is tracked.
        // Otherwise the state is Started, since ProcessAdwallData passes only games on offer.
        if (state.QuestStatus == QuestStatus.NotStarted)
        {
            state.QuestStatus = QuestStatus.CompletedBeforeStart;
            return;
        }

        state.QuestStatus = QuestStatus.Completed;
        Track.AddTracking(
            TrackingConstants.TRACK_XPROMO, TrackingConstants.TRACK_XPROMO_INSTALL, Needed<UserDataHandler>().CrossPromoId, state.DonorGame ?? "",
            TrackingConstants.TRACK_ADWALL);
    }
}
