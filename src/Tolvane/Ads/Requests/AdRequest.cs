using Engine.Hosting;
using Engine.Timing;
using Tolvane.Ads.Data;
using Tolvane.Ads.Mediation;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;

namespace Tolvane.Ads.Requests;

/// <summary>
/// Turns one show of a full-screen ad into one answer. It does not rely on the service to tell the end: an ad that was
/// open long enough counts, and who comes back to a game without an ad is not kept waiting.
/// </summary>
/// <param name="adsHandler">Shows the ad.</param>
/// <param name="units">Its kind.</param>
/// <param name="secondsUntilEarned">After which an ad that is still open counts.</param>
internal abstract class AdRequest(BaseAdsHandler adsHandler, AdUnits units, float secondsUntilEarned) : IDisposable
{
    private const float AfterReturn = 3;

    private readonly OrrinLifeCycleHandler _orrinLifeCycleHandler = DependencyProvider.Get<OrrinLifeCycleHandler>();
    private TaskCompletionSource? _end;
    private bool _isDisposed;

    protected BaseAdsHandler AdsHandler => adsHandler;

    /// <summary>What the request answers if it ends now.</summary>
    protected bool IsEarned { get; set; }

    /// <summary>Abandons the request: who waits for it gets an <see cref="AdsDisposedException"/>.</summary>
    public void Dispose()
    {
        (_isDisposed, IsEarned) = (true, false);
        End();
    }

    protected async Task<bool> Request()
    {
        _end = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        IsEarned = false;
        Subscribe();
        try
        {
            if (TryShow())
                await EarnByTime(_end.Task);
            else
                End();
            await _end.Task;
        }
        finally
        {
            // A service that fails must not leave the game silent.
            End();
            if (!adsHandler.IsFullScreenAdOpen)
                adsHandler.ToggleGameAudio(true);
        }

        if (IsEarned)
            NoteEarned();
        return _isDisposed ? throw new AdsDisposedException() : IsEarned;
    }

    protected abstract bool TryShow();

    /// <summary>The ad was seen: the time until the next one begins.</summary>
    protected abstract void NoteEarned();

    /// <summary>Answers whether this is the end of the request.</summary>
    protected abstract bool IsEndedBy(AdStep step);

    private async Task EarnByTime(Task end)
    {
        var clock = GameHost.Require().Clock;
        var longEnough = clock.Realtime + secondsUntilEarned;
        await Delay.Until(() => end.IsCompleted || clock.Realtime >= longEnough);
        if (!end.IsCompleted)
            IsEarned = !_isDisposed;
    }

    private void Subscribe()
    {
        units.Happened += OnHappened;
        _orrinLifeCycleHandler.OnApplicationPause += OnApplicationPause;
    }

    private void End()
    {
        units.Happened -= OnHappened;
        _orrinLifeCycleHandler.OnApplicationPause -= OnApplicationPause;
        _end?.TrySetResult();
    }

    private void OnHappened(AdStep step)
    {
        if (IsEndedBy(step))
            End();
    }

    private void OnApplicationPause(bool isPaused)
    {
        if (!isPaused)
            EndAfterReturn().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>Behind a minimised window the ad goes on, so the request ends only when no ad is open any more.</summary>
    private async Task EndAfterReturn()
    {
        await Delay.Until(() => !adsHandler.IsFullScreenAdOpen);
        await Delay.Real(AfterReturn);
        End();
    }
}
