/*
 * Writes the remote amounts into the built-in rewards in place, with one method for the free
 * reward and one for the rungs, each picked by its name in DailyRewardAssets.
 */
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Core.Conditionals;
using Tolvane.DailyRewards;

namespace Numora.Daily;

/// <summary>Takes the amounts of the daily rewards from the remote configuration, and leaves those alone that it does not name.</summary>
internal sealed class QivConditional : ConditionAsset
{
    public DayListForRewards LadderDailyRewardRuntimeCondition(List<DayListForRewards> possibleItems)
    {
        var item = possibleItems[0];
        // Entry 0 holds for each day of the week, so DayNum plays no part.
        if (Find(0) is { } reward && item.Rewards.Count > 0)
            item.Rewards[0].Amount = reward.CoinsAmount;
        return item;
    }

    public DayListForRewards LadderW2eRewardRuntimeCondition(List<DayListForRewards> possibleItems)
    {
        var item = possibleItems[0];
        // Rungs count from 1, so DayNum is the index as it stands. Beyond the end of the list Find
        // gives null.
        if (Find(item.DayNum) is not { } reward || item.Rewards.Count == 0)
            return item;

        item.Rewards[0].Amount = reward.CoinsAmount;
        item.W2eEnabled = reward.W2eEnabled;
        return item;
    }

    private static RewardItem? Find(int index) =>
        DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<LadderRuntimes>().Rewards.ElementAtOrDefault(index);
}
