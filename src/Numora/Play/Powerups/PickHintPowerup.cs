/*
 * Runs the hint whose cell the player picks. A press leads through Pay to BeginSelection, at once
 * or after a purchase or video, which locks the tiles, lets empty cells pulse and swaps the
 * controls for PickHintUi. UsePickHintPowerUpSignal then reaches OnCellChosen, which takes one
 * item from the inventory, starts the hint and ends the selection. Closing the selection or ending
 * the level during a choice also goes through EndSelection, which gives tiles and controls back.
 */
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Economy;
using Numora.Play.Hints;
using Numora.Screens;
using Numora.Store;
using Tolvane.Common;
using Tolvane.Items;
using Tolvane.Tracking;

namespace Numora.Play.Powerups;

/// <summary>Lets the player choose the cell. Nothing is spent until then; what was bought for it stays the player's.</summary>
internal sealed class PickHintPowerup : BasePowerup
{
    /// <summary>Shown in the place of the controls while a cell is chosen.</summary>
    public required PickHintUi PickHintUi { get; init; }

    /// <summary>The controls.</summary>
    public required Node GameScreenBottomHud { get; init; }

    public override InventoryItemEnum PowerUp => NumoraInventory.PickHintPowerUp;

    /// <summary>
    /// Without offers neither video nor store can help, so an item or enough coins must be at hand.
    /// An empty cell is needed either way.
    /// </summary>
    public override bool IsPowerUpUsable =>
        (Screen.Kind.HasOffers || Count > 0 || !HasTooFewCoins) && Board.GridController.InputCellViews.Any(IsEmpty);

    public bool IsChoosing => PickHintUi.Node.ActiveSelf;

    protected override string Name => GameTrackingConstants.TRACK_PICK_HINT;

    public override void Initialize(BoardInPlay board, IHelpedScreen screen)
    {
        base.Initialize(board, screen);
        // Replaces the look that the base chose by payment alone: a board without empty cells
        // disables the button too.
        SetDisabledState(!IsPowerUpUsable);
    }

    public override void ApplyPowerUp()
    {
        if (IsPowerUpUsable)
        {
            Pay();
            SignalBus.Fire(new PickHintPowerUpClickedSignal());
        }
        else
        {
            Notices.Show(!Screen.Kind.HasOffers && HasTooFewCoins ? "Not Enough Coins!" : "No Empty Cells!");
        }

        TrackDialog(o: Name, f: TrackingConstants.TRACK_CLICK);
    }

    /// <summary>Bound to the close button of the selection.</summary>
    public void PickHintUiCloseBtn()
    {
        TrackDialog(o: Name, f: TrackingConstants.TRACK_CLOSE);
        EndSelection();
    }

    public override void EndUse()
    {
        // Gives the tiles and controls back if the level ends in the middle of a choice.
        if (IsChoosing)
            EndSelection();
        base.EndUse();
    }

    protected override void Listen()
    {
        base.Listen();
        SignalBus.Register<UsePickHintPowerUpSignal>(OnCellChosen);
    }

    protected override void StopListening()
    {
        base.StopListening();
        SignalBus.Unregister<UsePickHintPowerUpSignal>(OnCellChosen);
    }

    protected override void OnMovePlayed(MovePlayedSignal signal)
    {
        // The move may have filled the last empty cell or freed one.
        SetDisabledState(!IsPowerUpUsable);
        base.OnMovePlayed(signal);
    }

    private static bool IsEmpty(InputCellView cell) => string.IsNullOrEmpty(cell.GetCellContent());

    private void Pay()
    {
        // Decides only what is tracked. A video counts as under way as soon as it is asked for,
        // watched or not.
        var isUnderWay = true;
        if (Count > 0)
            BeginSelection();
        else if (CanShowCoinsForSpu())
            isUnderWay = TryBuy();
        else if (CanShowW2EForSpu())
            EarnByVideo().FireAndForgetSafeAsync(Dudodu.Instance);
        else
        {
            isUnderWay = false;
            if (CanRedirectStore())
                StoreDoor.Open("spu");
        }

        TrackGame(isUnderWay ? Name : GameTrackingConstants.TRACK_PICK_HINT_FAIL);
    }

    private bool TryBuy()
    {
        if (!Inventory.TryRemoveFromInventory(NumoraInventory.Coins, UltimatePowerUpCostInCoins, Source))
            return false;

        Screen.GamePlayTopHud.UpdateCurrencyElement();
        BeginSelection();
        // A bought item passes through the inventory: OnCellChosen takes it out again, and a
        // closed selection leaves it there for later.
        Inventory.AddToInventory(PowerUp, 1, Source);
        return true;
    }

    private async Task EarnByVideo()
    {
        if (!await TryW2E())
            return;

        Inventory.AddToInventory(PowerUp, 1, Source);
        CountVideo();
        // The item is already the player's here, so a level that ended during the video costs
        // nothing.
        if (IsBoardInPlay && IsPowerUpUsable)
            BeginSelection();
    }

    private void OnCellChosen(UsePickHintPowerUpSignal signal)
    {
        TrackDialog(o: Name, f: GameTrackingConstants.TRACK_SELECT_CELL);
        if (signal.EmptyCellView is InputCellView cell && Inventory.TryRemoveFromInventory(PowerUp, 1, Source))
            UsePowerUp(cell);
        // Runs also when no item could be taken, so the board does not stay locked.
        EndSelection();
    }

    private void UsePowerUp(InputCellView cell)
    {
        BeginUse();
        // A failed hint returns the item, even where coins bought it.
        PlaceOrGiveBack(Screen.PickHintLogic.UseHint(cell), PowerUp, 1).FireAndForgetSafeAsync(Dudodu.Instance);
        TrackDialog(o: Name, f: GameTrackingConstants.TRACK_ANIMATION);
        WaitForCoolDown().FireAndForgetSafeAsync(Dudodu.Instance);
        SignalBus.Fire(new PowerupUsedSignal());
    }

    private void BeginSelection()
    {
        foreach (var cell in Board.GridController.InputCellViews)
        {
            if (IsEmpty(cell))
            {
                cell.ToggleW2EHighlight(false);
                cell.PulsateCell(true);
            }
            else
            {
                cell.DraggableTile?.ToggleInput(false);
            }
        }

        Board.TouchHandler.OnCellSelected(null);
        Board.RackController.SetTilesInput(false);
        GameScreenBottomHud.SetActive(false);
        PickHintUi.Show();
    }

    private void EndSelection()
    {
        // Resets filled and empty cells alike, so it need not know which were empty when the
        // selection began.
        foreach (var cell in Board.GridController.InputCellViews)
        {
            cell.PulsateCell(false);
            cell.DraggableTile?.ToggleInput(true);
        }

        Board.RackController.SetTilesInput(true);
        GameScreenBottomHud.SetActive(true);
        PickHintUi.Hide();
        Screen.OnPickHintEnded();
    }
}
