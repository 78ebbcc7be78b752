/*
 * Checks how managers are started in waves by their dependencies, handed what they need, bound for
 * lookup and disposed. Make creates recording managers that share the _started list, and tests
 * give them work or callbacks to steer a run. A test adds them to a DependencyManager, drives the
 * run through the game and compares the recorded order with what it expects. Bound instances sit
 * in the static DependencyProvider, so they outlive a single graph until they are unbound.
 */
using Tolvane.Core;

namespace Tolvane.Tests.Core;

public sealed class DependencyManagerTests : IDisposable
{
    /// <summary>
    /// Framework types serve as distinct keys only. Their order matters, because the random graphs
    /// let a manager need only types that stand before its own.
    /// </summary>
    private static readonly Type[] Names =
    [
        typeof(int), typeof(long), typeof(short), typeof(byte), typeof(char), typeof(bool), typeof(float), typeof(double),
        typeof(string), typeof(decimal), typeof(uint), typeof(ulong), typeof(ushort), typeof(sbyte), typeof(Guid), typeof(Uri),
    ];

    private readonly GameRun _game = new();
    private readonly List<Type> _started = [];

    [Fact]
    public void Random_graphs_start_in_waves_and_hand_over_what_is_needed()
    {
        var random = new Random(7);
        for (var round = 0; round < 30; round++)
        {
            _started.Clear();
            var graph = new DependencyManager();
            // Each earlier name is needed with a chance of one in four. As nothing points forward,
            // no cycle can arise.
            var managers = Names.Select((name, i) => Make(name, Names[..i].Where(_ => random.Next(4) == 0))).ToArray();
            // Shuffling after the graph is made separates the order of registration from that of
            // the dependencies, so the graph has to work out the waves itself.
            random.Shuffle(managers);
            foreach (var manager in managers)
                graph.AddDependency(manager, manager.Name);

            _game.Finish(graph.RunDependencies());

            Assert.Equal(ExpectedOrder(managers), _started);
            // Compares sequences, so the dependencies must arrive complete and in the order in
            // which they were declared.
            Assert.All(managers, manager => Assert.Equal(manager.Dependencies, manager.Received.Select(entry => entry.Name)));
            Assert.All(managers, manager => Assert.Same(manager, DependencyProvider.TryGetInstance(manager.Name)));
            // The next round binds the same types again, so the registry is emptied first.
            DependencyProvider.UnBindAllInstances();
        }
    }

    [Fact]
    public void A_failed_manager_counts_as_started_and_a_cycle_stops_only_those_in_it()
    {
        var progress = new List<int>();
        BootDependencyEvents.OnLoadingBarProgressChanged += progress.Add;
        var graph = new DependencyManager();
        var failing = Make(typeof(int), []);
        // The task is already faulted when returned. The failure must be reported, yet the manager
        // counts as complete, so that the one depending on it still starts.
        failing.Work = () => Task.FromException(new InvalidOperationException("no luck"));
        var first = Make(typeof(long), [typeof(int)]);
        var inCycle = Make(typeof(short), [typeof(byte)]);
        var alsoInCycle = Make(typeof(byte), [typeof(short)]);
        foreach (var manager in new[] { failing, first, inCycle, alsoInCycle })
            graph.AddDependency(manager, manager.Name);

        _game.Finish(graph.RunDependencies());

        Assert.Equal([typeof(int), typeof(long)], _started);
        Assert.True(failing.IsInitComplete);
        // Of four managers two start. Each is worth 12.5 points, so the bar shows 12 and then 25,
        // and the two in the cycle add nothing.
        Assert.Equal([12, 25], progress);
        var reports = _game.Reports.Exceptions();
        // The failure comes first, since the cycle shows only when no further manager can start.
        Assert.Equal("no luck", reports[0]);
        Assert.StartsWith("Circular dependency detected or dependencies not part of graph used -> {", reports[1]);
        Assert.Equal(2, reports.Length);
    }

    [Fact]
    public void Soft_dependencies_arrive_once_all_of_them_exist()
    {
        var graph = new DependencyManager();
        var early = Make(typeof(int), []);
        // The early manager softly needs the one that starts last. A hard dependency here would
        // close a cycle, while a soft one must not hold back the start.
        early.SoftDependencies.Add(typeof(short));
        var middle = Make(typeof(long), [typeof(int)]);
        var late = Make(typeof(short), [typeof(long)]);
        var startedBeforeHandOver = 0;
        // Notes how many had started at the moment of the hand-over. Three means that it waited
        // for the last wave.
        early.OnSoft = () => startedBeforeHandOver = _started.Count;
        foreach (var manager in new[] { early, middle, late })
            graph.AddDependency(manager, manager.Name);

        _game.Finish(graph.RunDependencies());

        Assert.Equal(3, startedBeforeHandOver);
        // Managers without soft dependencies get their one call too.
        Assert.Equal([1, 1, 1], new[] { early, middle, late }.Select(manager => manager.SoftHandOvers));
    }

    [Fact]
    public void A_restart_waits_for_the_running_wave_and_starts_no_other()
    {
        var graph = new DependencyManager();
        var slow = new TaskCompletionSource();
        var running = Make(typeof(int), []);
        // Keeps the first wave open until the test completes the task by hand.
        running.Work = () => slow.Task;
        graph.AddDependency(running, running.Name);
        graph.AddDependency(Make(typeof(long), [typeof(int)]), typeof(long));

        var run = graph.RunDependencies();
        _game.Advance(0.5);
        var restart = graph.RestartGame();
        _game.Advance(0.5);
        // A restart must not finish while a manager is still initializing.
        Assert.False(restart.IsCompleted);

        slow.SetResult();
        _game.Finish(Task.WhenAll(run, restart));
        // The second manager's dependency is complete by now, yet the restart keeps the next wave
        // from starting.
        Assert.Equal([typeof(int)], _started);
        // TryGetInstance throws for a type that is not bound, which shows that the restart cleared
        // the registry.
        Assert.Throws<InvalidOperationException>(() => DependencyProvider.TryGetInstance(typeof(int)));
    }

    [Fact]
    public void Everything_bound_is_disposed_once_from_the_last_to_the_first()
    {
        var disposed = new List<Type>();
        foreach (var name in Names[..3])
        {
            var manager = Make(name, []);
            manager.OnDispose = () =>
            {
                disposed.Add(name);
                // The middle one of three throws, so the test sees that the failure is reported
                // and the remaining manager is still disposed.
                if (name == typeof(long))
                    throw new InvalidOperationException("stuck");
            };
            DependencyProvider.BindInstance(name, manager);
        }

        DependencyProvider.UnBindAllInstances();
        // The second call must find nothing left, otherwise types would appear twice in the list.
        DependencyProvider.UnBindAllInstances();

        Assert.Equal([typeof(short), typeof(long), typeof(int)], disposed);
        Assert.Equal(["stuck"], _game.Reports.Exceptions());
    }

    [Fact]
    public void A_missing_manager_is_named()
    {
        var failure = Assert.Throws<InvalidOperationException>(DependencyProvider.Get<SignalBus>);
        Assert.Contains(nameof(SignalBus), failure.Message);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Works out the order independently: each pass adds the managers whose needs are all in the
    /// list, in order of registration. If long needs int and is registered first, pass one adds int
    /// and pass two long. The loop ends only for graphs without a cycle whose needs are all among
    /// the managers.
    /// </summary>
    private static List<Type> ExpectedOrder(Manager[] managers)
    {
        var order = new List<Type>();
        while (order.Count < managers.Length)
        {
            order.AddRange(managers
                .Where(manager => !order.Contains(manager.Name) && manager.Dependencies.TrueForAll(order.Contains))
                .Select(manager => manager.Name).ToList());
        }

        return order;
    }

    private Manager Make(Type name, IEnumerable<Type> needs) => new(name, needs, _started);

    private sealed class Manager(Type name, IEnumerable<Type> needs, List<Type> started) : BaseManager
    {
        public Type Name => name;

        /// <summary>
        /// Copied once on construction. In the random test needs is a lazy query that draws random
        /// numbers, so reading it again would give a different set.
        /// </summary>
        public override List<Type> Dependencies { get; } = [.. needs];

        public List<Manager> Received { get; private set; } = [];

        public int SoftHandOvers { get; private set; }

        public Func<Task> Work { get; set; } = () => Task.CompletedTask;

        public Action? OnSoft { get; set; }

        public Action? OnDispose { get; set; }

        /// <summary>
        /// Keeps the order of the dictionary for the comparison with Dependencies.
        /// </summary>
        public override void SetDependencies(Dictionary<Type, IManager> dependencies) =>
            Received = [.. dependencies.Values.Cast<Manager>()];

        public override void SetSoftDependencies(Dictionary<Type, IManager> dependencies)
        {
            SoftHandOvers++;
            OnSoft?.Invoke();
        }

        public override Task Initialize()
        {
            // Recorded before the work begins, so managers that fail or hang count as started as
            // well.
            started.Add(name);
            return Work();
        }

        public override void Dispose() => OnDispose?.Invoke();
    }
}
