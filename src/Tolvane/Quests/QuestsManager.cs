using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Inventory;

namespace Tolvane.Quests;

/// <summary>Quests of all kinds. None for now.</summary>
public sealed class QuestsManager : BaseManager, IFeatureToCome
{
    private readonly Dictionary<QuestsFeatureEnum, GenericQuestsMechanic> _questMechanics = [];

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(InventoryManager), typeof(SignalBus)];

    /// <summary>Null where the feature has no quests.</summary>
    public GenericQuestsMechanic? GetQuestsMechanic(QuestsFeatureEnum feature) => _questMechanics.GetValueOrDefault(feature);

    public void AddMechanic(QuestsFeatureEnum feature, GenericQuestsMechanic mechanic) => _questMechanics[feature] = mechanic;

    public void UpdateQuestProgress(QuestProgressRequest request)
    {
        foreach (var mechanic in _questMechanics.Values)
            mechanic.UpdateQuestProgress(request);
    }
}
