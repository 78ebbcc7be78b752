using Engine.Drawing;
using Engine.Motion;
using Numora.Constants;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.UI.Buttons;

namespace Numora.Screens.TopBars;

/// <summary>The bar of the menu screens. It can hide the screen's content, so that the landscape is seen.</summary>
internal sealed class ScreenTopHud : BaseTopHud
{
    private const float FadeSeconds = 0.2f;

    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private Movement? _fade;
    private bool _isHidden;

    /// <summary>Covers the screen while its content is hidden, and brings it back.</summary>
    public VelkoButton? BgButton { get; init; }

    /// <summary>Over everything that hides; off while it shows.</summary>
    public CanvasGroup? ContentAlpha { get; init; }

    public VelkoButton? NoAdsButton { get; init; }

    /// <summary>Those that are held off while rewards fly.</summary>
    public List<VelkoButton> Buttons { get; init; } = [];

    public void SettingsButtonClicked()
    {
        Doors.OpenSettings();
        DialogTrack.AddClick(GameTrackingConstants.TRACK_SETTINGS);
    }

    public void ProfileButtonClicked()
    {
        Doors.OpenProfile();
        DialogTrack.AddClick(GameTrackingConstants.TRACK_PROFILE);
    }

    public void NoAdsButtonClicked()
    {
        Doors.OpenNoAds();
        DialogTrack.AddClick(GameTrackingConstants.TRACK_NO_ADS);
    }

    public void OnMedalButtonClicked() => Doors.OpenTrophies();

    public void ShowBgClicked() => ShowContent(false);

    public void BgButtonClicked() => ShowContent(true);

    /// <summary>Answers whether the content was hidden.</summary>
    public bool ShowContentAgain()
    {
        if (!_isHidden)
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
        _signalBus.Register<OnAdsFreePurchased>(DoOnAdsFreePurchased);
        ShowNoAdsButton();
        // The player may have left for another tab while only the landscape was seen.
        ShowContent(true, seconds: 0);
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        _signalBus.Unregister<OnAdsFreePurchased>(DoOnAdsFreePurchased);
        base.OnDisabled();
    }

    private void DoOnAdsFreePurchased(OnAdsFreePurchased signal) => ShowNoAdsButton();

    private void ShowNoAdsButton() =>
        NoAdsButton?.Node.SetActive(
            !DependencyProvider.Get<AdsManager>().IsAdsFreeUser() && DependencyProvider.Get<NoAdsManager>().IsForSale);

    private void ShowContent(bool shown, float seconds = FadeSeconds)
    {
        if (ContentAlpha == null || BgButton == null)
            return;

        _isHidden = !shown;
        BgButton.Node.SetActive(!shown);
        _fade?.Stop();
        ContentAlpha.Enabled = true;
        if (shown)
            ContentAlpha.Interactable = true;
        _fade = Tween.Alpha(ContentAlpha, shown ? 1 : 0, seconds).OnComplete(EndFade);
        if (seconds <= 0)
            _fade.Complete();
    }

    /// <summary>Keys must not reach hidden buttons. They are switched off only now, or they would be seen to turn grey.</summary>
    private void EndFade()
    {
        ContentAlpha!.Interactable = !_isHidden;
        ContentAlpha.Enabled = _isHidden;
    }
}
