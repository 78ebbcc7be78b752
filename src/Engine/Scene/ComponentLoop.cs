using System.Collections.Concurrent;
using System.Reflection;
using Engine.Running;

namespace Engine.Scene;

/// <summary>
/// Calls start, update and late update of the enabled components, in the order in which they were enabled. What is
/// enabled during a frame starts in the next one.
/// </summary>
internal sealed class ComponentLoop
{
    private static readonly ConcurrentDictionary<Type, Hooks> HooksOfType = new();

    private readonly List<Component> _new = [];
    private readonly List<Component> _waiting = [];
    private readonly List<Component> _starting = [];
    private readonly List<Component?> _updated = [];
    private readonly List<Component?> _lateUpdated = [];

    [Flags]
    private enum Hooks
    {
        None = 0,
        Start = 1,
        Update = 2,
        LateUpdate = 4,
    }

    /// <summary>Seconds until the first has something to do; infinite without any.</summary>
    public double Left
    {
        get
        {
            var left = _new.Count + _waiting.Count > 0 ? 0 : double.PositiveInfinity;
            foreach (var component in _updated)
                left = Math.Min(left, component?.NextUpdate ?? left);
            return left;
        }
    }

    public void StateChanged(Component component, bool enabled)
    {
        var hooks = HooksOfType.GetOrAdd(component.GetType(), FindHooks);
        if (hooks == Hooks.None)
            return;

        if (enabled)
        {
            _new.Add(component);
            return;
        }

        _new.Remove(component);
        _waiting.Remove(component);
        Forget(_updated, component);
        Forget(_lateUpdated, component);
    }

    /// <summary>What input or continuations enable from here on waits for the next frame.</summary>
    public void BeginFrame()
    {
        _waiting.AddRange(_new);
        _new.Clear();
    }

    public void Start()
    {
        if (_waiting.Count == 0)
            return;

        _starting.AddRange(_waiting);
        _waiting.Clear();
        foreach (var component in _starting)
            StartOne(component);
        _starting.Clear();
    }

    public void Update()
    {
        for (var i = 0; i < _updated.Count; i++)
            if (_updated[i] is { IsActiveAndEnabled: true } component)
                Run(component, late: false);
        _updated.RemoveAll(component => component == null);
    }

    public void LateUpdate()
    {
        for (var i = 0; i < _lateUpdated.Count; i++)
            if (_lateUpdated[i] is { IsActiveAndEnabled: true } component)
                Run(component, late: true);
        _lateUpdated.RemoveAll(component => component == null);
    }

    private void StartOne(Component component)
    {
        // Switched off and on again by a neighbour's start: its turn is the next frame.
        if (!component.IsActiveAndEnabled || _new.Contains(component))
            return;

        var hooks = HooksOfType[component.GetType()];
        if (!component.Started)
        {
            component.Started = true;
            component.Guard(component.OnStart);
        }

        if (!component.IsActiveAndEnabled)
            return;
        if (hooks.HasFlag(Hooks.Update))
            _updated.Add(component);
        if (hooks.HasFlag(Hooks.LateUpdate))
            _lateUpdated.Add(component);
    }

    private static void Run(Component component, bool late)
    {
        try
        {
            if (late)
                component.OnLateUpdate();
            else
                component.OnUpdate();
        }
        catch (Exception exception)
        {
            Guarded.Report(exception, component);
        }
    }

    // Lists may be walked right now: empty the place, the walk closes the gap.
    private static void Forget(List<Component?> list, Component component)
    {
        var index = list.IndexOf(component);
        if (index >= 0)
            list[index] = null;
    }

    private static Hooks FindHooks(Type type) =>
        (Overrides(type, nameof(Component.OnStart)) ? Hooks.Start : 0) |
        (Overrides(type, nameof(Component.OnUpdate)) ? Hooks.Update : 0) |
        (Overrides(type, nameof(Component.OnLateUpdate)) ? Hooks.LateUpdate : 0);

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType != typeof(Component);
}
