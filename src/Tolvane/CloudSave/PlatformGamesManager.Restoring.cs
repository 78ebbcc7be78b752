using System.Text;
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Sessions;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Tolvane.CloudSave;

/// <summary>What happens with the cloud copy once it is here.</summary>
internal sealed partial class PlatformGamesManager
{
    /// <summary>A game that was played here does not become the older one because its stamp is damaged.</summary>
    /// <param name="copy">The stamp of the cloud copy, once it is known.</param>
    /// <param name="secondsInCopy">
    /// A file that is sound and yet without a stamp may also come from a game that never reached the cloud: then the one that
    /// was played longer counts.
    /// </param>
    private void MendStamp(long copy = 0, long secondsInCopy = long.MaxValue)
    {
        var (stamp, seconds) = (_savedGameDataManager, Needed<TimeManager>().GetTimeSpentInGame());
        if (stamp.IsStampLost ? seconds > 0 : stamp.GetLastSavedTimestamp() == 0 && seconds >= secondsInCopy)
            stamp.StampAsNewerThan(copy);
    }

    /// <summary>Endless where the copy does not tell.</summary>
    private static long ReadSecondsPlayed(Dictionary<string, byte[]> copy)
    {
        try
        {
            return copy.TryGetValue(TimeSpentInGameFileHandler.TimeFile, out var text)
                && JsonConvert.DeserializeObject<TimeDataObject>(Encoding.UTF8.GetString(text)) is { } time ? time.TimeSpentInGame : long.MaxValue;
        }
        catch (JsonException exception)
        {
            Dudodu.LogException(exception);
            return long.MaxValue;
        }
    }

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
        var cloud = SavedGameData.Find(files);
        MendStamp(cloud?.LastSavedTimestamp ?? 0, ReadSecondsPlayed(files));
        if (cloud != null && IsNewer(cloud))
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

    /// <summary>A computer that is new to the player also takes a copy that tells no time.</summary>
    private bool IsNewer(SavedGameData copy) =>
        copy.LastSavedTimestamp > _savedGameDataManager.GetLastSavedTimestamp()
        || (copy.LastSavedTimestamp == 0 && _savedGameDataManager is { IsStampLost: true } own && own.GetLastSavedTimestamp() == 0);

    private void Restore(Dictionary<string, byte[]> files, SavedGameData stamp)
    {
        if (stamp.LastSavedTimestamp == 0)
            stamp.LastSavedTimestamp = CommonUtil.GetCurrentTimestamp();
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
