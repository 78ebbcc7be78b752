using Engine.Hosting;
using Engine.Scene;

namespace Numora.Look.Widgets;

/// <summary>A row of dots of which one is lit, the next one after a moment: something goes on without the player.</summary>
internal sealed class WaitingDots : Component
{
    private const int Count = 3;
    private const float Size = 24;
    private const float Distance = 48;
    private const float SecondsEach = 0.4f;

    private readonly List<PartView> _dots = [];
    private float _seconds;

    public static WaitingDots Make(Node parent, float x, float y)
    {
        var dots = new WaitingDots();
        for (var i = 0; i < Count; i++)
            dots._dots.Add(Surfaces.Part(parent, DotOf(isLit: i == 0), x + (i - (Count - 1) / 2f) * Distance, y, Size, Size));
        return parent.Add(dots);
    }

    protected override void OnUpdate()
    {
        _seconds += GameHost.Require().Clock.UnscaledDelta;
        var lit = (int)(_seconds / SecondsEach) % Count;
        for (var i = 0; i < Count; i++)
            _dots[i].Part = DotOf(i == lit);
    }

    private static Painters.Part DotOf(bool isLit) => Parts.Badge(isLit ? Theme.Style.Colour.Jade : Theme.Style.Colour.Biscuit, ring: 0);
}
