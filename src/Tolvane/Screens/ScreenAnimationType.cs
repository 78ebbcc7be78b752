namespace Tolvane.Screens;

/// <summary>How a screen comes and goes.</summary>
public enum ScreenAnimationType
{
    None = 0,
    LeftToRight = 1,
    RightToLeft = 2,
    FadeScreen = 3,
    FadePopup = 4,
    BottomToTopFadeInSlow = 5,
    FadeAndScalePopup = 6,

    /// <summary>The screen moves by itself.</summary>
    Custom = 7,
}
