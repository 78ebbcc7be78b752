/*
 * Offers tickets for a rewarded film and grants them once it was watched. The button starts a task
 * that nobody awaits; when the film counts as watched, the tickets go into the inventory, are
 * tracked and then shown in a second popup. Views, closings and taps are reported with the screen
 * that opened the offer.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Economy;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Grants;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Duels.Tickets;

/// <summary>Three tickets for a film.</summary>
internal sealed class TicketsIapPopup : QuorrelPopup
{
    public const int TicketsForFilm = 3;

    public override void Initialize(ZumScreenData? data) => Report(TrackingConstants.TRACK_VIEW);

    public void OnCloseBtnClicked()
    {
        Report(TrackingConstants.TRACK_CLOSE);
        Close();
    }

    public void OnW2eBtnClicked()
    {
        Report(TrackingConstants.TRACK_W2E);
        W2EBtnClickTask().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task W2EBtnClickTask()
    {
        // A film that doesn't count as watched grants nothing and leaves the offer open for
        // another try.
        if (await RewardedVideo.Watch(GameTrackingConstants.TRACK_BATTLE_MODE))
            GrantReward();
    }

    /// <summary>They are granted before they are shown, wherever the player is by now.</summary>
    private void GrantReward()
    {
        var tickets = NumoraInventory.BattleModeTickets;
        var inventory = DependencyProvider.Get<InventoryManager>();
        inventory.AddToInventory(tickets, TicketsForFilm, "");
        // Read after the grant, so the tracked balance includes the new tickets.
        DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_TICKETS, f: $"{inventory.GetCountForItem(tickets)}", g: $"{TicketsForFilm}");
        ScreenManager.OpenPopup<TicketsGrantPopup>(new GenericGrantPopupData(new InventoryGrantItem(TicketsForFilm, tickets), 0));
        // The popup may have been closed during the film; the grant stands either way.
        if (this.Alive())
            Close();
    }

    private void Report(string action) =>
        DialogTrack.AddPlain(ScreenData?.StartSource ?? "", GameTrackingConstants.TRACK_GET_MORE_TICKETS, action);
}
