using Tolvane.Screens.Host;

namespace Tolvane.Screens;

/// <summary>What the screens ask of the tab bar. Without one no screen is a tab, and screens change without transition.</summary>
public interface IScreenFooter
{
    /// <summary>The configuration wants a bar.</summary>
    bool ShouldInstantiateFooter { get; }

    /// <summary>Canvas units that the bar takes from the lower edge.</summary>
    float FooterHeight { get; }

    bool IsFooterScreen(Type type);

    ScreenAnimationType GetScreenOpenAnimationType(Type? currentScreen, Type? previousScreen);

    ScreenAnimationType GetScreenCloseAnimationType(Type? currentScreen, Type? nextScreen);

    /// <summary>Builds the bar in the holder, which lies over the tab screens and under the popups.</summary>
    Task CreateFooter(ScreenManagerBehaviour host);

    void SetFooterState(bool shown);

    void ToggleFeatureByScreen(ZumScreen screen);
}
