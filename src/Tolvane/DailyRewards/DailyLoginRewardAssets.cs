using Tolvane.Assets;
using Tolvane.Core.Conditionals;

namespace Tolvane.DailyRewards;

/// <summary>What players get for coming back.</summary>
public sealed class DailyLoginRewardAssets : VelkoAsset
{
    /// <summary>One free reward for each day; after the last day it begins anew.</summary>
    public ConditionalList<DayListForRewards> DayListForRewards { get; init; } = new();

    /// <summary>Gives the reward of the first day by itself.</summary>
    public bool AutoGrantD0Reward { get; init; }

    /// <summary>What follows the free reward on the same day, one after the other.</summary>
    public ConditionalList<DayListForRewards> WatchToEarnRewards { get; init; } = new();
}

/// <summary>What one day or rung gives.</summary>
public sealed class DayListForRewards
{
    public int DayNum { get; init; }

    public List<DailyInventory> Rewards { get; init; } = [];

    /// <summary>After a video.</summary>
    public bool W2eEnabled { get; set; }
}

/// <param name="inventoryType">Text of the item.</param>
/// <param name="amount">How many of it.</param>
public sealed class DailyInventory(string inventoryType, int amount)
{
    public string InventoryType => inventoryType;

    public int Amount { get; set; } = amount;
}
