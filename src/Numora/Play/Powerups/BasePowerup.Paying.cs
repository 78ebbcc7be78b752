using Engine.Scene;
using Engine.Timing;
using Numora.Economy;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Items;
using Tolvane.Localisation;

namespace Numora.Play.Powerups;

/// <summary>What can pay for a use, and how the button says so.</summary>
internal abstract partial class BasePowerup
{
    /// <summary>Chance that the level offers a video; the same for both helpers and at every start.</summary>
    private bool? _rolledLevelW2EPowerUpProb;

    public bool CanShowCoinsForSpu() => !HasTooFewCoins && !ShouldNotShowSpu;

    /// <summary>Where the counter of videos is out of order, the player gets the benefit.</summary>
    public bool CanShowW2EForSpu()
    {
        try
        {
            return IsVideoLevel(_videos.Runtime.W2eProbabilityOfLevel)
                && Board.Progress.GetWatchToEarnSeen() < _videos.Runtime.MaxW2ePerLevel
                && _videos.GetRemainingCount() > 0
                && Screen.Kind.HasOffers
                && !DependencyProvider.Get<GameBoardW2ECoinManager>().IsExperimentEnabled();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            return true;
        }
    }

    public bool CanRedirectStore() => Screen.Kind.HasOffers;

    /// <summary>Dresses the button after what would pay for the next use.</summary>
    public void DoOnInventoryUpdated()
    {
        var count = Count;
        var paysWithCoins = count < 1 && CanShowCoinsForSpu();
        var paysWithVideo = count < 1 && !paysWithCoins && CanShowW2EForSpu();
        var showsPrice = count < 1 && !paysWithVideo && (paysWithCoins || CanRedirectStore());
        Look.Count.Text = Format(count);
        Look.Count.Node.Parent!.SetActive(count > 0);
        Look.Cost.Text = Format(UltimatePowerUpCostInCoins);
        Look.Price.SetActive(showsPrice);
        Look.Video.SetActive(paysWithVideo);
        Look.Discount.Node.Parent!.SetActive(showsPrice && IsPowerUpDiscountActive);
        SetDisabledState(count < 1 && !showsPrice && !paysWithVideo);
    }

    /// <summary>Only a look: a press still says why nothing happens.</summary>
    protected void SetDisabledState(bool state) => Look.Button.Face().LooksDisabled = state;

    protected async Task<bool> TryW2E()
    {
        if (!await RewardedVideo.Watch(Name))
            return false;

        Board.Progress.SetWatchToEarnSeen(Board.Progress.GetWatchToEarnSeen() + 1);
        return true;
    }

    /// <summary>Trouble with the counter must not cost the player the reward, so it comes last.</summary>
    protected void CountVideo() => Guard.Run(() => _videos.Deduct(1));

    /// <summary>Gives the price back where the hint could not be placed.</summary>
    protected async Task PlaceOrGiveBack(Task<bool> hint, InventoryItemEnum item, int count)
    {
        var isPlaced = false;
        try
        {
            isPlaced = await hint;
        }
        finally
        {
            if (!isPlaced)
                Inventory.AddToInventory(item, count, Source);
        }

        if (!isPlaced && item == NumoraInventory.Coins && this.Alive())
            Screen.GamePlayTopHud.UpdateCurrencyElement();
    }

    protected async Task WaitForCoolDown()
    {
        IsCooldownActive = true;
        Look.Button.PlayTapAudio = false;
        await Delay.Seconds(CoolDown);
        IsCooldownActive = false;
        Look.Button.PlayTapAudio = true;
    }

    private bool IsVideoLevel(float probability)
    {
        var level = Board.Level;
        return _rolledLevelW2EPowerUpProb ??=
            LevelRoll.For($"{level.LevelIndex}_{level.LevelMode}_{level.LevelDifficulty}").NextDouble() < probability;
    }

    private void CheckAndShowDiscount()
    {
        IsPowerUpDiscountActive = AllowDiscount && _discounts.IsFeatureUnlocked() && _discounts.IsPowerUpDiscountActive(PowerUp);
        if (!IsPowerUpDiscountActive)
            return;

        Look.Discount.Text = LocalizationManager.LocalizePercentage($"-{Format(DiscountPercentage)}");
        TrackDialog(o: $"{PowerUp.Value}_discounted", f: Tolvane.Tracking.TrackingConstants.TRACK_VIEW);
    }
}
