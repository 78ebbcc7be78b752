/*
 * Maps screens to tabs and picks the motion between two screens from the order of their tabs.
 * Every lookup goes through GetIndexForFooterScreen, whose -1 means no tab and becomes null, false
 * or no motion in its callers. The closing motion is the opening motion of the next screen,
 * reversed, so both screens move as one.
 */
using Tolvane.Screens;

namespace Tolvane.Footer;

/// <summary>Which screen belongs to which tab, and how one gives way to the other.</summary>
public sealed partial class FooterManager
{
    public bool IsFooterScreen(Type type) => GetFooterFeature(type) != null;

    public IFooterFeature? GetFooterFeature(Type screenType) =>
        GetIndexForFooterScreen(screenType) is >= 0 and var index ? FooterConfig!.Screens[index].Feature : null;

    /// <summary>-1 for a screen that is no tab.</summary>
    public int GetIndexForFooterScreen(Type screenType) =>
        FooterConfig?.Screens.FindIndex(tab => tab.Handler.FooterScreens.Contains(screenType)) ?? -1;

    public ScreenAnimationType GetScreenOpenAnimationType(Type? currentScreen, Type? previousScreen)
    {
        if (currentScreen == null || previousScreen == null)
            return ScreenAnimationType.None;

        // With the tabs Shop, Home, Map, going from Shop (0) to Map (2) gives RightToLeft, and
        // going back gives LeftToRight.
        var (current, previous) = (GetIndexForFooterScreen(currentScreen), GetIndexForFooterScreen(previousScreen));
        if (current < 0 || previous < 0)
            return ScreenAnimationType.None;
        // Fade and None have no direction, so the configured type overrides the order of the tabs.
        if (FooterConfig!.TransitionAnimationType is ScreenAnimationType.FadeScreen or ScreenAnimationType.None)
            return FooterConfig.TransitionAnimationType;

        return previous < current ? ScreenAnimationType.RightToLeft : ScreenAnimationType.LeftToRight;
    }

    /// <summary>The old screen leaves in the direction in which the new one comes.</summary>
    public ScreenAnimationType GetScreenCloseAnimationType(Type? currentScreen, Type? nextScreen) =>
        ReverseAnimationType(GetScreenOpenAnimationType(nextScreen, currentScreen));

    public static ScreenAnimationType ReverseAnimationType(ScreenAnimationType type) => type switch
    {
        ScreenAnimationType.LeftToRight => ScreenAnimationType.RightToLeft,
        ScreenAnimationType.RightToLeft => ScreenAnimationType.LeftToRight,
        ScreenAnimationType.FadeScreen => ScreenAnimationType.FadeScreen,
        _ => ScreenAnimationType.None,
    };
}
