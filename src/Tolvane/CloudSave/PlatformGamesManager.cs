using Engine.Hosting;
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Tolvane.CloudSave;

/// <summary>
/// Of the cloud copy and the local files, those that were played more replace the others: at every start, and from then on
/// every minute; on pause and at the end only the copy. With other local files the game starts again. A copy that cannot be
/// fetched is left alone until it can.
/// </summary>
internal sealed partial class PlatformGamesManager(ISavedGames? savedGames = null) : CloudSaveManager
{
    private const float LongestSignInSeconds = 6;

    private readonly ISavedGames _savedGames = savedGames ?? FolderSavedGames.Open();
    private readonly SavedGameDataManager _savedGameDataManager = new();
    private CloudSavePeriodicEvent? _cloudSavePeriodicEvent;
    private Task _reading = Task.CompletedTask;
    private CloudState _cloud;

    public override List<Type> Dependencies { get; } =
        [typeof(UserDataHandler), typeof(CommonDataHandler), typeof(SignalBus), typeof(TimeManager)];

    public override bool ShouldSaveToCloud() => _cloud == CloudState.Followed && _savedGameDataManager.DamagedFiles.Count == 0;

    public override bool IsGameRestarting() => _cloud == CloudState.Restored;

    /// <summary>The first start after an installation waits for the cloud copy, so that nobody plays on an empty game.</summary>
    public override async Task Initialize()
    {
        await _savedGameDataManager.AsyncLoadDataAndRegisterHandler();
        BeginToCount();
        WatchForDamage();
        _cloudSavePeriodicEvent = new CloudSavePeriodicEvent(() => FollowCopy().FireAndForgetSafeAsync(Dudodu.Instance), CommonUtil.GetCurrentTimestamp());
        Needed<TimeManager>().AttachTimedEvent(_cloudSavePeriodicEvent);
        GameHost.Require().Life.BeforeClose(WhenUploaded);
        AnonymousSignIn();
        if (_savedGameDataManager.GetHaveProcessedSavedData())
            return;

        await Delay.Until(() => _cloud != CloudState.Awaited);
        var hasCopy = _savedGameDataManager.GetHaveProcessedSavedData();
        Track.AddTracking(TrackingConstants.TRACK_LOCAL, hasCopy ? TrackingConstants.TRACK_REINSTALL : TrackingConstants.TRACK_INSTALL);
        _savedGameDataManager.SetHaveProcessedSavedData(true);
    }

    public override void Dispose()
    {
        GameHost.Require().Life.NotBeforeClose(WhenUploaded);
        Needed<TimeManager>().DetachTimedEvent(_cloudSavePeriodicEvent);
        BootDependencyEvents.OnLoadingBarUiRestartComplete -= OnRestartProgressComplete;
        _savedGameDataManager.Dispose();
    }

    private static void TrackStep(string step, string outcome, string detail = "") =>
        Track.AddTracking(TrackingConstants.TRACK_CLOUD_SAVE_MANAGER, step, outcome, detail);

    private void AnonymousSignIn()
    {
        TrackStep(TrackingConstants.TRACK_SIGN_IN, TrackingConstants.TRACK_START);
        _reading = SignInAndRead();
        GiveUpLater().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task GiveUpLater()
    {
        await Delay.Real(LongestSignInSeconds);
        GiveUp();
    }

    /// <summary>A run that has followed the copy goes on with that: a drive that is away may be back in a minute.</summary>
    private void GiveUp() => _cloud = _cloud == CloudState.Awaited ? CloudState.GivenUp : _cloud;

    /// <summary>Unless that is under way already, or has brought another game.</summary>
    private void ReadAgain()
    {
        if (_reading.IsCompleted && !IsGameRestarting())
            _reading = SignInAndRead();
    }

    private async Task SignInAndRead()
    {
        try
        {
            var isSignedIn = await _savedGames.SignInAsync();
            TrackStep(TrackingConstants.TRACK_SIGN_IN, isSignedIn ? TrackingConstants.TRACK_SUCCESS : TrackingConstants.TRACK_FAIL);
            if (isSignedIn)
                await ReadSavedGame();
            else
                GiveUp();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            GiveUp();
            Dudodu.LogException(exception);
        }
    }

    private async Task ReadSavedGame()
    {
        TrackStep(TrackingConstants.TRACK_GAME_DATA_FETCH, TrackingConstants.TRACK_START);
        Dictionary<string, byte[]> files;
        try
        {
            await LookForDamage();
            files = await Fetch();
        }
        catch (Exception)
        {
            TrackStep(TrackingConstants.TRACK_GAME_DATA_FETCH, TrackingConstants.TRACK_FAIL);
            throw;
        }

        TrackStep(TrackingConstants.TRACK_GAME_DATA_FETCH, TrackingConstants.TRACK_SUCCESS);
        if (files.Count > 0)
            await ProcessSavedGame(files);
        else
            GoOnWithoutCopy();
    }

    /// <summary>
    /// Nothing where there is no copy. One that cannot be used is put aside, for whoever may still mend it, and makes room for
    /// a new one.
    /// </summary>
    private async Task<Dictionary<string, byte[]>> Fetch()
    {
        var folder = SaveFolder.Current;
        try
        {
            await _upload.ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
            return await DependencyProvider.Get<CommonDataHandler>().ReadWhenFree(async () =>
            {
                _knownCopy = await _savedGames.ReadAsync(CommonConstants.SAVED_FILE_NAME);
                return await Workers.Run(() => SaveArchive.Unpack(_knownCopy, folder));
            });
        }
        catch (InvalidDataException exception)
        {
            Dudodu.LogException(exception);
            TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_FAIL);
            _knownCopy = [];
            await _savedGames.PutAsideAsync(CommonConstants.SAVED_FILE_NAME);
            return [];
        }
    }

    private void GoOnWithoutCopy()
    {
        _savedGameDataManager.ForgetDamagedFiles();
        _cloud = CloudState.Followed;
        // An empty copy makes way at once. Where there is none, a drive may still be bringing it.
        if (_knownCopy.Length > 0)
            TriggerSaveGame();
    }

    private enum CloudState
    {
        Awaited,

        /// <summary>Until it answers after all: a drive that is just starting takes its time.</summary>
        GivenUp,
        Followed,

        /// <summary>Its files have taken the place of the local ones: the game starts again.</summary>
        Restored,
    }
}
