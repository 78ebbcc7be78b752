using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Tolvane.CloudSave;

/// <summary>What happens with the cloud copy once it is here.</summary>
internal sealed partial class PlatformGamesManager
{
    /// <summary>A game that was played here does not become the older one because its stamp is damaged.</summary>
    /// <param name="copy">The stamp of the cloud copy, once it is known.</param>
    private void MendStamp(long copy = 0)
    {
        if (_savedGameDataManager.IsStampLost && Needed<TimeManager>().GetTimeSpentInGame() > 0)
            _savedGameDataManager.StampAsNewerThan(copy);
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
        _knownStamp = cloud?.LastSavedTimestamp ?? 0;
        MendStamp(_knownStamp);
        if (cloud != null && (IsOlderGame(cloud, files) ?? IsNewer(cloud)))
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
        GoOnWithCloud();
        TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_SUCCESS);
        if (_didRestartGame)
            RestartGame();
        else if (!_isProgressFound)
            TriggerSaveGame();
        BootDependencyEvents.OnLoadingBarProgressChanged?.Invoke(80);
    }

    /// <summary>
    /// Stamps compare copies of one game. A computer may also have begun another while the copy was still on its way to it:
    /// whichever was begun only after the other had been played last gives way, however late it was played itself.
    /// </summary>
    /// <returns>Null where the stamps tell.</returns>
    private bool? IsOlderGame(SavedGameData copy, Dictionary<string, byte[]> files)
    {
        var (player, played) = (Needed<UserDataHandler>(), _savedGameDataManager.GetLastSavedTimestamp());
        if (played == 0 || copy.LastSavedTimestamp == 0
            || SaveArchive.Find<UserData>(files, UserDataManager.UserFile) is not { } other || other.UserId == player.UserId)
            return null;
        if (player.CreatedTimestamp > copy.LastSavedTimestamp)
            return true;
        return other.CreatedTimestamp > played ? false : null;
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
