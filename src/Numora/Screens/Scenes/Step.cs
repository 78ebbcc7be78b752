using Tolvane.Common;
using Tolvane.Screens;

namespace Numora.Screens.Scenes;

/// <summary>
/// A step on the way from a solved board to the next screen. Who leaves the screen meanwhile has ended the way: the caller
/// is cancelled.
/// </summary>
internal static class Step
{
    /// <summary>Opens a popup and waits until it has closed.</summary>
    public static async Task<T?> Show<T>(ZumScreenData? data = null)
        where T : ZumScreen
    {
        OpenedScreenData<T>? opened = null;
        await Take(async () =>
        {
            opened = await ScreenManager.OpenPopupAsync<T>(data, over: ScreenManager.GetTopScreen());
            if (opened?.ScreenCloseCompletionSource is { } closed)
                await closed.Task;
        });
        return opened?.Screen;
    }

    /// <summary>
    /// A step that fails is left out. Whatever has opened in turn, or the player has opened meanwhile, comes to its end first.
    /// </summary>
    public static async Task Take(Func<Task> step)
    {
        var life = ScreenManager.GetTopScreen()?.Life ?? CancellationToken.None;
        await Guard.Run(step);
        await ScreenManager.WaitForAllPopupsToClose();
        if (life.IsCancellationRequested)
            throw new TaskCanceledException();
    }
}
