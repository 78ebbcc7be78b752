using System.Collections;
using Engine.Running;
using Engine.Timing;

namespace Engine.Scene;

/// <summary>
/// A behaviour on a node. Hooks run in this order: created (once, as soon as the node is active on the stage),
/// enabled, start (once, before the first update), update, late update, disabled, destroyed. An exception in a hook
/// is reported and stops nobody else.
/// </summary>
public abstract class Component : EngineObject
{
    private bool _created;

    /// <summary>The node that carries the component; stays readable after both are destroyed.</summary>
    public Node Node { get; private set; } = null!;

    /// <summary>The component's own flag.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (!Change(ref field, value))
                return;

            RefreshState();
            OnEnabledChanged();
        }
    } = true;

    /// <summary>Enabled, on an active node of the stage, and not destroyed.</summary>
    public bool IsActiveAndEnabled { get; private set; }

    internal bool Started { get; set; }

    /// <summary>Starts a routine; it runs to its first wait at once and ends with the component or its node.</summary>
    public Routine StartRoutine(IEnumerator steps) => Part<RoutineRunner>.Require().Start(this, steps, canRun: !IsDestroyed && Node.ActiveInHierarchy);

    public void StopRoutines() => Part<RoutineRunner>.Current?.StopAll(this);

    public void Destroy()
    {
        if (IsDestroyed)
            return;

        SetEffective(false);
        IsDestroyed = true;
        StopRoutines();
        if (_created)
            Guard(OnDestroyed);
        Node?.Detach(this);
    }

    /// <summary>Stores a property's value. Answers whether it is another one than before.</summary>
    protected static bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;

        field = value;
        return true;
    }

    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    protected internal virtual void OnStart()
    {
    }

    protected internal virtual void OnUpdate()
    {
    }

    /// <summary>
    /// Seconds until <see cref="OnUpdate"/> has something to do although nothing has happened; infinite if it only follows others.
    /// While all is still, the game sleeps as long.
    /// </summary>
    protected internal virtual double NextUpdate => GameClock.Soon;

    protected internal virtual void OnLateUpdate()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    /// <summary>The size of the node's rectangle has changed.</summary>
    protected internal virtual void OnRectChanged()
    {
    }

    /// <summary>The own flag was switched, on an active node or not.</summary>
    private protected virtual void OnEnabledChanged()
    {
    }

    internal void Attach(Node node)
    {
        if (Node != null)
            throw new InvalidOperationException($"{GetType().Name} already belongs to '{Node.Name}'.");

        Node = node;
    }

    internal void RefreshState()
    {
        if (IsDestroyed)
            return;

        if (!_created && Node.ActiveInHierarchy)
        {
            _created = true;
            Guard(OnCreated);
        }

        SetEffective(Enabled && Node.ActiveInHierarchy && !IsDestroyed);
    }

    internal void Guard(Action hook) => Guarded.Run(hook, this);

    private void SetEffective(bool on)
    {
        if (IsActiveAndEnabled == on)
            return;

        IsActiveAndEnabled = on;
        Part<ComponentLoop>.Current?.StateChanged(this, on);
        Part<Stage>.Current?.RequestDraw();
        if (on)
        {
            Guard(OnEnabled);
            return;
        }

        if (!Node.ActiveInHierarchy)
            StopRoutines();
        Guard(OnDisabled);
    }
}
