/*
 * Shows what a mystery box held once it opens, and offers more coins for watching a video.
 * Initialize reads the data and prepares an offer if the box holds coins; PostShow then plays the
 * opening. After that, either the offer appears or the base class's PostShow runs, which is held
 * back until then. With an offer, OnNotNow or ShowReward calls it instead, and TryAnswer lets just
 * one of the two answers through.
 */
using System.Globalization;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Constants;
using Numora.Economy;
using Numora.Grants.Flights;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Numora.Grants.Boxes;

/// <summary>
/// Opens a box whose content is granted already. Where a video can be had, it offers more of its coins; then everything
/// flies to its counter and the popup closes.
/// </summary>
internal sealed class MysteryBoxGrantPopup : GenericGrantPopupWithCurrencyRefresh
{
    private const float CountUp = 0.6f;
    private const float AfterCount = 0.5f;
    private const float PulseScale = 1.4f;

    private MysteryBoxGrantPopupData _data = null!;
    private BoxOffer? _offer;
    private int _inventoryCoinsCount;

    public BoxOpening Opening { get; set; } = null!;

    /// <summary>The amount and the two answers.</summary>
    public CanvasGroup W2eUI { get; set; } = null!;

    public VelkoText RewardCountText { get; set; } = null!;

    public VelkoButton RewardMultiplierButton { get; set; } = null!;

    public VelkoButton NotNowButton { get; set; } = null!;

    private static InventoryManager Inventory => DependencyProvider.Get<InventoryManager>();

    public override void Initialize(ZumScreenData? data)
    {
        _data = data as MysteryBoxGrantPopupData ?? throw new ArgumentException("GenericGrantPopup data is null");
        TrackBox(TrackingConstants.TRACK_VIEW);
        base.Initialize(data);
        // Read once, so a report sent after the extra coins are granted still carries the count
        // from before them. TrackMultiplier needs it, so it is set before the offer is reported.
        _inventoryCoinsCount = Inventory.GetCountForItem(NumoraInventory.Coins);
        W2eUI.Node.SetActive(false);
        foreach (var (item, counter) in ElementDictionary)
            counter.Node.SetActive(_data.Items.Any(given => given.Item == item));
        Opening.HoldsCoins = _data.Items.Any(item => item.Item == NumoraInventory.Coins.Value);
        Opening.Load(_data.MysteryBoxType).FireAndForgetSafeAsync(Dudodu.Instance);
        // No coins, or a quantity of zero, leaves _offer null, and Open then goes on without an
        // offer.
        if (_data.Items.FirstOrDefault(item => item.Item == NumoraInventory.Coins.Value) is not { Quantity: > 0 } coins)
            return;

        var offer = BoxOffer.For(coins.Quantity, _data.MultiplierIncrementValue);
        _offer = offer;
        RewardMultiplierButton.Label().SetText("{0}x Reward", LocalizationManager.LocalizeNumber(offer.Factor));
        RewardCountText.Text = $"+{offer.Quantity}";
        TrackMultiplier(TrackingConstants.TRACK_VIEW);
    }

    /// <summary>
    /// Does not call the base method here: that waits until the box is open and the offer, if there
    /// is one, has been answered.
    /// </summary>
    public override void PostShow() => Open().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);

    public override void DoBeforeClose()
    {
        TrackBox(TrackingConstants.TRACK_COMPLETE);
        TrackBox(TrackingConstants.TRACK_CLOSE);
        base.DoBeforeClose();
    }

    /// <summary>A video that is not to be had, or not watched to its end, leaves the offer as it is.</summary>
    public async Task DoubleRewardButton()
    {
        if (!await RewardedVideo.Watch(GameTrackingConstants.TRACK_REWARD_MULTIPLIER))
            return;

        // Granted before TryAnswer, so a video watched to its end pays even if the popup has gone
        // in the meantime; only the show depends on the answer.
        GrantCoins();
        if (TryAnswer())
            await ShowReward();
    }

    public void OnNotNow()
    {
        if (!TryAnswer())
            return;

        TrackMultiplier(GameTrackingConstants.TRACK_NOT_NOW);
        HideOffer();
        base.PostShow();
    }

    /// <summary>The first tap opens the box at once, the next one closes it. An offer wants its own answer.</summary>
    public override void OnTapped()
    {
        // IsOpen turns true at the end of Play. Finish completes just the moves running at this
        // moment, so a tap during the shake ends the shake, and the lid then starts its own
        // flight.
        if (!Opening.IsOpen)
            Opening.Finish();
        else
            base.OnTapped();
    }

    /// <summary>Escape declines the offer.</summary>
    protected override bool GoBack()
    {
        // The node stays active while the offer fades out. Escape then still gets to OnNotNow, but
        // TryAnswer turns it away.
        if (W2eUI.Node.ActiveSelf)
            OnNotNow();
        return true;
    }

    private static void TrackBox(string step) => DialogTrack.Add(o: GameTrackingConstants.TRACK_MYSTERY_BOX_ANIM, f: step);

    private void TrackMultiplier(string answer) => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG,
        c: _data.FeatureName,
        o: GameTrackingConstants.TRACK_REWARD_MULTIPLIER,
        f: answer,
        g: _offer?.TrackG ?? "",
        s: _inventoryCoinsCount.ToString(CultureInfo.InvariantCulture));

    private async Task Open()
    {
        // Settled before the box opens; without an offer the ads manager is not even asked.
        var canOffer = _offer != null && DependencyProvider.Get<AdsManager>().CanShowRvAd(false);
        await Guard.Run(Opening.Play);
        // The popup may have been closed during the opening, and nothing more may start on it
        // then.
        if (!this.Alive() || IsClosing)
            return;

        if (canOffer)
            ShowOffer();
        else
            base.PostShow();
    }

    private void ShowOffer()
    {
        W2eUI.Node.SetActive(true);
        W2eUI.Alpha = 0;
        Tween.Alpha(W2eUI, 1, Theme.Style.Motion.PopupIn);
    }

    /// <summary>
    /// The node goes off only after the fade, and until then its hit area still catches taps.
    /// </summary>
    private void HideOffer() => Tween.Alpha(W2eUI, 0, Theme.Style.Motion.PopupOut).OnComplete(() => W2eUI.Node.SetActive(false));

    /// <summary>One answer only, however fast the player taps.</summary>
    private bool TryAnswer()
    {
        // The button's Interactable doubles as the mark that no answer has been given yet.
        if (!this.Alive() || !RewardMultiplierButton.Interactable)
            return false;

        RewardMultiplierButton.Interactable = NotNowButton.Interactable = false;
        return true;
    }

    private void GrantCoins()
    {
        Inventory.AddToInventory(NumoraInventory.Coins, _offer!.Value.ExtraCoins, GameTrackingConstants.TRACK_CHAPTER_COMPLETE);
        TrackMultiplier(TrackingConstants.TRACK_W2E);
    }

    private async Task ShowReward()
    {
        var offer = _offer!.Value;
        await Tween.Run(this, CountUp, share => ShowCount(offer, share), Ease.Linear);
        if (!this.Alive())
            return;

        HideOffer();
        await Tween.Wait(this, AfterCount);
        if (!this.Alive())
            return;

        // The animation's own Initialize writes the quantity of its grant item, which lacks the
        // extra coins, so the total is written afterwards.
        base.PostShow();
        if (AnimDictionary.GetValueOrDefault(NumoraInventory.Coins.Value) is CoinFlyCollectAnimation coins)
            coins.RewardCountText.Text = $"+{offer.Quantity + offer.ExtraCoins}";
    }

    private void ShowCount(BoxOffer offer, float share)
    {
        // The cast rounds down: with 50 coins and 100 extra, a share of 0.255 shows +75, and a
        // share of 1 shows +150.
        RewardCountText.Text = $"+{offer.Quantity + (int)(share * offer.ExtraCoins)}";
        // Grows to PulseScale at half time and back: shares 0, 0.25, 0.5 and 1 give scales 1, 1.2,
        // 1.4 and 1.
        RewardCountText.Node.Rect.Scale = float.Lerp(1, PulseScale, 1 - MathF.Abs(2 * share - 1));
    }
}
