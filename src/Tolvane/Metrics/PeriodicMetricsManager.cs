using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Timing;

namespace Tolvane.Metrics;

/// <summary>Loads and binds the <see cref="PeriodicMetricsDataHandler"/>, which features use.</summary>
public sealed class PeriodicMetricsManager : BaseManager
{
    private PeriodicMetricsDataHandler? _handler;

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler), typeof(TimeManager), typeof(UserDataHandler)];

    public override async Task Initialize()
    {
        try
        {
            _handler = new PeriodicMetricsDataHandler();
            await _handler.AsyncLoadDataAndRegisterHandler();
            _handler.Initialize();
            DependencyProvider.BindInstance(_handler);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }

    public override void Dispose() => _handler?.Dispose();
}
