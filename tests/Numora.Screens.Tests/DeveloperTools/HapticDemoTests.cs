/*
 * Walks from the cheats popup to the vibration demo and back. The demo must offer four buttons and
 * be gone from the stage once its close handler has run. The handlers are called directly, with
 * time to settle after each.
 */
using Engine.Hosting;
using Numora.DeveloperTools;
using Tolvane.Screens;

namespace Numora.Tests.DeveloperTools;

public sealed class HapticDemoTests : RunningGame
{
    [Fact]
    public void The_makers_tools_lead_to_every_vibration_and_back()
    {
        Game.Finish(ScreenManager.OpenPopupByTypeAsync(typeof(CheatsPopup), new ZumScreenData()));
        Settle();
        GameHost.Require().Stage.FindAnywhere<CheatsPopup>()!.OnHapticsClicked();
        Settle();

        var demo = GameHost.Require().Stage.FindAnywhere<HapticDemoManager>()!;
        Assert.Equal(4, demo.Node.GetAllInChildren<HapticButton>().Count());
        demo.CloseClicked!();
        Settle();
        Assert.Null(GameHost.Require().Stage.FindAnywhere<HapticDemoManager>());
    }
}
