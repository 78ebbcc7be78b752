using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Timing;

namespace Tolvane.Metrics;

/// <summary>What the player did on the last days. Not counted for now.</summary>
public sealed class PeriodicMetricsManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler), typeof(TimeManager), typeof(UserDataHandler)];
}
