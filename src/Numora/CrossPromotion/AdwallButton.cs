/*
 * Puts the entry to the maker's other games on a parent node. While the offer is being prepared it
 * already starts loading the first game's film, so that AdwallPopup can find it when a press opens
 * the popup. The manager is looked up on each use and not kept.
 */
using Engine.Scene;
using Numora.Screens.Features;
using Tolvane.Core;
using Tolvane.CrossPromotion;
using Tolvane.Screens;

namespace Numora.CrossPromotion;

/// <summary>Other games.</summary>
internal sealed class AdwallButton : BaseEventButton
{
    /// <summary>
    /// Both must hold, and the second is asked only once the feature is unlocked.
    /// </summary>
    public override bool IsOnOffer => Adwall.IsFeatureUnlocked && Adwall.IsAdwallActive();

    public override string IconName => "Adwall";

    protected override string EventName => "adwall";

    private static AdwallManager Adwall => DependencyProvider.Get<AdwallManager>();

    public static AdwallButton Make(Node parent, float x = 0, float y = 0)
    {
        var button = FeatureButton.Make(parent, "maker-mark", x, y, look => new AdwallButton { Look = look });
        button.ContentText.SetText("Games");
        return button;
    }

    public override void OnButtonClicked()
    {
        FireClickTracking();
        // AdwallPopup reads this source back from its ScreenData and sends it along with its
        // tracking.
        ScreenManager.OpenPopup<AdwallPopup>(new ZumScreenData { StartSource = "home" });
    }

    public override Task PrepareOffer()
    {
        Adwall.PreloadVideoForFirstPriorityGame();
        return base.PrepareOffer();
    }
}
