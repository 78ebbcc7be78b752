/*
 * Drives the game's start, restart, failed start and loss of connection in a headless host, and
 * checks what the player sees and what stays in memory. The tests work on a private copy of the
 * shipped content, made before the base class gets its options and deleted after the base class is
 * disposed. Start brings up a first run; Restart replaces it through the boot events, and the
 * dependency provider tells which run is current.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine.Hosting;
using Engine.Hosting.Headless;
using Playtest;
using Tests.Shared;
using Tolvane.Boot;
using Tolvane.Core;
using Tolvane.Network.Local;
using Tolvane.Timing;

namespace Numora.Tests.Boot;

public sealed class BootTests : GameTest
{
    private readonly string _content;

    public BootTests()
        : this(MakeContentFolder())
    {
    }

    /// <summary>
    /// The folder is made once and handed through this constructor, so that the host's options and
    /// the field name the same path.
    /// </summary>
    private BootTests(string content)
        : base(new HeadlessOptions { ContentFolder = content, Size = new(118, 256) }) => _content = content;

    [Fact]
    public void The_managers_start_in_eleven_waves()
    {
        var progress = new List<int>();
        // Must be attached before the start, because the first value, 0, is reported during it.
        BootDependencyEvents.OnLoadingBarProgressChanged += progress.Add;
        Start();
        Assert.Equal([0, 2, 5, 10, 20, 23, 31, 33, 40, 45, 47, 50, 100], progress);
    }

    [Fact]
    public void Ten_restarts_leave_nothing_of_the_runs_before()
    {
        Start();
        // The counts after the first start are the measure: restarts may replace scenes and
        // listeners but not add to them.
        var scenes = Game.Host.Stage.Scenes.Count;
        var listeners = CountListeners();
        var former = new List<WeakReference>();
        for (var run = 0; run < 10; run++)
        {
            former.AddRange(Remember());
            // First tries of 0, 8, 16 and up to 72 frames cut the new run off at different points
            // of its start.
            Restart(framesOfFirstTry: run * 8);
        }

        Assert.Equal(scenes, Game.Host.Stage.Scenes.Count);
        Assert.Equal(listeners, CountListeners());
        GC.Collect();
        GC.WaitForPendingFinalizers();
        // The second collection takes the objects that were only waiting for their finalizers
        // during the first.
        GC.Collect();
        Assert.DoesNotContain(former, manager => manager.IsAlive);
    }

    [Fact]
    public void A_failed_start_offers_another_try()
    {
        var levels = Path.Combine(_content, "levels");
        var away = _content + "-away";
        // Without its levels the start cannot succeed. They are moved back before the tap on "Try
        // again", since the second try needs them.
        Directory.Move(levels, away);
        try
        {
            NumoraGame.Start(Game.Host);
            Game.AdvanceUntil(() => Game.Shows("Something went wrong"));
        }
        finally
        {
            Directory.Move(away, levels);
        }

        Game.Errors.Clear();
        Game.Tap("Try again");
        Game.AdvanceUntil(GameStart.IsOver);
    }

    [Fact]
    public void A_start_without_connection_says_so_and_goes_on_by_itself()
    {
        LocalBackend.IsCutOff = true;
        NumoraGame.Start(Game.Host);
        Game.AdvanceUntil(() => Game.Shows("No Internet Connection"));
        Game.Advance(20);
        Assert.True(Game.Shows("No Internet Connection"));

        // Nothing is tapped from here on, so the start has to notice the connection by itself.
        LocalBackend.IsCutOff = false;
        Game.AdvanceUntil(() => GameStart.IsOver() && !Game.Shows("No Internet Connection"));
    }

    public override void Dispose()
    {
        try
        {
            base.Dispose();
        }
        finally
        {
            Directory.Delete(_content, recursive: true);
        }
    }

    /// <summary>On every list that outlives a run: those of the process, and those of the stage's life cycle.</summary>
    private int CountListeners()
    {
        const BindingFlags All = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;
        // Types with open type parameters are left out because their static fields cannot be read,
        // and names beginning with '<' because such types cache lambdas, which would be counted as
        // listeners.
        var ofProcess = new[] { typeof(SignalBus).Assembly, typeof(NumoraGame).Assembly }
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => !type.ContainsGenericParameters && !type.Name.StartsWith('<'))
            .SelectMany(type => type.GetFields(All)).Where(field => field.IsStatic);
        // GetValue ignores the instance for static fields. A field without a delegate adds 0, one
        // with three handlers adds 3.
        return ofProcess.Concat(typeof(LifeCycle).GetFields(All))
            .Sum(field => (field.GetValue(Game.Host.Life) as Delegate)?.GetInvocationList().Length ?? 0);
    }

    /// <summary>
    /// Not inlined, so that no strong reference lingers in the caller's frame and keeps a former
    /// manager alive through the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static IEnumerable<WeakReference> Remember() =>
        [new(DependencyProvider.TryGetInstance<SignalBus>()), new(DependencyProvider.TryGetInstance<TimeManager>())];

    private static string MakeContentFolder()
    {
        var folder = Directory.CreateTempSubdirectory("numora-content-").FullName;
        var shipped = new HostOptions().ContentFolder;
        foreach (var file in Directory.EnumerateFiles(shipped, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(shipped, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        return folder;
    }

    private void Start()
    {
        Game.StartNumora();
        Game.Advance(1);
    }

    /// <summary>The new run is ended again while it starts. Asks twice: the second request must not begin a second run.</summary>
    private void Restart(int framesOfFirstTry)
    {
        AskForRestart();
        for (var frame = 0; frame < framesOfFirstTry; frame++)
            Game.Advance(0.01);
        AskForRestart();
        Game.AdvanceUntil(GameStart.IsOver);
        Game.Advance(1);
    }

    private void AskForRestart()
    {
        // The binder identifies the run: the wait ends once the provider gives another binder, or
        // none.
        var run = DependencyProvider.TryGetInstance<BootDependenciesBinder>();
        BootDependencyEvents.OnRestartGame!("test");
        BootDependencyEvents.OnRestartGame!("test");
        Game.AdvanceUntil(() => DependencyProvider.TryGetInstance<BootDependenciesBinder>() != run);
    }
}
