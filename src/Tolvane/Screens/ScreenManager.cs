using Tolvane.Common;
using Tolvane.Core;

namespace Tolvane.Screens;

/// <summary>
/// Opens screens and popups by their type. Screens replace one another; popups stack over the current screen.
/// Opening is asynchronous: the template may have to load first.
/// </summary>
public sealed partial class ScreenManager : BaseManager
{
    private static ScreenManager? _instance;

    /// <summary>Opens a screen without waiting; a failure is logged.</summary>
    public static void OpenScreen<T>(ZumScreenData? screenData = null)
        where T : ZumScreen =>
        OpenScreenAsync<T>(screenData).FireAndForgetSafeAsync(Dudodu.Instance);

    /// <inheritdoc cref="OpenScreen{T}"/>
    public static void OpenScreenByType(Type type) =>
        Require().OpenScreenInternal(type, null).FireAndForgetSafeAsync(Dudodu.Instance);

    /// <summary>Opens the screen that the configuration names as home; for those who cannot name its type.</summary>
    public static void OpenHomeScreen(ZumScreenData? screenData = null)
    {
        if (_instance?._asset.HomeScreen is { } home)
            _instance.OpenScreenInternal(home, screenData).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>
    /// Screens open one after the other. While one opens, a second call for the same type answers with the first.
    /// </summary>
    public static async Task<OpenedScreenData<T>> OpenScreenAsync<T>(ZumScreenData? screenData = null)
        where T : ZumScreen
    {
        var screen = await Require().OpenScreenInternal(typeof(T), screenData);
        return new OpenedScreenData<T>((T)screen, screen.Tcs);
    }

    /// <summary>Opens a popup without waiting; with <paramref name="minimizeRest"/> the open ones make way until it closes.</summary>
    public static void OpenPopup<T>(ZumScreenData? screenData = null, bool minimizeRest = false)
        where T : ZumScreen =>
        OpenPopupAsync<T>(screenData, minimizeRest).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);

    /// <summary>Null while there is no screen manager.</summary>
    /// <param name="over">The screen to which it belongs: once the player has left it, the popup comes no more, and the call is cancelled.</param>
    public static async Task<OpenedScreenData<T>?> OpenPopupAsync<T>(
        ZumScreenData? screenData = null, bool minimizeRest = false, ZumScreen? over = null)
        where T : ZumScreen
    {
        if (_instance == null)
            return null;

        var popup = await _instance.OpenPopupInternal(typeof(T), screenData, minimizeRest, over);
        return new OpenedScreenData<T>((T)popup, popup.Tcs);
    }

    /// <summary>As <see cref="OpenPopupAsync{T}"/>, for a type that is known only at run time.</summary>
    public static async Task<OpenedScreenData<ZumScreen>?> OpenPopupByTypeAsync(
        Type type, ZumScreenData? screenData, bool minimizeRest = false)
    {
        if (_instance == null)
            return null;

        var popup = await _instance.OpenPopupInternal(type, screenData, minimizeRest);
        return new OpenedScreenData<ZumScreen>(popup, popup.Tcs);
    }

    private static ScreenManager Require() =>
        _instance ?? throw new InvalidOperationException("The screen manager has not started yet.");
}
