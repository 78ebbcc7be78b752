using Tolvane.Assets;
using Tolvane.Quests.Config;

namespace Tolvane.Quests;

/// <summary>The features that have quests, in the order in which they start.</summary>
public sealed class QuestsManagerAsset : VelkoAsset
{
    public OrderedDictionary<SerializableQuestsFeatureName, QuestsFeatureAsset> QuestsCollections { get; init; } = [];
}

/// <param name="MakeMechanic">Makes what runs the quests, anew for each start.</param>
/// <param name="LoadConfig">Fetches what they are made of.</param>
public sealed record QuestsFeatureAsset(Func<GenericQuestsMechanic> MakeMechanic, Func<Task<QuestsConfig>> LoadConfig);
