using Tolvane.Assets;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Timing;

namespace Tolvane.Economy.RefillingVideos;

/// <summary>Keeps the counters of offers that come back with time. Records without a counter stay in the file.</summary>
public sealed class RefillingW2EManager : BaseManager
{
    private readonly RefillingW2EFileHandler _fileHandler = new();

    public override List<Type> Dependencies { get; } =
    [
        typeof(AssetProvider), typeof(TimeManager), typeof(RemoteConfigManager), typeof(CommonDataHandler),
    ];

    private IReadOnlyList<RefillingW2EFeature> Features =>
        Needed<AssetProvider>().LoadConfigAssetAsync<RefillingW2EConfig>()?.Features ?? [];

    public override async Task Initialize()
    {
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        foreach (var feature in Features)
            Begin(feature);
    }

    /// <summary>After a failed start it has no views.</summary>
    /// <exception cref="KeyNotFoundException">The game has no such counter.</exception>
    public RefillingW2EFeature GetRefillingFeature(string runtimeName) =>
        Features.FirstOrDefault(feature => feature.RuntimeName == runtimeName) ?? throw new KeyNotFoundException(runtimeName);

    public override void Dispose()
    {
        foreach (var feature in Features)
            feature.End();
        _fileHandler.Dispose();
    }

    private void Begin(RefillingW2EFeature feature)
    {
        feature.ReadSettings(Needed<RemoteConfigManager>());
        feature.Begin(_fileHandler.RefillingObjects, Needed<TimeManager>(), _fileHandler.MarkChanged);
        _fileHandler.MarkChanged();
    }
}
