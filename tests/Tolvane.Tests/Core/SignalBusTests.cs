/*
 * Checks the signal bus: the order of delivery, changes to the listeners during a delivery,
 * failing listeners and needless unregistering. Each test has its own bus, and HearA and HearB
 * write into _heard, so that the list shows who was called and in which order. Listeners are
 * called in the order in which they registered.
 */
using Tolvane.Core;

namespace Tolvane.Tests.Core;

public sealed class SignalBusTests : IDisposable
{
    private readonly GameRun _game = new();
    private readonly SignalBus _bus = new();
    private readonly List<string> _heard = [];

    [Fact]
    public void The_latest_of_equal_registrations_goes_first()
    {
        _bus.Register<Moved>(HearA);
        _bus.Register<Moved>(HearB);
        _bus.Register<Moved>(HearA);
        // Takes the later of the two A entries away. A and B remain in that order, while removing
        // the earlier one would give B, A.
        _bus.Unregister<Moved>(HearA);
        _bus.Fire(new Moved());
        Assert.Equal(["A", "B"], _heard);
    }

    [Fact]
    public void A_delivery_goes_on_over_the_list_with_which_it_began()
    {
        void Change(Moved _)
        {
            // Runs before HearA in the same delivery. A is heard all the same and B is not,
            // because the changes count only from the next Fire.
            _bus.Unregister<Moved>(HearA);
            _bus.Register<Moved>(HearB);
        }

        _bus.Register<Moved>(Change);
        _bus.Register<Moved>(HearA);
        _bus.Fire(new Moved());
        Assert.Equal(["A"], _heard);

        _bus.Unregister<Moved>(Change);
        _bus.Fire(new Moved());
        Assert.Equal(["A", "B"], _heard);
    }

    [Fact]
    public void A_failing_listener_ends_the_delivery_for_its_caller()
    {
        static void Fail(Moved _) => throw new InvalidOperationException();
        _bus.Register<Moved>(HearA);
        _bus.Register<Moved>(Fail);
        _bus.Register<Moved>(HearB);
        // The exception reaches the caller of Fire, and B, registered after the failing listener,
        // is not called.
        Assert.Throws<InvalidOperationException>(() => _bus.Fire(new Moved()));
        Assert.Equal(["A"], _heard);
    }

    [Fact]
    public void Who_unregisters_without_need_leaves_a_line()
    {
        _bus.Unregister<Moved>(HearA);
        _bus.Register<Moved>(HearA);
        // Three calls here are needless: before any registration, for a listener that is not in
        // the list, and after the last one has left. Only two lines are expected for them.
        _bus.Unregister<Moved>(HearB);
        _bus.Unregister<Moved>(HearA);
        _bus.Unregister<Moved>(HearA);
        Assert.Equal(
            [
                "Not subscribed to Moved yet! But you are trying to Unregister listener",
                "No listeners for the event Moved exists but you are trying to Unregister!",
            ],
            _game.Reports.All());
    }

    public void Dispose() => _game.Dispose();

    private void HearA(Moved signal) => _heard.Add("A");

    private void HearB(Moved signal) => _heard.Add("B");

    private readonly record struct Moved;
}
