namespace Tolvane.Screens;

/// <summary>An opened screen, and the source that completes when this showing of it has closed.</summary>
public sealed class OpenedScreenData<T>(T screen, TaskCompletionSource<bool>? screenCloseCompletionSource)
    where T : ZumScreen
{
    public T Screen { get; } = screen;

    public TaskCompletionSource<bool>? ScreenCloseCompletionSource { get; } = screenCloseCompletionSource;
}
