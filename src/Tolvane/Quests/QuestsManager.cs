using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;

namespace Tolvane.Quests;

/// <summary>The quests of all features: hands them what the player does, and gives what they are worth.</summary>
public sealed class QuestsManager : BaseManager
{
    private readonly OrderedDictionary<QuestsFeatureEnum, GenericQuestsMechanic> _questsMechanics = [];

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(InventoryManager), typeof(SignalBus)];

    /// <summary>The quests know their sets and can count.</summary>
    public bool AreMechanicsInitialized { get; private set; }

    private SignalBus SignalBus => Needed<SignalBus>();

    /// <summary>Reads the quests. The first feature that fails ends the list; those before it are there.</summary>
    public override async Task Initialize()
    {
        if (Needed<AssetProvider>().LoadConfigAssetAsync<QuestsManagerAsset>() is not { } asset)
        {
            Dudodu.Log("No QuestsConfig file found");
            return;
        }

        foreach (var (name, featureAsset) in asset.QuestsCollections)
        {
            var feature = QuestsFeatureEnum.GetEnumValue(name.Feature);
            var mechanic = featureAsset.MakeMechanic();
            await mechanic.Construct(this, await featureAsset.LoadConfig(), feature);
            _questsMechanics.Add(feature, mechanic);
        }
    }

    /// <summary>Starts the quests, and hands them what was reported before. To be called when all that they may ask has started.</summary>
    public async Task InitializeMechanics()
    {
        foreach (var mechanic in _questsMechanics.Values)
            await mechanic.Initialize();
        AreMechanicsInitialized = true;
        QuestsUpdater.ExecutePendingRequest();
    }

    public override void Dispose()
    {
        foreach (var mechanic in _questsMechanics.Values)
            mechanic.Dispose();
    }

    /// <summary>Null where the feature has no quests.</summary>
    public GenericQuestsMechanic? GetQuestsMechanic(QuestsFeatureEnum feature) => _questsMechanics.GetValueOrDefault(feature);

    public void UpdateQuestProgress(QuestProgressRequest request)
    {
        foreach (var mechanic in _questsMechanics.Values)
            mechanic.UpdateQuestProgress(request);
    }

    public void GrantSingleQuestRewards(IEnumerable<GenericGrantItem> rewards, QuestsFeatureEnum feature)
    {
        foreach (var reward in rewards)
            Needed<InventoryManager>().AddToInventory(reward, feature.Value);
    }

    public void GrantQuestsRewards(IEnumerable<GenericGrantItem> rewards, QuestsFeatureEnum feature) => GrantSingleQuestRewards(rewards, feature);

    public void FireSingleQuestRewardGrantedSignal(IReadOnlyList<GenericGrantItem> rewards, QuestsFeatureEnum feature, int questIndex) =>
        Guard.Run(() => SignalBus.Fire(new GrantedSingleQuestRewardsSignal(rewards, feature, questIndex)));

    public void FireQuestsRewardGrantedSignal(IReadOnlyList<GenericGrantItem> rewards, QuestsFeatureEnum feature) =>
        Guard.Run(() => SignalBus.Fire(new GrantedQuestsRewardsSignal(rewards, feature)));

    public void FireSingleQuestProgressMilestoneReachedSignal(QuestsFeatureEnum feature, QuestType questType, float percent) =>
        SignalBus.Fire(new SingleQuestProgressMilestoneReached(feature, questType, percent));

    public void FireQuestsProgressMilestoneReachedSignal(QuestsFeatureEnum feature, float percent) =>
        SignalBus.Fire(new QuestsProgressMilestoneReached(feature, percent));
}
