/*
 * Sells the ad-free product that NoAdsManager names, and counts down to midnight meanwhile.
 * OfferPopup does the filling, buying and closing; this class adds the countdown, the signal of a
 * purchase and the tracking. Both the countdown and the registration last from Initialize to
 * DoBeforeClose.
 */
using System.Globalization;
using Numora.Constants;
using Numora.Screens;
using Numora.Screens.Features;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Numora.Store;

/// <summary>Offers a game without ads, with a gift that is the day's.</summary>
internal sealed class NoAdsPopup : OfferPopup
{
    private readonly ButtonCountdown _countdown = new();
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    /// <summary>Until midnight.</summary>
    public VelkoText TimeLeftText { get; set; } = null!;

    /// <summary>Who opened it.</summary>
    private string TrackC => ScreenData switch
    {
        { HostScreen.Length: > 0, StartSource.Length: > 0 } data => data.StartSource,
        { HostScreen: { Length: > 0 } host } => host,
        _ => GameTrackingConstants.TRACK_AUTO_TRIGGERED,
    };

    public override void Initialize(ZumScreenData? data)
    {
        base.Initialize(data);
        // Writes to TimeLeftText, which the layout must have set by now.
        StartCountdown();
        _signalBus.Register<OnAdsFreePurchased>(OnAdsFreePurchased);
    }

    public override void DoBeforeClose()
    {
        _signalBus.Unregister<OnAdsFreePurchased>(OnAdsFreePurchased);
        _countdown.Stop();
        base.DoBeforeClose();
    }

    /// <summary>
    /// Asked once, at opening. The product stays the same even if midnight passes while the popup
    /// is open.
    /// </summary>
    protected override string ChooseProduct() => DependencyProvider.Get<NoAdsManager>().GetDefaultNoAdsPackageId();

    protected override void Report(string step)
    {
        var views = DependencyProvider.Get<ScreenManager>().GetLifetimeScreenSeenCount(typeof(NoAdsPopup));
        // TrackC falls back to the automatic trigger whenever HostScreen is empty, even if a
        // StartSource is given.
        DialogTrack.Add(TrackC, GameTrackingConstants.TRACK_NO_ADS, step, s: views.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Passes itself as what to do at the end, so at midnight the count begins again for the next
    /// day.
    /// </summary>
    private void StartCountdown() => _countdown.StartUntilMidnight(ShowTime, StartCountdown);

    private void ShowTime(long seconds) =>
        TimeLeftText.SetText("Today's offer: {0} left", TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.HMS));

    /// <summary>
    /// Only reports; closing after a purchase is left to OfferPopup.
    /// </summary>
    private void OnAdsFreePurchased(OnAdsFreePurchased signal) => DialogTrack.AddPlain(TrackC, GameTrackingConstants.TRACK_NO_ADS, "purchase_success");
}
