/*
 * Passes the last known online state to the callback each period; the unforced query may also
 * start a probe, whose finding a later period reports.
 */
using Tolvane.Timing;

namespace Tolvane.Network.Connectivity;

/// <summary>Tells every 30 seconds what is known about the connection.</summary>
internal sealed class PeriodicInternetCheck(long startSecondsPassed, Action<bool>? doOnPeriodicInternetCheck)
    : PeriodicEvent(startSecondsPassed)
{
    public override long SecondsPerPeriod => 30;

    public override bool IsRepeating => true;

    protected override void OnPeriod() => doOnPeriodicInternetCheck?.Invoke(InternetCheck.IsInternetConnected(false));
}
