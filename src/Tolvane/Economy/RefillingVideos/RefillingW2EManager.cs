using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Timing;

namespace Tolvane.Economy.RefillingVideos;

/// <summary>Keeps the counters of offers that come back with time. Records without a counter stay in the file.</summary>
public sealed class RefillingW2EManager : BaseManager
{
    private readonly RefillingW2EFileHandler _fileHandler = new();
    private readonly Dictionary<string, RefillingW2EFeature> _refillingFeatures = [];

    public override List<Type> Dependencies { get; } =
    [
        typeof(AssetProvider), typeof(TimeManager), typeof(RemoteConfigManager), typeof(CommonDataHandler),
    ];

    public override async Task Initialize()
    {
        if (Needed<AssetProvider>().LoadConfigAssetAsync<RefillingW2EConfig>() is not { } config)
            return;
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        foreach (var feature in config.Features)
            Begin(feature);
    }

    /// <exception cref="KeyNotFoundException">The game has no such counter.</exception>
    public RefillingW2EFeature GetRefillingFeature(string runtimeName) => _refillingFeatures[runtimeName];

    public override void Dispose()
    {
        foreach (var feature in _refillingFeatures.Values)
            feature.End();
        _fileHandler.Dispose();
    }

    private void Begin(RefillingW2EFeature feature)
    {
        feature.ReadSettings(Needed<RemoteConfigManager>());
        feature.Begin(_fileHandler.RefillingObjects, Needed<TimeManager>(), _fileHandler.MarkChanged);
        _refillingFeatures.Add(feature.RuntimeName, feature);
        _fileHandler.MarkChanged();
    }
}
