using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>A message of the house over the whole game.</summary>
public abstract class HousePopup : ZumScreen
{
    public override void IntroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.IntroAnimation(callback, ScreenAnimationType.FadePopup);

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.OutroAnimation(callback, ScreenAnimationType.FadePopup);
}
