using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Timing;

namespace Tolvane.Metrics;

/// <summary>Loads and binds the <see cref="PeriodicMetricsDataHandler"/>, which features use.</summary>
public sealed class PeriodicMetricsManager : BaseManager
{
    private readonly PeriodicMetricsDataHandler _handler = new();

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler), typeof(TimeManager), typeof(UserDataHandler)];

    public override async Task Initialize()
    {
        await _handler.AsyncLoadDataAndRegisterHandler();
        _handler.Initialize();
        DependencyProvider.BindInstance(_handler);
    }

    public override void Dispose() => _handler.Dispose();
}
