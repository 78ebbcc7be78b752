using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Tracking;

namespace Tolvane.CloudSave;

/// <summary>What happens with the cloud copy once it is here.</summary>
internal sealed partial class PlatformGamesManager
{
    private async Task ProcessSavedGame(Dictionary<string, byte[]> files)
    {
        try
        {
            await Process(files);
        }
        catch (Exception)
        {
            TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_FAIL);
            throw;
        }
    }

    private async Task Process(Dictionary<string, byte[]> files)
    {
        TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_START);
        _isProgressFound = files.Count > 0;
        if (SavedGameData.Find(files) is { } cloud && cloud.LastSavedTimestamp > _savedGameDataManager.GetLastSavedTimestamp())
        {
            TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_UPDATED_DATA);
            Restore(files, cloud);
        }
        else if (_isProgressFound)
        {
            TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_OLD_DATA);
            await TakeBackDamaged(files);
        }

        _savedGameDataManager.SetHaveProcessedSavedData(true);
        _isCloudDataFetched = true;
        TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_SUCCESS);
        if (_didRestartGame)
            RestartGame();
        else if (!_isProgressFound)
            TriggerSaveGame();
        BootDependencyEvents.OnLoadingBarProgressChanged?.Invoke(80);
    }

    private void Restore(Dictionary<string, byte[]> files, SavedGameData stamp)
    {
        stamp.PutInto(files);
        DependencyProvider.Get<CommonDataHandler>().ReplaceSaveFiles(files);
        _didRestartGame = true;
    }

    private void RestartGame()
    {
        TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_RESTART, TrackingConstants.TRACK_START);
        BootDependencyEvents.ShouldRestartGame = true;
        if (BootDependencyEvents.OnLoadingBarUiRestart is { } runBack)
        {
            BootDependencyEvents.OnLoadingBarUiRestartComplete += OnRestartProgressComplete;
            runBack();
        }
        else
        {
            OnRestartProgressComplete();
        }
    }

    private void OnRestartProgressComplete()
    {
        BootDependencyEvents.OnLoadingBarUiRestartComplete -= OnRestartProgressComplete;
        BootDependencyEvents.OnRestartGame?.Invoke(TrackingConstants.TRACK_BOOT_START);
    }
}
