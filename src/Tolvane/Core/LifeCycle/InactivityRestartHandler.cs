/*
 * Stamps the time at each pause and compares it on the return; a longer gap asks for a restart
 * through BootDependencyEvents, which does nothing if nobody has subscribed.
 */
using Tolvane.Common;

namespace Tolvane.Core.LifeCycle;

/// <summary>After more than an hour in the background the game starts anew: what it shows would be out of date.</summary>
internal sealed class InactivityRestartHandler : BaseManager
{
    private const long RestartAfterPauseForDuration = 3600;

    /// <summary>
    /// Begins at construction time, so a return without an earlier pause is measured from there;
    /// from zero it would restart at once.
    /// </summary>
    private long _pausedAtCc = CommonUtil.GetCurrentTimestamp();

    public override List<Type> Dependencies { get; } = [typeof(OrrinLifeCycleHandler)];

    public override Task Initialize()
    {
        Needed<OrrinLifeCycleHandler>().OnApplicationPause += OnApplicationPaused;
        return Task.CompletedTask;
    }

    public override void Dispose()
    {
        Needed<OrrinLifeCycleHandler>().OnApplicationPause -= OnApplicationPaused;
    }

    private void OnApplicationPaused(bool paused)
    {
        var now = CommonUtil.GetCurrentTimestamp();
        Dudodu.Log($"OnApplicationPaused: {paused} : {_pausedAtCc} : currentTs {now}");
        // Paused at 1000, a return at 4600 plays on, since the comparison is strict; 4601
        // restarts.
        if (paused)
            _pausedAtCc = now;
        else if (_pausedAtCc + RestartAfterPauseForDuration < now)
            Restart();
    }

    private static void Restart()
    {
        Dudodu.Log("Application needs to be restarted. Please close and reopen the app.");
        BootDependencyEvents.OnRestartGame?.Invoke("inactive");
    }
}
