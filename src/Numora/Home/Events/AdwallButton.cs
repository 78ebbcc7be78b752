/*
 * Logs the tap before opening the popup, which is told "home" as its origin whatever the current
 * screen is.
 */
using Numora.CrossPromotion;
using Tolvane.Screens;

namespace Numora.Home.Events;

/// <summary>Other games.</summary>
internal sealed class AdwallButton : BaseEventButton
{
    protected override string EventName => "adwall";

    public override void OnButtonClicked()
    {
        FireClickTracking();
        ScreenManager.OpenPopup<AdwallPopup>(new ZumScreenData { StartSource = "home" });
    }
}
