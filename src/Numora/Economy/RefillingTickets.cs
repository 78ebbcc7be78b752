using Tolvane.Economy.RefillingItems;
using Tolvane.Items;

namespace Numora.Economy;

/// <summary>Duels are played with tickets, which come back by themselves.</summary>
internal static class RefillingTickets
{
    public static RefillingInventoryConfig Config { get; } = new(new Dictionary<SerializableInventoryItemEnum, RefillingInventorySingleConfig>
    {
        [new(NumoraInventory.BattleModeTickets)] = new(MaxAmountFromRefilling: 5, CoolDownTimeInMins: 30),
    });
}
