using Engine.Drawing;
using Numora.Constants;
using Tolvane.Ads;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.UI.Buttons;

namespace Numora.Screens.TopBars;

/// <summary>The bar of the menu screens. It can hide the screen's content, so that the landscape is seen.</summary>
internal sealed class ScreenTopHud : BaseTopHud
{
    private SignalBus? _signalBus;

    /// <summary>Covers the screen while its content is hidden, and brings it back.</summary>
    public VelkoButton? BgButton { get; init; }

    /// <summary>Over everything that hides; off while it shows.</summary>
    public CanvasGroup? ContentAlpha { get; init; }

    public VelkoButton? NoAdsButton { get; init; }

    /// <summary>Those that are held off while rewards fly.</summary>
    public List<VelkoButton> Buttons { get; init; } = [];

    public void SettingsButtonClicked()
    {
        Doors?.OpenSettings();
        DialogTrack.AddClick(GameTrackingConstants.TRACK_SETTINGS);
    }

    public void ProfileButtonClicked()
    {
        Doors?.OpenProfile();
        DialogTrack.AddClick(GameTrackingConstants.TRACK_PROFILE);
    }

    public void NoAdsButtonClicked()
    {
        Doors?.OpenNoAds();
        DialogTrack.AddClick(GameTrackingConstants.TRACK_NO_ADS);
    }

    public void OnMedalButtonClicked() => Doors?.OpenTrophies();

    public void ShowBgClicked() => ShowContent(false);

    public void BgButtonClicked() => ShowContent(true);

    /// <summary>Answers whether the content was hidden.</summary>
    public bool ShowContentAgain()
    {
        if (ContentAlpha is not { Enabled: true })
            return false;

        ShowContent(true);
        return true;
    }

    public override void ToggleAllButtonsClick(bool value)
    {
        base.ToggleAllButtonsClick(value);
        Buttons.ForEach(button => button.Interactable = value);
    }

    protected override void OnEnabled()
    {
        _signalBus = DependencyProvider.TryGetInstance<SignalBus>();
        _signalBus?.Register<OnAdsFreePurchased>(DoOnAdsFreePurchased);
        ShowNoAdsButton();
        // The player may have left for another tab while only the landscape was seen.
        ShowContent(true);
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        _signalBus?.Unregister<OnAdsFreePurchased>(DoOnAdsFreePurchased);
        base.OnDisabled();
    }

    private void DoOnAdsFreePurchased(OnAdsFreePurchased signal) => ShowNoAdsButton();

    private void ShowNoAdsButton() =>
        NoAdsButton?.Node.SetActive(DependencyProvider.TryGetInstance<AdsManager>()?.IsAdsFreeUser() != true);

    private void ShowContent(bool shown)
    {
        if (ContentAlpha == null || BgButton == null)
            return;

        BgButton.Node.SetActive(!shown);
        ContentAlpha.Enabled = !shown;
        ContentAlpha.Interactable = shown;
        ContentAlpha.Alpha = shown ? 1 : 0;
    }
}
