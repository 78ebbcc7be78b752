using Tolvane.Screens;

namespace Numora.Screens.Scenes;

/// <summary>A step on the way from a solved board to the next screen.</summary>
internal static class Step
{
    /// <summary>Opens a popup and waits until it has closed, and whatever it opened in turn.</summary>
    public static async Task<T?> Show<T>(ZumScreenData? data = null)
        where T : ZumScreen
    {
        var opened = await ScreenManager.OpenPopupAsync<T>(data);
        if (opened?.ScreenCloseCompletionSource is { } closed)
            await closed.Task;
        await ScreenManager.WaitForAllPopupsToClose();
        return opened?.Screen;
    }
}
