using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Timing;

namespace Tolvane.Metrics;

/// <summary>Binds and loads the <see cref="PeriodicMetricsDataHandler"/>, which features use.</summary>
public sealed class PeriodicMetricsManager : BaseManager
{
    /// <summary>There from the beginning: those who use it need not care whether it could be loaded.</summary>
    private readonly PeriodicMetricsDataHandler _handler = DependencyProvider.BindInstance(new PeriodicMetricsDataHandler());

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler), typeof(TimeManager), typeof(UserDataHandler)];

    public override async Task Initialize()
    {
        await _handler.AsyncLoadDataAndRegisterHandler();
        _handler.Initialize();
    }

    public override void Dispose() => _handler.Dispose();
}
