using Numora.Economy;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Screens;

namespace Numora.Duels.Tickets;

/// <summary>A duel costs one.</summary>
internal static class DuelTickets
{
    public static int Count => DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.BattleModeTickets);

    /// <summary>A player without a ticket is offered more, and gets no duel yet.</summary>
    public static bool HasOneOrOffersMore()
    {
        if (Count > 0)
            return true;

        ScreenManager.OpenPopup<TicketsIapPopup>(new ZumScreenData { StartSource = ScreenManager.GetCurrentScreen() });
        return false;
    }
}
