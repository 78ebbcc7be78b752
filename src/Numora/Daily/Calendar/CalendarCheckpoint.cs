/*
 * Runs one reward box of a month through its states: closed, waiting to be opened, collected.
 * Initialize is given the month, the box's index and the state; a click on a waiting box records
 * it, puts the rewards into the inventory, shows it open and raises the popup. State and
 * appearance change together in Show, so the two stay in step.
 */
using Engine.Scene;
using Numora.Grants.Boxes;
using Numora.Look.Widgets;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Daily.Calendar;

internal enum CheckpointState
{
    Closed,

    /// <summary>The player can open it.</summary>
    Waiting,
    Collected,
}

/// <summary>One box on the bar of a month. It hops while it can be opened.</summary>
internal sealed class CalendarCheckpoint : Component
{
    private const string Feature = "calendar_checkpoint";

    private CheckpointState _state;
    private string _monthKey = "";
    private int _index;

    public required CheckPointData Data { get; init; }

    public required VelkoButton Button { get; init; }

    public required Node Closed { get; init; }

    public required Node Open { get; init; }

    public required Node Glow { get; init; }

    public required Breath Hop { get; init; }

    private string Source => $"dc_{Data.Value}";

    public void Initialize(string monthKey, int index, CheckpointState state)
    {
        (_monthKey, _index) = (monthKey, index);
        Show(state);
    }

    /// <summary>What is in the box is the player's before anything is shown of it.</summary>
    public void OnRewardClick()
    {
        // Show has already left the waiting state after the first click, so a second one ends here
        // and grants nothing.
        if (_state != CheckpointState.Waiting)
            return;

        DependencyProvider.Get<CalendarProgressManager>().AddToCalendarRewards(_monthKey, _index);
        foreach (var item in Data.RewardsForCheckpoint)
            DependencyProvider.Get<InventoryManager>().AddToInventory(item, Source);
        // Comes before the popup, so the box is already spent while the popup is up.
        Show(CheckpointState.Collected);
        ScreenManager.OpenPopup<MysteryBoxGrantPopup>(new MysteryBoxGrantPopupData(Data.MysteryBoxType, Feature, Data.RewardsForCheckpoint, 0)
        {
            TrackG = Source,
        });
    }

    private void Show(CheckpointState state)
    {
        _state = state;
        var isWaiting = state == CheckpointState.Waiting;
        // A box not yet earned and one that waits look equally closed; glow, hop and an active
        // button tell the second apart.
        Closed.SetActive(state != CheckpointState.Collected);
        Open.SetActive(state == CheckpointState.Collected);
        Glow.SetActive(isWaiting);
        Button.Interactable = Hop.Enabled = isWaiting;
    }
}
