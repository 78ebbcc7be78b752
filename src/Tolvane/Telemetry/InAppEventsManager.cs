using Tolvane.Assets;
using Tolvane.Config.Remote;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Economy;
using Tolvane.Players;

namespace Tolvane.Telemetry;

/// <summary>Events that are told once for each installation. Nobody is told for now.</summary>
public sealed class InAppEventsManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(UserDataHandler), typeof(CommonDataHandler), typeof(AssetProvider), typeof(RemoteConfigManager),
        typeof(StoreManager), typeof(GameCallbacksHandler), typeof(AdsManager),
    ];

    /// <summary>Sends nothing yet: the services that would hear it are still to come.</summary>
    public static Task SendLifeTimeOnceEvent(string name, string type, Dictionary<string, object>? parameters = null) =>
        Task.CompletedTask;

    /// <summary>Tells how far the player has come. As above, nobody hears it yet.</summary>
    public void SendGrowthEvents()
    {
    }
}
