using Engine.Scene;
using Numora.Screens.Features;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>The ladder of equation quests. Hidden until the ladder stands.</summary>
internal sealed class VureRivuroButton : BaseEventButton, IFeatureToCome
{
    public override bool IsOnOffer => DependencyProvider.TryGetInstance<VureRivuroFeatureController>()?.IsFeatureUnlocked() == true;

    public override string IconName => "VureRivuro";

    protected override string EventName => "vure_rivuro";

    public static VureRivuroButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "ladder", x, y, look => new VureRivuroButton { Look = look });

    public override void OnButtonClicked()
    {
        FireClickTracking();
        ScreenManager.OpenPopup<VureRivuroTreasureLadderPopup>(FromHere);
    }
}
