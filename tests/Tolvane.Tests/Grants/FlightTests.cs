/*
 * Watches collect animations frame by frame: pooled stars that chase a counter, and pictures that
 * fly together between two points. Both take their particles from Template, which counts in _made
 * how many were built, so a test can tell reuse from new ones.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Tolvane.Grants.Flights;

namespace Tolvane.Tests.Grants;

public sealed class FlightTests : IDisposable
{
    private readonly GameRun _run = new();
    private readonly Node _scene;
    private readonly Node _counter;
    private int _made;

    public FlightTests()
    {
        _scene = _run.Host.Stage.AddScene("Flights").Node;
        _counter = new Node("Counter", _scene);
    }

    [Fact]
    public void Stars_hit_a_moving_counter_one_by_one_and_are_used_again()
    {
        var flight = new Node("Flight", _scene).Add(new PooledItemFlyCollectRoutineAnimation { Particle = Template });
        for (var turn = 0; turn < 3; turn++)
        {
            var events = "";
            var places = new List<float>();
            flight.Animate(300, 400, _counter.Rect, () => Arrive("*"), () => events += "!");
            for (var i = 0; i < 150; i++)
            {
                // The target moves in every frame, so a flight aimed at where the counter stood at
                // the start would miss.
                _counter.Rect.AnchoredPosition += new Vector2(2, 1);
                _run.Frame();
            }

            Assert.Equal("*****!", events);
            Assert.All(places, distance => Assert.True(distance < 12, $"{distance} away"));

            // Measures at the moment of arrival how far the nearest star is from the counter's
            // centre.
            void Arrive(string mark)
            {
                events += mark;
                places.Add(_scene.GetAllInChildren<ParticleForCollectAnimation>()
                    .Min(star => Vector3.Distance(star.Rect.Position, _counter.Rect.WorldCentre)));
            }
        }

        // Three turns bring fifteen arrivals from only ten particles, so later turns reuse earlier
        // ones.
        Assert.Equal(10, _made);
    }

    [Fact]
    public void Items_fly_together_and_end_once()
    {
        var flight = new Node("Flight", _scene).Add(new ItemFlyCollectAnimation { Particle = Template });
        var ends = 0;
        flight.Animate(new Vector3(100, 100, 0), new Vector3(900, 2000, 0), () => ends++);
        _run.Advance(0.5);
        Assert.Equal(5, flight.Node.ChildCount);
        // Halfway between 100 and 2000 is 1050, so after 0.5 seconds the pictures are about
        // midway.
        Assert.All(flight.Node.Children, picture => Assert.InRange(picture.Rect.Position.Y, 900, 1200));
        _run.Advance(0.7);
        Assert.Equal(0, ends);
        // The end falls between 1.2 and 1.35 seconds, and the pictures are gone by then.
        _run.Advance(0.15);
        Assert.Equal((1, 0), (ends, flight.Node.ChildCount));
    }

    public void Dispose()
    {
        // Brings errors that nobody caught during the frames into the test's result.
        _run.Errors.ThrowIfAny();
        _run.Dispose();
    }

    private Template<ParticleForCollectAnimation> Template => new(() =>
    {
        _made++;
        var node = new Node("Picture");
        return node.Add(new ParticleForCollectAnimation { Image = node.Add<Image>() });
    });
}
