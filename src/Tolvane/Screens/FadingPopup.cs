namespace Tolvane.Screens;

/// <summary>A popup that fades in and out, whatever else is asked for.</summary>
public abstract class FadingPopup : ZumScreen
{
    public override void IntroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.IntroAnimation(callback, ScreenAnimationType.FadePopup);

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.OutroAnimation(callback, ScreenAnimationType.FadePopup);
}
