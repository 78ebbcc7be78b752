using Numora.Quests;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Home.Events;

/// <summary>The ladder of equation quests. Hidden until the ladder stands.</summary>
internal sealed class VureRivuroButton : BaseEventButton, IFeatureToCome
{
    protected override string EventName => "vure_rivuro";

    public override void OnButtonClicked()
    {
        FireClickTracking();
        ScreenManager.OpenPopup<VureRivuroTreasureLadderPopup>(FromHere);
    }
}
