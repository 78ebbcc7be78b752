using Engine.Scene;
using Engine.Timing;
using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Core;

/// <summary>
/// Starts managers in waves: a wave is everyone whose dependencies have all completed. Used for one boot only.
/// </summary>
public sealed class DependencyManager : IDisposable
{
    private const int RestartPollInMs = 10000;

    /// <summary>What each manager still waits for, in the order in which the managers were added.</summary>
    private readonly OrderedDictionary<IManager, List<Type>> _dependencyMap = new(ReferenceEqualityComparer.Instance);
    private readonly OrderedDictionary<IManager, List<Type>> _softDependencyMap = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<IManager, Type> _typeMap = new(ReferenceEqualityComparer.Instance);
    private bool _isGameRestarted;
    private bool _currentlyInitializingDependencies;
    private Task _currentRunningTask = Task.CompletedTask;

    /// <summary>A manager has started and can be found, under this type.</summary>
    public event Action<Type>? ManagerBound;

    private bool ShouldStop => _isGameRestarted || BootDependencyEvents.ShouldRestartGame;

    /// <summary>Makes a component manager on the locator's host object, without binding it.</summary>
    public static T CreateSingletonComponent<T>()
        where T : Component, new() =>
        DependencyProvider.DpSceneObject.Add<T>();

    /// <summary>For a manager without which the game goes on: a failure is reported, and the manager knows of it.</summary>
    public static async Task TryStart(IManager manager, string name)
    {
        try
        {
            await Start(manager);
        }
        catch (Exception exception)
        {
            Dudodu.Log($"Exception while initializing {name}");
            Dudodu.LogException(exception);
        }
    }

    /// <summary>Gives a manager those that it has named. Whoever starts one calls this first.</summary>
    public static void HandOverNeeds(IManager manager) => manager.SetDependencies(Find(manager.Dependencies));

    /// <summary>Every manager starts here, in the waves and after them. A failure is marked, and thrown.</summary>
    public static async Task Start(IManager manager)
    {
        try
        {
            BootDependencyEvents.ManagerStarting?.Invoke(manager);
            await manager.Initialize();
            BootDependencyEvents.ManagerStarted?.Invoke(manager);
        }
        catch
        {
            manager.HasFailed = true;
            throw;
        }
    }

    /// <param name="instance">The manager.</param>
    /// <param name="typeOverride">The type under which others name it, where that is not its own class.</param>
    public void AddDependency(IManager instance, Type? typeOverride = null)
    {
        if (_dependencyMap.ContainsKey(instance))
        {
            Dudodu.LogException($"Manager already exists in the dependency map{instance}");
            return;
        }

        var type = typeOverride ?? instance.GetType();
        _typeMap[instance] = type;
        _dependencyMap.Add(instance, [.. instance.Dependencies ?? []]);
        if (instance.SoftDependencies != null)
            _softDependencyMap.Add(instance, [.. instance.SoftDependencies]);
    }

    /// <summary>Ends when every manager is bound, or when the graph stops; a failure is reported, not thrown.</summary>
    public async Task RunDependencies()
    {
        try
        {
            await RunWaves();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
        finally
        {
            _currentlyInitializingDependencies = false;
        }
    }

    /// <summary>
    /// Starts no further wave and ends once the running one is over. Its managers are not bound: only <see cref="Dispose"/>
    /// reaches them.
    /// </summary>
    public async Task RestartGame()
    {
        _isGameRestarted = true;
        _dependencyMap.Clear();
        await _currentRunningTask;
        while (!await CommonUtil.AwaitableWaitForCompletion(() => !_currentlyInitializingDependencies, RestartPollInMs))
        {
        }
    }

    /// <summary>Ends those managers whose start was interrupted: nobody else knows of them.</summary>
    public void Dispose()
    {
        var lost = _typeMap.Keys.Where(manager => manager is { IsInitInProgress: true, IsInitComplete: false });
        foreach (var manager in lost.Reverse())
            DependencyProvider.Release(manager);
    }

    private async Task RunWaves()
    {
        var total = _dependencyMap.Count;
        var loaded = 0;
        while (_dependencyMap.Count > 0)
        {
            _currentlyInitializingDependencies = true;
            var wave = CollectWave();
            _currentRunningTask = await StartWave(wave);
            await _currentRunningTask;
            _currentlyInitializingDependencies = false;
            if (ShouldStop)
                return;

            wave.ForEach(Complete);
            loaded += wave.Count;
            BootDependencyEvents.OnLoadingBarProgressChanged?.Invoke(loaded * 50 / total);
        }
    }

    private List<IManager> CollectWave()
    {
        var wave = _dependencyMap.Where(entry => entry.Value.Count == 0).Select(entry => entry.Key).ToList();
        if (wave.Count > 0)
            return wave;

        var waiting = _dependencyMap.ToDictionary(entry => _typeMap[entry.Key].Name, entry => entry.Value.Select(type => type.Name));
        throw new InvalidOperationException(
            $"Circular dependency detected or dependencies not part of graph used -> {JsonConvert.SerializeObject(waiting)}");
    }

    /// <summary>One manager a turn of the frame loop, so that the splash goes on moving.</summary>
    private async Task<Task> StartWave(List<IManager> wave)
    {
        var starts = new List<Task>(wave.Count);
        foreach (var manager in wave)
        {
            manager.IsInitInProgress = true;
            HandOverNeeds(manager);
            starts.Add(StartManager(manager));
            await Delay.Frame();
        }

        return Task.WhenAll(starts);
    }

    private async Task StartManager(IManager manager)
    {
        await TryStart(manager, _typeMap[manager].Name);
        Dudodu.Log($"Order Of Execution {_typeMap[manager].Name}");
    }

    private void Complete(IManager manager)
    {
        var type = _typeMap[manager];
        DependencyProvider.BindInstance(type, manager);
        manager.IsInitComplete = true;
        _dependencyMap.Remove(manager);
        foreach (var waitingFor in _dependencyMap.Values)
            waitingFor.RemoveAll(needed => needed == type);
        ReleaseSoftDependency(type);
        ManagerBound?.Invoke(type);
    }

    private void ReleaseSoftDependency(Type type)
    {
        foreach (var (manager, waitingFor) in _softDependencyMap.ToList())
        {
            waitingFor.RemoveAll(needed => needed == type);
            if (waitingFor.Count > 0)
                continue;

            manager.SetSoftDependencies(Find(manager.SoftDependencies));
            _softDependencyMap.Remove(manager);
        }
    }

    private static Dictionary<Type, IManager> Find(List<Type>? types) =>
        (types ?? []).Distinct().ToDictionary(type => type, type => (IManager)DependencyProvider.TryGetInstance(type));
}
