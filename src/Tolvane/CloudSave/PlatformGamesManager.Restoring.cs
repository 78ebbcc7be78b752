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
        _isProgressFound = true;
        var (copy, screen) = (SavedGameData.Of(files), ScreenManager.GetTopScreen());
        // It may come late, or just when the player is back: nobody is torn out of a level.
        await Delay.Until(() => !IsPlaying || screen == null || screen != ScreenManager.GetTopScreen() || !copy.WinsOver(_savedGameDataManager.DataModifier));
        // What was done until now counts too, and goes on with files that are taken back.
        await DependencyProvider.Get<CommonDataHandler>().SaveAllFileData();
        if (copy.WinsOver(_savedGameDataManager.DataModifier))
        {
            TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_UPDATED_DATA);
            Replace(files, copy);
        }
        else
        {
            TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_OLD_DATA);
            TakeBackDamaged(files);
        }

        _savedGameDataManager.SetHaveProcessedSavedData(true);
        GoOnWithCloud();
        TrackStep(TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_SUCCESS);
        if (_didRestartGame)
            RestartGame();
        BootDependencyEvents.OnLoadingBarProgressChanged?.Invoke(80);
    }

    private void Replace(Dictionary<string, byte[]> files, SavedGameData game)
    {
        files[SavedGameDataManager.SavedGameFile] = game.ToReplacement();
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
