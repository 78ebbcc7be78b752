using Tolvane.Core;

namespace Tolvane.Screens;

/// <summary>
/// Opens screens and popups by their type. Screens replace one another; popups stack over the current screen.
/// Opening is asynchronous: the template may have to load first.
/// </summary>
public sealed partial class ScreenManager : BaseManager
{
    /// <summary>Opens a screen without waiting; a failure is logged.</summary>
    public static void OpenScreen<T>(ZumScreenData? screenData = null)
        where T : ZumScreen => throw new NotImplementedException();

    public static Task<OpenedScreenData<T>> OpenScreenAsync<T>(ZumScreenData? screenData = null)
        where T : ZumScreen => throw new NotImplementedException();

    /// <summary>Opens a popup without waiting; with <paramref name="minimizeRest"/> the open ones make way until it closes.</summary>
    public static void OpenPopup<T>(ZumScreenData? screenData = null, bool minimizeRest = false)
        where T : ZumScreen => throw new NotImplementedException();

    /// <summary>Null while there is no screen manager.</summary>
    public static Task<OpenedScreenData<T>?> OpenPopupAsync<T>(ZumScreenData? screenData = null, bool minimizeRest = false)
        where T : ZumScreen => throw new NotImplementedException();

    public static Task<OpenedScreenData<ZumScreen>?> OpenPopupByTypeAsync(
        Type type, ZumScreenData? screenData, bool minimizeRest = false) => throw new NotImplementedException();
}
