using Tolvane.Common;

namespace Tolvane.Core.LifeCycle;

/// <summary>
/// Pause, focus and quit for everyone who is no component. Each subscriber is called under its own guard.
/// </summary>
public sealed class OrrinLifeCycleHandler : BaseManager
{
    private OrrinLifeCycleComponent? _behaviour;

    /// <summary>True when the game goes to the background, false when it comes back.</summary>
    public Action<bool>? OnApplicationPause { get; set; }

    /// <summary>True when the game gains focus.</summary>
    public Action<bool>? OnApplicationFocus { get; set; }

    public Action? OnApplicationQuit { get; set; }

    public override Task Initialize()
    {
        _behaviour = DependencyProvider.BindSingletonComponent<OrrinLifeCycleComponent>();
        _behaviour?.Initialize(this);
        return Task.CompletedTask;
    }

    public void DoOnApplicationPause(bool pause)
    {
        Dudodu.Log($"OrrinLifeCycleHandler.DoOnApplicationPause: {pause}");
        Notify(OnApplicationPause, listener => listener(pause));
    }

    public void DoOnApplicationFocus(bool focus)
    {
        Dudodu.Log($"OrrinLifeCycleHandler.DoOnApplicationFocus: {focus}");
        Notify(OnApplicationFocus, listener => listener(focus));
    }

    public void DoOnApplicationQuit()
    {
        Dudodu.Log("OrrinLifeCycleHandler.DoOnApplicationQuit");
        Notify(OnApplicationQuit, listener => listener());
    }

    public override void Dispose()
    {
        OnApplicationPause = null;
        OnApplicationFocus = null;
        OnApplicationQuit = null;
        if (_behaviour != null)
            DependencyProvider.UnBindSingletonComponent(_behaviour);
        _behaviour = null;
    }

    private static void Notify<T>(T? listeners, Action<T> call)
        where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard.Run(() => call(listener));
    }
}
