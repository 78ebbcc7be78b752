using Newtonsoft.Json;
using Tolvane.Items;

namespace Numora.Economy;

/// <summary>Prices and fixed rewards. What a new player starts with stands in the same file.</summary>
[JsonObject(ItemRequired = Required.Always)]
internal sealed record EconomySettings(int HintPrice, int PickHintPrice, List<InventoryGrantItem> ChapterRewards, InventoryGrantItem StoreVideoReward);
