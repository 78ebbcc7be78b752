/*
 * Checks the life of nodes and components: the order of hooks, sizes and positions in the tree,
 * changes of parent, destruction and routines. Scene supplies a parent on the stage, and Witness
 * logs the hooks it receives or serves as the owner of a routine. Time moves only when a test
 * calls Step, so whatever is asserted before a step must have happened within the call itself.
 */
using System.Collections;
using System.Numerics;
using Engine.Hosting;
using Engine.Hosting.Headless;
using Engine.Scene;
using Engine.Timing;

namespace Engine.Tests;

public sealed class SceneTests : IDisposable
{
    private readonly GameHost _host = new(new HostOptions { Headless = true });

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Hooks_run_in_order_and_only_on_the_stage()
    {
        var node = new Node("Detached");
        var witness = node.Add<Witness>();
        Assert.Empty(witness.Calls);

        // Coming onto the stage runs the first two hooks inside SetParent; start and update wait
        // for the next step.
        node.SetParent(Scene());
        Assert.Equal(["created", "enabled"], witness.Calls);

        _host.Step(0.1);
        node.SetActive(false);
        node.DestroyNow();
        _host.Step(0.1);

        Assert.Equal(["created", "enabled", "start", "update", "disabled", "destroyed"], witness.Calls);
        Assert.False(witness.Alive());
    }

    [Fact]
    public void A_size_is_right_in_the_frame_that_builds_the_tree()
    {
        var outer = new Node("Outer", Scene());
        outer.Rect.Fill(left: 100, right: 79);
        var inner = new Node("Inner", outer);
        inner.Rect.Fill(top: 500);
        var child = new Node("Child", inner);
        child.Rect.Top(0, 100, 50, 50);

        // The stage is 1179 wide, so 1179 - 100 - 79 = 1000 remain, and the 500 at the top leaves
        // 2056 in height. Y grows upwards: the child sits 100 below the top at 1956, and in X at
        // the middle, 100 + 500 = 600. No step has run, so reading has to bring the values up to
        // date.
        Assert.Equal(new Vector2(1000, 2056), inner.Rect.Size);
        Assert.Equal(new Vector3(600, 1956, 0), child.Rect.Position);

        outer.Rect.Fill(left: 200, right: 79);
        Assert.Equal(900, inner.Rect.Width);
        Assert.Equal(new Vector3(650, 1956, 0), child.Rect.Position);
    }

    [Fact]
    public void A_node_can_keep_its_place_when_it_changes_its_parent()
    {
        var a = new Node("A", Scene());
        a.Rect.Centre(100, 50, 200, 200);
        a.Rect.RotationZ = 90;
        var moved = new Node("Moved", a);
        moved.Rect.Centre(30, 0, 10, 10);
        var before = moved.Rect.Position;

        // Turned by 90, the parent places the child's offset of 30 along Y. The child has no turn
        // of its own, so it must take over the 90 to look the same.
        moved.SetParent(Scene(), keepWorld: true);

        Assert.Equal(before.X, moved.Rect.Position.X, 0.01);
        Assert.Equal(before.Y, moved.Rect.Position.Y, 0.01);
        Assert.Equal(90, moved.Rect.RotationZ, 0.01);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    public void A_turning_card_keeps_its_height_when_it_changes_its_parent(float width)
    {
        var card = new Node("Card", new Node("Old", Scene()));
        // A width of -1 mirrors the card and 0 shows it edge-on, where X collapses to a single
        // value. The height must survive both, so the offset of 3 in Y may not change.
        card.Rect.LocalScale = new Vector3(width, 1, 1);
        var before = card.Rect.LocalToWorld(new Vector3(2, 3, 0));

        card.SetParent(Scene(), keepWorld: true);

        var after = card.Rect.LocalToWorld(new Vector3(2, 3, 0));
        Assert.Equal(before.X, after.X, 0.01);
        Assert.Equal(before.Y, after.Y, 0.01);
    }

    [Fact]
    public void Whoever_changes_a_destroyed_node_hears_of_it_once()
    {
        var errors = new RecordedErrors();
        _host.Errors = errors;
        var node = new Node("Gone", Scene());
        var place = node.Rect.AnchoredPosition;
        node.Destroy();

        // Three changes follow the destruction, yet a single report may come of them, and none of
        // them may take effect.
        node.Rect.AnchoredPosition = new Vector2(5, 5);
        node.SetParent(Scene());
        node.SetActive(true);

        Assert.Contains("'Gone'", Assert.Single(errors.Reports).Exception.Message);
        Assert.Equal(place, node.Rect.AnchoredPosition);
        Assert.DoesNotContain(node, Scene().Children);
    }

    [Fact]
    public void A_routine_runs_to_its_first_wait_at_once_and_ends_with_its_node()
    {
        var node = new Node("Owner", Scene());
        var log = new List<string>();
        node.Add<Witness>().StartRoutine(Steps(log));
        Assert.Equal(["first"], log);

        _host.Step(0.05);
        Assert.Single(log);
        _host.Step(0.06);
        Assert.Equal(["first", "second"], log);

        // The routine is waiting at its second yield. Switching the node off ends it for good, so
        // switching it on again must not lead to "third".
        node.SetActive(false);
        node.SetActive(true);
        _host.Step(1);
        Assert.Equal(2, log.Count);
    }

    [Fact]
    public void A_routine_that_switches_its_own_node_off_ends_there()
    {
        var owner = new Node("Owner", Scene()).Add<Witness>();
        var log = new List<string>();

        // The node is switched off inside this call, while the routine runs to its first yield, so
        // the routine must not be kept for the following steps.
        owner.StartRoutine(SwitchOff(owner.Node, log));
        _host.Step(0.1);
        _host.Step(0.1);

        Assert.Empty(log);
    }

    private static IEnumerator SwitchOff(Node node, List<string> log)
    {
        node.SetActive(false);
        yield return null;
        log.Add("goes on");
    }

    /// <summary>
    /// Reuses the active scene, so several calls within a test give the same parent.
    /// </summary>
    private Node Scene() => (_host.Stage.ActiveScene ?? _host.Stage.AddScene("Test")).Node;

    private static IEnumerator Steps(List<string> log)
    {
        log.Add("first");
        yield return Wait.Seconds(0.1f);
        log.Add("second");
        yield return null;
        log.Add("third");
    }

    private sealed class Witness : Component
    {
        public List<string> Calls { get; } = [];

        protected override void OnCreated() => Calls.Add("created");

        protected override void OnEnabled() => Calls.Add("enabled");

        protected internal override void OnStart() => Calls.Add("start");

        protected internal override void OnUpdate()
        {
            // Logged once, so that the expected list does not depend on the number of frames.
            if (!Calls.Contains("update"))
                Calls.Add("update");
        }

        protected override void OnDisabled() => Calls.Add("disabled");

        protected override void OnDestroyed() => Calls.Add("destroyed");
    }
}
