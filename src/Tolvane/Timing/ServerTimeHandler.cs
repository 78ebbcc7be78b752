using Engine.Hosting;
using Tolvane.Common;

namespace Tolvane.Timing;

/// <summary>
/// The last time that the server told, moved on by the running time of the process, so that it does not depend on
/// the device's calendar. Unknown until the first answer; a restart of the game keeps it.
/// </summary>
internal static class ServerTimeHandler
{
    private static DateTime _serverTime;
    private static double _timeBeforeServerSync;

    private static double Realtime => GameHost.Require().Clock.Realtime;

    public static void SetTimeFromServer(DateTime serverTime)
    {
        _serverTime = serverTime;
        _timeBeforeServerSync = Realtime;
    }

    /// <summary>The running time begins anew with another game in the process.</summary>
    internal static void Forget() => _serverTime = default;

    /// <summary>The default date-time while none is known.</summary>
    public static DateTime GetServerTime() =>
        _serverTime == default ? default : _serverTime.AddSeconds(Realtime - _timeBeforeServerSync);

    /// <summary>Unix seconds, 0 while none is known.</summary>
    public static long GetServerTs() => _serverTime == default ? 0 : CommonUtil.ConvertToTimestamp(GetServerTime());
}
