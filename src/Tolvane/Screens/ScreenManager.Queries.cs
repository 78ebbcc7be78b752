namespace Tolvane.Screens;

/// <summary>What is on top.</summary>
public sealed partial class ScreenManager
{
    public ZumScreen? CurrentScreen => throw new NotImplementedException();

    /// <summary>The class name of the current screen, or "loading": the host screen of tracking rows.</summary>
    public static string GetCurrentScreen() => throw new NotImplementedException();

    public static ZumScreen? GetTopScreen() => throw new NotImplementedException();

    public static Type? GetTopScreenType() => throw new NotImplementedException();

    public static bool IsTopScreenOfType(Type type) => throw new NotImplementedException();

    public static ZumScreen? GetTopScreenOrPopup() => throw new NotImplementedException();

    public static Type? GetTopScreenOrPopupType() => throw new NotImplementedException();

    public static bool IsAnyPopupOpen() => throw new NotImplementedException();

    public static bool IsPopupOpen(Type type) => throw new NotImplementedException();

    public static ZumScreen? GetPopupIfOpen(Type type) => throw new NotImplementedException();

    /// <summary>The first important popup, else the earliest opened one of the current screen.</summary>
    public static ZumScreen? GetPopupIfAnyOpen() => throw new NotImplementedException();

    public static Task WaitForAllPopupsToClose() => throw new NotImplementedException();

    public static void CloseAllPopups() => throw new NotImplementedException();

    public static bool IsImportantPopup(Type type) => throw new NotImplementedException();

    /// <summary>How often the type was opened since the installation.</summary>
    public long GetLifetimeScreenSeenCount(Type type) => throw new NotImplementedException();

    /// <summary>How often the type was opened since the program started.</summary>
    public long GetSessionScreenSeenCount(Type type) => throw new NotImplementedException();

    /// <summary>A short notice over the screens; durations in seconds.</summary>
    public Task ShowToaster(
        string message,
        float animInDuration = 0.2f,
        float toasterStayDuration = 5,
        float animOutDuration = 0.2f,
        string featureName = "") => throw new NotImplementedException();
}
