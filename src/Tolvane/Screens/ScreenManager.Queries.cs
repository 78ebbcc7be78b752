using Engine.Scene;
using Engine.Timing;
using Tolvane.Screens.Host;

namespace Tolvane.Screens;

/// <summary>What is on top. Without a manager, or before the first screen, nothing is.</summary>
public sealed partial class ScreenManager
{
    private const string NoScreen = "loading";

    private ZumScreen? _currentZumScreen;

    public ZumScreen? CurrentScreen => _currentZumScreen.Alive() ? _currentZumScreen : null;

    private static IEnumerable<ZumScreen> OpenPopups =>
        _instance?.CurrentScreen?.Popups is { Count: > 0 } popups ? popups.Where(popup => popup.Alive()) : [];

    private static ImportantPopupSceneBehaviour? ImportantLayer => _instance?._importantPopupSceneBehaviour;

    /// <summary>The class name of the current screen, or "loading": the host screen of tracking rows.</summary>
    public static string GetCurrentScreen() => GetTopScreenType()?.Name ?? NoScreen;

    public static ZumScreen? GetTopScreen() => _instance?.CurrentScreen;

    public static Type? GetTopScreenType() => GetTopScreen()?.GetType();

    /// <summary>The current screen is one of those that the tab bar leads to.</summary>
    public static bool HasTabs => GetTopScreenType() is { } screen && _instance?.Footer?.IsFooterScreen(screen) == true;

    public static bool IsTopScreenOfType(Type type) => GetTopScreenType() == type;

    public static ZumScreen? GetTopScreenOrPopup() =>
        GetTopScreen() is { } screen ? ImportantLayer?.GetIfAnyOpen() ?? OpenPopups.LastOrDefault() ?? screen : null;

    public static Type? GetTopScreenOrPopupType() => GetTopScreenOrPopup()?.GetType();

    public static bool IsAnythingAtStake() => GetTopScreen()?.IsAtStake == true || OpenPopups.Any(popup => popup.IsAtStake);

    public static bool IsAnyPopupOpen() => GetPopupIfAnyOpen() != null;

    public static bool IsPopupOpen(Type type) => GetPopupIfOpen(type) != null;

    public static ZumScreen? GetPopupIfOpen(Type type) =>
        ImportantLayer?.GetIfOpen(type) ?? OpenPopups.FirstOrDefault(popup => popup.GetType() == type);

    /// <summary>The first important popup, else the earliest opened one of the current screen.</summary>
    public static ZumScreen? GetPopupIfAnyOpen() => ImportantLayer?.GetIfAnyOpen() ?? OpenPopups.FirstOrDefault();

    /// <summary>Waits for the open popups, oldest first, and for those that open meanwhile.</summary>
    public static async Task WaitForAllPopupsToClose()
    {
        while (GetPopupIfAnyOpen() is { } popup)
        {
            await popup.AwaitableZumScreenClose();
            // One that is closed and still listed must not keep the frame from going on.
            if (GetPopupIfAnyOpen() == popup)
                await Delay.Frame();
        }
    }

    public static void CloseAllPopups()
    {
        foreach (var popup in OpenPopups.Reverse().ToList())
            popup.Close();
    }

    public static bool IsImportantPopup(Type type) => _instance?._asset.ImportantPopups.Contains(type) == true;

    public static bool ShouldKeepInMemory(ZumScreen screen) => screen.KeepInMemory;

    /// <summary>How often the type was opened since the installation.</summary>
    public long GetLifetimeScreenSeenCount(Type type) => _screenManagerFileHandler.GetScreenCount(type);

    /// <summary>How often the type was opened since the program started.</summary>
    public long GetSessionScreenSeenCount(Type type) => _screenManagerFileHandler.GetScreenSessionCount(type);
}
