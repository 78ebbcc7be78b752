using Newtonsoft.Json;
using Tolvane.Items;

namespace Numora.Economy;

/// <summary>Prices and fixed rewards. What a new player starts with stands in the same file.</summary>
[JsonObject(ItemRequired = Required.Always)]
internal sealed record EconomySettings(
    int HintPrice, int PickHintPrice, List<InventoryGrantItem> ChapterRewards, List<MonthBox> MonthBoxes, InventoryGrantItem StoreVideoReward);

/// <summary>A box on the way through a month of daily challenges.</summary>
[JsonObject(ItemRequired = Required.Always)]
internal sealed record MonthBox(int Points, List<InventoryGrantItem> Rewards);
