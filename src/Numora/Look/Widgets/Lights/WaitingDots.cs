/*
 * Shows a row of dots and moves the lit, larger one along as time passes, starting over after the
 * last. Make puts the dots under the parent, then adds the component there to drive them.
 */
using Engine.Hosting;
using Engine.Scene;

namespace Numora.Look.Widgets;

/// <summary>A row of dots of which one is lit, the next one after a moment: something goes on without the player.</summary>
internal sealed class WaitingDots : Component
{
    private const int Count = 3;
    private const float Size = 22;
    private const float LitSize = 1.35f;
    private const float Distance = 46;
    private const float SecondsEach = 0.4f;

    private readonly List<PartView> _dots = [];
    private float _seconds;

    public static WaitingDots Make(Node parent, float x, float y)
    {
        var dots = new WaitingDots();
        for (var i = 0; i < Count; i++)
            dots._dots.Add(Surfaces.Part(parent, Parts.Dot(isLit: false), x + (i - (Count - 1) / 2f) * Distance, y, Size, Size));
        dots.Light(0);
        return parent.Add(dots);
    }

    protected override void OnUpdate()
    {
        // Unscaled time keeps the dots moving when the game's clock is slowed or halted.
        _seconds += GameHost.Require().Clock.UnscaledDelta;
        // After 0.9 seconds 2.25 is cut to 2, the last dot; after 1.2 seconds 3 wraps to 0.
        Light((int)(_seconds / SecondsEach) % Count);
    }

    private void Light(int lit)
    {
        for (var i = 0; i < Count; i++)
        {
            _dots[i].Part = Parts.Dot(i == lit);
            _dots[i].Node.Rect.Scale = i == lit ? LitSize : 1;
        }
    }
}
