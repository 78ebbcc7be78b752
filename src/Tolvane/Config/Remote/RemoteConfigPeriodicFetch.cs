using Tolvane.Timing;

namespace Tolvane.Config.Remote;

/// <summary>Asks for news every quarter of an hour; they take effect with the next start.</summary>
internal sealed class RemoteConfigPeriodicFetch(RemoteConfigManager remoteConfigManager) : PeriodicEvent(startSecondsPassed: 0)
{
    public override long SecondsPerPeriod => 900;

    public override bool IsRepeating => true;

    protected override void OnPeriod() => remoteConfigManager.FetchRemoteConfig();
}
