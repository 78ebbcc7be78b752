using Tolvane.Config.Remote;
using Tolvane.Core;

namespace Tolvane.Updates;

/// <summary>Asks for a newer version where the present one no longer works. Never for now.</summary>
public sealed class ForceUpdateManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(RemoteConfigManager)];
}
