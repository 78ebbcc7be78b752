using Engine.Timing;
using Tolvane.Common;
using Tolvane.Data;
using Tolvane.Tracking;

namespace Tolvane.CloudSave;

/// <summary>Uploads: one at a time, and at most one more waits.</summary>
internal sealed partial class PlatformGamesManager
{
    private Task _upload = Task.CompletedTask;
    private volatile bool _isUploadWaiting;

    /// <summary>The copy as this run has last read or written it; empty where there is none.</summary>
    private byte[] _knownCopy = [];
    private long _knownStamp;

    public override void TriggerSaveGame()
    {
        if (!ShouldSaveToCloud() || _isUploadWaiting || _savedGameDataManager.GetLastSavedTimestamp() <= _knownStamp)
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

    private static async Task Report(Task<bool> upload)
    {
        TrackStep(TrackingConstants.TRACK_SAVE_GAME_DATA, TrackingConstants.TRACK_START);
        try
        {
            var isSaved = await upload;
            TrackStep(TrackingConstants.TRACK_SAVE_GAME_DATA, isSaved ? TrackingConstants.TRACK_SUCCESS : TrackingConstants.TRACK_FAIL);
            Dudodu.Log(isSaved ? "saved game: save succeeded" : "saved game: another computer has saved since, the next start decides");
        }
        catch (Exception exception)
        {
            TrackStep(TrackingConstants.TRACK_SAVE_GAME_DATA, TrackingConstants.TRACK_FAIL);
            Dudodu.LogException(exception);
        }
    }

    /// <summary>
    /// On a worker from beginning to end, because the end of the program waits for it. False where there is a copy that this
    /// run does not know: it stays.
    /// </summary>
    private async Task<bool> Upload(Task former, SaveFolder folder)
    {
        await former.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        _isUploadWaiting = false;
        var present = await _savedGames.ReadAsync(CommonConstants.SAVED_FILE_NAME).ConfigureAwait(false);
        if (!present.AsSpan().SequenceEqual(_knownCopy))
            return false;

        var files = folder.ReadSound();
        var copy = SaveArchive.Pack(files);
        await _savedGames.WriteAsync(CommonConstants.SAVED_FILE_NAME, copy).ConfigureAwait(false);
        (_knownCopy, _knownStamp) = (copy, SavedGameData.Find(files)?.LastSavedTimestamp ?? 0);
        return true;
    }
}
