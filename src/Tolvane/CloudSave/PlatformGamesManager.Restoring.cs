/*
 * Settles whether the fetched copy or the local files go on. Process waits until a switch disturbs
 * nobody, saves the local files, compares, and sets _cloud to Restored or Followed. Restored keeps
 * ShouldSaveToCloud false and leads to RestartGame, which lets a loading bar run back first if one
 * is registered. A failure is tracked and thrown on to SignInAndRead, which logs it and gives up
 * if the copy was still awaited.
 */
using Engine.Timing;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Screens;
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
        var (copy, screen) = (SavedGameData.Of(files), ScreenManager.GetTopScreen());
        // It may come late, or just when the player is back: nobody is torn out of a level.
        await Delay.Until(() => !IsPlaying || screen == null || screen != ScreenManager.GetTopScreen() || !copy.WinsOver(_savedGameDataManager.DataModifier));
        // What was done until now counts too, and goes on with files that are taken back.
        await DependencyProvider.Get<CommonDataHandler>().SaveAllFileData();
        // Asked again after the save, which may have counted more play: a copy with 100 seconds
        // beats 90 here, but not 105.
        var wins = copy.WinsOver(_savedGameDataManager.DataModifier);
        TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, wins ? TrackingConstants.TRACK_UPDATED_DATA : TrackingConstants.TRACK_OLD_DATA);
        // A copy that loses can still end in Restored, when it supplies damaged files.
        _cloud = wins ? Replace(files, copy) : TakeBackDamaged(files);
        _savedGameDataManager.SetHaveProcessedSavedData(true);
        TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_SUCCESS);
        if (IsGameRestarting())
            RestartGame();
        BootDependencyEvents.OnLoadingBarProgressChanged?.Invoke(80);
    }

    private CloudState Replace(Dictionary<string, byte[]> files, SavedGameData game)
    {
        // The record goes in marked as processed and without damaged files, so the next start does
        // not wait for the copy again. This changes the caller's dictionary.
        files[SavedGameDataManager.SavedGameFile] = game.ToReplacement();
        DependencyProvider.Get<CommonDataHandler>().ReplaceSaveFiles(files);
        return CloudState.Restored;
    }

    private void RestartGame()
    {
        TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_RESTART, TrackingConstants.TRACK_START);
        BootDependencyEvents.ShouldRestartGame = true;
        if (BootDependencyEvents.OnLoadingBarUiRestart is { } runBack)
        {
            // Subscribed before the call, so that a bar that completes at once is heard too.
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
        // Removed first, so that a later completion does not restart the game again; without a
        // subscription this does nothing.
        BootDependencyEvents.OnLoadingBarUiRestartComplete -= OnRestartProgressComplete;
        BootDependencyEvents.OnRestartGame?.Invoke(TrackingConstants.TRACK_BOOT_START);
    }
}
