namespace Tolvane.Screens;

/// <summary>The life of one showing.</summary>
public abstract partial class ZumScreen
{
    public void Show(ZumScreenData? screenData, ScreenAnimationType anim = ScreenAnimationType.None) =>
        throw new NotImplementedException();

    /// <summary>Starts to close; a second call while it closes does nothing.</summary>
    public void Close(ScreenAnimationType anim = ScreenAnimationType.None) => throw new NotImplementedException();

    /// <summary>Ends when the present showing has closed.</summary>
    public Task AwaitableZumScreenClose() => throw new NotImplementedException();

    /// <summary>Plays the entry transition and calls back at its end.</summary>
    public virtual void IntroAnimation(Action? callback, ScreenAnimationType animationType) =>
        throw new NotImplementedException();

    /// <summary>Plays the exit transition and calls back at its end.</summary>
    public virtual void OutroAnimation(Action? callback, ScreenAnimationType animationType) =>
        throw new NotImplementedException();

    /// <summary>Finishes a close: the list of popups, tracking, signals, and those who wait.</summary>
    public virtual void DoAfterClose() => throw new NotImplementedException();

    /// <summary>Waits for the outro, at most 500 ms, then finishes the close.</summary>
    public virtual Task AwaitableDoAfterClose(TaskCompletionSource<bool> tcs) => throw new NotImplementedException();
}
