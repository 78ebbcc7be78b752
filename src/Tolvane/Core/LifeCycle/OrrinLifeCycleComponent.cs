/*
 * Listens to the host's pause, focus and quit events from creation to destruction and passes them
 * to the handler, which OrrinLifeCycleHandler sets right after binding the component.
 */
using Engine.Hosting;
using Engine.Scene;

namespace Tolvane.Core.LifeCycle;

/// <summary>Hands the stage's life-cycle events on while it exists.</summary>
internal sealed class OrrinLifeCycleComponent : Component
{
    /// <summary>
    /// Null until Initialize runs; events that arrive earlier are dropped.
    /// </summary>
    private OrrinLifeCycleHandler? _handler;

    public void Initialize(OrrinLifeCycleHandler handler) => _handler = handler;

    protected override void OnCreated()
    {
        var life = GameHost.Require().Life;
        life.PauseChanged += Pause;
        life.FocusChanged += Focus;
        life.Quitting += Quit;
    }

    protected override void OnDestroyed()
    {
        // Mirrors OnCreated: a subscription left behind would keep calling this component after
        // its end.
        var life = GameHost.Require().Life;
        life.PauseChanged -= Pause;
        life.FocusChanged -= Focus;
        life.Quitting -= Quit;
    }

    private void Pause(bool pause) => _handler?.DoOnApplicationPause(pause);

    private void Focus(bool focus) => _handler?.DoOnApplicationFocus(focus);

    private void Quit() => _handler?.DoOnApplicationQuit();
}
