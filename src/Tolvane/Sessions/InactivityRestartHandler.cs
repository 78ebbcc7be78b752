using Engine.Timing;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.Data;

namespace Tolvane.Sessions;

/// <summary>
/// After more than an hour in the background the game starts anew: what it shows would be out of date. So it would after a clock
/// was put back by days. Hours are borne: whoever plays is not disturbed.
/// </summary>
internal sealed class InactivityRestartHandler : BaseManager
{
    private const long RestartAfterPauseForDuration = 3600;
    private const float SecondsForReward = 3;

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
        if (paused)
            _pausedAtCc = now;
        else if (now - _pausedAtCc is > RestartAfterPauseForDuration or < -CommonConstants.SECONDS_IN_DAY)
            Restart().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private static async Task Restart()
    {
        if (DependencyProvider.TryGetInstance<AdsManager>() is { IsRewardDue: true } ads)
            await AwaitReward(ads);
        Dudodu.Log("Application needs to be restarted. Please close and reopen the app.");
        BootDependencyEvents.OnRestartGame?.Invoke("inactive");
    }

    /// <summary>Who comes back to a film gets what it brings, and sees it.</summary>
    private static async Task AwaitReward(AdsManager ads)
    {
        await Delay.Until(() => !ads.IsRewardDue);
        await Delay.Real(SecondsForReward);
        await DependencyProvider.Get<CommonDataHandler>().SaveAllFileData();
    }
}
