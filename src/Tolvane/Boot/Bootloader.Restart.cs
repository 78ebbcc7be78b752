/*
 * Carries out a restart in two steps. RestartGame takes the request, raised through
 * BootDependencyEvents, and waits for the dependency manager before the tear-down is marked as
 * due. The next OnLateUpdate then takes the managers down and hands the host a callback that
 * builds the boot scene again.
 */
using Engine.Hosting;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Tracking;

namespace Tolvane.Boot;

public abstract partial class Bootloader
{
    /// <summary>
    /// Stays set for the life of this component, so one bootloader restarts once.
    /// </summary>
    private bool _isRestarting;
    private bool _isTearDownDue;

    /// <summary>After all updates of a frame, so that nobody in it looks for a manager that is gone already.</summary>
    protected override void OnLateUpdate()
    {
        if (!_isTearDownDue)
            return;
        _isTearDownDue = false;
        TearDown();
        GameHost.Require().Restart(() =>
        {
            TrackRestart("success");
            ReloadBootScene();
        });
    }

    private static void TrackRestart(string o, string f = "") => Track.AddTracking(
        TrackingConstants.TRACK_CLOUD_SAVE_MANAGER, TrackingConstants.TRACK_LOAD_GAME_DATA, TrackingConstants.TRACK_RESTART, o, f);

    /// <summary>A second request while one is under way changes nothing.</summary>
    private void RestartGame(string source)
    {
        if (_isRestarting)
            return;
        _isRestarting = true;
        BootDependencyEvents.ShouldRestartGame = true;
        WaitForRunningWave(source).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task WaitForRunningWave(string source)
    {
        // Null when the request comes before BuildGraph has made the graph: then there is no wave
        // to wait for.
        if (_dependencyManager != null)
            await _dependencyManager.RestartGame();
        TrackRestart(source);
        _isTearDownDue = true;
    }

    private void TearDown()
    {
        try
        {
            // Comes first, because the lookup finds nothing once the instances are unbound.
            DependencyProvider.TryGetInstance<CommonDataHandler>()?.DisableFileHandlerForGameRestart();
            _dependencyManager?.Dispose();
            DependencyProvider.UnBindAllInstances();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            TrackRestart(TrackingConstants.TRACK_FAIL, exception.Message);
        }

        // Outside the try, so a failed tear-down still clears the events, and OnLateUpdate goes on
        // to restart the host.
        BootDependencyEvents.Clear();
    }
}
