using Tolvane.Screens;

namespace Numora.Screens;

/// <summary>Base of the game's popups: they fade in and out, whatever else is asked for.</summary>
internal abstract class QuorrelPopup : ZumScreen
{
    public override void IntroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.IntroAnimation(callback, ScreenAnimationType.FadePopup);

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.OutroAnimation(callback, ScreenAnimationType.FadePopup);
}
