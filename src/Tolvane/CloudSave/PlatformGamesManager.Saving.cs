using Engine.Hosting;
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Tolvane.CloudSave;

/// <summary>The copy follows what was played here, or this game what was played elsewhere.</summary>
internal sealed partial class PlatformGamesManager
{
    /// <summary>Whatever a press sets going has ended by then.</summary>
    private const int SecondsOfConsequences = 60;

    /// <summary>One at a time, and at most one more waits.</summary>
    private Task _upload = Task.CompletedTask;
    private volatile bool _isUploadWaiting;

    /// <summary>The time spent in the game at its last save.</summary>
    private long _secondsAtSave;

    /// <summary>The copy as this run has last read or written it; empty where there is none.</summary>
    private byte[] _knownCopy = [];

    /// <summary>The copy at the last look for another.</summary>
    private byte[] _seenCopy = [];

    private static bool IsPlaying => GameHost.Require() is var host && host.Clock.Realtime <= host.Input.LastAct + SecondsOfConsequences;

    public override void TriggerSaveGame()
    {
        if (!ShouldSaveToCloud() || _isUploadWaiting)
            return;
        _isUploadWaiting = true;
        var (former, folder) = (_upload, SaveFolder.Current);
        var upload = Workers.Run(() => Upload(former, folder));
        _upload = upload;
        Report(upload).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public override async void DeleteGameData(Action<bool> callback)
    {
        try
        {
            await _savedGames.DeleteAsync(CommonConstants.SAVED_FILE_NAME);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            callback(false);
            return;
        }

        callback(true);
    }

    private Task WhenUploaded() => _upload;

    private void BeginToCount()
    {
        _secondsAtSave = Needed<TimeManager>().GetTimeSpentInGame();
        _savedGameDataManager.Change(data => data.SecondsPlayed ??= _secondsAtSave);
        _savedGameDataManager.DoOnPreSave = CountPlay;
    }

    /// <summary>
    /// The time since the last save was played if the player has just done something; at least a second, since much can happen
    /// between two looks at the clock. A game that only stands open is not played.
    /// </summary>
    private void CountPlay()
    {
        var seconds = Needed<TimeManager>().GetTimeSpentInGame();
        if (IsPlaying)
            _savedGameDataManager.Change(data => data.SecondsPlayed += Math.Max(1, seconds - _secondsAtSave));
        _secondsAtSave = seconds;
        if (ShouldSaveToCloud())
            _savedGameDataManager.SetLastSavedTimestamp(CommonUtil.GetCurrentTimestamp());
    }

    /// <summary>Each minute. Another computer's copy may have come, or one that was held may be free.</summary>
    private async Task FollowCopy()
    {
        await DependencyProvider.Get<CommonDataHandler>().SaveAllFileData();
        TriggerSaveGame();
        if (await HasOtherCopyCome())
            ReadAgain();
    }

    /// <summary>While the other computer is played, its copy is another one each minute: it has come once it stays the same.</summary>
    private async Task<bool> HasOtherCopyCome()
    {
        try
        {
            var former = _seenCopy;
            _seenCopy = await _savedGames.ReadAsync(CommonConstants.SAVED_FILE_NAME);
            return _seenCopy.AsSpan().SequenceEqual(former) && !_seenCopy.AsSpan().SequenceEqual(_knownCopy);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // A drive that is away may be back in a minute.
            return false;
        }
    }

    private static async Task Report(Task<bool> upload)
    {
        var outcome = TrackingConstants.TRACK_SUCCESS;
        try
        {
            if (!await upload)
                return;
            Dudodu.Log("saved game: save succeeded");
        }
        catch (Exception exception)
        {
            outcome = TrackingConstants.TRACK_FAIL;
            Dudodu.LogException(exception);
        }

        TrackStep(TrackingConstants.TRACK_SAVE_GAME_DATA, TrackingConstants.TRACK_START);
        TrackStep(TrackingConstants.TRACK_SAVE_GAME_DATA, outcome);
    }

    /// <summary>
    /// On a worker from beginning to end, because the end of the program waits for it. False where the copy was played as much
    /// or more: it stays, whoever wrote it.
    /// </summary>
    private async Task<bool> Upload(Task former, SaveFolder folder)
    {
        await former.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        _isUploadWaiting = false;
        var present = await _savedGames.ReadAsync(CommonConstants.SAVED_FILE_NAME).ConfigureAwait(false);
        var files = folder.ReadIntact();
        if (SavedGameData.Of(files).SecondsPlayed <= SavedGameData.Of(SaveArchive.Unpack(present, folder)).SecondsPlayed)
            return false;

        var copy = SaveArchive.Pack(files);
        await _savedGames.WriteAsync(CommonConstants.SAVED_FILE_NAME, copy).ConfigureAwait(false);
        _knownCopy = copy;
        return true;
    }
}
