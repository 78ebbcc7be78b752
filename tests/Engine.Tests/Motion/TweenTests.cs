/*
 * Checks how tweens and sequences change values over time, by starting them on a node and
 * advancing the test game's clock by chosen amounts. Callbacks write to _log, so a test can assert
 * the value reached as well as the order of completions. xUnit makes a new instance for each test,
 * which gives it a fresh node and log. The expected numbers follow from the times advanced, so a
 * changed duration means working them out again.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Tests.Shared;

namespace Engine.Tests.Motion;

public sealed class TweenTests : GameTest
{
    private readonly Node _node;
    private readonly List<string> _log = [];

    public TweenTests() => _node = new Node("Moved", Scene);

    [Fact]
    public void A_movement_first_advances_in_the_frame_after_the_one_that_made_it()
    {
        // Starter makes its tween in OnStart, inside the first step, which must leave Value at 0.
        // The next step of 0.05 covers half of 0.1 and gives 0.5.
        var component = _node.Add<Starter>();
        Game.Step();

        Assert.Equal(0, component.Value);
        Game.Step(0.05);
        Assert.Equal(0.5f, component.Value, 0.001);
    }

    [Fact]
    public void It_starts_from_what_it_finds_after_its_delay_and_ends_exactly()
    {
        var movement = Tween.AnchoredX(_node.Rect, 100, 0.3f, delay: 0.2f).OnComplete(() => _log.Add("done"));
        Advance(0.1);
        // This is still within the delay of 0.2, so the tween must start from this 40. At 0.35 it
        // is halfway through its 0.3, where the default ease has covered three quarters: 40 + 60 *
        // 0.75 = 85.
        _node.Rect.AnchoredPosition = new Vector2(40, 7);
        Advance(0.1 + 0.15);

        Assert.Equal(40 + 60 * 0.75f, _node.Rect.AnchoredPosition.X, 0.5);
        Advance(0.15);
        Assert.Equal(new Vector2(100, 7), _node.Rect.AnchoredPosition);
        Assert.Equal(["done"], _log);
        Assert.False(movement.IsAlive);
    }

    [Fact]
    public void Without_a_duration_the_value_is_set_and_completed_at_once()
    {
        // The value is already set when OnComplete is attached, and the callback must still run
        // without a frame in between.
        Tween.Scale(_node.Rect, 2, 0).OnComplete(() => _log.Add("done"));

        Assert.Equal(2, _node.Rect.Scale);
        Assert.Equal(["done"], _log);
    }

    [Fact]
    public void The_later_movement_takes_the_property_over_only_when_it_starts()
    {
        var group = _node.Add<CanvasGroup>();
        Tween.Alpha(group, 0, 1, Ease.Linear).OnComplete(() => _log.Add("first"));
        // The first tween goes on alone until 0.5, hence 0.6 at 0.4. The second ends at 0.7; were
        // the first still writing, alpha would be back at 0 by 1.0. Losing the property does not
        // cost the first its completion.
        Tween.Alpha(group, 1, 0.2f, Ease.Linear, delay: 0.5f);
        Advance(0.4);
        Assert.Equal(0.6f, group.Alpha, 0.001);

        Advance(0.3);
        Assert.Equal(1, group.Alpha);
        Advance(0.3);
        Assert.Equal(1, group.Alpha);
        Assert.Equal(["first"], _log);
    }

    [Fact]
    public void The_end_of_an_owner_ends_its_movements_without_completion()
    {
        var other = new Node("Other", Scene);
        Tween.AnchoredX(_node.Rect, 100, 0.1f).OnComplete(() => _log.Add("owner"));
        // The second argument ties this tween to _node although it moves another node, so
        // destroying _node has to end both.
        Tween.AnchoredX(other.Rect, 100, 0.1f).OnComplete(() => _log.Add("bound"), _node);
        _node.Destroy();
        Advance(0.2);

        Assert.Empty(_log);
        Assert.Equal(0, Game.Host.Motion.Count);
    }

    [Fact]
    public async Task Stop_ends_silently_and_complete_jumps_to_the_end()
    {
        var stopped = Tween.AnchoredX(_node.Rect, 100, 1).OnComplete(() => _log.Add("stopped"));
        var completed = Tween.Rotation(_node.Rect, 90, 1, delay: 1).OnComplete(() => _log.Add("completed"));
        stopped.Stop();
        completed.Complete();
        // A repeated Complete must not run the callback again.
        completed.Complete();

        Assert.Equal(0, _node.Rect.AnchoredPosition.X);
        Assert.Equal(90, _node.Rect.RotationZ);
        Assert.Equal(["completed"], _log);
        await stopped;
    }

    [Fact]
    public void Who_awaits_a_movement_goes_on_before_the_frame_is_drawn()
    {
        var hidden = Hide();
        var draws = Game.Host.Renderer.DrawCount;
        while (_node.ActiveSelf)
        {
            // Hide deactivates the node after its await. If that continuation came a frame late,
            // this loop would meet an active node with scale 0 and fail.
            Assert.True(_node.Rect.Scale > 0);
            Game.Step();
        }

        Assert.True(hidden.IsCompletedSuccessfully);
        Assert.True(Game.Host.Renderer.DrawCount > draws);
    }

    [Fact]
    public void A_sequence_chains_groups_waits_and_calls()
    {
        // X reaches 100 at 0.2 with the scale beside it until 0.1, the wait lasts to 0.3, the call
        // comes there, and the way back ends at 0.5. So at 0.4 X is halfway back at 50.
        var sequence = new Sequence(_node)
            .Chain(Tween.AnchoredX(_node.Rect, 100, 0.2f, Ease.Linear))
            .Group(Tween.Scale(_node.Rect, 2, 0.1f, Ease.Linear))
            .Wait(0.1f)
            .Call(() => _log.Add("called"))
            .Chain(Tween.AnchoredX(_node.Rect, 0, 0.2f, Ease.Linear).OnComplete(() => _log.Add("back")))
            .OnComplete(() => _log.Add("over"));
        Assert.Equal(0.5f, sequence.Duration, 0.0001);

        Advance(0.1);
        Assert.Equal((50, 2), (Round(_node.Rect.AnchoredPosition.X), Round(_node.Rect.Scale)));
        Advance(0.15);
        Assert.Empty(_log);
        Advance(0.15);
        Assert.Equal(["called"], _log);
        Assert.Equal(50, _node.Rect.AnchoredPosition.X, 1.0);
        Advance(0.2);
        Assert.Equal(["called", "back", "over"], _log);
        Assert.Equal(0, _node.Rect.AnchoredPosition.X);
    }

    [Fact]
    public void A_looping_sequence_repeats_its_calls_and_begins_from_the_same_place()
    {
        new Sequence(_node)
            .Chain(Tween.AnchoredX(_node.Rect, 100, 0.1f, Ease.Linear))
            .Call(() => _log.Add("turn"))
            .Loop(3)
            .OnComplete(() => _log.Add("over"));
        // This is 0.05 into the second pass. Had that begun from the 100 already reached, X would
        // stay there instead of being 50.
        Advance(0.15);
        Assert.Equal(50, _node.Rect.AnchoredPosition.X, 1.0);

        Advance(0.3);
        Assert.Equal(["turn", "turn", "turn", "over"], _log);
        Assert.Equal(100, _node.Rect.AnchoredPosition.X);
    }

    [Fact]
    public void A_yoyo_comes_back_and_completing_a_nested_sequence_reaches_every_end()
    {
        Tween.Rotation(_node.Rect, 10, 0.1f, Ease.Linear).Loop(2, yoyo: true);
        Advance(0.15);
        Assert.Equal(5, _node.Rect.RotationZ, 0.2);
        Advance(0.1);
        Assert.Equal(0, _node.Rect.RotationZ, 0.001);

        var inner = new Sequence(_node).Wait(0.5f).Call(() => _log.Add("inner"));
        new Sequence(_node).Insert(0.2f, inner).Chain(Tween.Scale(_node.Rect, 3, 1)).OnComplete(() => _log.Add("outer")).Complete();
        Assert.Equal(["inner", "outer"], _log);
        Assert.Equal(3, _node.Rect.Scale);
    }

    [Fact]
    public void A_failing_step_ends_its_movement_and_no_other()
    {
        Tween.Run(_node, 1, _ => throw new InvalidOperationException("broken"));
        Tween.AnchoredX(_node.Rect, 100, 0.1f);
        Advance(0.2);

        Assert.Equal(100, _node.Rect.AnchoredPosition.X);
        Assert.Single(Game.Errors.Reports);
        Game.Errors.Clear();
    }

    [Fact]
    public void A_hitch_does_not_swallow_a_transition_and_a_steady_frame_allocates_nothing()
    {
        Tween.AnchoredX(_node.Rect, 100, 30, Ease.Linear);
        Game.Step();
        // Linear over 30 s makes 3.3 per second, so a full 5 s would give 16.7. Staying below 1
        // means that the long frame counted for less than 0.3 s.
        Game.Step(5);
        Assert.True(_node.Rect.AnchoredPosition.X < 1);

        Game.Advance(1);
        // The frames before this let one-time allocations happen first, and the tween is still
        // running, so the 60 steps have work to do.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 60; i++)
            Game.Host.Motion.Step();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private static int Round(float value) => (int)MathF.Round(value);

    private async Task Hide()
    {
        await Tween.Scale(_node.Rect, 0, 0.2f);
        _node.SetActive(false);
    }

    private sealed class Starter : Component
    {
        public float Value { get; private set; }

        protected internal override void OnStart() => Tween.To(this, () => Value, value => Value = value, 1, 0.1f, Ease.Linear);
    }
}
