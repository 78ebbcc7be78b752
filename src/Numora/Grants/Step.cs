using Tolvane.Common;
using Tolvane.Screens;

namespace Numora.Grants;

/// <summary>A step on the way from a solved board to the next screen. One that fails is reported and left out.</summary>
internal static class Step
{
    /// <summary>Only the end of the scene or of the game ends the way.</summary>
    public static Task Try(Func<Task> step) => Guard.Run(step);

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
