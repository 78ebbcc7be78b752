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

    /// <summary>Some of them may be gone. Asked for in every frame, so it must cost nothing.</summary>
    private static List<ZumScreen>? ListedPopups => _instance?.CurrentScreen?.Popups;

    private static ImportantPopupSceneBehaviour? ImportantLayer => _instance?._importantPopupSceneBehaviour;

    /// <summary>The class name of the current screen, or "loading": the host screen of tracking rows.</summary>
    public static string GetCurrentScreen() => GetTopScreenType()?.Name ?? NoScreen;

    public static ZumScreen? GetTopScreen() => _instance?.CurrentScreen;

    public static Type? GetTopScreenType() => GetTopScreen()?.GetType();

    public static bool IsTopScreenOfType(Type type) => GetTopScreenType() == type;

    public static ZumScreen? GetTopScreenOrPopup() =>
        GetTopScreen() is { } screen ? ImportantLayer?.GetIfAnyOpen() ?? ListedPopups?.FindLast(static popup => popup.Alive()) ?? screen : null;

    public static Type? GetTopScreenOrPopupType() => GetTopScreenOrPopup()?.GetType();

    public static bool IsAnyPopupOpen() => GetPopupIfAnyOpen() != null;

    public static bool IsPopupOpen(Type type) => GetPopupIfOpen(type) != null;

    public static ZumScreen? GetPopupIfOpen(Type type) =>
        ImportantLayer?.GetIfOpen(type) ?? ListedPopups?.Find(popup => popup.Alive() && popup.GetType() == type);

    /// <summary>The first important popup, else the earliest opened one of the current screen.</summary>
    public static ZumScreen? GetPopupIfAnyOpen() => ImportantLayer?.GetIfAnyOpen() ?? ListedPopups?.Find(static popup => popup.Alive());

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
        foreach (var popup in ListedPopups?.Where(popup => popup.Alive()).Reverse().ToList() ?? [])
            popup.Close();
    }

    public static bool IsImportantPopup(Type type) => _instance?._asset?.ImportantPopups.Contains(type) == true;

    public static bool ShouldKeepInMemory(ZumScreen screen) => screen.KeepInMemory;

    /// <summary>How often the type was opened since the installation.</summary>
    public long GetLifetimeScreenSeenCount(Type type) => _screenManagerFileHandler?.GetScreenCount(type) ?? 0;

    /// <summary>How often the type was opened since the program started.</summary>
    public long GetSessionScreenSeenCount(Type type) => _screenManagerFileHandler?.GetScreenSessionCount(type) ?? 0;
}
