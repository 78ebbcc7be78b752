/*
 * Finds the refilling video offer that belongs to a value of the game's enum, by turning the value
 * into a string key and asking the general manager for it.
 */
using Tolvane.Core;
using Tolvane.Economy.RefillingVideos;

namespace Numora.Economy;

/// <summary>The game's own names for the offers that come back with time.</summary>
internal sealed class QivRefillingW2EManager : BaseManager
{
    private readonly RefillingW2EManager _refillingW2EManager = DependencyProvider.Get<RefillingW2EManager>();

    /// <summary>
    /// Each key must equal the one its counter in MakeConfig passes to its base class. A new offer
    /// needs an enum value, an entry here and a counter there.
    /// </summary>
    public static IReadOnlyDictionary<QivRefillingW2EFeatures, string> FeatureToRuntimesMap { get; } =
        new Dictionary<QivRefillingW2EFeatures, string>
        {
            [QivRefillingW2EFeatures.Store] = "store_refilling_w2e",
            [QivRefillingW2EFeatures.HintGameboard] = "hint_refilling_w2e",
            [QivRefillingW2EFeatures.GameBoardW2ECoin] = GameBoardW2ECoinManager.GameBoardW2ECoinExperimentKey,
        };

    /// <summary>The counters, made anew for each start.</summary>
    public static RefillingW2EConfig MakeConfig() =>
        new([new StoreRefillingW2EFeature(), new HintRefillingW2EFeature(), new GameBoardW2ECoinRefillingFeature()]);

    /// <summary>
    /// A feature without an entry in the map throws KeyNotFoundException.
    /// </summary>
    public RefillingW2EFeature GetRefillingW2EFeature(QivRefillingW2EFeatures feature) =>
        _refillingW2EManager.GetRefillingFeature(FeatureToRuntimesMap[feature]);
}

internal enum QivRefillingW2EFeatures
{
    Store = 0,
    HintGameboard = 1,
    GameBoardW2ECoin = 2,
}
