using Tolvane.Items;

namespace Tolvane.Economy.RefillingItems;

/// <summary>The items of the game that come back with time.</summary>
public sealed record RefillingInventoryConfig(IReadOnlyDictionary<SerializableInventoryItemEnum, RefillingInventorySingleConfig> Configs);

/// <param name="MaxAmountFromRefilling">Who has as many gets no more.</param>
/// <param name="CoolDownTimeInMins">Minutes for each one; at least 1.</param>
public sealed record RefillingInventorySingleConfig(int MaxAmountFromRefilling, int CoolDownTimeInMins);
