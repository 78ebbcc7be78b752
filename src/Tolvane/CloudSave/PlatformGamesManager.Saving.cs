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

    public override void TriggerSaveGame()
    {
        if (!ShouldSaveToCloud())
            return;
        if (_isUploadWaiting)
            return;
        _isUploadWaiting = true;
        var (former, folder) = (_upload, SaveFolder.Current);
        _upload = Workers.Run(() => Upload(former, folder));
        Report(_upload).FireAndForgetSafeAsync(Dudodu.Instance);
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

    private static async Task Report(Task upload)
    {
        TrackStep(TrackingConstants.TRACK_SAVE_GAME_DATA, TrackingConstants.TRACK_START);
        try
        {
            await upload;
            TrackStep(TrackingConstants.TRACK_SAVE_GAME_DATA, TrackingConstants.TRACK_SUCCESS);
            Dudodu.Log("saved game: save succeeded");
        }
        catch (Exception exception)
        {
            TrackStep(TrackingConstants.TRACK_SAVE_GAME_DATA, TrackingConstants.TRACK_FAIL);
            Dudodu.LogException(exception);
        }
    }

    /// <summary>On a worker from beginning to end, because the end of the program waits for it.</summary>
    private async Task Upload(Task former, SaveFolder folder)
    {
        await former.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        _isUploadWaiting = false;
        await _savedGames.WriteAsync(CommonConstants.SAVED_FILE_NAME, SaveArchive.Pack(folder)).ConfigureAwait(false);
    }
}
