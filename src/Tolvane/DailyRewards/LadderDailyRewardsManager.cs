using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Players;
using Tolvane.Timing;

namespace Tolvane.DailyRewards;

/// <summary>A reward for coming back each day. None for now.</summary>
public sealed class LadderDailyRewardsManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(AssetProvider), typeof(CommonDataHandler), typeof(UserDataHandler),
        typeof(InventoryManager), typeof(TimeManager),
    ];


    /// <summary>Nothing is left to take today.</summary>
    public bool IsTodaysLadderComplete() => true;

    public bool CanShowDailyLoginReward() => false;
}
