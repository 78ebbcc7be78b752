using Engine.Motion;
using Engine.Scene;

namespace Numora.Look.Widgets;

/// <summary>One slow breath now and then: the button that is to be pressed next.</summary>
internal sealed class Breath : Component
{
    private const float Depth = 0.03f;

    private Movement? _breathing;

    /// <summary>Seconds from one breath to the next.</summary>
    public float Every { get; init; } = Theme.Style.Motion.PlayPulse;

    protected override void OnEnabled() =>
        _breathing = Tween.Run(this, Every, time => Node.Rect.Scale = 1 + Depth * Swell(time), Ease.Linear).Loop(-1);

    protected override void OnDisabled()
    {
        _breathing?.Stop();
        Node.Rect.Scale = 1;
    }

    // The breath takes the first half; then the screen is still and draws nothing.
    private static float Swell(float time) => time < 0.5f ? MathF.Pow(MathF.Sin(time * 2 * MathF.PI), 2) : 0;
}
