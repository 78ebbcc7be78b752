using Engine.Hosting;
using Tolvane.Common;
using Tolvane.Network.Requests;
using Tolvane.Timing;

namespace Tolvane.Network.Connectivity;

/// <summary>
/// Whether the device is online, as the last probe found. Asking starts a new probe when the last one is more than 30
/// seconds old. The state outlives a restart of the game.
/// </summary>
public static class InternetCheck
{
    private const long INTERNET_CHECK_INTERVAL = 30;

    private static bool _isOnline;
    private static long _lastInternetCheckTimestamp;
    private static Task _running = Task.CompletedTask;

    /// <summary>The run that waits for a probe; a restart takes its answer away.</summary>
    private static CancellationToken? _internetCheckInProgress;

    private static bool IsInternetCheckInProgress => _internetCheckInProgress is { IsCancellationRequested: false };

    /// <summary>Answers what is known now; a probe started by the call tells the next caller.</summary>
    public static bool IsInternetConnected(bool force)
    {
        if (IsProbeDue(force))
            Probe().FireAndForgetSafeAsync(Dudodu.Instance);
        return _isOnline;
    }

    /// <summary>Waits for the probe that the call starts, or for the one that runs already: what was known before it may be wrong.</summary>
    public static async Task<bool> IsInternetConnectedAsync(bool force)
    {
        if (IsProbeDue(force))
            await Probe();
        else if (IsInternetCheckInProgress)
            await _running;
        return _isOnline;
    }

    /// <summary>Asks the public probe and the game's own time service at once; either is enough.</summary>
    public static Task<bool> ForceCheckInternet()
    {
        var check = Ask();
        _running = check;
        return check;
    }

    internal static void Forget() => (_isOnline, _lastInternetCheckTimestamp, _internetCheckInProgress) = (false, 0, null);

    private static async Task<bool> Ask()
    {
        _internetCheckInProgress = GameHost.Require().RunToken;
        try
        {
            var probe = new TambloInternetCheckWebRequest().SendWebRequestAsync();
            var time = new VelkoTimeWebRequest().SendWebRequestAsync();
            var first = await Task.WhenAny(probe, time);
            return _isOnline = (await first).IsSuccess || (await (first == probe ? time : probe)).IsSuccess;
        }
        finally
        {
            _internetCheckInProgress = null;
        }
    }

    private static bool IsProbeDue(bool force) =>
        !IsInternetCheckInProgress
        && (force || !SavedTime.IsRunning(_lastInternetCheckTimestamp, INTERNET_CHECK_INTERVAL));

    private static Task Probe()
    {
        _lastInternetCheckTimestamp = CommonUtil.GetCurrentTimestamp();
        return ForceCheckInternet();
    }
}
