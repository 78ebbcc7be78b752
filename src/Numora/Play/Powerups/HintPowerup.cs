/*
 * Takes payment for a hint and has Screen.HintLogic place it. A press goes from ApplyPowerUp to
 * Pay, which tries an own item, then coins, then a video, and otherwise refuses. The paid ways
 * meet in UsePowerUp, which starts the hint and the cooldown without waiting for either to end,
 * and then fires PowerupUsedSignal.
 */
using Numora.Constants;
using Numora.Economy;
using Numora.Screens;
using Numora.Store;
using Tolvane.Common;
using Tolvane.Items;
using Tolvane.Tracking;

namespace Numora.Play.Powerups;

/// <summary>Fills a cell that the game chooses.</summary>
internal sealed class HintPowerup : BasePowerup
{
    public override InventoryItemEnum PowerUp => NumoraInventory.HintPowerUp;

    /// <summary>
    /// The cooldown keeps a quick second press from paying again; a cell with an empty
    /// powerupUsedValue must also remain.
    /// </summary>
    public override bool IsPowerUpUsable =>
        !IsCooldownActive && Board.Grid.GetAllInputCells().Exists(cell => cell.powerupUsedValue.Length == 0);

    protected override string Name => GameTrackingConstants.TRACK_NORMAL_HINT;

    public override void ApplyPowerUp()
    {
        if (IsPowerUpUsable)
            Pay();
    }

    private void Pay()
    {
        if (Inventory.TryRemoveFromInventory(PowerUp, 1, Source))
            UsePaid(PowerUp, 1);
        else if (CanShowCoinsForSpu())
            PayWithCoins(UltimatePowerUpCostInCoins);
        else if (CanShowW2EForSpu())
            PayWithVideo();
        else
            Refuse();
    }

    private void PayWithCoins(int price)
    {
        if (!Inventory.TryRemoveFromInventory(NumoraInventory.Coins, price, Source))
        {
            TrackGame(GameTrackingConstants.TRACK_NORMAL_HINT_FAIL);
            return;
        }

        Screen.GamePlayTopHud.UpdateCurrencyElement();
        UsePaid(NumoraInventory.Coins, price);
    }

    private void UsePaid(InventoryItemEnum item, int count)
    {
        UsePowerUp(item, count);
        TrackOffer(GameTrackingConstants.TRACK_DIRECT);
    }

    private void PayWithVideo()
    {
        UseForVideo().FireAndForgetSafeAsync(Dudodu.Instance);
        TrackOffer(TrackingConstants.TRACK_W2E);
    }

    /// <summary>A hint that a video paid for and that cannot be placed is kept for later.</summary>
    private async Task UseForVideo()
    {
        if (!await TryW2E())
            return;

        // The level may have ended while the video ran, or the last open cell may be gone, so both
        // are asked again.
        if (IsBoardInPlay && IsPowerUpUsable)
            UsePowerUp(PowerUp, 1);
        else
            Inventory.AddToInventory(PowerUp, 1, Source);
        CountVideo();
    }

    private void Refuse()
    {
        if (CanRedirectStore())
            StoreDoor.Open("spu");
        else if (HasTooFewCoins)
            Notices.Show("Not Enough Coins!");
        TrackGame(GameTrackingConstants.TRACK_NORMAL_HINT_FAIL);
    }

    private void UsePowerUp(InventoryItemEnum paidWith, int price)
    {
        BeginUse();
        // What was paid goes along, so a hint that cannot be placed returns just that: 1 item, or
        // the coins taken. After a video nothing had been taken, and the player gains an item
        // instead.
        PlaceOrGiveBack(Screen.HintLogic.UseHint(), paidWith, price).FireAndForgetSafeAsync(Dudodu.Instance);
        TrackGame(Name, g: Screen.TrackGProgress, s: Source);
        WaitForCoolDown().FireAndForgetSafeAsync(Dudodu.Instance);
        // Makes the listening helpers dress their buttons again.
        SignalBus.Fire(new PowerupUsedSignal());
    }

    private void TrackOffer(string paidWith)
    {
        TrackDialog(o: GameTrackingConstants.TRACK_POWERUP_USE, f: TrackingConstants.TRACK_CLICK, g: paidWith, p: Screen.TrackP);
        TrackGame(Name);
    }
}
