/*
 * Polls the connection from the moment the popup is initialised and closes the popup at the first
 * positive answer, firing NoInternetSignal with true on opening and false on closing.
 */
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Network.Connectivity;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Sessions;

/// <summary>Covers the game while the device is offline. It has no button: it goes when the connection is back.</summary>
public sealed class NoInternetPopup : ZumScreen
{
    private const float SecondsBetweenChecks = 3;

    private static SignalBus SignalBus => DependencyProvider.Get<SignalBus>();

    public override void Initialize(ZumScreenData? data)
    {
        StartInternetChecks().FireAndForgetSafeAsync(Dudodu.Instance);
        SignalBus.Fire(new NoInternetSignal(true));
    }

    /// <summary>
    /// The requested animation is ignored: this popup comes in with FadePopup whatever the caller
    /// asks for.
    /// </summary>
    public override void IntroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.IntroAnimation(callback, ScreenAnimationType.FadePopup);

    private async Task StartInternetChecks()
    {
        // The check comes before the wait, so a connection that is already back closes the popup
        // without the delay.
        while (!await InternetCheck.IsInternetConnectedAsync(true))
            await Delay.Unscaled(SecondsBetweenChecks);
        TryClosePopup();
    }

    private void TryClosePopup()
    {
        Track.AddTracking(TrackingConstants.TRACK_DIALOG, o: TrackingConstants.TRACK_NO_INTERNET, f: TrackingConstants.TRACK_CLOSE);
        Close(ScreenAnimationType.None);
        SignalBus.Fire(new NoInternetSignal(false));
    }
}
